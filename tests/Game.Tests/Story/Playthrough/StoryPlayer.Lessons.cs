using Figwick.Battle;
using Figwick.Save;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

// What a lesson leaves to the player while it says nothing.
sealed partial class StoryPlayer
{
    const int LongestSilence = 10;

    static readonly string[] _places = ["CenterArrow", "LeftArrow", "RightArrow"];

    /// <summary>What lessons have asked for so far.</summary>
    readonly HashSet<string> _known = [];
    int _silence;
    string? _prompt;
    int _triesInVain;

    /// <summary>Else there is nothing to look for.</summary>
    static bool IsInLesson => TutorialManager.instance?.activeTutorial is not null || TutorialBase.tutorialRunning
        || !CoreGameTutorial.ignoreNotifyReachedNode || CoreGameTutorial.instance is { isTeachingCommunicator: true };

    /// <summary>Those that have seen the player do everything but what they asked for.</summary>
    public HashSet<string> DefiedLessons { get; } = [];

    bool FollowLesson()
    {
        if (!IsInLesson) return false;
        string? prompt = Lessons.Prompt;
        if (DoesEverything && _game.ShownPlace is not null && prompt is not null && _known.Add(prompt))
        {
            DoAllElse(prompt);
            return true;
        }
        _triesInVain = prompt is not null && prompt == _prompt ? _triesInVain + 1 : 0;
        _prompt = prompt;
        return _game.FollowLesson(_triesInVain);
    }

    /// <summary>The lesson must get over it, and may leave nothing within reach that does harm.</summary>
    void DoAllElse(string prompt)
    {
        string lesson = TutorialManager.instance?.activeTutorial?.tutorialName ?? "";
        note($"  does all but what {lesson} asks: \"{prompt.Trim()}\"");
        DefiedLessons.Add(lesson);
        _game.DoAllButWhatIsShown();
        if (PauseManager.instance!.isPaused) _game.TapWhenThere("Play");
    }

    /// <summary>Whether a lesson has the battle, or the choice of a team for it.</summary>
    bool HeedLesson()
    {
        if (TutorialManager.instance?.activeTutorial is null) return false;
        if (BattleController.instance is { battleEnded: false }) return true;
        if (PreBattleController.Instance is not { } choice) return false;
        if (!choice.hasFinishedIntro || choice.isLeaving || ++_silence < LongestSilence) return true;
        _silence = 0;
        ChooseNextFigure(choice.preBattleParty);
        return true;
    }

    /// <summary>One at a time: the lesson may have a say after each.</summary>
    void ChooseNextFigure(PreBattleParty party)
    {
        // What has been read still lies open.
        _game.Tap(new Vector2(-150, 200));
        int free = Player.activeParty.FindIndex(party.IsFree);
        if (free < 0 || Player.activeTeam.Count == _places.Length) _game.Tap("GoButton");
        else
        {
            _game.Tap($"PlayerBar/Slot{free + 1}");
            _game.Tap(_places[Player.activeTeam.Count]);
        }
    }
}

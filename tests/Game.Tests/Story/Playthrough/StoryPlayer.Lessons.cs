using Figwick.Battle;
using Figwick.Save;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Story;

// What a lesson leaves to the player while it says nothing.
sealed partial class StoryPlayer
{
    const int LongestSilence = 10;

    static readonly string[] _places = ["CenterArrow", "LeftArrow", "RightArrow"];

    int _silence;
    string? _prompt;
    int _triesInVain;

    /// <summary>Else there is nothing to look for.</summary>
    static bool IsInLesson => TutorialManager.instance?.activeTutorial is not null || TutorialBase.tutorialRunning
        || !CoreGameTutorial.ignoreNotifyReachedNode || CoreGameTutorial.instance is { isTeachingCommunicator: true };

    bool FollowLesson()
    {
        if (!IsInLesson) return false;
        string? prompt = Lessons.Prompt;
        _triesInVain = prompt is not null && prompt == _prompt ? _triesInVain + 1 : 0;
        _prompt = prompt;
        return _game.FollowLesson(_triesInVain);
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

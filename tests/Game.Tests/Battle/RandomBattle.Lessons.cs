using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Battle;

// Some battles are somebody's first ones. A hand does as the lessons say, and pauses for a frame again and again: no lesson may begin
// in a pause that it then keeps from ending.
sealed partial class RandomBattle
{
    /// <summary>One battle in so many has lessons.</summary>
    const int TaughtBattles = 4;
    const int FramesPerPause = 2;

    static readonly string[] _firstBattle = ["FirstBattleTutorial"];
    static readonly string[] _laterBattles = ["SecondBattleTutorial", "Has2PlusCharacters", "ActivateAccessoryTutorial"];

    string? _prompt;
    int _triesInVain;

    bool IsTaught => seed % TaughtBattles == 2;

    void OfferLessons()
    {
        if (!IsTaught) return;
        new SceneObject("Tutorials").AddComponent<TutorialManager>();
        TutorialManager.instance!.allTutorials.ForEach(lesson => lesson.Forget());
        bool isFirst = seed / TaughtBattles % 2 == 0;
        if (isFirst) Player.instance.UnsetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        foreach (string trigger in isFirst ? _firstBattle : _laterBattles) Player.instance.SetTrigger(trigger);
    }

    static void PauseForAFrame(GameDriver game, BattleController battle)
    {
        PauseManager.instance!.Pause();
        game.Step();
        if (battle.pauseScreen.Object.IsActive) battle.pauseScreen.HandleOnPlayClick();
    }

    void FollowLesson(GameDriver game, BattleController battle)
    {
        if (!IsTaught) return;
        bool isTold = TutorialManager.instance!.activeTutorial is not null && (Time.Scale == 0 || game.ShownPlace is not null);
        // The computer keeps all other hands off what it plays.
        battle.playerActionMeter.GetComponent<PlayerAI>()!.Enabled = !isTold;
        if (!isTold) return;
        if (battle.isViewingAbilityDescriptions) game.Tap(new Vector2(-150, 200));
        string? prompt = Lessons.Prompt;
        _triesInVain = prompt == _prompt ? _triesInVain + 1 : 0;
        _prompt = prompt;
        game.FollowLesson(_triesInVain);
    }
}

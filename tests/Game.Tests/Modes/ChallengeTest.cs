using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Modes;

/// <summary>A player with six figures, who knows the club of the challenges.</summary>
public abstract class ChallengeTest : PlayerTest
{
    protected const string IntroKey = "GAME_PLAYED_CHALLENGE_INTRO";

    protected ChallengeTest()
    {
        foreach (CharacterDefinition kind in Kinds.Take(Player.MostInParty)) Player.AddToParty(AddRolledFigure(kind, 10));
        SaveUtility.SetInt(IntroKey, 1);
    }

    protected static List<CharacterDefinition> Kinds => GameManager.instance.characterDatabase.characters;
    protected static ChallengeModeDatabase Rules => GameManager.instance.challengeModeDatabase;
    protected static ChallengeController Hub => SceneObject.FindComponent<ChallengeController>()!;
    protected static BattleDefinition NextBattle => PreBattleController.battleDefinition!;
    protected static int Streak { get => SaveUtility.GetInt(ChallengeWin.StreakKey); set => SaveUtility.SetInt(ChallengeWin.StreakKey, value); }

    protected void EnterHub()
    {
        Game.Load("Challenge");
        Game.WaitForDoors();
    }

    /// <summary>Goes through a door, and waits until the wheel has stopped at the rule and its banner is gone.</summary>
    protected void PrepareBattle(ChallengeModeType rule, string door = "EasyDoor")
    {
        EnterHub();
        (Hub.useTestMode, Hub.testMode) = (true, rule);
        Game.Tap(door);
        Game.PassWheel();
    }
}

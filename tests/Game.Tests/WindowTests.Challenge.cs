/*
 * Plays one challenge in the real window, from the door through the wheel and the banner to a won
 * battle, and checks that it brings 100 rank points.
 */
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests;

public sealed partial class WindowTests
{
    [WindowFact]
    public void A_challenge_is_won_and_paid_by_the_mouse_alone()
    {
        // One opponent, and no level to gain: every frame of a real window counts.
        CharacterDefinition kind = GameManager.instance.characterDatabase.characters[0];
        Player.AddCharacter(kind, kind.levelTable.maxLevel);
        Player.activeParty.Clear();
        Player.AddToParty(Player.characters[^1]);
        // Marks the intro as played before the scene loads, so that it doesn't come between the
        // test and the doors.
        SaveUtility.SetInt("GAME_PLAYED_CHALLENGE_INTRO", 1);
        _game.Load("Challenge");
        _game.WaitForDoors();
        _game.Run(0.4f);
        Photograph("challenge");

        // Set before the door is tapped, so that the test mode is there when the challenge gets
        // chosen.
        ChallengeController hub = SceneObject.FindComponent<ChallengeController>()!;
        (hub.useTestMode, hub.testMode) = (true, ChallengeModeType.BossFight);
        _game.Tap("EasyDoor");
        _game.StopWheel();
        Photograph("wheel");
        _game.CloseBanner();
        _game.GoIntoChallenge();
        _game.WinChallenge();
        _game.RunUntil(() => _game.CanTap("Next"), 20);
        Photograph("challenge-won");
        Assert.Equal(100, ChallengeRank.points);
    }
}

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
        Player.AddCharacter(GameManager.instance.characterDatabase.characters[0], 10);
        Player.AddToParty(Player.characters[^1]);
        SaveUtility.SetInt("GAME_PLAYED_CHALLENGE_INTRO", 1);
        _game.Load("Challenge");
        _game.WaitForDoors();
        _game.Run(0.4f);
        Photograph("challenge");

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

/*
 * Plays a two-round tournament in the window, from loading its scene to the return to the city,
 * with taps for the player's choices. The party, the city to return to and initDefinition are
 * static and set before the scene loads. The tofu round is met before the fight, although it
 * stands last in rounds.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests;

public sealed partial class WindowTests
{
    [WindowFact]
    public void A_tournament_is_won_by_the_mouse_alone()
    {
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Player.AddToParty(Player.characters[5]);
        // The tournament leaves for this scene at its end, and the last wait looks for it by name.
        CityController.previousCityScene = "Test/Empty";
        TournamentDefinition hall = Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup")!;
        // Its looks and its champion, with one box of tofu on the way and nobody who talks.
        TournamentController.initDefinition = new()
        {
            tournamentName = hall.tournamentName, tournamentNameKey = hall.tournamentNameKey, bannerTextMaterial = hall.bannerTextMaterial,
            backgroundSprite = hall.backgroundSprite, bannerSprite = hall.bannerSprite, bannerTopperSprite = hall.bannerTopperSprite,
            trophySprite = hall.trophySprite,
            rounds =
            [
                new() { opponentNPCIndex = hall.rounds[0].opponentNPCIndex, figures = [hall.rounds[0].figures[0]] },
                new() { type = TournamentRoundType.Tofu, tofuData = [new()] },
            ],
        };
        _game.Load("Tournament");
        _game.Run(1);
        Player.activeParty[1].hitPoints = 5;
        _game.RunUntil(() => WXAudioManager.instance!.IsPlaying("roulette"));
        _game.Tap(Vector2.Zero);
        _game.Run(2);
        Photograph("tofu");
        _game.Tap("Party2");
        _game.RunUntil(() => TournamentController.instance!.nextButton.Enabled);
        // From 5 hit points, a gain of 5 to 10 passes.
        Assert.InRange(Player.activeParty[1].hitPoints, 10, 15);
        Photograph("ladder");

        Press("Next");
        // FightUnfairly stands on the left of the condition, so it is called on each check. The
        // wait ends when it returns false and a TournamentController is there.
        _game.RunUntil(() => !_game.FightUnfairly() && TournamentController.instance, atMost: 90);
        _game.RunUntil(() => TournamentController.instance!.victoryScreen.animator.IsName("Idle"));
        Photograph("champion");
        _game.RunUntil(() => Scenes.ActiveName == "Test/Empty");
        Assert.True(Player.HasCompletedTournament(hall));
    }
}

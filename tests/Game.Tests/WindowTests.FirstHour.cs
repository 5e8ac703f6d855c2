/*
 * Takes a new player through the whole beginning: consent, title, film, taught battle, second
 * film, choice of a hero and the lessons in the city. The lessons aren't spelled out here; a loop
 * does whatever the game shows until the save says that the tutorial has been played.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Services;
using Figwick.Tutorial;

namespace Figwick.Game.Tests;

public sealed partial class WindowTests
{
    [WindowFact]
    public void A_new_player_sees_the_films_wins_chooses_a_hero_and_learns_the_first_hour()
    {
        // Without saves the game takes the player for a new one, so they must go before the first
        // scene loads.
        Directory.Delete(Path.Combine(_game.World.Settings.DataFolder, "saves"), recursive: true);
        _game.Load(ConsentGate.SceneName);
        _game.TapWhenThere("Accept");
        _game.WaitForTitle();
        _game.Tap("Go");
        WatchAndSkip("film");
        _game.FightAsTaught();
        WatchAndSkip("second-film");

        _game.WaitForAnswerOf("Kolvira");
        Photograph("heroes");
        _game.ChooseHero(CityCharacterType.Kolvira);

        _game.RunUntil(() => CityController.instance is { initialized: true }, 30);
        bool hasShop = false;
        // A lesson that doesn't move on would loop for ever; after 600 s the test fails and names
        // the step.
        double end = _game.World.Clock.RealNow + 600;
        while (SaveUtility.GetInt("GAME_PLAYED_COMM_TUTORIAL") == 0)
        {
            Assert.True(_game.World.Clock.RealNow < end, $"Stuck at {CoreGameTutorial.instance?.currentStep} in {Scenes.ActiveName}");
            // Photographs only the first swiping hand in the shop; hasShop keeps later rounds from
            // doing so again.
            if (!hasShop && ShopController.instance && SceneObject.FindComponents<TutorialHand>().Exists(hand => hand.swipeHandAnimator.Object.ActiveInHierarchy))
            {
                Photograph("lesson");
                hasShop = true;
            }
            _game.DoWhatIsShown();
        }
        Assert.Equal((2, CityCharacterType.Kolvira), (Player.instance.characters.Count, CityCharacter.characterType));
    }

    void WatchAndSkip(string name)
    {
        _game.WaitForFilm();
        _game.Run(8);
        Photograph(name);
        _game.SkipFilm();
    }
}

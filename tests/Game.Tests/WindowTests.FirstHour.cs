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
    const string FirstAbility = "PlayerMeter/Buttons/Button1/Touch";

    [WindowFact]
    public void A_new_player_sees_the_films_wins_chooses_a_hero_and_learns_the_first_hour()
    {
        Directory.Delete(Path.Combine(_game.World.Settings.DataFolder, "saves"), recursive: true);
        _game.Load(ConsentGate.SceneName);
        _game.TapWhenThere("Accept");
        _game.WaitForTitle();
        _game.Tap("Go");
        WatchAndSkip("film");
        _game.RunUntil(() => BattleController.instance, 30);
        FightAsTaught();
        WatchAndSkip("second-film");

        _game.RunUntil(() => _game.CanTap("Kolvira") && SceneObject.Find("Kolvira")!.GetComponent<InterfaceItem>()!.Enabled, 20);
        Photograph("heroes");
        _game.Tap("Kolvira");
        _game.RunUntil(() => _game.CanTap("Confirm") && SceneObject.Find("Confirm")!.GetComponent<InterfaceItem>()!.Enabled);
        _game.Tap("Confirm");

        _game.RunUntil(() => CityController.instance is { initialized: true }, 30);
        bool hasShop = false;
        double end = _game.World.Clock.RealNow + 600;
        while (SaveUtility.GetInt("GAME_PLAYED_COMM_TUTORIAL") == 0)
        {
            Assert.True(_game.World.Clock.RealNow < end, $"Stuck at {CoreGameTutorial.instance?.currentStep} in {Scenes.ActiveName}");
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
        _game.RunUntil(() => SceneObject.FindComponent<NewGameIntroController>() is { films.videoPlayer.IsPlaying: true }, 60);
        _game.Run(8);
        Photograph(name);
        FilmScreen film = SceneObject.FindComponent<NewGameIntroController>()!.films;
        _game.Tap(Vector2.Zero);
        _game.RunUntil(() => film.skipButton.Enabled);
        _game.Tap("Skip");
        _game.RunUntil(() => !film.videoPlayer.IsPlaying);
    }

    /// <summary>An attack, a click on its number's words, a long press, a coin, and then on with the attacks.</summary>
    void FightAsTaught()
    {
        BattleController battle = BattleController.instance!;
        while (!battle.battleEnded)
        {
            if (battle.isViewingAbilityDescriptions) _game.Tap(new Vector2(-150, 0));
            else if (Time.Scale > 0 || TutorialManager.instance!.activeTutorial is null) Attack(battle);
            else if (BattleObjectManager.instance.GetAllObjects<CoinPickup>().Find(coin => !coin.collected) is { } coin)
                _game.Tap(coin.Object.Position.AsVector2());
            else if (SceneObject.FindComponents<TutorialHands>().Exists(hands => hands.tapHand.Object.ActiveInHierarchy))
                HoldFirstAbility();
            else _game.Tap(new Vector2(-150, 0));
            _game.Run(0.3f);
        }

        void Attack(BattleController battle)
        {
            if (!battle.waiting && battle.playerActionMeter.abilityButtons[0].isActivated) _game.Tap(FirstAbility);
        }

        void HoldFirstAbility()
        {
            _game.Press(FirstAbility);
            _game.Run(1);
            _game.Release();
        }
    }
}

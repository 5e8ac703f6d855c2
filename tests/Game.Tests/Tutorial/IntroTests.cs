/*
 * Leads a new player from the title through a film, a battle, a second film and the choice of a
 * hero into the city, in one long test. Each stage is awaited with RunUntil before it is touched.
 * On the way SkipFilm, CannotBeLostOrLeft and MeddleFor try what a player might do there, and
 * leave the game able to go on.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>From Go to the city, as somebody who has never played before.</summary>
public sealed class IntroTests : IDisposable
{
    const float Frame = 1 / 60f;

    readonly GameDriver _game = new(isNewPlayer: true);

    /// <summary>
    /// Looks up the intro on each use and throws once it is gone, so use it only while a film
    /// belongs to the current scene.
    /// </summary>
    static FilmScreen Films => SceneObject.FindComponent<NewGameIntroController>()!.films;
    static BattleController Battle => BattleController.instance!;
    static bool HasPlayedIntro => Player.instance.HasTriggered("PLAYER_PLAYED_INTRO_SEQUENCE");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Go_leads_a_new_player_through_film_battle_and_film_to_a_hero_and_back_to_the_city()
    {
        TitleScreenController.shouldShowTitleScreen = true;
        _game.Load("City_MaravelNew");
        _game.RunUntil(() => _game.CanTap("Go"));
        _game.Tap("Go");
        _game.RunUntil(IsFilmShown, 20);
        string first = Films.videoPlayer.Source;
        SkipFilm();

        _game.RunUntil(() => BattleController.instance is { battleStarted: true }, 20);
        Assert.True(Player.instance.HasTriggered("FirstBattleTutorial"));
        // Must come before the deadly blow, while the battle still runs.
        CannotBeLostOrLeft();
        Battle.enemyCharacter.character!.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        Battle.CheckCharacterDeath();
        _game.RunUntil(() => Battle.battleEnded, 20);
        double won = Time.RealNow;
        _game.RunUntil(IsFilmShown);
        // The film follows the victory after about 4.6 seconds, with a tenth either way.
        Assert.InRange(Time.RealNow - won, 4.5, 4.7);
        Assert.NotEqual(first, Films.videoPlayer.Source);
        Assert.Null(BattleController.instance);
        SkipFilm();

        // A button can be tappable before it is enabled, so both are awaited. Find runs only once
        // the first holds.
        _game.RunUntil(() => _game.CanTap("Kolvira") && SceneObject.Find("Kolvira")!.GetComponent<InterfaceItem>()!.Enabled, 20);
        MeddleFor(1);
        _game.Tap("Kolvira");
        _game.RunUntil(() => _game.CanTap("Confirm") && SceneObject.Find("Confirm")!.GetComponent<InterfaceItem>()!.Enabled);
        // Choosing a hero isn't enough; only Confirm may record the intro as played.
        Assert.False(HasPlayedIntro);
        _game.Tap("Confirm");
        _game.RunUntil(() => CityController.instance is { initialized: true }, 20);
        Assert.Equal((true, CityCharacterType.Kolvira, 1f), (HasPlayedIntro, CityCharacter.characterType, Time.Scale));
        Assert.Null(SceneObject.FindComponent<NewGameIntroController>());
        const int AboutHerself = 61;
        Assert.True(Player.instance.HasMissionCompleted(AboutHerself));
    }

    /// <summary>There is no pause that could be ended here.</summary>
    void MeddleFor(float seconds)
    {
        _game.PressKey(Key.Escape);
        _game.Minimize(seconds);
        Assert.Equal((false, 1f, false), (PauseManager.instance!.isPaused, Time.Scale, AwaitsAnswer.Any));
    }

    /// <summary>
    /// Also false when there is no intro, so it can be polled in other scenes.
    /// </summary>
    static bool IsFilmShown() => SceneObject.FindComponent<NewGameIntroController>() is { films.videoPlayer.IsPlaying: true };

    /// <summary>A press brings the offer, which can be clicked for two seconds.</summary>
    void SkipFilm()
    {
        Vector2 skip = _game.Find("Skip");
        MeddleFor(1);
        _game.Tap(skip);
        float shown = 0;
        while (!Films.skipButton.Enabled) _game.Step();
        // Counts the frames in which the offer stands: two seconds are 120 frames, and 118 to 122
        // pass.
        for (; Films.skipButton.Enabled; shown += Frame) _game.Step();
        Assert.InRange(shown, 2 - 2 * Frame, 2 + 2 * Frame);
        _game.RunUntil(() => Films.skipText.Color.A == 0, 0.4f);
        _game.Step(2);
        // An offer left to lapse must not stop the film.
        Assert.True(Films.videoPlayer.IsPlaying);

        _game.Tap(skip);
        // Half a second is well within the offer, so the next tap accepts it.
        _game.Run(0.5f);
        _game.Tap(skip);
        _game.Step(2);
        Assert.False(Films.videoPlayer.IsPlaying);
    }

    void CannotBeLostOrLeft()
    {
        Character front = Battle.playerCharacter.character!;
        int before = front.hitPoints;
        Hit(1000);
        Assert.Equal(before, front.hitPoints);
        // Brings the points down to exactly a sixth, rounded down: from 65 a blow of 55 leaves 10.
        // The blows before and after would go below that and must take nothing.
        Hit(before - before / 6);
        Assert.Equal(before / 6, front.hitPoints);
        Hit(1);
        Assert.Equal(before / 6, front.hitPoints);

        _game.Tap("Pause");
        _game.Run(0.5f);
        Assert.Equal((true, true, false), (PauseManager.instance!.isPaused, _game.IsPauseInFront, _game.CanTap("Home")));
        _game.Tap("Play");
        _game.Run(0.5f);
        Assert.False(PauseManager.instance.isPaused);

        // Not marked as a killing blow, unlike the one that ends the battle.
        void Hit(int damage) => front.DoDamage(new(null, front) { damage = damage });
    }
}

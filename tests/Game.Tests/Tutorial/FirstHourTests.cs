using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Tutorial;
using Step = Figwick.Tutorial.CoreGameTutorial.Step;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>A new player, from the end of the intro to the first side mission.</summary>
public sealed class FirstHourTests : IDisposable
{
    const int FirstSideMission = 207;

    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;
    GameDriver _game;

    public FirstHourTests() => Start();

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static Player Player => Player.instance;

    [Theory]
    [InlineData(CityCharacterType.Dovrel)]
    [InlineData(CityCharacterType.Pelmot)]
    [InlineData(CityCharacterType.Vessin)]
    [InlineData(CityCharacterType.Kolvira)]
    [InlineData(CityCharacterType.Tarnex)]
    public void Whoever_does_only_what_is_shown_gets_through(CityCharacterType hero)
    {
        Begin(hero);
        Play(() => SaveUtility.GetInt("GAME_PLAYED_COMM_TUTORIAL") == 1);
        Assert.Equal(2, Player.characters.Count);
        Assert.Equal(CityCharacter.HeroFigures[hero], Player.characters[0].characterDefinition.uid);
    }

    void Start()
    {
        _game = new(new WorldSettings { Game = [typeof(Player).Assembly], DataFolder = _folder }, isNewPlayer: true);
    }

    void Begin(CityCharacterType hero)
    {
        Player.SetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        GameSkinManager.instance!.ChangeGameSkin(hero.ToString().ToUpperInvariant());
        _game.Load("City_MaravelNew");
    }

    /// <summary>Fails when the game waits for something that it doesn't show.</summary>
    void Play(Func<bool> isDone)
    {
        double end = _game.World.Clock.RealNow + 400;
        while (!isDone())
        {
            Assert.True(_game.World.Clock.RealNow < end,
                $"Stuck at {CoreGameTutorial.instance?.currentStep} in {Scenes.ActiveName}, with {string.Join(", ", _game.FindAll().Select(one => one.Target.Name))}");
            _game.DoWhatIsShown();
        }
    }
}

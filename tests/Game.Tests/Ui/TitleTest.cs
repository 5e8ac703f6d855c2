using Figwick.Game.Tests.City;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

/// <summary>A player who comes to a city as the program's start brings them there.</summary>
public abstract class TitleTest : CityTest
{
    protected const string FirstCity = "City_MaravelNew";

    protected static TitleScreenController Title => TitleScreenController.instance!;
    protected static AudioSource Theme => City.cityTheme2.Object.IsActive ? City.cityTheme2 : City.cityTheme;

    /// <summary>The name of the line that somebody is saying, if it begins like that.</summary>
    protected static string? Said(string start) => SceneObject.FindComponents<AudioSource>()
        .Find(source => source.IsPlaying && source.Clip!.Name.StartsWith(start, StringComparison.Ordinal))?.Clip!.Name;

    protected void OpenOnTitle(string scene = TestCity)
    {
        Cities.SkipOpening();
        TitleScreenController.shouldShowTitleScreen = true;
        Game.Load(scene);
    }

    /// <summary>One after the other, each when its page has come to rest.</summary>
    protected void Tap(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            Game.Run(0.8f);
            Game.Tap(button);
        }
    }

    protected void Escape()
    {
        Game.Run(0.5f);
        Game.PressKey(Key.Escape);
        Game.Run(0.5f);
    }
}

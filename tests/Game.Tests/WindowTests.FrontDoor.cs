/*
 * Walks from consent to the title, through the settings, into the city and back to the title by
 * way of the pause, and checks that the game makes no request on the way.
 */
using Figwick.City;
using Figwick.Services;
using Figwick.Ui;

namespace Figwick.Game.Tests;

public sealed partial class WindowTests
{
    [WindowFact]
    public void A_new_player_accepts_looks_at_the_settings_plays_and_returns_to_the_title()
    {
        Cities.SkipOpening();
        _game.Load(ConsentGate.SceneName);
        _game.TapWhenThere("Accept");
        _game.WaitForTitle();
        _game.Run(2);
        Photograph("title");

        TapAndRest("Settings");
        Photograph("settings");
        TapAndRest("GameSettings");
        TapAndRest("NextLanguage");
        Assert.Equal(Language.ES, Texts.Language);
        // Undoes the step to ES, so that the rest is played in the language it began with.
        TapAndRest("PreviousLanguage");
        TapAndRest("TitleBack");
        _game.Window.Strike("Escape");
        _game.LeaveTitle();

        TapAndRest("PauseButton");
        Assert.True(PauseManager.instance!.isPaused);
        Photograph("pause");
        TapAndRest("ToTitle");
        // Returning must also end the pause, or the title would stand there with the game still
        // paused.
        Assert.Equal((true, true, false), (CityView.IsTitleShown, _game.CanTap("Go"), PauseManager.instance.isPaused));
        Assert.Empty(_game.Requests);

        void TapAndRest(string button)
        {
            _game.Tap(button);
            _game.Run(0.6f);
        }
    }
}

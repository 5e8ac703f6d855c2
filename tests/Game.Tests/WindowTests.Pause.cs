/*
 * Opens the pause in the city, then the developer's panel and the class chart, and closes them by
 * Escape one after the other.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Ui;

namespace Figwick.Game.Tests;

public sealed partial class WindowTests
{
    [WindowFact]
    public void The_pause_has_its_corner_and_the_keyboard_s_Escape_closes_one_thing_at_a_time()
    {
        _game.EnterCity("City_MaravelNew");
        _game.Run(1);
        Press("PauseButton");
        Photograph("pause");
        // Ten taps on this one spot come before the developer's toggle is pressed.
        for (int i = 0; i < 10; i++) _game.Tap(new Vector2(140, -260));
        Press("DeveloperToggle");
        Photograph("developer");
        Escape();
        Press("ClassChart");
        Escape();
        // The chart must be gone while the pause remains; only the next Escape may end that and
        // set time running again.
        Assert.True(PauseManager.instance!.isPaused && SceneObject.FindComponent<ClassChart>() is not { IsActiveAndEnabled: true });
        Escape();
        Assert.Equal((false, 1f), (GameUI.instance!.pauseScreen.Object.IsActive, Time.Scale));

        void Escape()
        {
            _game.Window.Strike("Escape");
            _game.Run(0.5f);
        }
    }
}

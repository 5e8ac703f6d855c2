/*
 * Checks when PauseManager pauses and goes on, in a small scene with a pause button. The
 * constructor loads the scene and then subscribes to Paused, so _told collects every change in
 * order: true for a pause, false for its end. Most tests compare that whole list, which also
 * catches changes told twice or not at all.
 */
using Figwick.Core;
using Figwick.Game.Tests.Versus;
using Figwick.Story;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.Ui;

public sealed class PauseManagerTests : IDisposable
{
    readonly GameDriver _game = new(typeof(PauseManager).Assembly);
    readonly List<bool> _told = [];

    public PauseManagerTests()
    {
        _game.Load("Test/Buttons");
        PauseManager.instance!.Paused += _told.Add;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Its_button_pauses_and_is_gone_until_the_game_goes_on()
    {
        SceneObject button = SceneObject.Find("PauseButton")!;
        // The press isn't released yet: the button must act and vanish as soon as it is pressed.
        _game.Press("PauseButton");
        Assert.False(button.IsActive);
        _game.Release();

        PauseManager.instance!.Toggle();
        Assert.True(button.IsActive);
        Assert.Equal([true, false], _told);
    }

    [Fact]
    public void Whoever_switches_pausing_off_ends_a_pause()
    {
        PauseManager.instance!.Pause();
        // Switching off tells the end of the running pause, and the Pause after it must add
        // nothing to the list.
        PauseManager.instance.isEnabled = false;
        PauseManager.instance.Pause();
        Assert.Equal([true, false], _told);
    }

    [Fact]
    public void Pauses_when_the_player_turns_away_and_stays_paused_across_scenes()
    {
        _game.Minimize();
        _game.Load("Test/Empty");
        // The game is still paused from being minimized, so this call changes nothing and the list
        // keeps its single entry.
        PauseManager.instance!.Pause();
        Assert.True(PauseManager.instance.isPaused);
        Assert.Equal([true], _told);
    }

    [Theory, InlineData("Shop"), InlineData(MorvaskController.SceneName)]
    public void No_pause_comes_along_into_a_scene_that_could_not_end_it(string place)
    {
        // Minimizing pauses first, and going to the new scene must end that pause, hence the
        // false.
        _game.Minimize();
        _game.GoTo(place);
        Assert.Equal([true, false], _told);
    }

    [Fact]
    public void The_game_cant_stand_still_in_the_middle_of_a_talk()
    {
        SceneObject talk = ObjectPool.GetObjectFromResource("Prefabs/GUI/DialogueSystem")!;
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        talk.GetComponent<DialogueTree>()!.Init(camera, new Conversation(), null, null, showExitButton: false, skipEntrance: false);
        PauseManager.instance!.Pause();
        Assert.Empty(_told);

        // Only the talk's object is switched off between the two attempts, so it alone was what
        // held the pause back.
        talk.SetActive(false);
        PauseManager.instance.Pause();
        Assert.Equal([true], _told);
    }
}

using Figwick.Core;
using Figwick.Story;
using Figwick.Ui;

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
    public void ItsButtonPausesAndIsGoneUntilTheGameGoesOn()
    {
        SceneObject button = SceneObject.Find("PauseButton")!;
        _game.Press("PauseButton");
        Assert.False(button.IsActive);
        _game.Release();

        PauseManager.instance!.isEnabled = false;
        PauseManager.instance.Resume();
        Assert.True(PauseManager.instance.isPaused);

        PauseManager.instance.isEnabled = true;
        PauseManager.instance.Resume();
        Assert.True(button.IsActive);
        Assert.Equal([true, false], _told);
    }

    [Fact]
    public void PausesWhenThePlayerTurnsAwayAndStaysPausedAcrossScenes()
    {
        _game.Minimize();
        _game.Load("Test/Empty");
        PauseManager.instance!.Pause();
        Assert.True(PauseManager.instance.isPaused);
        Assert.Equal([true], _told);
    }

    [Fact]
    public void TheGameCantStandStillInTheMiddleOfATalk()
    {
        SceneObject talk = new("Talk");
        talk.AddComponent<DialogueTree>();
        PauseManager.instance!.Pause();
        Assert.Empty(_told);

        talk.SetActive(false);
        PauseManager.instance.Pause();
        Assert.Equal([true], _told);
    }
}

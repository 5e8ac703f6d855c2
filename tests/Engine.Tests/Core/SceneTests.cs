/*
 * Checks how scenes replace each other, using two small scene files in a temporary content folder.
 * Each scene holds one probe, so the Journal shows when it comes and goes. Loads are only
 * requests: the switch happens while the driver steps, after the late steps of the old scene.
 */
namespace Figwick.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    readonly ContentFolder _content = new(
        ("Scenes/Title.xml", """<Scene><Object name="title"><Probe /></Object></Scene>"""),
        ("Scenes/City.xml", """<Scene><Object name="city"><Probe /></Object></Scene>"""));
    readonly GameDriver _game;

    /// <summary>
    /// Set here because a field initializer cannot use another instance field.
    /// </summary>
    public SceneTests() => _game = new GameDriver(_content.Settings);

    public void Dispose()
    {
        // The game goes first, as it works with the folder's content.
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void The_first_scene_starts_in_the_first_frame()
    {
        _game.Load("Title");
        Assert.Equal(1, Time.Frame);
        Assert.Equal("title created, title enabled, title started, title stepped, title late", Journal.Read());
    }

    [Fact]
    public void The_old_scene_ends_before_the_new_one_begins_and_kept_objects_go_along()
    {
        _game.Load("Title");
        Probe music = new SceneObject("music", SceneObject.Find("title")).AddComponent<Probe>();
        // Has to free the object from its parent as well, because "title" is destroyed with the
        // old scene.
        music.Object.KeepAcrossScenes();
        Scenes.Load("City");
        _game.Step();
        // The new scene is created and enabled at the end of this frame; its start is left to the
        // next.
        Assert.EndsWith("music late, title disabled, title destroyed, city created, city enabled", Journal.Read());
        Assert.Equal("City", Scenes.ActiveName);
        Assert.True(music.IsActiveAndEnabled && SceneObject.Find("music"));
    }

    [Fact]
    public void A_background_load_leaves_the_present_frame_alone()
    {
        _game.Load("Title");
        SceneLoad? load = null;
        // Asks from within a step and only once, so the second frame does not begin another load.
        new SceneObject("asking").AddComponent<Probe>().WhenStepped = () => load ??= Scenes.LoadInBackground("City");
        _game.Step();
        Assert.Equal(("Title", false), (Scenes.ActiveName, load!.IsDone));
        _game.Step();
        Assert.Equal(("City", true), (Scenes.ActiveName, load.IsDone));
    }

    [Fact]
    public void A_load_that_another_one_overtakes_is_done_with_that()
    {
        _game.Load("Title");
        SceneLoad overtaken = Scenes.LoadInBackground("Title");
        Scenes.Load("City");
        // Being overtaken does not finish a load; it is done when the scene that replaced it is
        // there.
        Assert.False(overtaken.IsDone);
        _game.Step();
        Assert.Equal(("City", true), (Scenes.ActiveName, overtaken.IsDone));
    }

    [Fact]
    public void A_scene_that_does_not_exist_leaves_the_present_one()
    {
        _game.Load("Title");
        Assert.Contains("Nowhere", Assert.Throws<GameFailure>(() => _game.Load("Nowhere")).Message);
        Assert.Equal("Title", Scenes.ActiveName);
    }
}

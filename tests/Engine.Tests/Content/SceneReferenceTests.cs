/*
 * Tests references written with @, which a prefab uses to reach objects of whatever scene it
 * stands in. Post names Gate, which the scene writes, and Well, which WellDigger builds while the
 * scene loads, so names can be looked up only after the builders have run.
 */
namespace Figwick.Engine.Tests;

public class SceneReferenceTests
{
    public sealed class Signpost : Component
    {
        public SceneObject? target;
        public List<SignpostArm> arms = [];
    }

    public sealed class SignpostArm
    {
        public List<Signpost> next = [];
    }

    public sealed class WellDigger : Component, ISceneBuilder
    {
        public void Build(IReadOnlyList<SceneObject> scene, bool withScenery) => new SceneObject("Well", Object).AddComponent<Signpost>();
    }

    const string Post = """<Object><Signpost target="@Gate"><SignpostArm next="@Well" /></Signpost></Object>""";

    [Fact]
    public void A_prefab_reaches_what_each_scene_has_written_or_built_under_a_name()
    {
        using var content = new ContentFolder(("Prefabs/Post.xml", Post),
            ("Scenes/Yard.xml", """<Scene><Use prefab="Prefabs/Post" /><Object name="Gate"><WellDigger /></Object></Scene>"""));
        // The second visit has a new Gate and Well, and a Post that kept those of the first would
        // fail here.
        for (int visit = 0; visit < 2; visit++)
        {
            Scenes.Load("Yard");
            content.World.Step(0.1);
            Signpost post = SceneObject.Find("Post")!.GetComponent<Signpost>()!;
            Assert.Same(SceneObject.Find("Gate"), post.target);
            Assert.Same(SceneObject.Find("Well"), post.arms[0].next[0].Object);
        }
        Assert.Empty(content.Errors);
    }

    [Fact]
    public void A_name_that_the_scene_lacks_is_reported_where_it_was_written()
    {
        using var content = new ContentFolder(("Prefabs/Post.xml", Post),
            ("Scenes/Yard.xml", """<Scene><Use prefab="Prefabs/Post" /><Object name="Gale"><WellDigger /></Object></Scene>"""));
        Scenes.Load("Yard");
        content.World.Step(0.1);
        // Well is still found, so Gate is the only error, told at the prefab's line and not at the
        // scene's.
        Assert.Equal(["Prefabs/Post.xml(1): the scene has no SceneObject \"Gate\" (did you mean \"Gale\"?)"], content.Errors);
    }
}

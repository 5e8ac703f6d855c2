/*
 * Checks what a still model hands to the renderer: how many entries it puts in the queue, which
 * side of a baked mesh faces the eye, and which colours its material gives by night. The tests
 * share the small house in _content, which has a box, a plain print and a glowing print. The queue
 * is filled anew for every count, so moving the house or the camera or switching to night shows at
 * once.
 */
namespace Figwick.Engine.Tests;

public sealed class StillModelTests : IDisposable
{
    readonly ContentFolder _content = new(
        ("Materials/Town.xml", """<Material paints="red #FF0000 #400000, blue #0000FF" />"""),
        ("Sprites/town.svg", """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="door" viewBox="0 0 1 1" /></svg>"""),
        ("Prefabs/House.xml", """
            <Object at="0 0 20">
              <Model namedMaterial="Materials/Town" still="true" />
              <Object at="0 1 0"><Box size="2" color="red" /></Object>
              <Print sprite="town/door" at="0 0 -1" />
              <Print sprite="town/door" glows="true" />
            </Object>
            """));

    public void Dispose() => _content.Dispose();

    [Fact]
    public void A_still_model_and_its_prints_are_drawn_only_while_they_are_in_view_and_its_light_only_by_night()
    {
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        SceneObject house = Resources.Load<SceneObject>("Prefabs/House")!.Copy();
        // By day these are the model and the plain print; the glowing print joins as the third by
        // night.
        Assert.Equal(2, Drawn());
        // The house was copied before this, so the switch has to reach it through the material
        // that both share.
        Resources.Load<Material>("Materials/Town")!.IsNight = true;
        Assert.Equal(3, Drawn());
        house.Position = new(100, 0, 20);
        Assert.Equal(0, Drawn());
        camera.Object.Position = new(100, 0, 0);
        Assert.Equal(3, Drawn());

        int Drawn()
        {
            var queue = new RenderQueue();
            queue.Fill(camera, _content.World.Renderers);
            return queue.Count;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_baked_mesh_holds_the_side_that_faces_the_eye_also_when_mirrored(float mirror)
    {
        // A box of size 2 reaches 1 to each side of its middle, so after the shift its end faces
        // lie at x = 4 and x = 6.
        var baked = new BakedMesh([new(MeshShelf.Get(new Box { Size = new(2) }, MeshBuilder.Coarse), Matrix4x4.Identity, 0, 1)], smallest: 0);
        // A scale of -1 turns the winding of every triangle round; a test for facing that
        // overlooked this would choose the far side.
        Matrix4x4 toWorld = Matrix4x4.CreateScale(mirror, 1, 1) * Matrix4x4.CreateTranslation(5, 0, 0);
        foreach (float side in new[] { 1, -1 })
        {
            baked.Face(new(5 + 50 * side, 0, 0, 1), toWorld, [Color.White]);
            Assert.Equal(6, baked.FrontIndices.Length);
            // Seen from x = 55 the front lies at 6, and from x = -45 at 4. Six indices are the two
            // triangles of that one face.
            Assert.All(baked.Front.ToArray(), vertex => Assert.Equal(5 + side, vertex.Position.X, 1e-4f));
            Assert.Equal(4 * 6, baked.LineIndices.Length);
        }
    }

    [Fact]
    public void A_paint_without_a_night_colour_keeps_that_of_the_day()
    {
        Palette paints = Resources.Load<Material>("Materials/Town")!.Paints!;
        // Red has a second colour for the night, #400000, while blue has none and so stays as it
        // is.
        Assert.Equal([new(0x40 / 255f, 0, 0), new Color(0, 0, 1)], paints.ColorsOf(null, isNight: true));
    }
}

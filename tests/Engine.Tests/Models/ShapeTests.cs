/*
 * Checks the meshes and bounds that shape elements produce when they are loaded from a prefab. One
 * test runs over every element in Bodies and tests closedness, winding and normals by arithmetic
 * on the triangles. The other places a mirrored sphere and compares the bounds with values worked
 * out by hand.
 */
namespace Figwick.Engine.Tests;

public class ShapeTests
{
    public static TheoryData<string> Bodies =>
    [
        """<Sphere size=".8 1 .6" taper=".7" />""",
        """<Dome size="1 .4 .8" />""",
        """<Cylinder size="1.3 1 .2" taper=".5" round=".1" />""",
        """<Cone size=".4 .8 .3" />""",
        """<Capsule size=".3 .9 .2" />""",
        """<Box size="1 .8 .6" round=".2" taper=".8" />""",
        """<Ring size="1 .2 .8" />""",
        """<Lathe line="0 0, .3 0, .5 .4, .2 .6, .25 .9, 0 1" round=".1" />""",
        """<Tube line="0 0 0 .2, .2 .5 .1 .16, .1 1 0 .1, .2 1.4 .1 .02" />""",
        """<Plate line=".05 .22, -.16 -.03, -.02 -.03, -.08 -.24, .16 .05, .01 .05, .1 .22" size="1 1 .1" round=".015" />""",
    ];

    // A hole or a face turned inside out shows as a gap in the outline, from some sides only.
    [Theory]
    [MemberData(nameof(Bodies))]
    public void Bodies_are_closed_and_face_outwards(string element)
    {
        using var content = new ContentFolder(("Prefabs/Toy.xml", $"<Object>{element}</Object>"));
        Mesh mesh = Resources.Load<SceneObject>("Prefabs/Toy")!.GetComponent<Shape>()!.Mesh;

        Assert.All(mesh.Edges, edge => Assert.True(edge.Second >= 0, "an edge is open"));
        float volume = 0;
        int wrong = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            (int a, int b, int c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            // The edge to c comes first in the product, so a triangle counts as facing outwards
            // when its corners run clockwise as seen from outside. Swapping the two would turn
            // every sign below.
            Vector3 outward = Vector3.Cross(mesh.Positions[c] - mesh.Positions[a], mesh.Positions[b] - mesh.Positions[a]);
            // Each term is six times the signed volume between the triangle and the origin. In a
            // closed mesh the sum does not depend on where the origin lies, and it is negative if
            // the whole body is inside out.
            volume += Vector3.Dot(mesh.Positions[a], outward);
            // The volume can stay positive with a few bad triangles, so each one is also held
            // against the sum of its corner normals.
            if (Vector3.Dot(outward, mesh.Normals[a] + mesh.Normals[b] + mesh.Normals[c]) < 0) wrong++;
        }
        Assert.True(volume > 0, "it is turned inside out");
        Assert.Equal(0, wrong);
    }

    [Fact]
    public void Bounds_hold_both_halves_of_a_mirrored_shape_where_its_object_stands()
    {
        using var content = new ContentFolder(("Prefabs/Eyes.xml", """<Object><Sphere size=".2" at="-.5 0 0" mirror="true" /></Object>"""));
        SceneObject eyes = Resources.Load<SceneObject>("Prefabs/Eyes")!.Copy();
        eyes.LocalPosition = new(0, 2, 0);
        eyes.LocalScale = new(2, 1, 1);

        Bounds bounds = eyes.GetComponent<Model>()!.Bounds;
        // The halves reach from -0.6 to 0.6, which is 1.2 wide, and the scale of 2 makes that 2.4.
        Assert.Equal(2.4f, bounds.Size.X, 1);
        Assert.Equal(0.2f, bounds.Size.Y, 1);
        Assert.Equal(new Vector3(0, 2, 0), bounds.Center);
    }
}

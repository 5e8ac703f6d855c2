namespace Figwick.Engine.Tests;

public sealed class RenderQueueTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Solid_things_come_first_then_layers_orders_and_the_farthest()
    {
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Mask = LayerMask.Of(Layer.Default);
        Add("near", 1);
        Add("on top", 9, SortingLayer.Overlay);
        Add("far", 8);
        Add("raised", 9, order: 1);
        Add("as far, but later", 8);
        Add("solid and far", 7).Solid = true;
        Add("solid and near", 2).Solid = true;
        Add("behind the eye", -3);
        Add("lowered", 1, order: -5);
        Add("backdrop", 1, SortingLayer.Background, order: 7);
        Add("unseen", 1).Object.Layer = Layer.UI;
        Add("hidden", 1).Visible = false;
        Add("destroyed", 1).Object.Destroy();

        string[] expected =
        [
            "solid and near", "solid and far", "backdrop", "lowered", "far", "as far, but later", "near", "behind the eye", "raised", "on top",
        ];
        Assert.Equal(expected, Order(camera));
    }

    [Fact]
    public void Nearness_is_measured_along_the_view_or_from_the_eye()
    {
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        Add("aside", 5).Object.LocalPosition += new Vector3(6, 0, 0);
        Add("ahead", 6);
        Assert.Equal(["ahead", "aside"], Order(camera));
        camera.SortsFromEye = true;
        Assert.Equal(["aside", "ahead"], Order(camera));
    }

    IEnumerable<string> Order(Camera camera)
    {
        var queue = new RenderQueue();
        queue.Fill(camera, _game.World.Renderers);
        return Enumerable.Range(0, queue.Count).Select(i => queue[i].Object.Name).ToList();
    }

    static Card Add(string name, float distance, SortingLayer layer = SortingLayer.Default, int order = 0)
    {
        Card card = new SceneObject(name) { LocalPosition = new(0, 0, distance) }.AddComponent<Card>();
        (card.SortingLayer, card.SortingOrder) = (layer, order);
        return card;
    }

    sealed class Card : Renderer
    {
        public bool Solid;
        public override Bounds Bounds => default;
        internal override bool IsSolid => Solid;
        internal override void Draw(Painter painter) { }
    }
}

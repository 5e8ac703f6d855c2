using System.Collections.Concurrent;

namespace Figwick.Engine;

/// <summary>Every mesh is built once, however many copies of a figure there are. Meshes never change, so all worlds share them.</summary>
static class MeshShelf
{
    static readonly ConcurrentDictionary<(object Shape, float Fineness), Mesh> _meshes = new();

    internal static Mesh Get(Shape shape, float fineness) =>
        _meshes.GetOrAdd((shape.MeshKey, fineness), static (key, shape) => Build(shape, key.Fineness), shape);

    /// <summary>Builds them in the background, so that no frame has to.</summary>
    internal static void Stock(Shape[] shapes, float fineness) => Task.Run(() =>
    {
        foreach (Shape shape in shapes) Get(shape, fineness);
    });

    static Mesh Build(Shape shape, float fineness)
    {
        var builder = new MeshBuilder(fineness);
        shape.Build(builder);
        builder.Taper(shape.Taper);
        return builder.Build();
    }
}

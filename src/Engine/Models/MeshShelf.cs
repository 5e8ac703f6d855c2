using System.Collections.Concurrent;

namespace Figwick.Engine;

/// <summary>Every mesh is built once, however many copies of a figure there are. Meshes never change, so all worlds share them.</summary>
static class MeshShelf
{
    static readonly ConcurrentDictionary<object, Mesh> _meshes = new();

    internal static Mesh Get(Shape shape) => _meshes.GetOrAdd(shape.MeshKey, static (_, shape) => Build(shape), shape);

    static Mesh Build(Shape shape)
    {
        var builder = new MeshBuilder();
        shape.Build(builder);
        builder.Taper(shape.Taper);
        return builder.Build();
    }
}

using System.Collections.Concurrent;

namespace Figwick.Engine;

/// <summary>Every mesh is built once, however many copies of a figure there are. Meshes never change, so all worlds share them.</summary>
static class MeshShelf
{
    /// <summary>
    /// A mesh that nobody has asked for stays on the shelf for this many releases. Each change of scene brings two, and a player who leaves
    /// a street often comes back after a scene or two.
    /// </summary>
    const int MostIdleReleases = 6;

    static readonly ConcurrentDictionary<(object Shape, float Fineness), Mesh> _meshes = new();
    /// <summary>Meshes that the shelf has let go of. Where a shape still has one, others that ask for it share that.</summary>
    static readonly ConcurrentDictionary<(object Shape, float Fineness), WeakReference<Mesh>> _letGo = new();
    static int _releases;

    internal static Mesh Get(Shape shape, float fineness)
    {
        Mesh mesh = _meshes.GetOrAdd((shape.MeshKey, fineness), static (key, shape) =>
            _letGo.TryRemove(key, out var last) && last.TryGetTarget(out Mesh? alive) ? alive : Build(shape, key.Fineness), shape);
        mesh.LastRelease = _releases;
        return mesh;
    }

    /// <summary>Takes meshes off the shelf that no shape has asked for lately. Shapes keep those that they have.</summary>
    internal static void ReleaseIdle()
    {
        int now = Interlocked.Increment(ref _releases);
        foreach (var one in _letGo)
            if (!one.Value.TryGetTarget(out _)) _letGo.TryRemove(one);
        foreach (var one in _meshes)
        {
            if (now - one.Value.LastRelease <= MostIdleReleases) continue;
            _letGo[one.Key] = new(one.Value);
            _meshes.TryRemove(one);
        }
    }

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

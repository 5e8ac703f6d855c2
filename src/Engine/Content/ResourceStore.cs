namespace Figwick.Engine;

sealed class ResourceStore(World world) : IDisposable
{
    internal T? Load<T>(string path) where T : class => throw new NotSupportedException(path + world);
    internal bool HasScene(string name) => throw new NotSupportedException(name);
    /// <summary>The scene's root objects, complete but asleep and in no scene; null when there is none of that name.</summary>
    internal IReadOnlyList<SceneObject>? BuildScene(string name) => throw new NotSupportedException(name);
    public void Dispose() { }
}

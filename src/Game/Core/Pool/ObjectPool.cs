namespace Figwick.Core;

/// <summary>
/// Keeps objects that are needed again and again, by the name of their template. Each scene has a pool of its own, which
/// ends with it.
/// </summary>
public sealed class ObjectPool : Component
{
    static readonly WorldValue<ObjectPool?> _instance = new();

    // What is ready when the scene begins.
    public List<ObjectPoolEntry> permanentEntries = [];
    public List<ObjectPoolEntry> entries = [];

    public static ObjectPool? instance => throw new NotSupportedException("comes with the pool");

    public bool isInitialized { get; private set; }

    /// <summary>None when the pool doesn't know the type.</summary>
    public static SceneObject? GetObject(string type, Vector3 destination = default, bool isActive = true) =>
        throw new NotSupportedException("comes with the pool");

    public static SceneObject? GetObject(SceneObject? template, Vector3 destination = default, bool isActive = true) =>
        throw new NotSupportedException("comes with the pool");

    public static T? GetObject<T>(string type, Vector3 destination = default, bool isActive = true) where T : class =>
        throw new NotSupportedException("comes with the pool");

    /// <summary>None when there is no such prefab.</summary>
    public static SceneObject? GetObjectFromResource(string path, Vector3 destination = default, bool isActive = true) =>
        throw new NotSupportedException("comes with the pool");

    public static T? GetObjectFromResource<T>(string path, Vector3 destination = default, bool isActive = true) where T : class =>
        throw new NotSupportedException("comes with the pool");

    /// <summary>Takes an object back at the end of the frame, or at once.</summary>
    public static void PoolObject(SceneObject? pooled, bool instant = false) => throw new NotSupportedException("comes with the pool");

    /// <param name="delay">In game seconds.</param>
    public static void PoolObject(SceneObject? pooled, float delay) => throw new NotSupportedException("comes with the pool");

    public static void PoolObjects(params ReadOnlySpan<SceneObject?> pooled) => throw new NotSupportedException("comes with the pool");

    /// <summary>Makes sure that so many of them lie ready.</summary>
    public void AddType(SceneObject? template, int initialCount = 0) => throw new NotSupportedException("comes with the pool");

    /// <inheritdoc cref="AddType(SceneObject?, int)"/>
    public void AddType(string path, int initialCount = 0) => throw new NotSupportedException("comes with the pool");

    public bool HasType(string type) => throw new NotSupportedException("comes with the pool");

    public SceneObject? GetPrefab(string type) => throw new NotSupportedException("comes with the pool");

    public sealed class ObjectPoolEntry
    {
        public SceneObject prefab { get; init; }
        public int count { get; init; }
    }
}

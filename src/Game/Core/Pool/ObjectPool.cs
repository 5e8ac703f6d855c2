namespace Figwick.Core;

/// <summary>
/// Keeps objects that are needed again and again, by the name of their template. Each scene has a pool of its own, which
/// ends with it.
/// </summary>
public sealed class ObjectPool : Component
{
    static readonly Living<ObjectPool> _instance = new();

    // What is ready when the scene begins.
    public List<ObjectPoolEntry> permanentEntries = [];
    public List<ObjectPoolEntry> entries = [];

    readonly Dictionary<string, PooledType> _types = [];
    /// <summary>Objects that are to come back, each with the game time from which the pool takes it, at the end of a frame.</summary>
    readonly List<(SceneObject Object, double Due)> _returns = [];

    public static ObjectPool? instance
    {
        get
        {
            if (_instance.Value) return _instance.Value;
            if (World.Current.IsQuitting) return null;
            ObjectPool pool = SceneObject.FindComponent<ObjectPool>() ?? new SceneObject("ObjectPool").AddComponent<ObjectPool>();
            pool.Begin();
            return pool;
        }
    }

    public bool isInitialized { get; private set; }

    /// <summary>None when the pool doesn't know the type.</summary>
    public static SceneObject? GetObject(string type, Vector3 destination = default, bool isActive = true) =>
        instance?.Lend(type, destination, isActive);

    public static SceneObject? GetObject(SceneObject? template, Vector3 destination = default, bool isActive = true)
    {
        if (!template || instance is not { } pool) return null;
        if (!pool.HasType(template.Name)) pool.AddType(template);
        return pool.Lend(template.Name, destination, isActive);
    }

    public static T? GetObject<T>(string type, Vector3 destination = default, bool isActive = true) where T : class =>
        GetObject(type, destination, isActive)?.GetComponent<T>();

    /// <summary>None when there is no such prefab.</summary>
    public static SceneObject? GetObjectFromResource(string path, Vector3 destination = default, bool isActive = true)
    {
        string type = path[(path.LastIndexOf('/') + 1)..];
        return GetObject(type, destination, isActive) ?? GetObject(Resources.Load<SceneObject>(path), destination, isActive);
    }

    public static T? GetObjectFromResource<T>(string path, Vector3 destination = default, bool isActive = true) where T : class =>
        GetObjectFromResource(path, destination, isActive)?.GetComponent<T>();

    /// <summary>Hangs the object on another one, unturned and at scale 1. None when there is no such prefab.</summary>
    public static SceneObject? GetObjectFromResourceBelow(string path, SceneObject parent, Vector3 localPosition = default)
    {
        SceneObject? lent = GetObjectFromResource(path);
        lent?.SetParent(parent);
        lent?.SetLocalPlace(localPosition, Quaternion.Identity, Vector3.One);
        return lent;
    }

    /// <summary>Takes an object back at the end of the frame, or at once.</summary>
    public static void PoolObject(SceneObject? pooled, bool instant = false)
    {
        if (!pooled || World.Current.IsQuitting || instance is not { } pool) return;
        if (!instant || !pool.HasType(pooled.Name)) pool._returns.Add((pooled, 0));
        else if (!pool.TakeBack(pooled)) Log.Warning("Object has already been pooled", pooled);
    }

    /// <param name="delay">In game seconds.</param>
    public static void PoolObject(SceneObject? pooled, float delay)
    {
        if (pooled && !World.Current.IsQuitting) instance?._returns.Add((pooled, Time.Now + delay));
    }

    public static void PoolObjects(params ReadOnlySpan<SceneObject?> pooled)
    {
        foreach (SceneObject? one in pooled) PoolObject(one);
    }

    /// <summary>Makes the template known to the pool, and sees to it that so many copies lie ready.</summary>
    public void AddType(SceneObject? template, int initialCount = 0)
    {
        if (!template) return;
        if (!_types.TryGetValue(template.Name, out PooledType? type)) _types[template.Name] = type = new(template);
        for (int missing = initialCount - type.Idle.Count; missing > 0; missing--) TakeBack(Make(template));
    }

    /// <inheritdoc cref="AddType(SceneObject?, int)"/>
    public void AddType(string path, int initialCount = 0) => AddType(Resources.Load<SceneObject>(path), initialCount);

    public bool HasType(string type) => _types.ContainsKey(type);

    public SceneObject? GetPrefab(string type) => _types.GetValueOrDefault(type)?.Template;

    protected override void OnCreated()
    {
        if (_instance.Value && _instance.Value != this)
        {
            Log.Error("An instance of ObjectPool already exists. Deleting this object", this);
            Object.Destroy();
            return;
        }
        Begin();
    }

    protected override void OnDestroyed() => World.Current.LateStepsDone -= TakeBackDue;

    // Somebody may ask for the pool before its OnCreated.
    void Begin()
    {
        if (isInitialized) return;
        _instance.Value = this;
        World.Current.LateStepsDone += TakeBackDue;
        foreach (ObjectPoolEntry entry in permanentEntries.Concat(entries)) AddType(entry.prefab, entry.count);
        isInitialized = true;
    }

    // The copy is inactive, so that whoever borrows it can fill it in before it is seen.
    static SceneObject Make(SceneObject template)
    {
        SceneObject made = template.Copy();
        made.SetActive(false);
        return made;
    }

    SceneObject? Lend(string name, Vector3 destination, bool isActive)
    {
        if (!_types.TryGetValue(name, out PooledType? type)) return null;
        SceneObject lent;
        if (type.Idle.Count == 0) lent = Make(type.Template);
        else
        {
            lent = type.Idle[0];
            type.Idle.RemoveAt(0);
        }
        lent.SetParent(null);
        lent.Position = destination;
        lent.SetActive(isActive);
        return lent;
    }

    /// <summary>False when it is here already.</summary>
    bool TakeBack(SceneObject pooled)
    {
        List<SceneObject> idle = _types[pooled.Name].Idle;
        if (idle.Contains(pooled)) return false;
        // Another return that is still due would take the object from whoever borrows it next.
        _returns.RemoveAll(one => one.Object == pooled);
        pooled.SetActive(false);
        pooled.SetParent(Object);
        // An object that was itself destroyed in this frame can't be lent again. If only its parent was, the new parent has saved it.
        if (pooled.IsDoomed) return true;
        idle.Add(pooled);
        if (isInitialized) pooled.GetComponent<IPoolable>()?.ResetObject();
        return true;
    }

    void TakeBackDue()
    {
        // Most frames bring nothing back, and shouldn't cost memory.
        if (_returns.Count > 0) TakeBackAllDue(Time.Now);
    }

    void TakeBackAllDue(double now)
    {
        List<(SceneObject Object, double)> due = _returns.FindAll(one => one.Due <= now);
        _returns.RemoveAll(one => one.Due <= now);
        for (int i = due.Count - 1; i >= 0; i--)
        {
            SceneObject pooled = due[i].Object;
            if (!pooled) continue;
            if (!HasType(pooled.Name)) AddType(pooled);
            if (!TakeBack(pooled)) Log.Info("Object has already been pooled", pooled);
        }
    }

    public sealed class ObjectPoolEntry
    {
        public SceneObject prefab { get; init; }
        public int count { get; init; }
    }

    sealed record PooledType(SceneObject Template)
    {
        /// <summary>The one that has been idle longest comes first.</summary>
        public List<SceneObject> Idle { get; } = [];
    }
}

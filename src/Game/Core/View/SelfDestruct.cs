namespace Figwick.Core;

public enum SelfDestructType { Null, Destroy, Disable, Pool }

/// <summary>Removes its object after a while: what flies up and fades needs nobody to clear it away.</summary>
public sealed class SelfDestruct : Component
{
    /// <summary>None until the first step: code that adds the component can set <see cref="time"/> only after OnEnabled.</summary>
    float? _left;

    /// <summary>In game seconds, from each time the object wakes up.</summary>
    public float time = 1;
    public SelfDestructType destructType = SelfDestructType.Destroy;
    /// <summary>Where a disabled object goes.</summary>
    public SceneObject? parentHolder;
    /// <summary>Removes this component as well, from an object that others will borrow.</summary>
    public bool destroyComponent;

    public void Init(float time, SelfDestructType type, SceneObject? parent, bool destroyComponent)
    {
        this.time = time;
        destructType = type;
        parentHolder = parent;
        this.destroyComponent = destroyComponent;
        _left = time;
    }

    /// <summary>Changes the time that is left, for this once.</summary>
    public void SetTime(float newTime) => _left = newTime;

    protected override void OnEnabled() => _left = null;

    protected override void OnStep()
    {
        _left = (_left ?? time) - Time.Delta;
        if (_left > 0) return;
        switch (destructType)
        {
            case SelfDestructType.Disable:
                Object.SetActive(false);
                if (parentHolder) Object.SetParent(parentHolder);
                break;
            case SelfDestructType.Pool: ObjectPool.PoolObject(Object); break;
            default: Object.Destroy(); break;
        }
        if (destroyComponent) Destroy();
    }
}

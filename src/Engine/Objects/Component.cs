namespace Figwick.Engine;

/// <summary>
/// A behaviour of a <see cref="SceneObject"/>. Its life: created (when its object is active for the first time) →
/// enabled → started (once, before its first step) → stepped → disabled and enabled again → destroyed.
/// Content fills its public fields and properties before any of that.
/// </summary>
public abstract class Component : Destroyable
{
    bool _isEnabled = true;
    internal bool IsCreated, IsLive, IsStarted, IsQueuedForStart;
    internal List<Routine>? Routines;

    public SceneObject Object { get; internal set; } = null!;

    /// <summary>Its own switch. Switching it off ends neither its routines nor its tweens.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value || IsGone) return;
            _isEnabled = value;
            if (Object is { ActiveInHierarchy: true } && IsCreated) Lifecycle.Switch(this, value);
        }
    }

    /// <summary>Switched on like all its parents, and not destroyed: only then is it drawn, tapped or hit.</summary>
    public bool IsActiveAndEnabled => IsAwake && !IsDoomed && !Object.IsDoomed;

    /// <summary>What was destroyed in this frame still takes its steps until the frame ends.</summary>
    internal bool IsAwake => _isEnabled && !IsGone && Object.ActiveInHierarchy;

    /// <summary>At once, when the object is active for the first time. The object's other components exist.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before the first step; every object of the load exists, and the creator has filled in what it wanted.</summary>
    protected internal virtual void OnStart() { }
    /// <summary>Each frame, also while time stands still.</summary>
    protected internal virtual void OnStep() { }
    /// <summary>Each fiftieth of a game second.</summary>
    protected internal virtual void OnPhysicsStep() { }
    /// <summary>Each frame, after routines, tweens and animators.</summary>
    protected internal virtual void OnLateStep() { }
    protected internal virtual void OnDisabled() { }
    /// <summary>Only for what was created.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>Runs at once up to its first wait, and ends with its object's activity.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps, string? name = null) => World.Current.Routines.Start(this, steps, name);

    /// <summary>Ends every running routine of that name on this component.</summary>
    public void StopRoutine(string name) => World.Current.Routines.Stop(this, name);
    public void StopAllRoutines() => World.Current.Routines.StopAll(this);

    /// <summary>At the end of the frame; until then it works and is not null.</summary>
    public void Destroy() => Lifecycle.Doom(this);

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();
}

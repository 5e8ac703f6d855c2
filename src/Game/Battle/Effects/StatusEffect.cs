namespace Figwick.Battle;

/// <summary>
/// Something that holds a figure or a side's meter for a while. The <see cref="StatusEffectManager"/> adds and steps it;
/// anybody may remove it.
/// </summary>
public abstract class StatusEffect(Accessory? casterAccessory)
{
    public event Action<StatusEffect>? Removed;

    /// <summary>The accessory that made it and takes it along when it goes.</summary>
    protected Accessory? casterAccessory { get; } = casterAccessory;

    /// <summary>What effects measure time by. They leave their timers alone while the battle waits.</summary>
    protected static float DeltaTime => BattleClock.deltaTime;

    /// <summary>The same on both machines of a network battle.</summary>
    public int uid { get; set; }
    public bool isInitialized { get; private set; }
    public bool isRemoved { get; private set; }
    /// <summary>Another one of its class has to go when it begins.</summary>
    public bool isReplacement { get; set; }

    public virtual StatusEffectType type => StatusEffectType.None;
    /// <summary>Several of its class may hold one owner.</summary>
    public virtual bool isStackable => false;
    /// <summary>A second one of its class starts the first anew and is forgotten, instead of taking its place.</summary>
    public virtual bool isResettable => false;
    /// <summary>The side's camera steps back while it lasts.</summary>
    public virtual bool isZoomedOut => false;
    public virtual bool isCleansable => true;
    /// <summary>Does its work also while the battle waits, and its removal doesn't undo that.</summary>
    public virtual bool worksAtOnce => false;

    /// <summary>Only the manager calls it, once the effect has found its owner.</summary>
    public void Init()
    {
        if (isInitialized || isRemoved) return;
        if (casterAccessory is not null) casterAccessory.Destroyed += Remove;
        isInitialized = true;
        InitEffect();
    }

    public void Reset() => ResetEffect();

    public void Remove()
    {
        if (isRemoved) return;
        if (casterAccessory is not null) casterAccessory.Destroyed -= Remove;
        if (isInitialized) RemoveEffect();
        CleanUp();
        isRemoved = true;
        Removed?.Invoke(this);
    }

    /// <summary>Also called for an effect that would only renew another of its class, since that is never added.</summary>
    /// <returns>Whether it keeps the effect off its owner.</returns>
    public virtual bool Refuse(StatusEffect effect) => false;

    /// <summary>What a lasting effect does again and again.</summary>
    public virtual void Tick() { }
    public virtual void Expire() => Remove();

    protected virtual void InitEffect() { }
    /// <summary>Called in each frame.</summary>
    public virtual void UpdateEffect() { }
    protected virtual void ResetEffect() { }
    /// <summary>Undoes <see cref="InitEffect"/>.</summary>
    protected virtual void RemoveEffect() { }
    /// <summary>Runs at every removal, also when the effect was never initialized.</summary>
    protected virtual void CleanUp() { }

    /// <summary>Lets an effect's particles die away, then returns them to the pool.</summary>
    public static void RemoveParticles(SceneObject? shown)
    {
        if (shown && BattleController.instance is { IsActiveAndEnabled: true } battle) battle.StartRoutine(WindDown(shown));
    }

    static IEnumerator<Wait> WindDown(SceneObject shown)
    {
        ParticleSystem particles = shown.GetComponentBelow<ParticleSystem>()!;
        particles.Emits = false;
        Tween hurry = Tween.To(() => particles.PlaybackSpeed, speed => particles.PlaybackSpeed = speed, 4, 0.5f)
            .Ease(Ease.Linear).Of(particles);
        yield return Wait.Until(() => particles.Count == 0);
        hurry.Kill();
        particles.Emits = true;
        particles.PlaybackSpeed = 1;
        ObjectPool.PoolObject(shown);
    }
}

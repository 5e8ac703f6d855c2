namespace Figwick.Battle;

/// <summary>
/// What one sees of an <see cref="AttackDrone"/>. It is put where its sender stands, and its animation takes it to the other side.
/// </summary>
public class Drone : Component
{
    public Animator animator;
    public AnimatorEventListener animatorEventListener;
    public string attackSoundPath = "";
    /// <summary>Seconds before each blow at which it begins to show it.</summary>
    public float playAttackOffset;
    /// <summary>Where it blows up in the end, if not where it was put.</summary>
    public SceneObject? explosionPosition;
    public bool useRandomExplosionRotation;

    /// <summary>The state in which it leaves, which ends with "complete". Without that state it goes at once.</summary>
    protected virtual string Outro => "outro";

    public virtual void PlayAttack() => WXAudioManager.PlaySound(attackSoundPath);

    public void PlayOutro()
    {
        if (animator.HasState(Outro)) animator.Play(Outro);
        else Remove();
    }

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEventTriggered;
    protected override void OnDisabled() => animatorEventListener.EventTriggered -= HandleEventTriggered;

    void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "complete") Remove();
    }

    void Remove()
    {
        ObjectPool.PoolObject(Object);
        SceneObject? explosion = OmniExplosion.At((explosionPosition ?? Object).Position);
        if (useRandomExplosionRotation) explosion?.LocalEuler = new(AnyAngle(), AnyAngle(), AnyAngle());

        static int AnyAngle() => Random.Range(-180, 180);
    }
}

namespace Figwick.Battle;

/// <summary>What is seen of an accessory at work: a toy beside its owner's figure. Its animation's events drive the accessory.</summary>
public class AccessoryBattleItem : Component, IPoolable
{
    public Animator animator;
    public AnimatorEventListener animatorEventListener;
    /// <summary>Where it bursts at its end; its foot if not set.</summary>
    public SceneObject? destroyedEffectTargetPosition;
    /// <summary>Where pick-ups come out of it.</summary>
    public SceneObject itemSpawnPosition;
    public bool faceCamera = true;

    Vector3 _offset;
    bool _pausesWithBattle;

    public AccessoryCameraWork cameraWork { get; private set; }

    protected BattleSide side { get; private set; }

    /// <summary>Once in a battle, before it is seen.</summary>
    /// <param name="offset">From the side's figure.</param>
    public void Init(BattleSide owner, Vector3 offset)
    {
        side = owner;
        _offset = offset;
        cameraWork = new(owner, Object);
        Object.LocalScale = owner.modelScale;
    }

    public void Appear()
    {
        StandBesideOwner();
        Object.SetActive(true);
    }

    public void StandBesideOwner() => StandAt(side.character.model.Position + _offset);

    /// <summary>A camera that films the item moves along.</summary>
    public void StandAt(Vector3 place)
    {
        Tween.Kill(Object);
        Object.Position = place;
        cameraWork.PanToItem(0);
    }

    /// <param name="allowBattleWaitingPause">The animation stands still while the battle waits, like the timer that it belongs to.</param>
    /// <param name="forcePlay">From its beginning, even if it is playing already.</param>
    public void PlayAnimation(string animationName, bool allowBattleWaitingPause, bool forcePlay)
    {
        if (!forcePlay && animator.IsName(animationName)) return;
        animator.Play(animationName, 0);
        _pausesWithBattle = allowBattleWaitingPause;
    }

    public void PlayAnimationCue(AccessoryAnimationCue cue) => PlayAnimation(
        side.isPlayer || cue.animationP2 == "" ? cue.animation : cue.animationP2, allowBattleWaitingPause: false, forcePlay: true);

    /// <summary>It bursts, and is out of sight until the next time.</summary>
    public void PlayOutro()
    {
        OmniExplosion.At((destroyedEffectTargetPosition ?? Object).Position);
        Object.SetActive(false);
    }

    public void ResetObject() => animator.Object.LocalPosition = Vector3.Zero;

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEventTriggered;
    protected override void OnDisabled() => animatorEventListener.EventTriggered -= HandleEventTriggered;

    protected override void OnStep()
    {
        if (side is null) return;
        animator.Speed = _pausesWithBattle && BattleController.instance is { waiting: true, isBattleRunning: true } ? 0 : 1;
        // The enemy's item is mirrored, which has turned it round already.
        if (faceCamera) Object.LocalEuler = new(0, side.camera.camera.Object.Euler.Y - (side.isPlayer ? 0 : 180), 0);
    }

    protected virtual void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "DeathComplete") ObjectPool.PoolObject(Object);
    }
}

namespace Figwick.Battle;

/// <summary>Flies over from whoever threw it, lands beside a figure, and smokes until its poison ends.</summary>
public sealed class PoisonPellet : Component, IPoolable
{
    /// <summary>How far from its place it may land, to each side.</summary>
    const float Scatter = 0.75f;

    /// <summary>On the part that travels.</summary>
    public AnimatorEventListener animatorEventListener;
    public SceneObject pellet;
    /// <summary>Where the smoke comes out, if not of the pellet's middle.</summary>
    public SceneObject? emitTransform;
    /// <summary>Where it lands, seen from who threw it.</summary>
    public Vector3 offset;

    ParticleSystem? _smoke;

    SceneObject Traveller => animatorEventListener.Object;

    public void TurnOff()
    {
        if (_smoke)
        {
            _smoke.Emits = false;
            ObjectPool.PoolObject(_smoke.Object, delay: _smoke.Duration);
        }
        OmniExplosion.At(pellet.Position);
        ObjectPool.PoolObject(Object);
    }

    public void ResetObject()
    {
        // It may still be in the air.
        Tween.Kill(Traveller);
        Traveller.LocalPosition = Vector3.Zero;
    }

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEventTriggered;

    protected override void OnDisabled()
    {
        animatorEventListener.EventTriggered -= HandleEventTriggered;
        _smoke = null;
    }

    void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "startOffset")
        {
            float aside = Random.Range(-Scatter, Scatter), ahead = Random.Range(-Scatter, Scatter);
            Traveller.MoveLocalTo(offset + new Vector3(aside, 0, ahead), evt.Whole / 60f).Ease(Ease.Linear);
        }
        else if (evt.Text == "open")
        {
            _smoke = ObjectPool.GetObjectFromResource<ParticleSystem>(
                "Prefabs/FX/PoisonPellet_ParticleSystem", (emitTransform ? emitTransform : pellet).Position);
            _smoke?.Emits = true;
        }
    }
}

namespace Figwick.Battle;

/// <summary>Missiles that trail smoke. Only the last one counts; the others are for show.</summary>
public class AbilityScript_Missiles : AbilityScript
{
    static readonly Vector3 _exhaust = new(0, 0, -0.175f);

    readonly Dictionary<string, ParticleSystem> _activeSmoke = [];

    public override string[] states => ["missile"];
    protected virtual string explosionPath => "Prefabs/FX/RocketsExplosion_Sprocko";

    public override IEnumerator<Wait> Play()
    {
        PlayState(state);
        ObjectPool.GetObjectFromResource(explosionPath)?.LocalScale = target.Object.LocalScale;
        yield break;
    }

    /// <summary>An ability that was cut off has left missiles that would smoke for ever.</summary>
    public override void CleanUp()
    {
        base.CleanUp();
        foreach (string missile in _activeSmoke.Keys.ToList()) RemoveSmoke(missile);
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        switch (evt.Text)
        {
            case "smallHit":
                ShakeCamera(0.2f);
                target.PlaySmallHit();
                break;
            case "hit":
                ProcessAbility();
                ShakeCamera(0.4f);
                break;
        }
    }

    protected override void HandleExtrasEventTriggered(AnimationEvent evt)
    {
        (string what, string missile) = Split(evt);
        if (what == "addSmoke") AddSmoke(missile);
        else if (what == "removeSmoke") RemoveSmoke(missile);
    }

    void AddSmoke(string missile)
    {
        RemoveSmoke(missile);
        if (ObjectPool.GetObjectFromResource<ParticleSystem>("Prefabs/FX/rockets_smoke_particle") is not { } smoke) return;
        // It was switched off before it went back to the pool.
        smoke.Emits = true;
        smoke.Object.SetParent(FindExtra(missile));
        smoke.Object.LocalPosition = _exhaust;
        _activeSmoke[missile] = smoke;
    }

    /// <summary>What is in the air already drifts away.</summary>
    void RemoveSmoke(string missile)
    {
        if (!_activeSmoke.Remove(missile, out ParticleSystem? smoke)) return;
        smoke.Object.SetParent(null);
        smoke.Emits = false;
        smoke.Object.AddComponent<SelfDestruct>().Init(smoke.Life.Y, SelfDestructType.Pool, parent: null, destroyComponent: true);
    }
}

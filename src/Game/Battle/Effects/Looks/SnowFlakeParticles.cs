namespace Figwick.Battle;

/// <summary>Snow over something frozen. It goes on falling for a moment after the thaw, and then returns to the pool by itself.</summary>
public sealed class SnowFlakeParticles : Component, IPoolable
{
    public ParticleSystem snowFlakePS;
    public ParticleSystem snowSparklePS;
    public ParticleSystem snowFogPS;
    // In seconds: until no more comes, and from then until the last flake is gone.
    public float emissionDisableDelay;
    public float deathDelayTime = 5;

    bool _isEnding;

    ParticleSystem[] Systems => [snowFlakePS, snowSparklePS, snowFogPS];

    public void SetWidth(float width)
    {
        foreach (ParticleSystem system in Systems) system.Area = system.Area with { X = width };
    }

    public void EndParticles()
    {
        if (_isEnding) return;
        _isEnding = true;
        // What it hangs on may be switched off before the last flake has fallen.
        Object.SetParent(null);
        StartRoutine(End());
    }

    public void ResetObject()
    {
        Emit(true);
        _isEnding = false;
        Object.LocalScale = Vector3.One;
    }

    IEnumerator<Wait> End()
    {
        yield return Wait.Seconds(emissionDisableDelay);
        Emit(false);
        ObjectPool.PoolObject(Object, deathDelayTime);
    }

    void Emit(bool on)
    {
        foreach (ParticleSystem system in Systems) system.Emits = on;
    }
}

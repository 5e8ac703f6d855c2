namespace Figwick.Battle;

/// <summary>Lets its object tremble around its place, less and less. A weaker shake doesn't calm a stronger one.</summary>
public sealed class CameraShake : Component
{
    const float StandardDecay = 0.823f;
    const float Calm = 0.001f;

    static readonly Living<CameraShake> _instance = new();

    /// <summary>The newest one.</summary>
    public static CameraShake? instance => _instance.Value;

    /// <summary>Seconds from one jerk to the next.</summary>
    public float shakeDelay = 0.02f;

    // What one sees must not change the game's own dice.
    readonly Dice _dice = new(1);
    Vector3 _intensity, _center;
    float _rotationIntensity, _decay = StandardDecay, _counter;

    [NotContent]
    public bool isShaking { get; set; }
    /// <summary>Trembles also while game time stands still.</summary>
    public bool UseUnscaledTime { get; set; }

    public void SetPositionIntensity(float x, float y, float z) => SetPositionIntensity(new(x, y, z));
    public void SetPositionIntensity(Vector3 newIntensity) => SetPositionIntensity(newIntensity, StandardDecay, Vector3.Zero);
    public void SetPositionIntensity(float x, float y, float z, float decay, Vector3 offset) =>
        SetPositionIntensity(new(x, y, z), decay, offset);

    /// <param name="decay">What is left after each jerk.</param>
    /// <param name="offset">Around which it trembles at first.</param>
    public void SetPositionIntensity(Vector3 newIntensity, float decay, Vector3 offset)
    {
        isShaking = true;
        _intensity = Vector3.Max(_intensity, newIntensity);
        _decay = decay;
        _center = offset;
    }

    /// <summary>Turns nothing, but keeps the shake going.</summary>
    public void SetRotationIntensity(float newIntensity)
    {
        isShaking = true;
        _rotationIntensity = Math.Max(_rotationIntensity, newIntensity);
    }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnLateStep()
    {
        if (_intensity == Vector3.Zero && _rotationIntensity == 0) return;
        _counter -= UseUnscaledTime ? Time.RealDelta : Time.Delta;
        if (_counter > 0) return;
        Object.LocalPosition = _center + new Vector3(Jerk(_intensity.X), Jerk(_intensity.Y), Jerk(_intensity.Z));
        _intensity *= _decay;
        _rotationIntensity *= _decay;
        _center *= _decay;
        if (_intensity.Length() < Calm && _rotationIntensity < Calm) Stop();
        else _counter += shakeDelay;
    }

    float Jerk(float intensity) => _dice.Range(intensity / 2, intensity) * (_dice.Value > 0.5f ? 1 : -1);

    void Stop()
    {
        _intensity = Vector3.Zero;
        _rotationIntensity = 0;
        _counter = shakeDelay;
        isShaking = false;
        Object.LocalPosition = Vector3.Zero;
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Figwick.Ui;

/// <summary>Turns its sprite upside down again and again, so that sparks and flames flicker.</summary>
public sealed class SpriteFlickerToolkit : Component
{
    float _delayCounter;

    /// <summary>The one beside it, if not set.</summary>
    [AllowNull] public SpriteRenderer sprite;
    public float delay = 0.1f;

    protected override void OnCreated()
    {
        sprite ??= GetComponent<SpriteRenderer>()!;
        _delayCounter = delay;
    }

    protected override void OnStep()
    {
        _delayCounter -= Time.Delta;
        if (_delayCounter > 0) return;
        _delayCounter += delay;
        sprite.Scale *= new Vector3(1, -1, 1);
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Figwick.Ui;

/// <summary>
/// Fades a sprite in and out, often a black one that covers the screen. Once it has faded out, its object is switched off.
/// </summary>
public sealed class SimpleSpriteFader : Component
{
    Tween? _fade;
    Action? _onComplete;

    // Those beside it, if not set.
    [AllowNull] public SpriteRenderer sprite { get; set; }
    public InterfaceItem? uiItem { get; set; }
    public Collider? collider2D { get; set; }

    /// <summary>Fades also while game time stands still.</summary>
    public bool useIndependentTime
    {
        get;
        set
        {
            field = value;
            _fade?.RealTime(value);
        }
    }

    /// <param name="onComplete">Forgotten when another fade begins before the end.</param>
    public void FadeTo(float alpha, float duration, Action? onComplete = null)
    {
        _onComplete = onComplete;
        _fade?.Kill();
        Object.SetActive(true);
        _fade = sprite.FadeTo(alpha, duration).Ease(Ease.Linear).RealTime(useIndependentTime).OnDone(End);
    }

    protected override void OnCreated()
    {
        sprite ??= GetComponent<SpriteRenderer>()!;
        uiItem ??= GetComponent<InterfaceItem>();
        collider2D ??= GetComponent<Collider>();
    }

    void End()
    {
        _fade = null;
        if (sprite.Color.A <= 0) Object.SetActive(false);
        Action? onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}

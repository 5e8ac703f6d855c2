namespace Figwick.City;

/// <summary>
/// A card that covers the screen for a moment while the hero goes down into a tunnel. It looks like the one at nightfall.
/// </summary>
public sealed class TunnelEnterCard : Component
{
    const string CardState = "DayNight_Titlecard_AnimTemp";
    const float CoverTime = 5 / 12f, AlmostOver = 0.99f;

    static readonly Living<TunnelEnterCard> _instance = new();

    /// <summary>The card covers the screen, and nobody sees what changes now.</summary>
    public event Action? OnScreenObscured;
    public event Action? OnAnimationFinish;

    public Animator animator;
    /// <summary>Its object is active only while the card plays.</summary>
    public SpriteRenderer card;

    /// <summary>The first one of the scene.</summary>
    public static TunnelEnterCard? instance => _instance.Value;

    public void ShowTunnelCard() => StartRoutine(PlayAnimation());

    protected override void OnCreated() => _instance.Value ??= this;

    IEnumerator<Wait> PlayAnimation()
    {
        card.Object.SetActive(true);
        animator.Play(CardState, 0);
        animator.Apply();
        yield return Wait.Seconds(CoverTime);
        OnScreenObscured?.Invoke();
        yield return Wait.Until(() => animator.NormalizedTime >= AlmostOver);
        OnAnimationFinish?.Invoke();
        card.Object.SetActive(false);
    }
}

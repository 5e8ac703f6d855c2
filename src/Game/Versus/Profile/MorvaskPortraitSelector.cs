namespace Figwick.Versus;

/// <summary>The portraits that a player can go by: their own, those for sale, and those that come with a level.</summary>
public sealed class MorvaskPortraitSelector : Component
{
#pragma warning disable CS0067
    public event Action? PortraitSelected;
    /// <summary>With none when nothing is chosen any more; then whether the hub's offer stays as it is.</summary>
    public event Action<MorvaskPortrait?, bool>? PortraitSelectedForPurchase;
#pragma warning restore CS0067

    public void Init() { }
    public void SetSelectedPortrait(MorvaskPortrait? portrait, bool ignoreTV = false) { }
    public void ShowNotEnoughChangeMessage() { }
}

namespace Figwick.Battle;

// A meter stands still as long as anybody holds it. Each holds it for itself and lets go for itself.
public sealed partial class ActionMeter
{
    readonly Holders _holders = new();

    public bool isPaused => _holders.Any;
    /// <summary>Somebody who holds the meter wants it to look switched off.</summary>
    public bool isGrey { get; private set; }

    /// <param name="holder">Who must <see cref="Resume"/> it.</param>
    /// <param name="useDisabledVisuals">The bar and its buttons turn grey.</param>
    public void Pause(object holder, bool useDisabledVisuals)
    {
        bool wasPaused = isPaused;
        if (!_holders.Add(holder, useDisabledVisuals)) return;
        ShowHolders();
        if (!wasPaused) Paused?.Invoke();
    }

    public void Resume(object holder)
    {
        if (!_holders.Remove(holder)) return;
        ShowHolders();
        if (!isPaused) Resumed?.Invoke();
    }

    void ShowHolders()
    {
        spriteFlicker.Object.SetActive(!isPaused);
        if (isGrey == _holders.AnyVisible) return;
        isGrey = !isGrey;
        fillSprite.Color = backSprite.Color = isGrey ? disabledColor : Color.White;
        foreach (AbilityButton button in abilityButtons) button.ShowColors();
    }
}

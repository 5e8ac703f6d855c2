namespace Figwick.Battle;

/// <summary>Keeps one ability from being used until it is disposed of, whichever button a hack or a new form puts it on.</summary>
public sealed class AbilityHold : IDisposable
{
    readonly List<AbilityButton> _buttons;
    readonly int _abilityUid;

    public AbilityHold(ActionMeter meter, int abilityUid)
    {
        _buttons = meter.abilityButtons;
        _abilityUid = abilityUid;
        foreach (AbilityButton button in _buttons) button.AbilityChanged += HandleAbilityChanged;
        HandleAbilityChanged(null);
    }

    public void Dispose()
    {
        foreach (AbilityButton button in _buttons)
        {
            button.AbilityChanged -= HandleAbilityChanged;
            button.Release(this);
        }
    }

    void HandleAbilityChanged(AbilityData? _)
    {
        foreach (AbilityButton button in _buttons)
        {
            if (button.abilityData?.uid == _abilityUid) button.Hold(this);
            else button.Release(this);
        }
    }
}

namespace Figwick.Battle;

public sealed partial class ActionMeter
{
    /// <summary>The player may press the buttons.</summary>
    [NotContent]
    public bool isEnabled { get; set; } = true;

    public AbilityButton? GetAbilityButton(AbilityData ability) => abilityButtons.Find(button => button.abilityData == ability);
    public AbilityButton? GetAbilityButton(int abilityUid) => abilityButtons.Find(button => button.abilityData?.uid == abilityUid);

    /// <summary>Those that the fill has reached.</summary>
    public List<AbilityButton> GetActivatedAbilityButtons() =>
        abilityButtons.FindAll(button => button is { abilityData: not null, isActivated: true });

    /// <summary>Their numbers may have changed.</summary>
    public void ForceUpdateButtons()
    {
        foreach (AbilityButton button in abilityButtons) button.ForceUpdate();
    }

    /// <summary>Whether they can be tapped at all.</summary>
    public void EnableAllButtons(bool enable)
    {
        foreach (AbilityButton button in abilityButtons) button.boxCollider2D.Enabled = enable;
    }
}

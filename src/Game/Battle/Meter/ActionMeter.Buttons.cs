namespace Figwick.Battle;

public sealed partial class ActionMeter
{
    /// <summary>The distance in depth between neighbours, so that those that overlap never fight for the front.</summary>
    const float ButtonDepth = 10;

    /// <summary>The player may press the buttons.</summary>
    [NotContent]
    public bool isEnabled { get; set; } = true;

    public AbilityButton? GetAbilityButton(AbilityData ability) => abilityButtons.Find(button => button.abilityData == ability);
    public AbilityButton? GetAbilityButton(int abilityUid) => abilityButtons.Find(button => button.abilityData?.uid == abilityUid);

    /// <summary>Those that the fill has reached.</summary>
    public List<AbilityButton> GetActivatedAbilityButtons() =>
        abilityButtons.FindAll(button => button is { abilityData: not null, isActivated: true });

    /// <summary>For when the buttons' numbers may have changed.</summary>
    public void ForceUpdateButtons()
    {
        foreach (AbilityButton button in abilityButtons) button.ForceUpdate();
    }

    void LayOutButtons()
    {
        Character? figure = character?.character;
        for (int i = 0; i < abilityButtons.Count; i++)
        {
            AbilityData? ability = figure?.AbilityOnBar(i);
            // Who comes back to a bomb that still lies there may set it off.
            if (ability is { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.RemoteBomb })
                ability = RemoteBomb.Of(figure!)?.detonateAbility ?? ability;
            Place(abilityButtons[i], i, ability is null ? null : figure!.orderedSlots[i], ability);
        }
        if (figure is null) return;
        Updated?.Invoke(_fill / maxWidth);
        Initialized?.Invoke();
    }

    void Place(AbilityButton button, int index, AbilitySlot? slot, AbilityData? ability)
    {
        button.tickLightSprite.SpriteName = color == ActionMeterColor.Green ? "VYG_battlebar_bar_tic_green" : "VYG_battlebar_bar_tic_red";
        button.Object.SetActive(slot is not null);
        if (slot is not null)
        {
            button.position = slot.position;
            button.Object.LocalPosition =
                button.Object.LocalPosition with { X = maxWidth * slot.position * 0.01f, Z = -ButtonDepth * index };
        }
        button.Init(slot is null ? null : character!.character, ability);
    }
}

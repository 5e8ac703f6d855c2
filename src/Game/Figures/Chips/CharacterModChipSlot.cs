namespace Figwick.Figures;

/// <summary>Wears a figure's chip and carries out its effects.</summary>
public sealed partial class CharacterModChipSlot(Character character)
{
    readonly Character _character = character;

    /// <summary>What the chip does on equipping is done.</summary>
    public bool isActivated { get; private set; }
    public bool isBattleReady { get; private set; }

    /// <summary>Takes the place of a chip that is worn already; none empties the slot.</summary>
    public void Insert(ModChipDefinition? modChip) => throw new NotSupportedException("comes with the chips");

    public void Remove() => throw new NotSupportedException("comes with the chips");

    public void PrepareChipForBattle(BattleController battleController, ActionMeter actionMeter) =>
        throw new NotSupportedException("comes with the chips");

    public void UnprepareChipForBattle() => throw new NotSupportedException("comes with the chips");

    /// <summary>For ticks that the other player's machine decides.</summary>
    public void DoTriggerTick(ModChipEffectTriggerType triggerType, int seed) => throw new NotSupportedException("comes with the chips");
}

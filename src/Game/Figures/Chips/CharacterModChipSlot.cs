namespace Figwick.Figures;

/// <summary>
/// Wears a figure's chip and carries out its effects: some last as long as the chip is worn, others come with moments of a
/// battle, by chance. Whatever they have changed is undone, neither more nor less.
/// </summary>
public sealed partial class CharacterModChipSlot(Character character)
{
    /// <summary>In seconds.</summary>
    const float DanceTickInterval = 3;

    readonly Character _character = character;
    readonly List<(ModChipEffectTriggerType Trigger, Action Undo)> _changes = [];
    /// <summary>
    /// Moments that are being answered. They aren't answered again meanwhile, or two chips that answer each other would never end.
    /// </summary>
    readonly HashSet<ModChipEffectTriggerType> _underWay = [];
    ModChipDefinition? _modChip;
    BattleController _battleController;
    /// <summary>Of the figure's own side.</summary>
    ActionMeter _actionMeter;
    Routine? _dance;
    bool _isDanceTickAsked;
    float _danceTickCounter;

    /// <summary>A chip is in the slot, and has done what it does on equipping.</summary>
    public bool isActivated => _modChip is not null;
    public bool isBattleReady { get; private set; }

    /// <summary>Takes the place of a chip that is worn already; none empties the slot.</summary>
    public void Insert(ModChipDefinition? modChip)
    {
        if (modChip == _modChip) return;
        Remove();
        _modChip = modChip;
        if (modChip is null) return;
        foreach (ModChipEffect effect in modChip.effects)
            if (effect.triggerType == ModChipEffectTriggerType.OnEquip) ProcessEffect(effect);
        if (isBattleReady) StartListening(modChip);
    }

    public void Remove()
    {
        if (isBattleReady) StopListening();
        Undo(_ => true);
        _modChip = null;
    }

    public void PrepareChipForBattle(BattleController battleController, ActionMeter actionMeter)
    {
        if (isBattleReady) return;
        _battleController = battleController;
        _actionMeter = actionMeter;
        isBattleReady = true;
        if (_modChip is not null) StartListening(_modChip);
    }

    public void UnprepareChipForBattle()
    {
        if (!isBattleReady) return;
        StopListening();
        Undo(trigger => trigger != ModChipEffectTriggerType.OnEquip);
        isBattleReady = false;
        // Else each figure of a large collection would keep the last battle that it fought in memory.
        (_battleController, _actionMeter) = (null!, null!);
    }

    /// <summary>In a network battle both machines decide together when it comes.</summary>
    public void DoDanceTick()
    {
        if (isBattleReady && _actionMeter.GetStatusEffect<ActionMeterSpeedModifier>() is { type: StatusEffectType.Buff })
            ProcessEffects(ModChipEffectTriggerType.OnDanceTick);
    }

    /// <summary>Gives each effect of the moment its chance.</summary>
    void ProcessEffects(ModChipEffectTriggerType triggerType, object? subject = null)
    {
        if (_modChip is null || !_underWay.Add(triggerType)) return;
        foreach (ModChipEffect effect in _modChip.effects)
            if (effect.triggerType == triggerType && effect.probability > 0 && BattleDice.Value <= effect.probability)
                ProcessEffect(effect, subject);
        _underWay.Remove(triggerType);
    }

    void Undo(Predicate<ModChipEffectTriggerType> isMeant)
    {
        for (int i = _changes.Count - 1; i >= 0; i--)
        {
            (ModChipEffectTriggerType trigger, Action undo) = _changes[i];
            if (!isMeant(trigger)) continue;
            _changes.RemoveAt(i);
            undo();
        }
    }
}

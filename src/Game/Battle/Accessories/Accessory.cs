namespace Figwick.Battle;

/// <summary>
/// A side's accessory in one battle. Its button sets it to work and ends it, as often as the battery allows; in between it acts
/// by its definition's triggers, for whichever figure stands in front.
/// </summary>
public sealed partial class Accessory
{
    // The argument tells whether it is the player's.
    public event Action<bool>? Activated;
    public event Action<bool>? IntroFinished;
    /// <summary>The accessory's work is over. The status effects that it has made end now.</summary>
    public event Action? Destroyed;

    readonly BattleController _battle = BattleController.instance!;
    readonly AccessoryBattleButton _button;
    readonly BattleSide _side;
    /// <summary>None while it isn't at work.</summary>
    Routine? _updating;
    Routine? _ending;
    Character? _figure;

    public Accessory(AccessoryBattleButton accessoryButton, AccessoryBattleItem battleItem, ActionMeter meter)
    {
        _button = accessoryButton;
        accessoryBattleItem = battleItem;
        _side = _battle.SideOf(meter);
        accessoryItemDef = accessoryButton.itemDef!;
    }

    public AccessoryItemDefinition accessoryItemDef { get; }
    public AccessoryBattleItem accessoryBattleItem { get; }
    public bool isPlayer => _side.isPlayer;
    /// <summary>From its activation until it bursts, which may be a little after its battery has run dry.</summary>
    public bool isAtWork => _updating is not null;

    /// <summary>To be called when the accessory's item is already in sight.</summary>
    public void Activate()
    {
        EndLastTurn();
        _effects = accessoryItemDef.effects.ConvertAll(effect => new RunningEffect(effect));
        StartTimers();
        _battle.CharacterSwappedOut += HandleCharacterSwappedOut;
        _battle.BattleEnded += CleanUpAccessory;
        _side.meter.CharacterChanged += HandleCurrentCharacterChanged;
        accessoryBattleItem.animatorEventListener.EventTriggered += HandleAnimationEvent;
        _updating = _battle.StartRoutine(UpdateRoutine());
        HandleCurrentCharacterChanged();

        PlayIntro();
        if (isPlayer) AchievementsDatabase.UnlockAchievementId("PV2_ACCESSORIZE", 1, 0);
        Activated?.Invoke(isPlayer);
        EventMessenger.Instance.Raise(new AccessoryActivatedEvent(this));
    }

    /// <summary>Ends the accessory's work as soon as the battle is free.</summary>
    public void DestroyAccessory() => _ending = _button.StartRoutine(DestroyAccessorySequence());

    /// <summary>
    /// If the battery was full again at once, the next turn begins before the last one is over, and must not end with it.
    /// </summary>
    void EndLastTurn()
    {
        if (!isAtWork) return;
        _ending?.Stop();
        CleanUpAccessory();
        Destroyed?.Invoke();
    }

    IEnumerator<Wait> DestroyAccessorySequence()
    {
        yield return Wait.Until(() => !_battle.waiting);
        CleanUpAccessory();
        accessoryBattleItem.PlayOutro();
        Destroyed?.Invoke();
    }

    /// <summary>Stops the accessory's work, and takes back all that it has given.</summary>
    public void CleanUpAccessory()
    {
        if (_updating is null) return;
        _updating.Stop();
        _updating = null;
        Follow(null);
        _battle.CharacterSwappedOut -= HandleCharacterSwappedOut;
        _battle.BattleEnded -= CleanUpAccessory;
        _side.meter.CharacterChanged -= HandleCurrentCharacterChanged;
        accessoryBattleItem.animatorEventListener.EventTriggered -= HandleAnimationEvent;

        _effects.ForEach(TakeBack);
        _postponed.Clear();
        HideParticles();
        ClearStage();
    }

    IEnumerator<Wait> UpdateRoutine()
    {
        while (true)
        {
            yield return Wait.Frame;
            // Each of them can fell a figure or begin a scene, and the battle waits from then on.
            while (!_battle.waiting && _postponed.TryDequeue(out Action? due)) due();
            for (int i = 0; i < _effectTimers.Count && !_battle.waiting; i++) StepEffectTimer(i);
            for (int i = 0; i < _cueTimers.Count && !_battle.waiting; i++) StepCueTimer(_cueTimers[i]);
            if (!_battle.waiting) ReapplyEffects();
        }
    }

    void HandleCurrentCharacterChanged()
    {
        // A figure that changes its form stays the same figure.
        if (_side.meter.character?.character is not { } figure || figure == _figure) return;
        Follow(figure);
        ProcessEffectsOfTriggerType(AccessoryEffectTriggerType.OnActivation);
    }

    void HandleCharacterSwappedOut(Character figure)
    {
        if (figure != _figure) return;
        Follow(null);
        foreach (RunningEffect running in _effects)
            if (running.effect is { accessoryTriggerType: AccessoryEffectTriggerType.OnActivation }
                or { effectType: ModChipEffectType.StatBonus or ModChipEffectType.StatMultiplier })
                TakeBack(running);
    }

    void Follow(Character? figure)
    {
        _figure?.IncomingDamage -= HandleIncomingDamage;
        _figure?.DamageReceived -= HandleDamageReceived;
        _figure = figure;
        _figure?.IncomingDamage += HandleIncomingDamage;
        _figure?.DamageReceived += HandleDamageReceived;
    }
}

/*
 * Strips a side of its buffs, then listens to both the bar and the figure in front to remove new
 * buffs and cancel heals. Watch moves the figure's handlers along whenever the side changes its
 * figure. Buffs that arrive while the battle waits are collected and removed together when
 * WaitingEnded comes. RemoveEffect undoes the subscriptions and ends the visuals.
 */
namespace Figwick.Battle;

/// <summary>Takes a side's buffs away, and lets neither new ones nor any healing through.</summary>
public sealed class HealBuffBlocker(ActionMeter targetMeter, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    readonly BattleController _battle = BattleController.instance!;
    /// <summary>Came while the battle waits, and go when it goes on.</summary>
    readonly List<StatusEffect> _statusEffectsToRemove = [];
    /// <summary>
    /// The figure whose events are heard at present. While it is null, holdsStill is true.
    /// </summary>
    Character? _target;
    BarCleanse? _barCleanse;
    SceneObject? _particle;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
    protected override bool holdsStill => _target is null || base.holdsStill;

    protected override void InitEffect()
    {
        foreach (Character figure in _battle.SideOf(targetMeter).party.Where(figure => !figure.isDead))
            foreach (StatusEffect buff in figure.statusEffects.FindAll(IsRefused)) buff.Remove();
        targetMeter.RemoveAllStatusEffectsByType(StatusEffectType.Buff, isCleanse: true);

        _battle.WaitingEnded += HandleWaitingEnded;
        targetMeter.StatusEffectAdded += HandleStatusEffectAdded;
        targetMeter.CharacterChanged += HandleCharacterChanged;
        // Called by hand, since the event tells only of later changes and the present figure needs
        // its handlers now.
        HandleCharacterChanged();
        if (targetMeter.character is { } model) ShowOn(model);
        _barCleanse = ObjectPool.GetObjectFromResource<BarCleanse>("Prefabs/FX/HealAndBufBlocker_Bar_FX", isActive: false);
        _barCleanse?.ShowOn(targetMeter);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _battle.WaitingEnded -= HandleWaitingEnded;
        targetMeter.StatusEffectAdded -= HandleStatusEffectAdded;
        targetMeter.CharacterChanged -= HandleCharacterChanged;
        // Takes the handlers off the last figure, which would otherwise go on losing its heals.
        Watch(null);
        _barCleanse?.PlayOutro();
        RemoveParticles(_particle);
    }

    static bool IsRefused(StatusEffect effect) => effect is { type: StatusEffectType.Buff, isCleansable: true } and not Flight;

    void ShowOn(BattleCharacter model)
    {
        // A model without a center has the effect placed at its top.
        SceneObject middle = model.center ? model.center : model.top;
        Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(model, middle) with { Z = -100 };
        ObjectPool.GetObjectFromResource("Prefabs/FX/HealAndBuffBlocker_FX", place);
        if (ObjectPool.GetObjectFromResource("Prefabs/FX/HealAndBuffBlocker_Text") is { } text)
        {
            text.SetParent(_battle.guiCamera.Object);
            text.LocalPosition = new(0, 0, 50);
        }
        _particle = ObjectPool.GetObjectFromResource("Prefabs/FX/HQ_noBuff_Particle");
        _particle?.LocalScale = model.Object.LocalScale;
    }

    void HandleCharacterChanged() => Watch(targetMeter.character?.character);

    /// <summary>
    /// The old figure must be let go before _target is overwritten, as nothing else here remembers
    /// it. Passing the same figure again leaves it with one set of handlers, and null only lets go.
    /// </summary>
    void Watch(Character? figure)
    {
        _target?.StatusEffectAdded -= HandleStatusEffectAdded;
        _target?.IncomingHeal -= HandleIncomingHeal;
        _target = figure;
        _target?.StatusEffectAdded += HandleStatusEffectAdded;
        _target?.IncomingHeal += HandleIncomingHeal;
    }

    void HandleStatusEffectAdded(StatusEffect effect)
    {
        if (!IsRefused(effect)) return;
        if (_battle.waiting)
        {
            // Until the wait is over the buff stays on, and no message is shown for it.
            _statusEffectsToRemove.Add(effect);
            return;
        }
        effect.Remove();
        ShowBlocked();
    }

    void HandleWaitingEnded()
    {
        if (_statusEffectsToRemove.Count == 0) return;
        // Newest first: A, B, C leave as C, B, A. AsEnumerable picks the Reverse that yields a
        // sequence; the list's own reverses in place and returns nothing to loop over.
        foreach (StatusEffect effect in _statusEffectsToRemove.AsEnumerable().Reverse()) effect.Remove();
        _statusEffectsToRemove.Clear();
        // One message stands for the whole batch.
        ShowBlocked();
    }

    void HandleIncomingHeal(HealResult result)
    {
        // Zeroes the heal before it is applied, the raw amount as well as the part that fits below
        // the maximum.
        result.amount = result.adjustedAmount = 0;
        result.display = false;
        ShowBlocked();
    }

    void ShowBlocked()
    {
        if (targetMeter.character is { } model)
            BattleDisplayManager.instance.ShowMessage(Texts.Get("BLOCKED", Sheets.Abilities), model);
    }
}

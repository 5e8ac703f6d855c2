/*
 * Carries out a single chip effect, either as a change that can be undone or as an act that can't.
 * ProcessEffect tries ChangeFigure, then, in battle, ChangeBattle; the undo action that one of
 * them returns is kept in _changes with its trigger, until Undo runs it. What neither of them
 * knows goes to Act. Damage takes a longer way: Act gathers it in _counterDamage and
 * _counterTarget, and HandleWaitingEnded deals it. ChangeBattle and Act use _battleController and
 * _actionMeter, so they are reached only while isBattleReady.
 */
namespace Figwick.Figures;

// What a chip's effects do, by their kind.
public sealed partial class CharacterModChipSlot
{
    // The chip's own hits. Those that fall due while the battle waits are added up here, and dealt as one.
    int _counterDamage;
    /// <summary>
    /// Aimed when the first hit of a batch falls due, and kept for the hits that join it. Null
    /// between batches.
    /// </summary>
    Character? _counterTarget;
    readonly Dictionary<TofuType, int> _tofuWeightOffsets = [];

    /// <summary>Added to that kind's weight in the roulette of the figure's owner.</summary>
    public int GetTofuWeightOffset(TofuType type) => _tofuWeightOffsets.GetValueOrDefault(type);

    /// <param name="subject">What the moment is about, if anything: a defeated figure, a heal or an interrupt.</param>
    void ProcessEffect(ModChipEffect effect, object? subject = null)
    {
        // The change is already made when its undo comes back. This step needs no battle, so
        // effects on equipping work outside one too.
        Action? undo = ChangeFigure(effect);
        if (isBattleReady) undo ??= ChangeBattle(effect);
        if (undo is not null) _changes.Add((effect.triggerType, undo));
        else if (isBattleReady) Act(effect, subject);
    }

    /// <summary>
    /// Each arm adds to a value that other sources may have changed as well, so an undo subtracts
    /// its own share and never puts an old value back. Null means that the kind isn't handled here.
    /// </summary>
    Action? ChangeFigure(ModChipEffect effect) => effect.effectType switch
    {
        ModChipEffectType.StatBonus => Change(sign => AddStatBonus(effect.statType, sign * effect.intValue)),
        ModChipEffectType.StatMultiplier => Change(sign => _character.AddBaseMultiplier(effect.statType, sign * effect.floatValue)),
        ModChipEffectType.CastTimeMultiplier => Change(sign =>
            _character.castTimeModifier = Adjust("Cast Time Modifier", _character.castTimeModifier, sign * effect.floatValue)),
        ModChipEffectType.AccessoryChargeTimeMultiplier => Change(sign => _character.accessoryChargeTimeModifier =
            Adjust("Accessory Character Time Modifier", _character.accessoryChargeTimeModifier, sign * effect.floatValue)),
        ModChipEffectType.StunResistanceChance => Change(sign =>
            _character.stunResistanceChance = Adjust("Stun Time Modifier", _character.stunResistanceChance, sign * effect.floatValue)),
        ModChipEffectType.InstantCastChance => Change(sign =>
            _character.instantCastChance = Adjust("Instant Cast Chance", _character.instantCastChance, sign * effect.floatValue)),
        ModChipEffectType.ModifySpecificTofuRollChance => Change(sign => AddTofuWeight((TofuType)effect.intValue, sign * effect.intValue2)),
        _ => null,
    };

    /// <summary>
    /// Whole numbers are percentages here: an intValue of 5 adds 0.05 to a drop chance. A GoBonus
    /// on the side that isn't the player's gives null, and finds no case in Act either.
    /// </summary>
    Action? ChangeBattle(ModChipEffect effect) => effect.effectType switch
    {
        ModChipEffectType.ActionMeter when effect.actionMeterEffect == ActionMeterEffect.SpeedBonus => SpeedUp(effect),
        ModChipEffectType.CoinDropChance => Change(sign => BattleObjectManager.instance.spawnChanceCoinBonus =
            MathUtils.AddRounded(BattleObjectManager.instance.spawnChanceCoinBonus, sign * effect.intValue * 0.01f)),
        ModChipEffectType.TofuDropChance => Change(sign => BattleObjectManager.instance.spawnChanceTofuBonus =
            MathUtils.AddRounded(BattleObjectManager.instance.spawnChanceTofuBonus, sign * effect.intValue * 0.01f)),
        ModChipEffectType.GoBonus when OwnSide.isPlayer => Change(sign => _battleController.goTapBonusMultiplier =
            MathUtils.AddRounded(_battleController.goTapBonusMultiplier, sign * effect.floatValue)),
        ModChipEffectType.AddAccessoryCharge => Change(sign => ChargeAccessory(sign * effect.floatValue * 100)),
        _ => null,
    };

    /// <summary>
    /// The subject's type is part of the match: DropCoins, CancelInterrupt and ModifyHealResult do
    /// nothing at a moment that brings no fitting subject.
    /// </summary>
    void Act(ModChipEffect effect, object? subject)
    {
        switch (effect.effectType, subject)
        {
            case (ModChipEffectType.DropCoins, Character defeated):
                BattleSide loser = _battleController.SideOf(defeated);
                Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(loser.character, useCenter: true);
                _battleController.StartRoutine(CoinBurst.Play(_battleController, effect.intValue, place, toPlayer: !loser.isPlayer));
                break;
            case (ModChipEffectType.CancelInterrupt, InterruptResult interrupt):
                interrupt.isInterrupted = false;
                break;
            case (ModChipEffectType.ModifyHealResult, HealResult heal):
                // The flat part is added before multiplying, and fractions go up: a heal of 10
                // with intValue 5 and floatValue 1.5 gives 22.5, so 23. A chip that only adds
                // needs a floatValue of 1, as 0 wipes out the heal.
                heal.amount = (int)MathF.Ceiling(effect.floatValue * (heal.amount + effect.intValue));
                break;
            case (ModChipEffectType.DoHeal, _):
                if (OwnSide.Aim(effect.targetType)?.character?.character is { } healed) healed.DoHeal(new(null, healed, effect.intValue));
                break;
            case (ModChipEffectType.DoDamage, _):
                // Hits of 5 and 7 that fall due during one wait reach the first one's target as a
                // single 12. If the battle isn't waiting, the hit is dealt at once.
                _counterTarget ??= OwnSide.Aim(effect.targetType)?.character?.character;
                _counterDamage += effect.intValue;
                if (!_battleController.waiting) HandleWaitingEnded();
                break;
            case (ModChipEffectType.StatusEffect, _):
                AddStatusEffect(effect);
                break;
        }
    }

    void HandleWaitingEnded()
    {
        (int damage, Character? target) = (_counterDamage, _counterTarget);
        // Cleared before the damage is dealt, since DoDamage can set off chips that come back
        // here; the same sum would then be dealt twice.
        _counterDamage = 0;
        _counterTarget = null;
        // A batch is dropped if its target or the chip's owner has died meanwhile. isCounter keeps
        // HandleOnDamageReceived from answering this hit.
        if (damage >= 1 && target is { isAlive: true } && _character.isAlive)
            target.DoDamage(new(damage, ImpactType.Small, isKillingBlow: true) { isCounter = true });
    }

    /// <summary>Makes a change, and returns the action that undoes it.</summary>
    /// <param name="add">Takes 1 to add, -1 to take away.</param>
    static Action Change(Action<int> add)
    {
        // The undo calls the same delegate, which reads the battle fields anew. It must therefore
        // run before UnprepareChipForBattle clears them.
        add(1);
        return () => add(-1);
    }

    /// <summary>
    /// Only computes and logs; the caller has to store the result.
    /// </summary>
    static float Adjust(string what, float value, float change)
    {
        Log.Info($"Adjust {what} by {change}");
        return MathUtils.AddRounded(value, change);
    }

    void AddStatBonus(CharacterStatType type, int amount)
    {
        switch (type)
        {
            case CharacterStatType.HitPoints: _character.hitPointsBonus += amount; break;
            case CharacterStatType.Attack: _character.attackBonus += amount; break;
            case CharacterStatType.Speed: _character.speedBonus += amount; break;
            case CharacterStatType.Luck: _character.luckBonus += amount; break;
            case CharacterStatType.Dodge: _character.dodgeBonus += amount; break;
        }
    }

    void AddTofuWeight(TofuType type, int amount)
    {
        // A kind without an entry starts from 0. After an undo its entry stays, back at the
        // earlier sum.
        int weight = _tofuWeightOffsets[type] = GetTofuWeightOffset(type) + amount;
        Log.Info($"Post Drop Offset: {type}, value: {weight}");
    }

    /// <summary>
    /// Undone by removing this very modifier, so others on the same meter stay.
    /// </summary>
    Action SpeedUp(ModChipEffect effect)
    {
        var modifier = new ActionMeterSpeedModifier(_actionMeter, effect.intValue, effect.floatValue, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_actionMeter, modifier);
        return modifier.Remove;
    }

    /// <summary>
    /// A floatValue of 0.25 arrives as 25, and as -25 when undone; the button takes the amount to
    /// remove as a positive number.
    /// </summary>
    void ChargeAccessory(float percent)
    {
        Log.Info("Process Add Accessory Charge");
        AccessoryBattleButton button = OwnSide.accessoryButton;
        if (percent > 0) button.AddChargeHealthPercentage(percent, triggerElectricityFX: true, shake: true);
        else button.RemoveChargeHealthPercentage(-percent);
    }
}

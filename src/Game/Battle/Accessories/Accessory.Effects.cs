namespace Figwick.Battle;

// What an accessory's effects do, by their kind.
public sealed partial class Accessory
{
    /// <summary>Effects that wait until the battle is free: they mustn't happen in the middle of an ability.</summary>
    readonly Queue<Action> _postponed = [];
    List<RunningEffect> _effects = [];

    void ProcessEffectsOfTriggerType(AccessoryEffectTriggerType trigger)
    {
        foreach (RunningEffect running in _effects)
            if (isAtWork && running.effect.accessoryTriggerType == trigger) Apply(running);
    }

    void Apply(RunningEffect running)
    {
        if (_side.Aim(running.effect.targetType) is not { character.character: { } figure } target) return;
        PlaySound(running.effect);
        running.isApplied = running.hasTriggered = true;
        Log.Info($"{running.effect.statusEffect}, applied: {running.isApplied}, hasTriggered: {running.hasTriggered}");
        ModChipEffect effect = running.effect.For(figure.characterDefinition.characterFaction);
        switch (effect.effectType)
        {
            case ModChipEffectType.StatBonus:
                // Told only to those who get more than others do.
                Give(running, sign => figure.DoBuff(
                    new(effect.statType, sign * effect.intValue, figure, figure, display: sign > 0 && effect != running.effect)));
                break;
            case ModChipEffectType.StatMultiplier:
                Give(running, sign => Multiply(figure, effect.statType, sign * effect.floatValue));
                break;
            case ModChipEffectType.ActionMeter when effect.actionMeterEffect == ActionMeterEffect.SpeedBonus:
                Give(running, sign => target.meter.fillSpeedBonus += sign * effect.intValue);
                break;
            case ModChipEffectType.ActionMeter when effect.actionMeterEffect == ActionMeterEffect.Fill:
                Fill(target.meter, effect);
                break;
            // An ability whose caster falls in the middle of it would never end.
            case ModChipEffectType.DoDamage when _battle.waiting && !HasTheStage:
                _postponed.Enqueue(() => Strike(target, effect));
                break;
            case ModChipEffectType.DoDamage: Strike(target, effect); break;
            case ModChipEffectType.StatusEffect: AddStatusEffect(target, figure, effect); break;
            case ModChipEffectType.DropItem: Drop(target, effect); break;
            case ModChipEffectType.DoAccessoryDamage: target.accessoryButton.RemoveChargeHealth(effect.intValue); break;
            case > ModChipEffectType.DoAccessoryDamage:
                throw new ArgumentOutOfRangeException(nameof(running), effect.effectType, "Only chips have such effects");
        }
    }

    static void PlaySound(AccessoryItemEffect effect)
    {
        if (effect.playSoundEffect) WXAudioManager.PlaySound(effect.soundEffectPath, effect.soundEffectDelay);
    }

    /// <param name="add">Takes 1 to give, -1 to take back.</param>
    static void Give(RunningEffect running, Action<int> add)
    {
        add(1);
        running.given.Add(add);
    }

    static void TakeBack(RunningEffect running)
    {
        running.isApplied = false;
        running.given.ForEach(add => add(-1));
        running.given.Clear();
    }

    /// <summary>Wounds stay as deep as they are, but nobody falls for having lost health that was only lent.</summary>
    static void Multiply(Character figure, CharacterStatType stat, float amount)
    {
        int wounds = figure.maxHitPoints - figure.hitPoints;
        figure.AddBaseMultiplier(stat, amount);
        if (stat == CharacterStatType.HitPoints && figure.isAlive) figure.hitPoints = Math.Max(1, figure.maxHitPoints - wounds);
    }

    static void Fill(ActionMeter meter, ModChipEffect effect)
    {
        float before = meter.progress;
        meter.progress += effect.floatValue;
        if (meter.progress > before) FillEffectFeedback(meter, meter.progress - before, effect.colorValue);
    }

    /// <summary>The new end of the bar has a colour of its own, which melts away.</summary>
    static void FillEffectFeedback(ActionMeter meter, float progressAdded, Color color)
    {
        const float MeltTime = 0.75f;
        SlicedSprite fill = meter.fillSprite;
        SlicedSprite gain = meter.CopyFill(0, 0);
        gain.SpriteName = "VYG_battlebar_fill_white";
        gain.Color = color;
        Cover(meter.maxWidth * progressAdded);
        Tween.To(() => gain.Width, Cover, 0, MeltTime).Of(gain).OnDone(() => gain.Object.Destroy());

        void Cover(float width)
        {
            gain.Width = Math.Min(width, fill.Width);
            gain.Object.LocalPosition = fill.Object.LocalPosition + new Vector3(fill.Width - gain.Width, 0, -0.1f);
        }
    }

    static void Strike(BattleSide target, ModChipEffect effect)
    {
        const int One = 1, Team = 2;
        if (target.character.character is not { } front || effect.intValue3 is not (One or Team)) return;
        List<Character> others = effect.intValue3 == Team
            ? target.party.FindAll(member => member != front && member.isAlive && !BattleController.IsShapeless(member)) : [];
        int share = effect.intValue / Math.Max(1, others.Count + (front.isAlive ? 1 : 0));
        // The one in front comes last: if it falls, it must be known who is left to take its place.
        others.ForEach(member => Hit(member, share));
        if (front.isAlive) Hit(front, effect.intValue - share * others.Count);

        void Hit(Character figure, int damage) => figure.DoDamage(new(damage, (ImpactType)effect.intValue2, isKillingBlow: effect.boolValue)
        {
            useRandomPositionOffset = effect.intValue3 == One,
        });
    }

    void Drop(BattleSide target, ModChipEffect effect)
    {
        BattleObjectManager objects = BattleObjectManager.instance;
        Vector3 place = BattleDisplayManager.instance.GetPositionInGUICamera(_side.character, accessoryBattleItem.itemSpawnPosition);
        bool isPlayers = target.isPlayer;
        (int Weight, Action Spawn)[] drops =
        [
            (effect.boolValue ? effect.intValue : 0,
                () => objects.SpawnPickupAt<HeartPickup>(BattleObjectManager.HeartPath, place, isPlayers)),
            (effect.boolValue2 ? effect.intValue2 : 0,
                () => objects.SpawnPickupAt<FirePickup>(BattleObjectManager.FirePath, place, isPlayers)),
            (effect.boolValue3 ? effect.intValue3 : 0, () => objects.SpawnTofuAt(place, isPlayers)),
            (effect.boolValue4 ? effect.intValue4 : 0, () => objects.SpawnBatteryAt(place, isPlayers)),
        ];
        drops.PickByWeight(drop => drop.Weight, BattleDice.Current).Spawn?.Invoke();
    }

    /// <summary>
    /// What has become of an effect since the accessory was last set to work. The effect itself is shared with all accessories of the kind.
    /// </summary>
    sealed class RunningEffect(AccessoryItemEffect effect)
    {
        public readonly AccessoryItemEffect effect = effect;
        /// <summary>One for each time that it has changed a number which must be changed back.</summary>
        public readonly List<Action<int>> given = [];
        public bool isApplied, hasTriggered;
    }
}

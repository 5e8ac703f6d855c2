/*
 * Carries out an ability's shiny effect and spawns pickups such as hearts and fires. A caller
 * first asks FiresShinyEffect whether the trigger of the moment applies, then calls
 * ProcessShinyEffect, which rolls the chance and picks the effect. Points of the arena go through
 * ToInterface before anything is spawned there, because pickups are placed in the interface.
 * Ranges are read at abilityPosition, so Init has to have run first.
 */
namespace Figwick.Battle;

// What a shiny ability does on top, and the things that abilities and blows drop into the battle.
public abstract partial class AbilityScript
{
    const string HeartPath = BattleObjectManager.HeartPath, FirePath = BattleObjectManager.FirePath;

    /// <summary>In parts of the window: where drops begin as long as the enemy's camera has a share of it.</summary>
    static readonly Vector3 _besideEnemy = new(0.65f, 0.65f, 0);

    protected bool FiresShinyEffect(AbilityShinyEffectTriggerType trigger) =>
        isAbilityShiny && abilityData.shinyEffect is { } shiny && shiny.triggerType == trigger;

    /// <summary>
    /// Relies on FiresShinyEffect having said yes, since a missing shinyEffect isn't caught here.
    /// The effect of a battery on the meter comes on top and rolls its own chance.
    /// </summary>
    protected void ProcessShinyEffect()
    {
        ProcessShinyEffect(abilityData.shinyEffect!);
        if (StatusEffectManager.GetCurrentBatteryEffectOnMeterAbility(casterSide.meter, abilityData) is { } fromBattery)
            ProcessShinyEffect(fromBattery);
    }

    void ProcessShinyEffect(AbilityShinyEffect effect)
    {
        // A roll equal to the probability passes, so 0 must be ruled out first: a roll of 0 would
        // otherwise set off an effect of probability 0.
        if (effect.probability <= 0 || BattleDice.Value > effect.probability) return;
        BattleSide side = effect.targetType == TargetType.Friendly ? casterSide : casterSide.other;
        switch (effect.effectType)
        {
            case AbilityShinyEffectType.DropTofu:
                BattleObjectManager.instance.SpawnTofuAt(GetCenterPosition(side.character), casterSide.isPlayer);
                break;
            case AbilityShinyEffectType.DropBuff when effect.beatBoxType == BeatBoxType.Heal:
                DropHeart(GetCenterPosition(side.character), effect.rangedIntValue1);
                break;
            case AbilityShinyEffectType.DropBuff when effect.beatBoxType == BeatBoxType.AttackUp:
                BattleObjectManager.instance.SpawnPickupAt<FirePickup>(FirePath, GetCenterPosition(side.character), casterSide.isPlayer);
                break;
            case AbilityShinyEffectType.AddStatusEffect:
                ProcessStatusEffect(effect.statusEffect, effect.statusEffectData, side);
                break;
        }
    }

    void DropBuff()
    {
        BeatBoxType type = abilityData.buffDropType;
        if (type == BeatBoxType.Random) type = (BeatBoxType)BattleDice.Range(0, 2);
        Vector3 place = ToInterface(caster.top.Position + abilityData.vector3Value1);
        if (type == BeatBoxType.Heal) DropHeart(place, abilityData.rangedIntValue1);
        else if (BattleObjectManager.instance.SpawnPickupAt<FirePickup>(FirePath, place, casterSide.isPlayer) is { } fire)
        {
            // A drawn kind needs an amount for either outcome, so the heart reads rangedIntValue1
            // and the fire rangedIntValue2. A fire that was named outright reads rangedIntValue1.
            bool wasDrawn = abilityData.buffDropType == BeatBoxType.Random;
            fire.attackUpAmount = ValueOf(wasDrawn ? abilityData.rangedIntValue2 : abilityData.rangedIntValue1);
        }
    }

    /// <param name="health">In percent.</param>
    void DropHeart(Vector3 place, RangedInt health)
    {
        if (BattleObjectManager.instance.SpawnPickupAt<HeartPickup>(HeartPath, place, casterSide.isPlayer) is { } heart)
            heart.healPercent = ValueOf(health) / 100f;
    }

    /// <summary>Only enemies drop things.</summary>
    protected void CheckForItemSpawns(bool allowTofu)
    {
        if (!Battle.enemyParty.Contains(target.character!)) return;
        Vector3 place = Battle.splitCameras.secondaryCamera.Enabled
            ? Battle.guiCamera.ViewportToWorld(_besideEnemy) : ToInterface(target.top.Position);
        // Tofu is held back once the enemy party is dead, whatever the caller allows, but the
        // check for drops still runs.
        BattleObjectManager.instance.CheckForItemSpawns(place, allowTofu && !Battle.isEnemyPartyDead);
    }

    protected Vector3 GetCenterPosition(BattleCharacter figure) => ToInterface(figure.middle.Position);

    /// <summary>Turns a point of the arena into the place in the interface over which the caster's camera shows it.</summary>
    protected Vector3 ToInterface(Vector3 point) =>
        CameraUtility.GetWorldPositionInCamera(point, casterSide.camera.camera, Battle.guiCamera);

    /// <summary>
    /// The position is a whole number, so 100f keeps the fraction: 25 reads the range at 0.25,
    /// where a whole division would give 0.
    /// </summary>
    int ValueOf(RangedInt range) => range.GetRoundedValue(abilityPosition / 100f);
    protected float ValueOf(RangedFloat range) => range.GetInterpolatedValue(abilityPosition / 100f);
}

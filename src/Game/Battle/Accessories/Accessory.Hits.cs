/*
 * Divides a hit between the figure and the accessory. HandleIncomingDamage rewrites the
 * DamageResult in place, so whoever reads the hit afterwards sees only what was left over.
 * HandleDamageReceived leaves the numbers alone and starts cues and effects. Both pass the
 * accessory's part to TakeDamage.
 */
namespace Figwick.Battle;

// Hits on the figure that the accessory belongs to. Some accessories absorb them; all others are only hurt by attacks on the whole team.
public sealed partial class Accessory
{
    bool AbsorbsHits => accessoryItemDef.effects.Exists(
        static effect => effect.accessoryTriggerType == AccessoryEffectTriggerType.OnIncomingCharacterDamage);

    void HandleIncomingDamage(DamageResult hit)
    {
        if (!AbsorbsHits || _figure!.isDead || Flight.Evades(_figure, hit)) return;
        // Each effect takes its share of what the one before has left. MathF.Round sends halves to
        // the even number, so with two effects of 0.5 a hit of 10 loses 5, then 2 (from 2.5), and
        // 3 remain.
        foreach (AccessoryItemEffect effect in accessoryItemDef.effects)
            if (effect.effectType == ModChipEffectType.HandleDamage) Absorb(hit, effect);
    }

    void Absorb(DamageResult hit, AccessoryItemEffect effect)
    {
        int absorbed = (int)MathF.Round(effect.floatValue * hit.damage);
        ShowDamage(hit);
        // A piercing hit stays whole for the figure, yet the accessory still pays the absorbed
        // amount.
        if (!hit.isPiercing)
        {
            hit.damage = Math.Max(0, hit.damage - absorbed);
            hit.luckBonusDamage = 0;
            hit.classBonusDamage = 0;
            hit.isDodged = false;
        }
        PlaySound(effect);
        TakeDamage(absorbed);
    }

    void HandleDamageReceived(DamageResult hit)
    {
        if (_figure is not { isAlive: true }) return;
        TriggerAnimationCuesOfTriggerType(AccessoryEffectTriggerType.OnIncomingCharacterDamage);
        // This looks at the definition, not at what became of this hit.
        bool hasAbsorbed = accessoryItemDef.effects.Exists(static effect => effect is
            { accessoryTriggerType: AccessoryEffectTriggerType.OnIncomingCharacterDamage, effectType: ModChipEffectType.HandleDamage });
        if (!hasAbsorbed && hit.abilityData is { targetCount: TargetCount.All })
        {
            ShowDamage(hit);
            TakeDamage(hit.damage);
        }
        // The damage may have ended the accessory.
        if (isAtWork) ProcessEffectsOfTriggerType(AccessoryEffectTriggerType.OnCharacterDamageTaken);
    }

    void ShowDamage(DamageResult hit) => BattleDisplayManager.instance.ShowDamageResult(
        hit, _side.character, accessoryBattleItem.Object.Position + 4 * Vector3.UnitY, "DamageText_AccessoryDamage_Anim");

    void TakeDamage(int damage)
    {
        // The cues come first, because the loss of health may end the accessory.
        TriggerAnimationCuesOfTriggerType(AccessoryEffectTriggerType.OnDamageTaken);
        _button.RemoveChargeHealth(damage);
    }
}

/*
 * Goes through every chip in the content and reports faces that are missing or taken, restrictions
 * without a text, and effects that would do nothing or have an impossible chance. Its tables
 * mirror CharacterModChipSlot and must change along with it: _worn matches the cases of
 * ChangeFigure, _onlyMoments the cases in Act that need a subject, and _unheardMoments names
 * triggers that Listen has no case for.
 */
namespace Figwick.Figures;

/// <summary>A chip has a face that no other has, can tell a figure why it doesn't fit, and gets to do what it is there for.</summary>
public sealed class ChipCheck : CrossFileCheck
{
    const string FacesPath = "Sprites/chips";

    /// <summary>Moments of which no chip is told.</summary>
    static readonly ModChipEffectTriggerType[] _unheardMoments =
        [ModChipEffectTriggerType.OnHit, ModChipEffectTriggerType.OnIncomingDamage, ModChipEffectTriggerType.OnHeal];
    /// <summary>Effects that change what a moment is about, and so do nothing at any other.</summary>
    static readonly Dictionary<ModChipEffectType, ModChipEffectTriggerType> _onlyMoments = new()
    {
        [ModChipEffectType.DropCoins] = ModChipEffectTriggerType.OnDefeatOpponent,
        [ModChipEffectType.CancelInterrupt] = ModChipEffectTriggerType.OnIncomingInterrupt,
        [ModChipEffectType.ModifyHealResult] = ModChipEffectTriggerType.OnOutgoingHeal,
    };

    /// <summary>Effects that work as soon as the chip is worn. All others need a battle.</summary>
    static readonly ModChipEffectType[] _worn =
    [
        ModChipEffectType.StatBonus, ModChipEffectType.StatMultiplier, ModChipEffectType.CastTimeMultiplier,
        ModChipEffectType.AccessoryChargeTimeMultiplier, ModChipEffectType.StunResistanceChance, ModChipEffectType.InstantCastChance,
        ModChipEffectType.ModifySpecificTofuRollChance,
    ];

    /// <summary>
    /// Here floatValue is itself a chance, apart from the probability that the effect happens at
    /// all.
    /// </summary>
    static readonly ModChipEffectType[] _chances = [ModChipEffectType.StunResistanceChance, ModChipEffectType.InstantCastChance];

    public override void Check(CheckedContent content)
    {
        HashSet<int> faces = [];
        foreach (ModChipDefinition chip in content.All<ModChipDefinition>())
        {
            // Of two chips with the same face, the one that comes second is reported. If the
            // collection can't be loaded, every chip is.
            if (Resources.Load<SpriteCollection>(FacesPath)?.Find(chip.faceNumber) is null || !faces.Add(chip.faceNumber))
                content.Report(chip, $"iconRow and iconColumn must lead to a face of its own in {FacesPath}");
            if (!ExplainsItsRestrictions(chip)) content.Report(chip, "one of its restrictions has no text that could tell the player");
            // An effect gets one report at most, for the first test that it fails. A chance of 1
            // passes, while 0 and 25 don't.
            foreach (ModChipEffect effect in chip.effects)
                if (_chances.Contains(effect.effectType) && effect.floatValue is not (> 0 and <= 1))
                    content.Report(effect, "a chance goes from 0 to 1, which is always");
                else if (effect.triggerType == ModChipEffectTriggerType.OnEquip && !_worn.Contains(effect.effectType))
                    content.Report(effect, $"nothing comes of {effect.effectType} when the chip is put in: it needs a triggerType");
                else if (_unheardMoments.Contains(effect.triggerType))
                    content.Report(effect, $"no chip hears of the moment {effect.triggerType}");
                else if (_onlyMoments.TryGetValue(effect.effectType, out ModChipEffectTriggerType only) && effect.triggerType != only)
                    content.Report(effect, $"{effect.effectType} works only with the triggerType {only}");
        }
    }

    /// <summary>
    /// A chip without restrictions passes, as TrueForAll holds for an empty list. A restriction
    /// that is missing from the key tables yields null, and so counts as unexplained.
    /// </summary>
    public static bool ExplainsItsRestrictions(ModChipDefinition chip) =>
        chip.classRestrictions.TrueForAll(one => IsText(ModChipDefinition.classRestrictionKeys.GetValueOrDefault(one)))
        && (chip.abilityTypeRestriction == AbilityType.None
            || IsText(ModChipDefinition.abilityRestrictionKeys.GetValueOrDefault(chip.abilityTypeRestriction)))
        && (!chip.castingRestriction || IsText(ModChipDefinition.CastingRestrictionKey));

    /// <summary>
    /// A key alone isn't enough: the text must exist too.
    /// </summary>
    static bool IsText(string? key) => key is not null && Texts.Has(key);
}

namespace Figwick.Battle;

/// <summary>Washes effects away, for a tofu or an ability. What can't be cleansed stays.</summary>
public static class Cleansing
{
    public static void RemoveDebuffs(ActionMeter meter, IEnumerable<Character> figures)
    {
        meter.RemoveAllStatusEffectsByType(StatusEffectType.Debuff, isCleanse: true);
        foreach (Character figure in figures) figure.RemoveAllStatusEffectsByType(StatusEffectType.Debuff, isCleanse: true);
    }

    public static void RemoveBuffs(ActionMeter meter, IEnumerable<Character> figures)
    {
        meter.RemoveAllStatusEffectsByType(StatusEffectType.Buff, isCleanse: true);
        List<StatusEffect> effects = [.. figures.SelectMany(figure => figure.statusEffects).Reverse()];
        foreach (StatusEffect buff in effects.Where(effect => effect.type == StatusEffectType.Buff))
        {
            // A flier must land first.
            if (buff is Flight flight) flight.CleanseFlight();
            else if (buff.isCleansable) buff.Remove();
        }
    }

    /// <summary>The side's whole party loses its debuffs, and the other party its buffs.</summary>
    public static void Favour(BattleSide side)
    {
        RemoveDebuffs(side.meter, side.party.Where(figure => !figure.isDead));
        RemoveBuffs(side.other.meter, side.other.party.Where(figure => !figure.isDead));
    }

    /// <param name="place">Where the foam comes from, as the interface's camera sees it.</param>
    public static void Show(Vector3 place)
    {
        ObjectPool.GetObjectFromResource("Prefabs/FX/Cleanse_Tofu_FX", place with { Z = -100 });
        ObjectPool.GetObjectFromResource("Prefabs/FX/Cleanse_Text", new(0, 0, -190));
    }
}

namespace Figwick.Battle;

/// <summary>One hit on its way to a figure. Whoever hears of it before it lands may still change it.</summary>
public sealed class DamageResult
{
    public int damage;
    public int luckBonusDamage;
    public int classBonusDamage;
    /// <summary>The class that earned the class bonus.</summary>
    public CharacterClass bonusClass = CharacterClass.None;
    public bool isDodged;
    public ImpactType impactType = ImpactType.Normal;
    /// <summary>
    /// A figure that has no health left after this hit falls at once. After the small hits before an ability's last one it stays on its
    /// feet until that last one.
    /// </summary>
    public bool isKillingBlow = true;
    public Character? source;
    public Character? target;
    public AbilityData? abilityData;
    /// <summary>Comes straight from the source, not from its poison or its drone.</summary>
    public bool isDirect = true;
    public bool isCounter;
    public bool isCutenessDamage;
    public bool useMissedMessage;
    public bool useRandomPositionOffset = true;
    public bool showDamage = true;

    public int totalDamage => damage + luckBonusDamage + classBonusDamage;

    /// <summary>Goes through whatever stands in the way of hits, and wears that down all the same.</summary>
    public bool isPiercing
    {
        get
        {
            if (abilityData is not { } ability) return false;
            // An ability's hit without a source always goes through.
            if (source is null) return true;
            return ability.shinyEffect is { effectType: AbilityShinyEffectType.AddPiercingDamage } && source.IsAbilityShiny(ability);
        }
    }

    public DamageResult(Character? source, Character? target)
    {
        this.source = source;
        this.target = target;
    }

    public DamageResult(int damage, ImpactType impactType, bool isKillingBlow)
    {
        this.damage = damage;
        this.impactType = impactType;
        this.isKillingBlow = isKillingBlow;
    }

    public DamageResult(int damage, int classBonusDamage, CharacterClass characterClass, Character? source, Character? target)
        : this(source, target)
    {
        this.damage = damage;
        this.classBonusDamage = classBonusDamage;
        bonusClass = characterClass;
    }

    /// <summary>Adds what the luck, the class and the skill of the two figures make of the plain damage.</summary>
    public void Roll(bool canBeDodged)
    {
        Character struck = target!;
        // What an accessory or a challenge sends has nobody behind it, and so neither luck nor class.
        if (source is { } caster) RollBonuses(caster, struck);
        if (canBeDodged && Rolls("Dodge", struck.dodgeModifier, struck.dodge, struck.tempDodgeBonus)) isDodged = !struck.isDead;
    }

    void RollBonuses(Character caster, Character struck)
    {
        GameSettings settings = GameManager.instance.gameSettings;
        if (Rolls("Luck", caster.luckModifier, caster.luck, caster.tempLuckBonus))
            luckBonusDamage = (int)MathF.Ceiling(settings.luckyBonusDamage * damage);
        bonusClass = caster.characterClass;
        if (isKillingBlow && AbilityScript.IsStrongAgainst(caster.characterClass, struck.characterClass))
            classBonusDamage = (int)MathF.Max(1, settings.classBonusDamage * damage);
    }

    static bool Rolls(string what, float modifier, int stat, int bonus)
    {
        int roll = BattleDice.Range(1, 100);
        int chance = (int)MathF.Floor(modifier * stat) + bonus;
        Log.Info($"{what}: {chance} against {roll}");
        return chance >= roll;
    }
}

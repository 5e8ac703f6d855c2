namespace Figwick.Battle;

/// <summary>Makes a side's whole party take more damage, or less.</summary>
public sealed class AmplifyDamage : TimedStatusEffect
{
    const string UsualParticle = "Prefabs/FX/PQ_defDown_Particle";

    readonly ActionMeter _targetMeter;
    readonly List<Character> _targetParty;
    readonly string _particlePath;
    SceneObject? _particle;

    // The two prefabs are what shows on the side meanwhile; empty for the usual one.
    public AmplifyDamage(
        ActionMeter targetMeter, float duration, float damageMultiplier, string defUpPrefabName, string defDownPrefabName,
        Accessory? casterAccessory)
        : base(TimeFor(duration), casterAccessory)
    {
        _targetMeter = targetMeter;
        DamageMultiplier = damageMultiplier;
        _targetParty = BattleController.instance!.SideOf(targetMeter).party;
        string path = IsVulnerable ? defDownPrefabName : defUpPrefabName;
        _particlePath = path == "" ? UsualParticle : path;
    }

    public float DamageMultiplier { get; }
    bool IsVulnerable => DamageMultiplier >= 1;

    public override StatusEffectType type => IsVulnerable ? StatusEffectType.Debuff : StatusEffectType.Buff;

    /// <summary>Unlike that of other effects, a duration of 0 is over at once; only below 0 it is for ever.</summary>
    internal static float TimeFor(float duration) => duration == 0 ? float.Epsilon : duration;

    protected override void InitEffect()
    {
        foreach (Character figure in _targetParty)
        {
            Log.Info($"{figure.characterDefinition.characterName}, damage amplified");
            figure.IncomingDamage += HandleIncomingDamage;
        }
        BattleCharacter? model = _targetMeter.character;
        if (!model) return;
        _particle = model.TakeAround(_particlePath);
        BattleDisplayManager.instance.ShowWord(IsVulnerable ? "VULNERABLE" : "DEFENSEUP", model);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        foreach (Character figure in _targetParty) figure.IncomingDamage -= HandleIncomingDamage;
        RemoveParticles(_particle);
    }

    /// <summary>Luck and class bonuses stay what they are.</summary>
    void HandleIncomingDamage(DamageResult result) => result.damage = (int)MathF.Ceiling(DamageMultiplier * result.damage);
}

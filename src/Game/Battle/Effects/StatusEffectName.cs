namespace Figwick.Battle;

/// <summary>The effects that content can ask for.</summary>
public enum StatusEffectName
{
    None = 0,
    ActionMeterDisabler = 1,
    ActionMeterSpeedModifier = 2,
    AttackDrone = 3,
    BuffDropper = 4,
    Poison = 5,
    ProtectionBubble = 6,
    Smokescreen = 7,
    TeamStatBuff = 8,
    Cute = 9,
    KnockedOut = 10,
    AbilityBlocker = 11,
    Immunity = 12,
    Cuteness = 13,
    ActionMeterFiller = 14,
    ActionMeterDepleter = 15,
    HealAndBuffBlocker = 16,
    AmplifyDamage = 17,
    CharacterStatBuff = 18,
    ActionMeterFreeze = 19,
    Flight = 20,
    ActionMeterElectrify = 21,
    Root = 22,
    AttackMinion = 23,
    Counterattack = 24,
    RemoteBomb = 25,
    HealOverTime = 26,
    OmrikCoin = 27,
    Fear = 28,
    ActionMeterHack = 29,
}

public static class StatusEffectNameExtensions
{
    /// <summary>Such an effect deals damage again and again, with the strength that its sender had as it began.</summary>
    public static bool HurtsOverTime(this StatusEffectName effect) => effect is StatusEffectName.AttackDrone or StatusEffectName.Poison;
}

using static Figwick.Battle.AccessoryEffectTriggerType;

namespace Figwick.Battle;

/// <summary>One thing that an accessory does, and when. Unlike a chip's, it needs no luck: its probability is not asked.</summary>
public sealed class AccessoryItemEffect : ModChipEffect
{
    public AccessoryEffectTriggerType accessoryTriggerType { get; init; } = AccessoryEffectTriggerType.OnActivation;
    /// <summary>The text of the animation event that sets it off.</summary>
    [ReadBy(OnAnimationEvent)] public string animEventString { get; init; } = "";
    /// <summary>Seconds, drawn anew each time that the accessory sets to work.</summary>
    [ReadBy(EveryXSeconds, OnXSecondsElapsed, IsOptional = true)] public RangedFloat timerDuration { get; init; }
    /// <summary>Its timer is due at once, the first time.</summary>
    public bool tickImmediately { get; init; }
    /// <summary>Its status effect is made again as soon as it has ended.</summary>
    public bool autoReapplyEffect { get; init; }

    /// <summary>What the item plays as the timer comes due.</summary>
    public string animationName { get; init; } = "";
    /// <summary>Empty for the same as the player's.</summary>
    public string animationNameEnemy { get; init; } = "";
    /// <summary>The animation begins this many seconds ahead.</summary>
    public float animationPlayOffset { get; init; }

    public bool playSoundEffect { get; init; }
    public string soundEffectPath { get; init; } = "";
    public float soundEffectDelay { get; init; }

    /// <summary>The effect with the values that it has for figures of a faction, or as it is if it has none for them.</summary>
    public ModChipEffect For(CharacterFaction faction)
    {
        if (factionOverrides.Find(one => one.faction == faction) is not { } other) return this;
        return new()
        {
            effectType = effectType, statType = statType, actionMeterEffect = actionMeterEffect, statusEffect = statusEffect,
            intValue = other.intValue, intValue2 = other.intValue2, intValue3 = other.intValue3, intValue4 = other.intValue4,
            boolValue = other.boolValue, boolValue2 = other.boolValue2, boolValue3 = other.boolValue3, boolValue4 = other.boolValue4,
            floatValue = other.floatValue, colorValue = other.colorValue, statusEffectData = other.statusEffectData,
        };
    }
}

namespace Figwick.Battle;

/// <summary>The moments at which an accessory does something, or its item plays something.</summary>
public enum AccessoryEffectTriggerType
{
    None = 0,
    /// <summary>
    /// When the accessory sets to work, and again for each figure that steps in. What it gives to a figure lasts until that steps out.
    /// </summary>
    OnActivation = 1,
    OnAnimationEvent = 2,
    /// <summary>An effect with it makes the accessory absorb hits; a cue with it is played at each hit on the owner.</summary>
    OnIncomingCharacterDamage = 3,
    EveryXSeconds = 4,
    /// <summary>Only for cues: the accessory itself is hit.</summary>
    OnDamageTaken = 5,
    OnCharacterDamageTaken = 6,
    /// <summary>Once each time that the accessory is at work.</summary>
    OnXSecondsElapsed = 7,
}

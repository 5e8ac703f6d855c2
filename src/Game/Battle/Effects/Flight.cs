namespace Figwick.Battle;

/// <summary>Lifts a figure out of reach.</summary>
public sealed class Flight : StatusEffect
{
    public Flight(
        Character character, ActionMeter actionMeter, BattleCamera targetCamera, int flightAbilityUID, float duration,
        Accessory? casterAccessory) : base(casterAccessory) { }

    /// <summary>The figure is high enough for cameras to look up to it.</summary>
    public bool allowFlightCameraOffset => false;

    /// <summary>Its time is up.</summary>
    public void CleanseFlight() => Remove();

    /// <summary>It lands now, and the effect ends with that.</summary>
    public void ForceEndFlightSquence(bool allowChangingBattleWaitingState) => Remove();

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;
}

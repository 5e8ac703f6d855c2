namespace Figwick.Versus;

/// <summary>Something that a player wants to happen in a network battle. It happens on both machines, or on neither.</summary>
/// <param name="answered">Told once, whether the other player's machine agrees.</param>
public sealed class PV2NetPlayerAction(PV2NetPlayerAction.ActionType type, Action<bool> answered)
{
    /// <summary>Also the names of the messages that ask for them.</summary>
    public enum ActionType
    {
        BattleDecision, CastFinished, CharacterSwap, TofuUsed, StatusEffectTick, StatusEffectExpire, ChannelingTick, ChannelingNextStep,
        ChannelingExpire, AccessoryUsed, AccessoryTick, AccessoryScene, AccessoryExpire, ModChipTriggerTick, BonusUsed,
    }

    public ActionType type { get; } = type;
    /// <summary>With it both machines draw the same random numbers.</summary>
    public int seed { get; } = Time.Ticks;
    /// <summary>The server's time at which it was asked for. Of two that want to happen, the earlier one comes first.</summary>
    public double timestamp { get; internal set; }

    internal void Answer(bool isConfirmed) => answered(isConfirmed);
}

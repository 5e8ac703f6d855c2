namespace Figwick.Battle;

/// <summary>
/// What meters, casts and effects measure time by: the frame's clock, or in a network battle the one that both machines share.
/// </summary>
public static class BattleClock
{
    /// <summary>Seconds that this frame took.</summary>
    public static float deltaTime => BattleController.isNetworkBattle ? PV2NetManager.DeltaTimeSeconds : Time.Delta;
}

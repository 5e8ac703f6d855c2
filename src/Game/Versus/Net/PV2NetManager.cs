namespace Figwick.Versus;

/// <summary>
/// The way to the other player. Nobody is there yet: every question is answered as outside a room, and what is sent gets no
/// action to wait for, which counts as refused.
/// </summary>
public static class PV2NetManager
{
    public static event Action<PV2NetPlayer>? OnPlayerDisconnectedEvent { add { } remove { } }
    public static event Action? DisconnectedFromNetworkEvent { add { } remove { } }

    /// <summary>None outside a room.</summary>
    public static PV2NetPlayer? myNetworkPlayer => null;
    public static PV2NetPlayer? otherNetworkPlayer => null;
    /// <summary>One of the two still plays something that both must see to its end.</summary>
    public static bool IsPlayerPlayingAction => false;

    /// <summary>With it both machines draw the same.</summary>
    public static int LastSeed => 0;
    /// <summary>The frame's length as both machines count it; outside a room, as this one does.</summary>
    public static float DeltaTimeSeconds => Time.RealDelta;
    /// <summary>The same on both machines, in seconds and in milliseconds.</summary>
    public static float ServerTime => 0;
    public static int ServerTimestamp => 0;

    public static void LeaveRoom() { }
    /// <summary>Both players read it.</summary>
    public static void SetRoomProperty(string key, object value) { }
    /// <summary>Told to the other player in one go.</summary>
    public static void SetPlayerProperties(params ReadOnlySpan<(string Key, object Value)> properties) { }

    public static void SendUpdateBattleReady(bool isReady) { }
    public static void SendUpdateBattleLoaded(bool isLoaded) { }
    /// <param name="viaServer">Both hear of it in the same order as of everything else.</param>
    public static void SendPlayingAction(bool isPlaying, bool viaServer) { }
    public static void SendTofuSpawned() { }
    public static void SendTofuCollected() { }
    public static void SendBattlePickupCollected(BattlePickupType type) { }
    public static PV2NetPlayerAction? SendTofuUsed(TofuType type, int seed) => null;

    public static PV2NetPlayerAction? SendBattleDecision(
        int abilityUID, int characterUID, bool isCast, float meterProgress, float finalDamageMultiplier, int seed) => null;
    public static PV2NetPlayerAction? SendChannelingTick(int characterUID, int seed) => null;
    public static PV2NetPlayerAction? SendChannelingNextStep(int seed) => null;
    public static PV2NetPlayerAction? SendChannelingExpire(int seed) => null;
    public static PV2NetPlayerAction? SendCharacterSwap(int characterUID) => null;
    public static PV2NetPlayerAction? SendStatusEffectTick(int effectUid, int seed) => null;
    public static PV2NetPlayerAction? SendStatusEffectExpire(int effectUid, int seed) => null;
    public static PV2NetPlayerAction? SendAccessoryUsed(float charge, int seed) => null;
    public static PV2NetPlayerAction? SendAccessoryTick(int effectIndex, int seed) => null;
    public static PV2NetPlayerAction? SendAccessoryExpire(int seed) => null;
    public static PV2NetPlayerAction? SendModChipTriggerTick(int characterUid, ModChipEffectTriggerType triggerType, int seed) => null;
}

namespace Figwick.Versus;

// What this player does in a battle, said through their own object in the room.
public sealed partial class PV2NetManager
{
    public static void SendPrepareForBattle(int arenaUid) => myNetworkPlayer?.view.Call("PrepareForBattle", Delivery.Others, myNetworkPlayer.ID, arenaUid);
    public static void SendUpdateBattleReady(bool isReady) => myNetworkPlayer?.view.Call("UpdateBattleReady", Delivery.All, myNetworkPlayer.ID, isReady);
    public static void SendUpdateBattleLoaded(bool isLoaded) => myNetworkPlayer?.view.Call("UpdateBattleLoaded", Delivery.All, myNetworkPlayer.ID, isLoaded);
    /// <param name="viaServer">Both hear of it in the same order as of everything else.</param>
    public static void SendPlayingAction(bool isPlaying, bool viaServer) { }
    public static void SendTofuSpawned() { }
    public static void SendTofuCollected() { }
    public static void SendBattlePickupCollected(BattlePickupType type) { }
    public static void SendEmoteSent(EmoteType type) { }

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

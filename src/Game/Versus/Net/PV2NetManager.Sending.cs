namespace Figwick.Versus;

// What this player does in a battle, said through their own object in the room. Outside a room nothing is said.
public sealed partial class PV2NetManager
{
    /// <summary>Asks the other player's machine to let something happen.</summary>
    /// <param name="answered">Told whether it does. Where nobody can be asked, the answer is no.</param>
    /// <param name="arguments"><inheritdoc cref="WireValues"/></param>
    public static void Ask(PV2NetPlayerAction.ActionType type, Action<bool> answered, params ReadOnlySpan<object> arguments)
    {
        if (myNetworkPlayer is { } mine) mine.Ask(new(type, answered), arguments);
        else answered(false);
    }

    /// <summary>This machine has seen something to its end that both must see.</summary>
    public static void SendActionPlayed() => Say("ActionPlayed", Delivery.AllViaServer);
    /// <summary>Everybody who is there has seen so many actions to their end, as told by <see cref="SendActionPlayed"/>.</summary>
    public static bool HaveBothPlayed(int count) =>
        myNetworkPlayer is not { } mine || otherNetworkPlayer is not { } other
        || Math.Min(mine.PlayedActions, other.PlayedActions) >= count;

    public static void SendMeterProgress(float progress) => Say("MeterProgress", Delivery.Others, progress);
    public static void SendBattlePickupCollected(BattlePickupType type) => Say("BattlePickupCollected", Delivery.Others, (int)type);

    public static void SendTofuSpawned()
    {
        Log.Info("SendTofuSpawned");
        Say("TofuSpawned", Delivery.Others);
    }

    public static void SendTofuCollected()
    {
        Log.Info("SendTofuCollected");
        Say("TofuCollected", Delivery.Others);
    }

    public static void SendEmoteSent(EmoteType type)
    {
        Log.Info($"SendEmoteSent: {type}");
        Say("EmoteSent", Delivery.Others, (int)type);
    }

    public static void SendPrepareForBattle() => Say("PrepareForBattle", Delivery.Others);
    public static void SendUpdateBattleReady(bool isReady) => Say("UpdateBattleReady", Delivery.All, isReady);
    public static void SendUpdateBattleLoaded(bool isLoaded) => Say("UpdateBattleLoaded", Delivery.All, isLoaded);

    static void Say(string message, Delivery delivery, params ReadOnlySpan<object> arguments) =>
        myNetworkPlayer?.view.Call(message, delivery, arguments);
}

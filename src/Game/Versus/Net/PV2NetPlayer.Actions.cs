namespace Figwick.Versus;

// What the players do in a battle, and what they answer each other.
//
// Both machines compute the whole battle, so both must do the same things in the same order. Whoever wants something to happen asks the
// other machine. That one agrees to one thing at a time, when nothing is being played, and its answer comes to both by way of the
// server: then it happens on both. Of two who ask at the same time the earlier one is answered first.
public sealed partial class PV2NetPlayer
{
    const string Verdict = "Confirm";

    /// <summary>
    /// What this player has asked for, and the other one hasn't answered yet, the oldest first. Only on their own machine.
    /// </summary>
    public List<PV2NetPlayerAction> QueuedActions { get; } = [];

    /// <summary>How much of what this player has asked for the other one has refused since they last agreed to anything.</summary>
    public int RefusedActions { get; private set; }

    /// <summary>How many of the things that both must see to their end this player has seen.</summary>
    public int PlayedActions { get; private set; }

    /// <summary>What this player has asked for, and this machine hasn't answered yet.</summary>
    readonly Queue<NetworkCall> _asked = [];
    /// <summary>This machine has agreed to it. It happens when the answer comes back.</summary>
    Action? _agreed;

    internal void Ask(PV2NetPlayerAction action, ReadOnlySpan<object> arguments)
    {
        QueuedActions.Add(action);
        view.Call($"{action.type}", Delivery.All, [.. arguments, action.seed]);
    }

    /// <summary>
    /// Called when nobody is there to answer any more. The oldest action happens, as it would have. The others are refused, and come due
    /// again.
    /// </summary>
    public void ResolveQueuedActions()
    {
        PV2NetPlayerAction[] actions = [.. QueuedActions];
        QueuedActions.Clear();
        for (int i = 0; i < actions.Length; i++) actions[i].Answer(isConfirmed: i == 0 && BattleController.instance is { isFree: true });
    }

    /// <summary>Whether it is one of the battle's messages.</summary>
    bool HearInBattle(NetworkCall call)
    {
        bool isOwners = call.Sender == Owner;
        if (call is { Message: Verdict, Arguments: [int seed, bool isConfirmed] }) return !isOwners && HearVerdict(seed, isConfirmed);
        if (!isOwners) return false;
        if (Enum.TryParse(call.Message, out PV2NetPlayerAction.ActionType wanted) && call.Arguments is [.., int])
        {
            if (IsMine) QueuedActions[^1].timestamp = call.Timestamp;
            else
            {
                _asked.Enqueue(call);
                Opponent?.NoteRequest(wanted);
            }
            return true;
        }
        switch (call.Message, call.Arguments)
        {
            case ("ActionPlayed", []): PlayedActions++; return true;
            case ("MeterProgress", [float progress]): Opponent?.ShowProgress(progress); return true;
            case ("TofuSpawned", []): Opponent?.ShowTofu(); return true;
            case ("TofuCollected", []): Opponent?.CollectTofu(); return true;
            case ("BattlePickupCollected", [int type]): Opponent?.CollectPickup((BattlePickupType)type); return true;
            case ("EmoteSent", [int type]):
                if (Enum.IsDefined((EmoteType)type)) BattleController.instance?.enemyEmoteUI.Emote((EmoteType)type);
                return true;
            default: return false;
        }
    }

    /// <summary>None outside a running battle.</summary>
    static PlayerAI_Network? Opponent =>
        BattleController.instance is { isBattleRunning: true } battle ? battle.enemyActionMeter.GetComponent<PlayerAI_Network>() : null;

    bool HearVerdict(int seed, bool isConfirmed)
    {
        BattleController? battle = BattleController.instance;
        if (!IsMine)
        {
            // This machine's own refusal has come back, and changes nothing. The next request, to which it may have agreed since, must not
            // be lost.
            if (!isConfirmed) return true;
            battle?.DoInTurn(seed, _agreed);
            _agreed = null;
            return true;
        }
        if (QueuedActions.Count == 0) return false;
        PV2NetPlayerAction action = QueuedActions[0];
        QueuedActions.RemoveAt(0);
        RefusedActions = isConfirmed ? 0 : RefusedActions + 1;
        if (isConfirmed) battle?.DoInTurn(seed, () => action.Answer(isConfirmed: true));
        else action.Answer(isConfirmed: false);
        return true;
    }

    void AnswerNextRequest()
    {
        if (IsMine || _agreed is not null || !_asked.TryPeek(out NetworkCall? call)) return;
        if (PV2NetManager.myNetworkPlayer is not { } mine) return;
        if (mine.QueuedActions.Exists(own => own.timestamp < call.Timestamp)) return;
        BattleController? battle = BattleController.instance;
        if (battle is { isBattleRunning: true, waiting: false, isFree: false }) return;
        _asked.Dequeue();
        bool isTie = mine.QueuedActions.Exists(own => own.timestamp == call.Timestamp);
        if (battle is { isFree: true } && !isTie)
            _agreed = Opponent?.Prepare(Enum.Parse<PV2NetPlayerAction.ActionType>(call.Message), call.Arguments);
        view.Call(Verdict, Delivery.AllViaServer, call.Arguments[^1], _agreed is not null);
    }
}

namespace Figwick.Versus;

/// <summary>One of the two in a room, on each of the two machines.</summary>
public sealed partial class PV2NetPlayer : Component
{
#pragma warning disable CS0067
    public event Action? Ready;
#pragma warning restore CS0067

    public NetworkView view;

    /// <summary>None once they have left.</summary>
    public RoomMember? Owner => view.owner;
    public bool IsMine => view.isMine;
    /// <summary>Their number in the room.</summary>
    public int ID => Owner?.actorNumber ?? -1;
    public string PlayerName => Owner?.nickname ?? "";
    /// <summary>Decides what must be decided once.</summary>
    public bool IsMasterClient => Owner is { isMasterClient: true };

    public string PortraitSpriteName => Get("PortraitSpriteName", "");
    public int Rank => Get("Rank", 1);
    public int SkillRating => Get("SkillRating", 1000);
    public int AccessoryUid => Get("AccessoryUid", -1);

    /// <summary>The other player's party. Empty for this machine's own player.</summary>
    public List<Character> Figures { get; } = [];
    /// <summary>Those chosen for the battle; empty until they are.</summary>
    public List<Character> Team { get; } = [];

    public bool IsPlayingAction { get; private set; }
    public bool battleReady { get; internal set; }
    public bool battleLoaded { get; private set; }

    protected override void OnCreated() => view.Called += HandleCall;

    protected override void OnDestroyed()
    {
        view.Called -= HandleCall;
        if (IsMine) ResolveQueuedActions();
    }

    /// <summary>Peers may say anything: what fits none of the messages, in name and arguments, is dropped.</summary>
    void HandleCall(NetworkCall call)
    {
        if (!HearInRoom(call) && !HearInBattle(call)) Log.Warning($"{call.Sender.nickname} said something unknown: {call.Message}");
    }

    /// <summary>What is said on the way to a battle.</summary>
    bool HearInRoom(NetworkCall call) => false;

    T Get<T>(string key, T otherwise) => Owner is { } owner && owner.properties.GetValueOrDefault(key) is T value ? value : otherwise;
}

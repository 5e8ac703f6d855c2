namespace Figwick.Versus;

/// <summary>
/// One of the two in a room, on each of the two machines. What they are and whom they bring stands in their properties; what they
/// do they call out. Peers are never believed: whoever shows a party or a team that can't be is left alone.
/// </summary>
public sealed partial class PV2NetPlayer : Component
{
    const int MostInTeam = 3;

    /// <summary>They have chosen their team.</summary>
    public event Action? Ready;

    public NetworkView view;

    public RoomMember? Owner => view.owner;
    public bool IsMine => view.isMine;
    /// <summary>Their number in the room.</summary>
    public int ID => Owner?.actorNumber ?? -1;
    public string PlayerName => Peer.NameOf(Owner?.nickname) is { Length: > 0 } name ? name : $"Player {ID}";
    /// <summary>Decides what must be decided once.</summary>
    public bool IsMasterClient => Owner is { isMasterClient: true };

    public string PortraitSpriteName => Peer.PortraitOf(Get("PortraitSpriteName", ""));
    public int Rank => Peer.LevelOf(Get("Rank", 1));
    public int SkillRating => Peer.SkillRatingOf(Get("SkillRating", 1000));
    /// <summary>-1 for none.</summary>
    public int AccessoryUid
    {
        get
        {
            int uid = Get("AccessoryUid", -1);
            return GameManager.instance.itemDatabase.GetItem(uid) is AccessoryItemDefinition ? uid : -1;
        }
    }

    /// <summary>The other player's party. Empty for this machine's own player.</summary>
    public List<Character> Figures { get; } = [];
    /// <summary>Those chosen for the battle, the first one first; empty until they are.</summary>
    public List<Character> Team { get; } = [];

    public bool battleReady { get; private set; }
    public bool battleLoaded { get; private set; }

    /// <summary>The party as the other player's machine reads it.</summary>
    public static byte[] GetSerializedPlayerParty(Player player) =>
        SerializationUtility.SerializeToBytes(player.activeParty.ConvertAll(figure => new PV2NetFigureData(figure)));

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        view.Called += HandleCall;
        RoomService.instance.MemberPropertiesChanged += HandlePropertiesChanged;
        PV2NetManager.Instance?.networkPlayers.Add(this);
    }

    protected override void OnStart()
    {
        if (IsMine) Introduce(Player.instance);
        else if (Owner is { } owner)
        {
            HandlePropertiesChanged(owner, [.. owner.properties.Keys]);
            PV2NetManager.Instance?.TellOfMatch(this);
        }
    }

    // Late, when all that follows from the last action has happened.
    protected override void OnLateStep() => AnswerNextRequest();

    protected override void OnDestroyed()
    {
        view.Called -= HandleCall;
        RoomService.instance.MemberPropertiesChanged -= HandlePropertiesChanged;
        PV2NetManager.Instance?.networkPlayers.Remove(this);
        if (IsMine) ResolveQueuedActions();
    }

    void Introduce(Player player)
    {
        Log.Info($"SET THIS PLAYER'S, {PlayerName}, CUSTOM PROPERTIES");
        PV2NetManager.SetPlayerProperties(
            ("PortraitSpriteName", player.pvpData.PortraitSpriteName),
            ("Rank", player.pvpData.level),
            ("SkillRating", player.pvpData.skillRating),
            ("Party", GetSerializedPlayerParty(player)));
    }

    void HandlePropertiesChanged(RoomMember member, IReadOnlyCollection<string> keys)
    {
        if (IsMine || member != Owner) return;
        Log.Info($"Player Properties Update for: {member.nickname}");
        if (keys.Contains("Party") && !TakeParty() || keys.Contains("Team") && !TakeTeam()) LeaveAlone("shows an impossible party or team");
    }

    bool TakeParty()
    {
        if (PV2NetFigureData.ReadParty(Get<byte[]>("Party", [])) is not { Count: > 0 } party) return false;
        Figures.Clear();
        Figures.AddRange(party.Select((figure, place) => new Character(place, figure)));
        Log.Info("[PV2NetPlayer::ProcessCustomProperties] Log Figure Data");
        return true;
    }

    bool TakeTeam()
    {
        if (PV2NetFigureData.ReadTeam(Get<byte[]>("Team", [])) is not { Count: > 0 and <= MostInTeam } places) return false;
        if (places.Distinct().Count() < places.Count || places.Exists(place => place < 0 || place >= Figures.Count)) return false;
        Team.Clear();
        Team.AddRange(places.Select(place => Figures[place]));
        Log.Info("[PV2NetPlayer::ProcessCustomProperties] Log Team Data");
        return true;
    }

    /// <summary>Leaves the room. Whatever waits for the other player then ends as if they had left.</summary>
    void LeaveAlone(string reason)
    {
        Log.Warning($"The other player {reason}");
        PV2NetManager.LeaveRoom();
    }

    /// <summary>Peers may say anything: what fits none of the messages, in name and arguments, is dropped.</summary>
    void HandleCall(NetworkCall call)
    {
        if (!HearInRoom(call) && !HearInBattle(call))
            Log.Warning($"Player {call.Sender.actorNumber} said something unknown: {call.Message}");
    }

    /// <summary>What is said on the way to a battle. Each speaks for themselves only.</summary>
    bool HearInRoom(NetworkCall call)
    {
        if (call.Sender != Owner) return false;
        switch (call.Message, call.Arguments)
        {
            case ("UpdateBattleReady", [bool isReady]):
                Log.Info($"Received Update Battle Ready Sender ID: {ID} {isReady}");
                battleReady = isReady;
                Ready?.Invoke();
                if (isReady && !IsMine && Team.Count == 0) LeaveAlone("is ready without a team");
                return true;
            case ("UpdateBattleLoaded", [bool isLoaded]):
                Log.Info($"Received Update Battle Loaded Sender ID: {ID} {isLoaded}");
                battleLoaded = isLoaded;
                return true;
            case ("PrepareForBattle", []) when IsMasterClient && !IsMine:
                PV2NetManager.Instance?.PrepareForBattle(this);
                return true;
            default:
                return false;
        }
    }

    T Get<T>(string key, T otherwise) => Owner is { } owner && owner.properties.GetValueOrDefault(key) is T value ? value : otherwise;
}

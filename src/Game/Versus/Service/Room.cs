using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>Where two players are together on the server. Its members and properties are those that this machine has heard of.</summary>
public sealed class Room
{
    public string name { get; init; } = "";
    /// <summary>Whoever searches may find it.</summary>
    public bool isVisible { get; init; }
    public int maxPlayers { get; init; }
    public List<RoomMember> members { get; } = [];
    /// <inheritdoc cref="WireValues"/>
    public Dictionary<string, object> properties { get; } = [];

    public bool isFull => members.Count >= maxPlayers;
    /// <summary>This machine's own player.</summary>
    public RoomMember localMember => members.Find(member => member.isLocal)!;

    internal RoomMember? Find(int actorNumber) => members.Find(member => member.actorNumber == actorNumber);

    internal RoomMember Add(MemberState state, bool isLocal)
    {
        var member = new RoomMember { actorNumber = state.Number, userId = state.UserId, nickname = state.Nickname, isLocal = isLocal };
        WireValues.Apply(state.Properties, member.properties);
        members.Add(member);
        return member;
    }

    internal void SetMaster(int actorNumber)
    {
        foreach (RoomMember member in members) member.isMasterClient = member.actorNumber == actorNumber;
    }
}

public sealed class RoomMember
{
    /// <summary>Their number in this room, from 1.</summary>
    public int actorNumber { get; init; }
    /// <summary>The friend code, which the server has made sure of.</summary>
    public string userId { get; init; } = "";
    public string nickname { get; init; } = "";
    /// <summary>This machine's own player.</summary>
    public bool isLocal { get; init; }
    /// <summary>Decides what must be decided once.</summary>
    public bool isMasterClient { get; set; }
    /// <inheritdoc cref="WireValues"/>
    public Dictionary<string, object> properties { get; } = [];
}

/// <summary>A room to be made.</summary>
public sealed record RoomOptions
{
    public bool isVisible { get; init; }
    public required int maxPlayers { get; init; }
    /// <inheritdoc cref="WireValues"/>
    public Dictionary<string, object> properties { get; init; } = [];
    /// <summary>Whole numbers among the properties that searches go by.</summary>
    public string[] lobbyProperties { get; init; } = [];
    /// <summary>The other place is for them alone.</summary>
    public string? expectedUser { get; init; }
}

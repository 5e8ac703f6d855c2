using System.Text.Json;

namespace Figwick.Versus;

/// <summary>How a player makes themselves known to those near by, over the local network as by radio.</summary>
public sealed class PV2NetLocalBroadcastData
{
    static readonly JsonSerializerOptions _form = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public FriendData? friendData;
    /// <summary>Different ones can't play together.</summary>
    public string appVersion = "";

    /// <summary>Somebody else, whom this game can play with.</summary>
    public bool isOpponent => appVersion == BuildNumberText.Version && friendData!.playerID != Player.instance.pvpData.playerID;

    /// <summary>This player, as they are now.</summary>
    public static string WriteOwn() => JsonSerializer.Serialize(
        new PV2NetLocalBroadcastData { friendData = Player.instance.pvpData.MyFriendData(), appVersion = BuildNumberText.Version }, _form);

    /// <summary>None when it is anything else.</summary>
    public static PV2NetLocalBroadcastData? Read(string text)
    {
        try
        {
            var data = JsonSerializer.Deserialize<PV2NetLocalBroadcastData>(text, _form);
            data?.friendData = Peer.Read(data.friendData);
            return data?.friendData is null ? null : data;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

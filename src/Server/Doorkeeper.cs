using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>
/// Checks every call before the rest of the server sees it. Whoever sends too much, or what no game would send, is thrown out.
/// </summary>
sealed class Doorkeeper(ServerClock clock) : IHubFilter
{
    const int LongestText = 200, LongestBlock = 8 << 10;
    /// <summary>
    /// A long message counts as several short ones, one for each so many bytes: it also takes more time on the lines of those who get it.
    /// </summary>
    const int BytesAMessage = 1 << 10;

    public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        Line line = Line.Of(call.Context);
        if (!call.HubMethodArguments.All(IsSound)) line.ThrowOut("sent what no game would send");
        else if (!line.Messages.Take(clock.Now, 1 + call.HubMethodArguments.Sum(SizeOf) / BytesAMessage)) line.ThrowOut("sent too much");
        else return next(call);
        return default;
    }

    static bool IsSound(object? argument) => argument switch
    {
        null => false,
        string text => text.Length <= LongestText,
        string[] texts => texts.All(IsSound),
        double number => double.IsFinite(number),
        byte[] block => block.Length <= LongestBlock,
        Dictionary<string, byte[]> properties => properties.All(property => IsSound(property.Key) && property.Value is not null),
        Identity player =>
            player.UserId is not null && FriendCode.IsReal(player.UserId) && IsSound(player.Nickname) && IsSound(player.Version)
            && player is { Key: not null, Signature: not null },
        RoomWish wish => IsSound(wish.Name ?? "") && IsSound(wish.Properties) && wish.LobbyNumbers is not null,
        _ => true,
    };

    static int SizeOf(object? argument) => argument switch
    {
        byte[] block => block.Length,
        Dictionary<string, byte[]> properties => properties.Values.Sum(value => value.Length),
        RoomWish wish => SizeOf(wish.Properties),
        _ => 0,
    };
}

using Figwick.Protocol;
using Microsoft.AspNetCore.SignalR;

namespace Figwick.Server;

/// <summary>Looks at all that comes before anybody else does. Whoever sends too much, or what no game would send, is thrown out.</summary>
sealed class Doorkeeper(ServerClock clock) : IHubFilter
{
    const int MessagesASecond = 100, MessagesAtOnce = 500;
    const int LongestText = 200;

    public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (AllowanceOf(call.Context).Take() && call.HubMethodArguments.All(IsSound)) return next(call);
        call.Context.Abort();
        return default;
    }

    Allowance AllowanceOf(HubCallerContext line)
    {
        if (line.Items.TryGetValue(typeof(Allowance), out object? known)) return (Allowance)known!;
        var allowance = new Allowance(clock, MessagesASecond, MessagesAtOnce);
        line.Items[typeof(Allowance)] = allowance;
        return allowance;
    }

    static bool IsSound(object? argument) => argument switch
    {
        null => false,
        string text => text.Length <= LongestText,
        string[] texts => texts.All(IsSound),
        double number => double.IsFinite(number),
        Dictionary<string, byte[]> properties => properties.All(property => IsSound(property.Key) && property.Value is not null),
        Identity player =>
            IsSound(player.UserId) && IsSound(player.Nickname) && IsSound(player.Version)
            && player is { Key: not null, Signature: not null },
        RoomWish wish => IsSound(wish.Name ?? "") && IsSound(wish.Properties) && wish.LobbyNumbers is not null,
        _ => true,
    };
}

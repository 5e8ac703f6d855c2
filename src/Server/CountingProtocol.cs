using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Figwick.Server;

/// <summary>
/// SignalR shows the <see cref="Doorkeeper"/> only plain calls that it can make sense of. So whatever else arrives, such as a call for a
/// stream, is turned into a call that does nothing. That way it counts towards the sender's limit, too.
/// </summary>
sealed class CountingProtocol(IOptions<MessagePackHubProtocolOptions> options) : MessagePackHubProtocol(options), IHubProtocol
{
    bool IHubProtocol.TryParseMessage(
        ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        if (!TryParseMessage(ref input, binder, out message)) return false;
        if (message is not (InvocationMessage or PingMessage or CloseMessage)) message = new InvocationMessage(nameof(RoomHub.Ignore), []);
        return true;
    }
}

using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Figwick.Server;

/// <summary>
/// The <see cref="Doorkeeper"/> sees only plain calls that SignalR can make sense of. All else that no game sends, such as calls for a
/// stream, becomes a call that does nothing, so that it counts, too.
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

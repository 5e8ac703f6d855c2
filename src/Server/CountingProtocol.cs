using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Figwick.Server;

/// <summary>
/// SignalR drops calls that it can't make sense of before the <see cref="Doorkeeper"/> sees them. They become calls that do nothing, so
/// that they count like all others.
/// </summary>
sealed class CountingProtocol(IOptions<MessagePackHubProtocolOptions> options) : MessagePackHubProtocol(options), IHubProtocol
{
    bool IHubProtocol.TryParseMessage(
        ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        if (!TryParseMessage(ref input, binder, out message)) return false;
        if (message is InvocationBindingFailureMessage) message = new InvocationMessage(nameof(RoomHub.Ignore), []);
        return true;
    }
}

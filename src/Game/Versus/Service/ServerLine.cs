using System.Diagnostics.CodeAnalysis;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Channel = System.Threading.Channels.Channel;

namespace Figwick.Versus;

public sealed record LineMessage(string Name, object?[] Arguments);

/// <summary>
/// One of the two connections to the server. What is sent leaves in order; what comes waits for the frame that asks for it. It is
/// used once: whoever loses it makes another.
/// </summary>
public class ServerLine
{
    static readonly TimeSpan _keepAlive = TimeSpan.FromSeconds(2);
    static readonly WorldValue<Func<string, Type, ServerLine>> _maker = new(
        static () => static (address, listener) => new(address, listener));

    readonly Channel<LineMessage> _incoming = Channel.CreateUnbounded<LineMessage>(), _outgoing = Channel.CreateUnbounded<LineMessage>();
    readonly TaskCompletionSource _opened = new();

    /// <param name="listener">Its methods are the messages that the server sends.</param>
    protected ServerLine(string address, Type listener) => Task.Run(() => Run(address, listener));

    /// <summary>Makes each line. A test puts a worse one in its place.</summary>
    public static Func<string, Type, ServerLine> Maker { get => _maker.Value; set => _maker.Value = value; }

    /// <summary>Done as soon as it is open, or can't be opened.</summary>
    public Task Opened => _opened.Task;
    /// <summary>It has ended for good, and everything that came over it has been received.</summary>
    public bool IsOver => Incoming.Completion.IsCompleted;

    /// <summary>Why it is over, if it didn't end well.</summary>
    public string Failure { get; private set; } = "it was closed";

    protected ChannelReader<LineMessage> Incoming => _incoming.Reader;

    /// <summary>After so much silence the line is taken for lost, also while it is being opened.</summary>
    protected virtual TimeSpan TimeOut => TimeSpan.FromSeconds(8);

    /// <summary>What is sent before the line is open leaves once it is.</summary>
    public virtual void Send(string name, params object?[] arguments) => _outgoing.Writer.TryWrite(new(name, arguments));
    public virtual bool TryReceive([NotNullWhen(true)] out LineMessage? message) => Incoming.TryRead(out message);
    /// <summary>Closes the line once all that has been sent is on its way.</summary>
    public virtual void Close() => _outgoing.Writer.TryComplete();

    async Task Run(string address, Type listener)
    {
        try
        {
            await using HubConnection connection = Connect(address, listener);
            using var patience = new CancellationTokenSource(TimeOut);
            await connection.StartAsync(patience.Token);
            _opened.SetResult();
            await foreach (LineMessage message in _outgoing.Reader.ReadAllAsync())
                await connection.SendCoreAsync(message.Name, message.Arguments);
        }
        // Whatever went wrong, the line is lost, and the game is told so.
        catch (Exception error)
        {
            Failure = error.GetBaseException().Message;
        }
        _outgoing.Writer.TryComplete();
        _incoming.Writer.TryComplete();
        _opened.TrySetResult();
    }

    HubConnection Connect(string address, Type listener)
    {
        HubConnection connection = new HubConnectionBuilder()
            .WithUrl(address, HttpTransportType.WebSockets, static options => options.SkipNegotiation = true)
            .AddMessagePackProtocol().Build();
        connection.KeepAliveInterval = _keepAlive;
        connection.ServerTimeout = TimeOut;
        connection.HandshakeTimeout = TimeOut;
        connection.Closed += error =>
        {
            if (error is not null) Failure = error.GetBaseException().Message;
            _outgoing.Writer.TryComplete();
            return Task.CompletedTask;
        };
        foreach (var message in listener.GetInterfaces().Append(listener).SelectMany(type => type.GetMethods()))
            connection.On(message.Name, [.. message.GetParameters().Select(parameter => parameter.ParameterType)], arguments =>
            {
                _incoming.Writer.TryWrite(new(message.Name, arguments));
                return Task.CompletedTask;
            });
        return connection;
    }
}

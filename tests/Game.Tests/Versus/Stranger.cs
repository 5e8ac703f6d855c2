using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Figwick.Protocol;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests;

/// <summary>Somebody on the line to the rooms, or to friends, who needn't be a game, and says what they like.</summary>
class Stranger(string server, bool isFriend = false)
    : ServerLine(server + (isFriend ? Paths.Friends : Paths.Rooms), isFriend ? typeof(IFriendsListener) : typeof(IRoomListener))
{
    /// <summary>Long, because on a busy machine all takes long: it only tells that something hangs.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromMinutes(3);
    static readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    /// <summary>The fingerprint of the stranger's key, as the server writes it down.</summary>
    public static string Fingerprint => Convert.ToHexString(SHA256.HashData(PointOf(_key)));

    /// <summary>The messages that must come, whatever else does.</summary>
    public LineMessage Await(string name)
    {
        while (true)
            if (AwaitNext() is { } message && message.Name == name) return message;
    }

    public LineMessage AwaitNext() => HearNext() && TryReceive(out LineMessage? message)
        ? message : throw new TimeoutException("The server has thrown the stranger out instead of saying anything");

    public void AwaitEnd()
    {
        while (HearNext()) TryReceive(out _);
    }

    public Stranger Identify(string userId, ECDsa? key = null, string? version = null)
    {
        key ??= _key;
        byte[] challenge = (byte[])Await(nameof(IListener.Challenge)).Arguments[0]!;
        byte[] signature = key.SignData(Identity.SignedText(challenge, userId), HashAlgorithmName.SHA256);
        Send(nameof(IServer.Identify), new Identity(userId, "<b>Nobody", version ?? BuildNumberText.Version, PointOf(key), signature));
        return this;
    }

    /// <summary>Sends bytes that needn't make any sense. The result is done when the server has hung up.</summary>
    public static async Task Mumble(string server, byte[] bytes)
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(new Uri(server.Replace("http", "ws") + Paths.Rooms), default);
        await socket.SendAsync(Encoding.UTF8.GetBytes("{\"protocol\":\"messagepack\",\"version\":1}\u001e"), WebSocketMessageType.Binary, true, default);
        if (bytes.Length > 0) await socket.SendAsync(bytes, WebSocketMessageType.Binary, true, default);
        try
        {
            while ((await socket.ReceiveAsync(new byte[4096], new CancellationTokenSource(_patience).Token)).MessageType != WebSocketMessageType.Close) { }
        }
        catch (WebSocketException)
        {
            // The server has hung up without a word.
        }
    }

    public static void AwaitEnds(params Task[] mumbling)
    {
        if (!Task.WaitAll(mumbling, _patience)) throw new TimeoutException("The server still listens to the mumbling");
    }

    static byte[] PointOf(ECDsa key)
    {
        ECPoint point = key.ExportParameters(includePrivateParameters: false).Q;
        return [.. point.X!, .. point.Y!];
    }

    bool HearNext()
    {
        Task<bool> next = Incoming.WaitToReadAsync().AsTask();
        return next.Wait(_patience) ? next.Result : throw new TimeoutException("The server says nothing more, and doesn't hang up");
    }
}

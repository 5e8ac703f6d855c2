using System.Threading.Channels;

namespace Figwick.Server;

/// <summary>
/// The messages that one player is still to be sent. They are added under the lock that guards what they tell of, and sent by a single
/// task. So all players hear everything in the same order, and nobody waits for a slow line. A player whose outbox overflows is thrown out.
/// </summary>
sealed class Outbox<TPlayer>(TPlayer player, Action<string> throwOut)
{
    /// <summary>
    /// This must be more than one player can send at once. Otherwise anybody could fill another player's outbox, and so have them thrown
    /// out.
    /// </summary>
    const int MostMessages = Line.MessagesAtOnce + 100;

    readonly Channel<Func<TPlayer, Task>> _messages = Channel.CreateBounded<Func<TPlayer, Task>>(MostMessages);

    public void Add(Func<TPlayer, Task> message)
    {
        if (!_messages.Writer.TryWrite(message)) ThrowOut("didn't take what was sent there");
    }

    /// <summary>Adds a message that may get lost: it is dropped when the outbox is half full.</summary>
    public void Offer(Func<TPlayer, Task> message)
    {
        if (_messages.Reader.Count < MostMessages / 2) Add(message);
    }

    /// <inheritdoc cref="Line.ThrowOut"/>
    public void ThrowOut(string reason) => throwOut(reason);

    /// <summary>Throws the player out, but lets them hear a last word first.</summary>
    /// <inheritdoc cref="Line.ThrowOut"/>
    public void SendOff(Func<TPlayer, Task> lastWord, string reason) => Add(async player =>
    {
        await lastWord(player);
        await Task.Delay(GameServer.KeepAlive);
        ThrowOut(reason);
    });

    public void Close() => _messages.Writer.TryComplete();

    public async Task Empty()
    {
        await foreach (Func<TPlayer, Task> message in _messages.Reader.ReadAllAsync()) await message(player);
    }
}

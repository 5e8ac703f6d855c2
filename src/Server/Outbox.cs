using System.Threading.Channels;

namespace Figwick.Server;

/// <summary>
/// What one player is still to be told. It is filled under the lock of whatever it tells of, and emptied by one task, so that all
/// hear everything in one order, and nobody waits for a slow line. Whoever lets it overflow is thrown out.
/// </summary>
sealed class Outbox<TPlayer>(TPlayer player, Action throwOut)
{
    const int MostMessages = 300;

    readonly Channel<Func<TPlayer, Task>> _messages = Channel.CreateBounded<Func<TPlayer, Task>>(MostMessages);

    public void Add(Func<TPlayer, Task> message)
    {
        if (!_messages.Writer.TryWrite(message)) ThrowOut();
    }

    public void ThrowOut() => throwOut();

    /// <summary>The player has a moment to hear why.</summary>
    public void SendOff(Func<TPlayer, Task> lastWord) => Add(async player =>
    {
        await lastWord(player);
        await Task.Delay(GameServer.KeepAlive);
        ThrowOut();
    });

    public void Close() => _messages.Writer.TryComplete();

    public async Task Empty()
    {
        await foreach (Func<TPlayer, Task> message in _messages.Reader.ReadAllAsync()) await message(player);
    }
}

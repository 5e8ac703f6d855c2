using System.Diagnostics.CodeAnalysis;
using Figwick.Protocol;
using Figwick.Versus;

namespace Figwick.Game.Tests;

/// <summary>A line to the server whose messages take as long as the test says, by the games' clock.</summary>
sealed class SlowLine(TwoGames.Seat seat, string address, Type listener) : ServerLine(address, listener)
{
    /// <summary>In real time, which tells nothing but that something hangs: on a busy machine all takes long.</summary>
    internal static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);
    /// <summary>After so many seconds of silence both ends take the line for lost.</summary>
    const double LongestSilence = 8;

    readonly Queue<(double Due, LineMessage Message)> _out = [], _in = [];
    double _lastQuestion;
    bool _isOpen, _isClosing;

    internal bool WasOpen { get; private set; }
    internal bool HasEnded { get; private set; }
    internal bool IsToFriends { get; } = address.EndsWith(Paths.Friends);
    protected override TimeSpan TimeOut => Patience;

    public override void Send(string name, params object?[] arguments)
    {
        if (!seat.IsSilent && !(seat.IsMute && name == nameof(IRoomServer.Call)))
            _out.Enqueue((seat.Now + seat.DelayOut, new(name, arguments)));
    }

    public override bool TryReceive([NotNullWhen(true)] out LineMessage? message)
    {
        message = _in.TryPeek(out var next) && next.Due <= seat.Now ? _in.Dequeue().Message : null;
        return message is not null;
    }

    public override void Close() => _isClosing = true;

    /// <summary>Hands on the messages that are due. True when that gives the server anything to do.</summary>
    internal bool Carry()
    {
        // The server speaks first.
        bool isNews = !_isOpen;
        if (!_isOpen)
        {
            if (!Opened.Wait(Patience)) throw new TimeoutException("No line to the server opens");
            _isOpen = true;
            WasOpen = !Incoming.Completion.IsCompleted;
        }
        while (_out.TryPeek(out var next) && (next.Due <= seat.Now || _isClosing))
        {
            _out.Dequeue();
            base.Send(next.Message.Name, next.Message.Arguments);
            isNews = true;
        }
        if (_isClosing || seat.IsSilent && seat.Now >= seat.SilentSince + LongestSilence) Break();
        if (Incoming.Completion.IsCompleted) HasEnded = true;
        return isNews;
    }

    internal void Break()
    {
        base.Close();
        AwaitEnd();
    }

    internal void AwaitEnd()
    {
        while (Await()) Take();
    }

    /// <summary>The server answers after all that it has done so far.</summary>
    internal void Ask() => base.Send(nameof(IServer.Ping), --_lastQuestion);

    internal void AwaitAnswer()
    {
        while (Await())
            if (Take()) return;
    }

    /// <summary>False once nothing more can come.</summary>
    bool Await()
    {
        Task<bool> next = Incoming.WaitToReadAsync().AsTask();
        return next.Wait(Patience) ? next.Result : throw new TimeoutException("The server doesn't answer");
    }

    /// <summary>Takes the next message. True when it answers this line's own question.</summary>
    bool Take()
    {
        if (!Incoming.TryRead(out LineMessage? message)) return false;
        if (message is (nameof(IListener.Pong), [double and < 0 and var question, ..])) return question == _lastQuestion;
        if (!seat.IsSilent) _in.Enqueue((seat.Now + seat.DelayIn, message));
        return false;
    }
}

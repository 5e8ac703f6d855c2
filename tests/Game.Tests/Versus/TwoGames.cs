using System.Net;
using Figwick.Save;
using Figwick.Server;
using Figwick.Versus;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Figwick.Game.Tests;

/// <summary>
/// Two real games and the real server between them, in one thread and by one clock. Whatever steps one game steps the other too,
/// so all that a test does with one game it does with either: <c>two.First.Tap("Go")</c>. Time stands still while messages are on
/// their way, so that runs repeat; how long they take is up to the test.
/// </summary>
public sealed class TwoGames : IDisposable
{
    /// <summary>The name that the game gives a room when the first player has invited the second.</summary>
    public const string Room = "FIRSTPLAYER1_SECONDPLAYER";

    const double Tick = 1 / 60.0;

    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;
    readonly SteppedTime _time = new();
    readonly Departures _departures = new();
    readonly WebApplication _server;
    readonly System.Random _dice;
    bool _isStepping;

    /// <param name="seed">For uneven frames.</param>
    /// <param name="hasWindow">The first player sits at a real window.</param>
    /// <param name="firstPlayersData">The data folder of somebody who has played before; a new player sits there otherwise.</param>
    /// <param name="serverName">None unless given.</param>
    public TwoGames(int seed = 1, bool hasWindow = false, string? firstPlayersData = null, string serverName = "")
    {
        _dice = new(seed);
        _server = GameServer.Make(["--urls", "http://127.0.0.1:0", "--Data", _folder, "--ServerName", serverName], services =>
            services.AddSingleton<TimeProvider>(_time).Configure<HubOptions>(options =>
            {
                options.AddFilter(_departures);
                options.ClientTimeoutInterval = options.HandshakeTimeout = SlowLine.Patience;
            }));
        _server.Use((context, next) =>
        {
            context.Connection.RemoteIpAddress = Place;
            return next();
        });
        _server.Start();
        First = hasWindow ? new WindowSeat(this, "FIRSTPLAYER1") : new Seat(this, "FIRSTPLAYER1", firstPlayersData);
        Second = new(this, "SECONDPLAYER");
    }

    public Seat First { get; private set; }
    public Seat Second { get; private set; }
    /// <summary>Seconds that both games have played.</summary>
    public double Now => _time.Seconds;

    public string Address => _server.Urls.First();
    /// <summary>Where the server thinks that new lines come from.</summary>
    public IPAddress Place { get; set; } = IPAddress.Loopback;

    public Seat Other(Seat seat) => seat == First ? Second : First;

    /// <summary>Closes that player's game, however it stands, and starts it again with what it has saved.</summary>
    public Seat Restart(Seat seat)
    {
        bool isFirst = seat == First;
        seat.World.Quit();
        while (seat.Lines.Count > 0) seat.Carry();
        seat.Dispose();
        var again = new Seat(this, seat.PlayerID);
        if (isFirst) First = again;
        else Second = again;
        return again;
    }

    public void Run(float seconds)
    {
        double end = Now + seconds - Tick / 2;
        while (Now < end) First.Step();
    }

    /// <summary>Lets days pass for the server alone.</summary>
    public void PassDays(int days) => _time.Advance(TimeSpan.FromDays(days).TotalSeconds);

    /// <summary>That player is on the line to the rooms, and the test speaks of their game from now on.</summary>
    public static RoomService Connect(Seat seat)
    {
        seat.World.Activate();
        RoomService rooms = RoomService.instance;
        rooms.Connect(Player.instance.pvpData.playerID);
        seat.RunUntil(() => rooms.isReady);
        return rooms;
    }

    /// <summary>Both players meet in a room that the first one has made for the second.</summary>
    public (RoomService First, RoomService Second) MeetInRoom()
    {
        (RoomService first, RoomService second) = (Connect(First), Connect(Second));
        first.CreateRoom(Room, new() { maxPlayers = 2, expectedUser = "SECONDPLAYER" });
        First.RunUntil(() => first.room is not null);
        second.JoinRoom(Room);
        Second.RunUntil(() => first.room is { isFull: true } && second.room is { isFull: true });
        return (first, second);
    }

    /// <summary>All lines close, and no new one opens.</summary>
    public void StopServer()
    {
        _server.StopAsync().Wait();
        foreach (Seat seat in (Seat[])[First, Second]) seat.AwaitEnds();
    }

    public void Dispose()
    {
        try
        {
            First.Dispose();
        }
        finally
        {
            Second.Dispose();
            _server.StopAsync().Wait();
            ((IDisposable)_server).Dispose();
            Directory.Delete(_folder, recursive: true);
        }
    }

    void PlayTick()
    {
        _time.Advance(Tick);
        foreach (Seat seat in (Seat[])[First, Second])
        {
            seat.PlayTick();
            if (seat.Carry()) Settle();
        }
    }

    /// <summary>Waits until both have all that the server had for them. Only needed when somebody else has spoken.</summary>
    public void Settle()
    {
        // After the first answer the server has done what was sent before the question; after the second, everybody knows.
        for (int i = 0; i < 2; i++)
        {
            SlowLine[] lines = [.. First.Lines, .. Second.Lines];
            foreach (SlowLine line in lines) line.Ask();
            foreach (SlowLine line in lines) line.AwaitAnswer();
        }
    }

    /// <summary>One of the two games, with a data folder and a player of its own.</summary>
    public class Seat : GameDriver
    {
        const int LongestFrame = 6;

        readonly TwoGames _both;
        int _ticks, _ticksDue = 1;

        internal Seat(TwoGames both, string playerID, string? dataFolder = null)
            : base(new WorldSettings { Game = [typeof(Player).Assembly], DataFolder = dataFolder ?? Path.Combine(both._folder, playerID) })
        {
            (_both, PlayerID) = (both, playerID);
            Player.instance.pvpData.playerID = playerID;
            ServerAddress.Remembered = both.Address;
            ServerLine.Maker = (address, listener) =>
            {
                var line = new SlowLine(this, address, listener);
                Lines.Add(line);
                return line;
            };
        }

        internal string PlayerID { get; }

        /// <summary>In seconds, for what this game sends and for what it hears.</summary>
        public double DelayOut { get; set; }
        /// <inheritdoc cref="DelayOut"/>
        public double DelayIn { get; set; }
        /// <summary>Its frames take a sixtieth to a tenth of a second, by turns.</summary>
        public bool IsUneven { get; set; }
        /// <summary>Nothing gets through any more, which both ends take for the line's end after 8 s.</summary>
        public bool IsSilent
        {
            get;
            set
            {
                field = value;
                SilentSince = Now;
            }
        }

        /// <summary>It stays connected, but says nothing to the other player any more, nor answers.</summary>
        public bool IsMute { get; set; }

        internal double SilentSince { get; private set; }
        internal double Now => _both.Now;
        internal List<SlowLine> Lines { get; } = [];

        /// <summary>On average.</summary>
        protected override double FrameTime => IsUneven ? (1 + LongestFrame) / 2.0 * Tick : Tick;

        /// <summary>What its game says; the test speaks of that game from now on.</summary>
        public T Ask<T>(Func<T> question)
        {
            World.Activate();
            return question();
        }

        /// <summary>Its game stands still for so many seconds, and then goes on with one long frame. Its lines hold.</summary>
        public void Freeze(double seconds) => _ticksDue = _ticks + (int)(seconds / Tick);
        public bool IsFrozen => _ticksDue > LongestFrame;

        /// <summary>The connections break, as when a plug is pulled; a new one is possible.</summary>
        public void Cut()
        {
            foreach (SlowLine line in Lines) line.Break();
        }

        /// <summary>Breaks only the line to friends. A new one is possible.</summary>
        public void CutFriends() => Lines.Find(static line => line.IsToFriends)!.Break();

        internal void AwaitEnds()
        {
            foreach (SlowLine line in Lines) line.AwaitEnd();
        }

        /// <summary>Plays a frame of this game, if one is due.</summary>
        internal void PlayTick()
        {
            if (++_ticks < _ticksDue) return;
            Step();
            _ticks = 0;
            _ticksDue = IsUneven ? _both._dice.Next(1, LongestFrame + 1) : 1;
        }

        /// <summary>Hands on the messages of all lines. True when that gives the server anything to do.</summary>
        internal bool Carry()
        {
            bool isNews = false;
            foreach (SlowLine line in Lines) isNews |= line.Carry();
            for (int i = Lines.Count - 1; i >= 0; i--)
            {
                if (!Lines[i].HasEnded) continue;
                if (Lines[i].WasOpen) _both._departures.Await();
                Lines.RemoveAt(i);
                isNews = true;
            }
            return isNews;
        }

        protected override void PlayFrame()
        {
            if (_both._isStepping)
            {
                PlayWorld(_ticks * Tick);
                return;
            }
            _both._isStepping = true;
            try
            {
                int frame = World.Clock.Frame;
                while (World.Clock.Frame == frame) _both.PlayTick();
            }
            finally
            {
                _both._isStepping = false;
                World.Activate();
            }
        }

        protected virtual void PlayWorld(double seconds) => World.Step(seconds);
    }

    sealed class SteppedTime : TimeProvider
    {
        long _ticks;

        internal double Seconds => (double)_ticks / TimeSpan.TicksPerSecond;
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Interlocked.Read(ref _ticks);
        internal void Advance(double seconds) => Interlocked.Add(ref _ticks, (long)(seconds * TimeSpan.TicksPerSecond));
    }

    /// <summary>Tells when the server is done with a lost line.</summary>
    sealed class Departures : IHubFilter
    {
        readonly SemaphoreSlim _gone = new(0);

        public async Task OnDisconnectedAsync(HubLifetimeContext context, Exception? exception, Func<HubLifetimeContext, Exception?, Task> next)
        {
            await next(context, exception);
            _gone.Release();
        }

        internal void Await()
        {
            if (!_gone.Wait(SlowLine.Patience)) throw new TimeoutException("The server doesn't notice that a line is lost");
        }
    }
}

/*
 * Measures how fast the game server passes actions on, and what it takes to do so. Run starts the
 * server as a child process with a temporary data folder, waits for its first line of output and
 * always stops it again. Measure connects two fighters to each room, lets them all fight at once
 * and works out the figures. An action carries the time at which it was sent; the opponent sends
 * that time back, and the sender reads the wait from it.
 */
using System.Diagnostics;
using Figwick.Game.Tests;
using Figwick.Protocol;

namespace Figwick.Benchmark;

/// <summary>The server, in a process of its own, while a thousand players fight each other in pairs.</summary>
sealed class ServerLoad
{
    /// <summary>
    /// Makes 1000 fighters with 2 * 20 = 40 actions each, 40,000 in all.
    /// </summary>
    const int Rooms = 500, ActionsASecond = 2, Seconds = 20;

    public void Run()
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        // The players are written down as known ones: so many new ones from one address would be turned away.
        File.WriteAllLines(
            Path.Combine(folder, "players"),
            Enumerable.Range(0, 2 * Rooms).Select(number => $"{Fighter.CodeOf(number)} {Stranger.Fingerprint}"));
        string program = Path.Combine(AppContext.BaseDirectory, "Figwick.Server.dll"), address = $"http://127.0.0.1:{Paths.Port + 1}";
        // The output must be redirected, or the line that tells of readiness couldn't be read
        // below.
        var start = new ProcessStartInfo("dotnet", [program, "--urls", address, "--Data", folder]) { RedirectStandardOutput = true };
        using Process server = Process.Start(start)!;
        try
        {
            // The server writes a line when it is ready.
            server.StandardOutput.ReadLine();
            Measure(server, address);
        }
        finally
        {
            // Runs after a failed measurement too, so no server is left behind. The folder goes
            // last, when the process that uses it has ended.
            server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    static void Measure(Process server, string address)
    {
        List<Fighter> fighters = [];
        for (int room = 0; room < Rooms; room++)
        {
            string name = $"{Fighter.CodeOf(2 * room)}_";
            // The even number creates the room and the odd one joins it by name: for room 3,
            // fighter 6 creates "FIGHTER00006_" and fighter 7 joins. The constructor returns after
            // the creator has joined, so the room is there for the second.
            fighters.Add(new Fighter(address, 2 * room, nameof(IRoomServer.Create), new RoomWish(name, IsVisible: false, 2, [], [], null)));
            fighters.Add(new Fighter(address, 2 * room + 1, nameof(IRoomServer.Join), name));
        }
        // Taken when all have joined, so that connecting doesn't count.
        TimeSpan before = server.TotalProcessorTime;
        var watch = Stopwatch.StartNew();
        Task.WaitAll(fighters.Select(fighter => fighter.Fight(ActionsASecond, Seconds)));
        // Process keeps the values it has read; without this the processor time and memory could
        // be those of before the fight.
        server.Refresh();
        // Processor time per time passed: 11 seconds of work within 22 seconds are 0.50 cores.
        double cores = (server.TotalProcessorTime - before) / watch.Elapsed;

        // Sorted, so that a position is a percentile: of 40,000 waits, number 20,000 is the median
        // and number 39,600 the 99th.
        List<double> waits = [.. fighters.SelectMany(fighter => fighter.Waits).Order()];
        int sent = fighters.Sum(fighter => fighter.Sent);
        Report.Line($"an action's way through the server and back, of {Rooms} rooms", $"{waits[waits.Count / 2]:0.0} ms", "< 5 ms");
        Report.Line("  99 of 100 take at most", $"{waits[waits.Count * 99 / 100]:0.0} ms", "< 50 ms");
        Report.Line("  lost", $"{sent - waits.Count} of {sent}", "0");
        Report.Line("  processor and memory that the server takes", $"{cores:0.00} cores", "< 1");
        Report.Line("", $"{server.WorkingSet64 >> 20} MB");
    }

    /// <summary>Acts at a steady pace, and confirms what the other does.</summary>
    sealed class Fighter : Stranger
    {
        readonly int _number;

        internal Fighter(string server, int number, string wayIn, object room) : base(server)
        {
            _number = number;
            Identify(CodeOf(number));
            Send(wayIn, room);
            Await(nameof(IRoomListener.Joined));
        }

        internal int Sent { get; private set; }
        /// <summary>Milliseconds until each action was confirmed.</summary>
        internal List<double> Waits { get; } = [];

        internal static string CodeOf(int number) => $"FIGHTER{number:00000}";

        internal async Task Fight(int actionsASecond, int seconds)
        {
            // Listening starts before the delay, as the opponent may act first and wants its
            // confirmation.
            Task hearing = Hear();
            // Spreads the starts over a second, so that the actions don't arrive all at once:
            // fighter 1 waits 919 ms, fighter 2 838 ms.
            await Task.Delay(_number * 7919 % 1000);
            using var pace = new PeriodicTimer(TimeSpan.FromSeconds(1.0 / actionsASecond));
            for (; Sent < actionsASecond * seconds; Sent++)
            {
                Call("Action", Stopwatch.GetTimestamp());
                await pace.WaitForNextTickAsync();
            }
            // Time for the last confirmations, and to go on confirming for an opponent that
            // started up to 919 ms later.
            await Task.Delay(TimeSpan.FromSeconds(1));
            Close();
            // Awaited after Close, since Hear goes on until there are no more messages to come.
            await hearing;
        }

        async Task Hear()
        {
            await foreach (var message in Incoming.ReadAllAsync())
            {
                if (message is not (nameof(IRoomListener.Called), [int, int, string name, byte[] sentAt, double])) continue;
                // An opponent's action goes back with its time unchanged. Any other call is taken
                // as the confirmation of an action of our own, so a further kind of call would
                // need a case here.
                if (name == "Action") Call("ActionConfirm", BitConverter.ToInt64(sentAt));
                else Waits.Add(Stopwatch.GetElapsedTime(BitConverter.ToInt64(sentAt)).TotalMilliseconds);
            }
        }

        void Call(string message, long sentAt) =>
            Send(nameof(IRoomServer.Call), 1001, message, BitConverter.GetBytes(sentAt), false, 0.0);
    }
}

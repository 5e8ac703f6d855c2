using System.Runtime.InteropServices;
using Figwick.Save;

namespace Figwick.Game.Tests.Save;

/// <summary>A process of its own whose terminal is closed while it plays in a window, with something that isn't saved yet.</summary>
static class ForsakenGame
{
    const int HangUpSignal = 1, ByDefault = 0;

    internal static void Run(string folder)
    {
        // Under nohup it would be ignored.
        signal(HangUpSignal, ByDefault);
        using var game = new World(new WorldSettings { DataFolder = folder, EchoesLog = true });
        SaveUtility.SetInt("count", 1);
        game.LateStepsDone += HangUp;
        // The shell sends the signal, and the system once more.
        game.Quitting += HangUp;
        game.Quitting += SaveUtility.Save;
        GameWindow.Run(game);
    }

    static void HangUp()
    {
        kill(Environment.ProcessId, HangUpSignal);
        // It arrives on another thread.
        Thread.Sleep(100);
    }

    [DllImport("libc")]
    static extern nint signal(int signal, nint handler);

    [DllImport("libc")]
    static extern int kill(int process, int signal);
}

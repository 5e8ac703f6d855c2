/*
 * Closes the terminal on a game in a second process, waits for its end, and then opens the same
 * data folder in a new world to see whether the unsaved count of 1 has reached the disk.
 */
using System.Diagnostics;
using Figwick.Save;
using Figwick.Tests;

namespace Figwick.Game.Tests.Save;

[Collection(TestWindow.Tests)]
public sealed class ClosedTerminalTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [WindowFact]
    public void A_game_whose_terminal_is_closed_saves()
    {
        VirtualDisplay.Start();
        // Whatever is written to /dev/full fails, as in a terminal that is gone.
        string command = $"exec dotnet '{typeof(ForsakenGame).Assembly.Location}' forsaken '{_folder}' >/dev/full 2>&1";
        using (Process game = Process.Start("sh", ["-c", command])) game.WaitForExit();

        using var next = new World(new WorldSettings { DataFolder = _folder });
        Assert.Equal(1, SaveUtility.GetInt("count"));
    }
}

namespace Figwick.Engine;

/// <summary>The game can't run on this machine, or not now. The message is one sentence for the player.</summary>
public sealed class StartFailure(string message) : Exception(message)
{
    public bool IsRunningAlready { get; init; }

    public void Tell()
    {
        Console.Error.WriteLine(Message);
        // There a game that is started by a click has no console.
        if (OperatingSystem.IsWindows()) NativeWindow.ShowMessage("Figwick", Message);
    }
}

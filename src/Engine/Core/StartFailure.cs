namespace Figwick.Engine;

/// <summary>The game can't run on this machine, or not now. The message is one sentence for the player.</summary>
public sealed class StartFailure(string message) : Exception(message)
{
    public bool IsRunningAlready { get; init; }

    public void Tell()
    {
        Console.Error.WriteLine(Message);
        // On these systems whoever starts the game by a click has no console; a Mac opens one.
        bool isUnheard = OperatingSystem.IsWindows() || OperatingSystem.IsLinux() && Console.IsErrorRedirected && !HasOptions();
        if (isUnheard) NativeWindow.ShowMessage("Figwick", Message);
    }

    /// <summary>
    /// Whether the game was started with options. Scripts do that, and would wait for ever for somebody to close the message. A click gives
    /// none.
    /// </summary>
    static bool HasOptions() => Environment.GetCommandLineArgs().Any(argument => argument.StartsWith("--"));
}

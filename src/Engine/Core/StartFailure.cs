namespace Figwick.Engine;

/// <summary>The game can't run on this machine, or not now. The message is one sentence for the player.</summary>
public sealed class StartFailure(string message) : Exception(message)
{
    public bool IsRunningAlready { get; init; }
}

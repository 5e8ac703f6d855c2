namespace Figwick.Versus;

/// <summary>Something that a player wants to do in a network battle, and the other player's answer.</summary>
public sealed class PV2NetPlayerAction
{
    public bool isWaiting = true;
    public bool isConfirmed;
    public int seed;
}

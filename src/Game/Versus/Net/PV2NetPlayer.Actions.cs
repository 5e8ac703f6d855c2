namespace Figwick.Versus;

// What the players do in a battle, and what they answer each other.
public sealed partial class PV2NetPlayer
{
    /// <summary>Whether it is one of the battle's messages.</summary>
    bool HearInBattle(NetworkCall call) => false;

    /// <summary>Nobody is there to answer any more, so each sender carries out what it waits for.</summary>
    public void ResolveQueuedActions() { }
}

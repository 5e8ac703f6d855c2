namespace Figwick.City;

/// <summary>A manhole. The hero can travel between all that have been opened.</summary>
public sealed class Tunnel : Component
{
    public string guid = "";

    public void ForceUnlock() => Player.instance.AddUnlockedTunnel(guid);
}

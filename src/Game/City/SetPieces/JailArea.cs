namespace Figwick.City;

/// <summary>The jail: its whale ferries the hero back, and one day its wall bursts.</summary>
public sealed class JailArea : Component
{
    public SceneObject explosion;
    public SceneObject wallToExplode1, wallToExplode2, wallExploded;
    public InterfaceItem whaleUIItem;
    /// <summary>Its picture changes with the time of day.</summary>
    public Material jailAreaMaterial;
}

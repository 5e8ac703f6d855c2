namespace Figwick.Battle;

/// <summary>A drone with a way of leaving that is all its own.</summary>
public sealed class Vortelle : Drone
{
    protected override string Outro => "orrelix_vortelle_outro";
}

namespace Figwick.Spare;

/// <summary>Slides its picture even while no camera shows it.</summary>
public sealed class AnimatedUVMaterial : AnimatedMaterial
{
    public AnimatedUVMaterial() => ignoreRenderCheck = true;
}

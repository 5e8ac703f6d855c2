namespace Figwick.Spare;

/// <summary>Slides its picture wherever it is.</summary>
public sealed class AnimatedUVMaterial : AnimatedMaterial
{
    public AnimatedUVMaterial() => ignoreRenderCheck = true;
}

namespace Figwick.City;

/// <summary>Lets an animator slide the picture of the model beside it, while that is in view.</summary>
public sealed class AnimatedMaterial() : InViewChecker(margin: 0.5f, farFactor: 3)
{
    const float ForcedTime = 1;

    public float offsetX, offsetY;
    public bool ignoreRenderCheck;

    protected override void OnLateStep()
    {
        if (ignoreRenderCheck || IsWanted(ForcedTime)) GetComponent<Model>()?.OwnMaterial.MainOffset = new(offsetX, offsetY);
    }
}

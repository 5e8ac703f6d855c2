namespace Figwick.City;

/// <summary>Lets an animator slide the picture of the model beside it, wherever that is.</summary>
public sealed class AnimatedUVMaterial : Component
{
    public float offsetX, offsetY;

    protected override void OnLateStep() => GetComponent<Model>()?.OwnMaterial.MainOffset = new(offsetX, offsetY);
}

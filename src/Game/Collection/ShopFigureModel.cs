namespace Figwick.Collection;

/// <summary>A figure as a toy, to look at.</summary>
public sealed class ShopFigureModel : Component
{
    public Character? character { get; set; }

    /// <summary>Paints body and face.</summary>
    public void UpdateTexture(Texture texture) { }
}

namespace Figwick.Engine;

/// <summary>An upright rectangle that shows its material's main texture: printed boxes, signs, stickers.</summary>
public sealed class Poster : Renderer
{
    public Vector2 Size { get; set; } = Vector2.One;
    public Material Material { get; set; } = new();

    public override Bounds Bounds => Bounds.Around(Vector3.Zero, new(Size, 0)).Transformed(Object.ToWorld);

    internal override void Draw(Painter painter)
    {
        if (Material.MainTexture is not { } texture) return;
        var uv = new Rect(Material.MainOffset.X, -Material.MainOffset.Y, 1, 1);
        painter.Quad(texture, Object.ToWorld, Rect.Around(Vector2.Zero, Size), uv, Material.Color, Material.Flash);
    }
}

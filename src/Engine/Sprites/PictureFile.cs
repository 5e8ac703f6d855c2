using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// Textures by path: an SVG file of its own ("Textures/brick"), one unit a pixel, or one sprite of a collection
/// ("Sprites/gui/coin"). Content has each picture once; the ending -1x, -2x or -4x asks for it drawn at that scale.
/// </summary>
static class PictureFile
{
    internal static Texture? Load(ResourceStore store, string path)
    {
        string name = path;
        float scale = 1;
        if (path is [.. var start, '-', '1' or '2' or '4', 'x']) (name, scale) = (start, path[^2] - '0');
        string file = store.FileOf(name, ".svg");
        return File.Exists(file) ? OfFile(file, scale) : OfSprite(name, scale);
    }

    static Texture OfFile(string file, float scale)
    {
        XElement picture = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        Vector2 size = SpriteSheet.SizeOf(picture) * scale;
        (int width, int height) = ((int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        return new(width, height) { Draw = () => SpriteSheet.Draw(picture, width, height), Repeats = true };
    }

    static Texture? OfSprite(string path, float scale) =>
        Sprite.FindIn(ResourceStore.FolderOf(path), path) is { } sprite ? sprite.Collection!.TextureOf(sprite, scale) : null;
}

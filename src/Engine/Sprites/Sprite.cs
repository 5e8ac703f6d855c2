using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// A flat picture: one of a <see cref="SpriteCollection"/>, or a photograph. Content writes it as "collection/name", below
/// content/Sprites.
/// </summary>
public sealed class Sprite
{
    /// <summary>A picture of its own; <paramref name="size"/> is in units.</summary>
    public Sprite(string name, Texture texture, Vector2 size)
    {
        Name = name;
        Size = size;
        Number = -1;
        OwnTexture = texture;
    }

    internal Sprite(SpriteCollection collection, int number, string name, Vector2 size, Vector2 pivot, Vector4 border)
    {
        Collection = collection;
        Number = number;
        Name = name;
        Size = size;
        Pivot = pivot;
        Border = border;
    }

    public string Name { get; }
    /// <summary>Its place in the collection; -1 for a picture of its own.</summary>
    public int Number { get; }
    public SpriteCollection? Collection { get; }
    /// <summary>Of the whole frame, in units, with what is empty around the picture.</summary>
    public Vector2 Size { get; }
    /// <summary>The point that stands on the object's position: 0 0 is the frame's lower left corner, 1 1 the upper right one.</summary>
    public Vector2 Pivot { get; } = new(0.5f, 0.5f);

    /// <summary>Widths of the parts that a <see cref="SlicedSprite"/> doesn't stretch: left, top, right, bottom.</summary>
    internal Vector4 Border { get; }
    /// <summary>None for one that shares the texture of its collection.</summary>
    internal Texture? OwnTexture { get; set; }
    internal Texture Texture => Collection is null ? OwnTexture! : Collection.TextureFor(this);
    /// <summary>Where it is in its texture. Ask for the texture first: drawing that anew may move it.</summary>
    internal Rect Uv { get; set; } = new(0, 0, 1, 1);

    /// <summary>
    /// Takes a photograph now, and begins to draw the others of its sheet, so that the frame that first shows it doesn't have to. Nothing
    /// happens without a window.
    /// </summary>
    public void Prepare()
    {
        Collection?.Prepare();
        if (Painter.Running is not null && OwnTexture is { IsOnCard: false } own) _ = own.DrawnPixels;
    }

    /// <summary>
    /// Begins to draw a large one with a texture of its own beside the game, and waits for it: it would hold up the frame that first shows
    /// it. Photographs can't be taken there. Without a window nobody waits.
    /// </summary>
    public Wait DrawBeside()
    {
        if (Painter.Running is null || Texture is not { IsOnCard: false, Pixels: null, Draw: { } draw } own) return Wait.Until(() => true);
        Task<SKBitmap> drawing = Background.Run(draw);
        return Wait.Until(() =>
        {
            if (drawing.IsCompleted) own.Pixels ??= drawing.Result;
            return drawing.IsCompleted;
        });
    }

    /// <summary>One a frame, from the next on: a page full of new photographs would stall as it opens.</summary>
    public static IEnumerator<Wait> PrepareInTurn(IEnumerable<Sprite?> photographs)
    {
        foreach (Sprite? photograph in photographs.ToList())
        {
            yield return Wait.Frame;
            photograph?.Prepare();
        }
    }

    /// <summary>The colour at a point of the frame, from 0 0 at the lower left to 1 1 at the upper right.</summary>
    public Color ColorAt(Vector2 point) => Collection?.ColorAt(this, point) ?? Color.Clear;

    /// <summary>By "collection/name"; null when there is none.</summary>
    public static Sprite? Find(string path) => FindIn(SheetOf(path), path);

    public static Sprite Parse(string path) =>
        Find(path) ?? throw new FormatException("the name of a sprite, like \"gui/heart\"" + Hint(path));

    internal static Sprite? FindIn(string collection, string path) =>
        Resources.Load<SpriteCollection>(collection)?.Find(ResourceStore.NameOf(path));

    static string SheetOf(string path) => "Sprites/" + ResourceStore.FolderOf(path);

    static string Hint(string path) =>
        Resources.Load<SpriteCollection>(SheetOf(path)) is { } collection
            ? Nearest.Hint(ResourceStore.NameOf(path), collection.Sprites.Select(static sprite => sprite.Name))
            : $" (there is no collection \"{ResourceStore.FolderOf(path)}\")";

    public override string ToString() => Collection is null ? Name : $"{Collection.Name}/{Name}";
}

namespace Figwick.Animation;

/// <summary>A sprite of the sheet "folk" and what it is painted with: "hat-cap #22B8B0". An empty text leaves the slot empty.</summary>
public readonly record struct PuppetPiece(string? Name, Color? Paint = null)
{
    public static PuppetPiece Parse(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [] => default,
        [var name] => new(Known(name)),
        [var name, var paint] when Color.TryParseHex(paint, out Color color) => new(Known(name), color),
        _ => throw new FormatException("a piece and perhaps its paint, like \"hat-cap #22B8B0\""),
    };

    /// <summary>With this paint, unless it has one of its own.</summary>
    public PuppetPiece Or(Color paint) => this with { Paint = Paint ?? paint };

    static string Known(string name)
    {
        Sprite piece = Sprite.Parse("folk/" + name);
        // Drawn ahead: it is the largest sheet of all, and a person whose look is read stands in the street at once.
        piece.Collection!.Prepare();
        return piece.Name;
    }
}

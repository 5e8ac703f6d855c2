namespace Figwick.Engine;

/// <summary>
/// How a surface looks. Game code and tweens reach its colours by name; a name that it doesn't know does no harm. Shared by
/// models until one of them takes its own copy.
/// </summary>
public sealed class Material : Resource
{
    /// <summary>Shades in two steps.</summary>
    public const string Toon = "Toon/Basic";
    /// <summary>Shades in two steps, with a coloured rim as strong as <see cref="Rim"/>.</summary>
    public const string ToonWithRim = "Toon/Basic Tint SF";

    public string Shader { get; set; } = Toon;

    /// <summary>A model's colours, or the picture of a <see cref="Poster"/>.</summary>
    public Texture? MainTexture { get; set; }
    /// <summary>Where the main texture begins on a <see cref="Poster"/>; 1 is its whole width or height.</summary>
    public Vector2 MainOffset { get; set; }

    /// <summary>"_Color": multiplies, alpha included.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>"_TintColor": covers the shading by the strength of its alpha. Opaque white makes a white figure.</summary>
    public Color Flash { get; set; } = Color.White.WithAlpha(0);
    public Color RimColor { get; set; } = Color.White;
    public float Rim { get; set; }

    /// <summary>The named paints of all models that share it.</summary>
    public Palette? Paints { get; init; }
    /// <summary>Paints show their night colours, and <see cref="Print"/>s are dimmed or lit.</summary>
    [NotContent] public bool IsNight { get; set; }
    /// <summary>Multiplies, by night, the prints that don't shine.</summary>
    public Color NightTint { get; init; } = Color.White;

    public Color GetColor(string name) => name switch
    {
        "_Color" => Color,
        "_TintColor" => Flash,
        _ => Color.Clear,
    };

    public void SetColor(string name, Color color)
    {
        switch (name)
        {
            case "_Color": Color = color; break;
            case "_TintColor": Flash = color; break;
        }
    }

    public Material Copy() => (Material)MemberwiseClone();
}

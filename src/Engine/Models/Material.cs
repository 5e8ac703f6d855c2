namespace Figwick.Engine;

/// <summary>
/// How a surface looks. Game code and tweens reach its values by name; a name that it doesn't know does no harm. Shared by
/// models until one of them takes its own copy.
/// </summary>
public sealed class Material : Resource
{
    /// <summary>Shades in two steps.</summary>
    public const string Toon = "Toon/Basic";
    /// <summary>The same, with a coloured rim as strong as "_Fresnel".</summary>
    public const string ToonWithRim = "Toon/Basic Tint SF";

    public string Shader { get; set; } = Toon;

    /// <summary>"_MainTex": a model's colours, or the picture of a <see cref="Poster"/>.</summary>
    public Texture? MainTexture { get; set; }
    /// <summary>
    /// Which part of the main texture a <see cref="Poster"/> shows: where it begins, and how much of it; 0 0 is the lower left corner.
    /// </summary>
    public Vector2 MainOffset { get; set; }
    public Vector2 MainScale { get; set; } = Vector2.One;

    /// <summary>"_Color": multiplies, alpha included.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>"_TintColor": covers the shading by the strength of its alpha. Opaque white makes a white figure.</summary>
    public Color Flash { get; set; } = Color.White.WithAlpha(0);
    /// <summary>"_Fresnel_Color"</summary>
    public Color RimColor { get; set; } = Color.White;
    /// <summary>"_Fresnel"</summary>
    public float Rim { get; set; }

    /// <summary>The named paints of all models that share it.</summary>
    public Palette? Paints { get; init; }
    /// <summary>Paints show their night colours, and <see cref="Print"/>s are dimmed or lit.</summary>
    [NotContent] public bool IsNight { get; set; }
    /// <summary>Multiplies, by night, the prints that don't shine.</summary>
    public Color NightTint { get; init; } = Color.White;

    Texture? _other;

    public Color GetColor(string name) => name switch
    {
        "_Color" => Color,
        "_TintColor" => Flash,
        "_Fresnel_Color" => RimColor,
        _ => Color.Clear,
    };

    public void SetColor(string name, Color color)
    {
        switch (name)
        {
            case "_Color": Color = color; break;
            case "_TintColor": Flash = color; break;
            case "_Fresnel_Color": RimColor = color; break;
        }
    }

    public float GetNumber(string name) => name == "_Fresnel" ? Rim : 0;

    public void SetNumber(string name, float value)
    {
        if (name == "_Fresnel") Rim = value;
    }

    public Texture? GetTexture(string name) => name switch
    {
        "_MainTex" => MainTexture,
        "_Texture" => _other,
        _ => null,
    };

    public void SetTexture(string name, Texture? texture)
    {
        if (name == "_MainTex") MainTexture = texture;
        else if (name == "_Texture") _other = texture;
    }

    public Material Copy() => (Material)MemberwiseClone();
}

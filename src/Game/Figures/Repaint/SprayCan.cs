namespace Figwick.Figures;

/// <summary>One of the cans round the painter's turntable. Each takes its colour from another spot of the chosen swatch.</summary>
public sealed class SprayCan : Component
{
    const float CloudSaturation = 0.4f, ConeSaturation = 0.8f;

    /// <summary>From 0 0 at the swatch's lower left to 1 1 at its upper right.</summary>
    public Vector2 pixPercent = new(0.5f, 0.5f);
    /// <summary>What billows round the figure.</summary>
    public ParticleSystem colorSystem;
    // The jet has one half before the figure and one behind.
    public List<ParticleSystem> spraySystems = [];
    public List<SpriteRenderer> sprayCones = [];
    /// <summary>White, until it shows what is in the can.</summary>
    public Model band;

    public void Fill(Sprite swatch)
    {
        Color color = swatch.ColorAt(pixPercent).WithAlpha(1);
        colorSystem.Color = color;
        colorSystem.OtherColor = color.Paled(CloudSaturation);
        foreach (ParticleSystem jet in spraySystems) jet.Color = color;
        foreach (SpriteRenderer cone in sprayCones) cone.Color = color.Paled(ConeSaturation);
        band.OwnMaterial.Color = color;
    }
}

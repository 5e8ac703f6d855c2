namespace Figwick.Engine;

/// <summary>What an object belongs to for cameras and queries: each of them looks at some layers only.</summary>
public enum Layer
{
    Default, Background, Overlay, Character, Buildings, CameraMask1, UI, UI2, UI3, UI4,
    Pickup, TapSurface, Tutorial_FitHeight, Tutorial_FitVisible, Abstract, Notice, Pause,
}

/// <summary>A set of layers. Content writes it as names: "Default UI".</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static readonly LayerMask Everything = new(uint.MaxValue);
    public static readonly LayerMask Nothing = new(0);
    /// <summary>Where buttons and windows lie.</summary>
    public static readonly LayerMask Interface = Of(Layer.UI, Layer.UI2, Layer.UI3, Layer.UI4, Layer.Notice, Layer.Pause);

    public static LayerMask Of(params ReadOnlySpan<Layer> layers)
    {
        uint bits = 0;
        foreach (Layer layer in layers) bits |= 1u << (int)layer;
        return new(bits);
    }

    public bool Has(Layer layer) => (Bits & 1u << (int)layer) != 0;
    public LayerMask With(Layer layer) => new(Bits | 1u << (int)layer);
    public LayerMask Without(Layer layer) => new(Bits & ~(1u << (int)layer));
}

using System.Diagnostics.CodeAnalysis;

namespace Figwick.Spare;

/// <summary>Gives a large picture as many pixels as the window needs: "city-1x" becomes "city-4x".</summary>
public sealed class ResolutionAdjust : Component
{
    /// <summary>The one beside it, if not set.</summary>
    [AllowNull] public Poster renderer;

    /// <param name="scale">"1x", "2x" or "4x".</param>
    public bool CheckTexture(string scale)
    {
        if (renderer.Material.MainTexture is not { Name: [.. var name, _, _] } texture || texture.Name.Contains(scale)) return false;
        if (Resources.Load<Texture>($"Textures/{name}{scale}") is not { } fitting) return false;
        renderer.Material.MainTexture = fitting;
        return true;
    }

    protected override void OnCreated()
    {
        renderer ??= GetComponent<Poster>()!;
        if (!CheckTexture(SpritePlatform.Current)) Destroy();
    }
}

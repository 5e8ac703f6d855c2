namespace Figwick.Game.Tests.Labels;

/// <summary>What lies around the labels of one screen.</summary>
sealed class Surroundings(List<ShownLabel> labels)
{
    /// <summary>What is wider is a background.</summary>
    const float WidestPanel = 316, LargestIcon = 100;

    readonly List<SpriteRenderer> _sprites = SceneObject.FindComponents<SpriteRenderer>()
        .FindAll(sprite => ShownLabel.IsSeen(sprite, sprite.Color) && sprite.Sprite is not null);

    public IEnumerable<ShownLabel> NeighboursOf(ShownLabel label) =>
        labels.Where(other => other.Label != label.Label && other.Camera == label.Camera);

    /// <summary>The nearest thing behind the letters that holds them all.</summary>
    public SpriteRenderer? PanelOf(ShownLabel label, Rect letters) => SpritesBefore(label.Camera)
        .Where(sprite => sprite.Object.Position.Z >= label.Label.Object.Position.Z
            && AreaOf(sprite) is { Width: < WidestPanel } area && Holds(area, letters))
        .MinBy(sprite => sprite.Object.Position.Z);

    /// <summary>Small things on the same panel, or before it, that don't touch the letters now.</summary>
    public List<SpriteRenderer> IconsBeside(ShownLabel label, SpriteRenderer panel, Rect letters) => [.. SpritesBefore(label.Camera)
        .Where(sprite => sprite != panel && sprite.Object.Position.Z < panel.Object.Position.Z && sprite.Object.Forward.Z > 0
            && AreaOf(sprite) is { Width: < LargestIcon, Height: < LargestIcon } area && Overlap(area, letters) <= 0)];

    /// <summary>Whether something between the two labels hides the farther one where they meet.</summary>
    public bool AreParted(ShownLabel one, ShownLabel other, Rect a, Rect b)
    {
        (float near, float far) = (one.Label.Object.Position.Z, other.Label.Object.Position.Z);
        if (near > far) (near, far) = (far, near);
        Vector2 middle = new(MathF.Max(a.X, b.X) + MathF.Min(a.Right, b.Right), MathF.Max(a.Y, b.Y) + MathF.Min(a.Top, b.Top));
        return SpritesBefore(one.Camera).Any(sprite =>
            sprite.Object.Position.Z > near && sprite.Object.Position.Z < far && AreaOf(sprite).Contains(middle / 2));
    }

    public static Rect AreaOf(SpriteRenderer sprite)
    {
        Bounds bounds = sprite.Bounds;
        return new(bounds.Min.X, bounds.Min.Y, bounds.Size.X, bounds.Size.Y);
    }

    /// <summary>By how much two areas reach into each other.</summary>
    public static float Overlap(Rect a, Rect b) =>
        MathF.Min(MathF.Min(a.Right, b.Right) - MathF.Max(a.X, b.X), MathF.Min(a.Top, b.Top) - MathF.Max(a.Y, b.Y));

    IEnumerable<SpriteRenderer> SpritesBefore(Camera camera) => _sprites.Where(sprite => camera.Mask.Has(sprite.Object.Layer));

    static bool Holds(Rect area, Rect letters) =>
        letters.X >= area.X && letters.Right <= area.Right && letters.Y >= area.Y && letters.Top <= area.Top;
}

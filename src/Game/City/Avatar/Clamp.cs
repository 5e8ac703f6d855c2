namespace Figwick.City;

/// <summary>Has the last word on the scale of something that is animated: too small vanishes, too large is cut back.</summary>
public sealed class Clamp : Component
{
    const float VanishingScale = 0.5f;

    /// <summary>The object vanishes at any scale.</summary>
    public bool ScaleDownHide;
    public bool ForceBehind;
    /// <summary>Ignores the other settings, and only stretches a width of exactly 0.2.</summary>
    public bool ForceScale;
    public float maxScale = 1;

    protected override void OnLateStep()
    {
        Vector3 scale = Object.LocalScale;
        if (ForceScale)
        {
            if (scale.X == 0.2f) Object.LocalScale = new(0.35f, 0.2f, scale.Z);
            return;
        }
        if (ScaleDownHide || Math.Max(scale.X, scale.Y) <= VanishingScale) Object.LocalScale = new(0, 0, scale.Z);
        else if (Math.Min(scale.X, scale.Y) >= maxScale) Object.LocalScale = new(maxScale, maxScale, scale.Z);
        if (ForceBehind) Object.Position = Object.Position with { Z = -1 };
    }
}

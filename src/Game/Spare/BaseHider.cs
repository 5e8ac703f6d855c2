namespace Figwick.Spare;

/// <summary>Fades the model on its object while the camera looks at an underside, such as that of a floor.</summary>
public sealed class BaseHider : Component
{
    readonly RayHit[] _hit = new RayHit[1];
    float _opacity = 1;

    /// <summary>The main one, if not set.</summary>
    public Camera? checkCamera;
    /// <summary>What the camera looks at; the middle of the picture, if not set.</summary>
    public SceneObject? checkTransform;
    public float fadeTime = 0.5f;

    protected override void OnLateStep()
    {
        if ((checkCamera ?? Camera.Main) is not { } camera) return;
        float opacity = Math.Clamp(_opacity + (SeesUnderside(camera) ? -Time.Delta : Time.Delta) / fadeTime, 0, 1);
        if (opacity == _opacity) return;
        _opacity = opacity;
        if (GetComponent<Model>()?.OwnMaterial is { } material) material.Color = material.Color.WithAlpha(opacity);
    }

    bool SeesUnderside(Camera camera)
    {
        Vector3 pixel = checkTransform ? camera.WorldToScreen(checkTransform.Position) : camera.ViewportToScreen(new(0.5f, 0.5f, 0));
        return Query.Hits(camera.ScreenRay(pixel.AsVector2()), _hit, float.PositiveInfinity, LayerMask.Everything) > 0
            && Vector3.Distance(_hit[0].Normal, -Object.Up) < 0.00001f;
    }
}

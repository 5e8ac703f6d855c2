namespace Figwick.City;

/// <summary>Lets an animator slide the picture of the poster beside it, while that is in view.</summary>
public class AnimatedMaterial() : InViewChecker(margin: 0.5f, farFactor: 3)
{
    const float ForcedTime = 1;

    Poster? _poster;

    public float offsetX, offsetY;
    public bool ignoreRenderCheck;

    protected override void OnStart()
    {
        base.OnStart();
        _poster = GetComponent<Poster>();
        // Other posters of the same material must not slide along.
        _poster?.Material = _poster.Material.Copy();
    }

    protected override void OnLateStep()
    {
        if (ignoreRenderCheck || IsWanted(ForcedTime)) _poster?.Material.MainOffset = new(offsetX, offsetY);
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Figwick.City;

/// <summary>Fades the houses that stand between the camera and the hero, or the place that he is going to.</summary>
public sealed class ViewDeobstructor : Component
{
    const float LongestRay = 100;

    static readonly LayerMask _buildings = LayerMask.Of(Layer.Buildings);

    readonly RayHit[] _hits = new RayHit[3];
    readonly List<Model> _inTheWay = [], _faded = [], _returning = [];
    double _lastCheck;

    /// <summary>The one beside it, if not set.</summary>
    [AllowNull] public Camera thisCamera;
    /// <summary>What shall stay in sight. An entry that is none stands for the middle of the picture.</summary>
    public List<SceneObject?> trackObjects = [];
    public Vector3 trackOffset;
    public bool paused;
    public float fadeTo = 0.1f;
    public float fadeOutDuration = 0.4f, fadeInDuration = 0.4f;
    public Ease fadeOutEase = Ease.OutSine, fadeInEase = Ease.InSine;
    /// <summary>Seconds from look to look.</summary>
    public float checkDelay = 0.06f;

    public void AddTarget(SceneObject newTarget)
    {
        if (!trackObjects.Contains(newTarget)) trackObjects.Add(newTarget);
    }

    public void RemoveTarget(SceneObject newTarget) => trackObjects.Remove(newTarget);

    /// <summary>Called when the town changes its colours: a faded house has a material of its own, which would keep the old ones.</summary>
    public void ResetAllObstructionsNow()
    {
        foreach (Model house in _faded.Concat(_returning))
        {
            foreach (Model part in PartsOf(house))
            {
                Tween.Kill(part.Material);
                part.UseSharedMaterial();
            }
            LetTapsThrough(house, false);
        }
        _faded.Clear();
        _returning.Clear();
    }

    protected override void OnCreated() => thisCamera ??= GetComponent<Camera>()!;

    protected override void OnLateStep()
    {
        if (paused || Time.Now - _lastCheck < checkDelay) return;
        _lastCheck = Time.Now;

        // All targets are checked first: a house that hides one of them stays faded, even if it hides no other.
        _inTheWay.Clear();
        foreach (SceneObject? target in trackObjects) CollectHousesBefore(target);
        foreach (Model house in _inTheWay)
            if (!_faded.Contains(house)) FadeOut(house);
        for (int i = _faded.Count - 1; i >= 0; i--)
            if (!_inTheWay.Contains(_faded[i])) FadeIn(_faded[i]);
    }

    void CollectHousesBefore(SceneObject? target)
    {
        Vector2 pixel = new Vector2(Screen.Width, Screen.Height) / 2;
        if (target) pixel = thisCamera.WorldToScreen(target.Position + trackOffset).AsVector2();
        Ray ray = thisCamera.ScreenRay(pixel);
        // Only houses in front of the target can hide it.
        float reach = target ? Vector3.Distance(ray.Origin, target.Position + trackOffset) : LongestRay;
        foreach (RayHit hit in _hits.AsSpan(0, Query.Hits(ray, _hits, reach, _buildings)))
            if (hit.Object.GetComponent<Model>() is { } house && house.IsMetBy(ray, reach)) _inTheWay.Add(house);
    }

    void FadeOut(Model house)
    {
        _returning.Remove(house);
        _faded.Add(house);
        LetTapsThrough(house, true);
        foreach (Model part in PartsOf(house)) Fade(part, fadeTo, fadeOutDuration).Ease(fadeOutEase);
    }

    void FadeIn(Model house)
    {
        _faded.Remove(house);
        _returning.Add(house);
        LetTapsThrough(house, false);
        foreach (Model part in PartsOf(house))
            Fade(part, 1, fadeInDuration).Ease(fadeInEase).OnDone(() =>
            {
                _returning.Remove(house);
                part.UseSharedMaterial();
            });
    }

    /// <summary>
    /// The house and all models below it. Moving parts such as a wheel are models of their own, and would be left hanging in the air.
    /// </summary>
    static List<Model> PartsOf(Model house) => house.Object.GetComponentsBelow<Model>(inactiveToo: true);

    static void LetTapsThrough(Model house, bool lets) => house.GetComponent<Collider>()?.IsSeeThrough = lets;

    static Tween Fade(Model part, float opacity, float seconds)
    {
        Tween.Kill(part.OwnMaterial);
        return part.OwnMaterial.FadeTo("_Color", opacity, seconds);
    }
}

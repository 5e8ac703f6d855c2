namespace Figwick.City;

/// <summary>
/// A pin in the interface. It stands on its landmark, or waits at the edge of the screen and points to it. This file places and fades it.
/// </summary>
public sealed partial class LandmarkIcon : Component
{
    const float FadeTime = 0.25f;
    const string PlainTail = "landmarks/tail";

    /// <summary>What the player sees of an icon and its landmark.</summary>
    enum Sight
    {
        /// <summary>No icon: it has faded out, or is on the way there.</summary>
        Hidden,
        IconWithLandmark,
        /// <summary>The icon waits at the edge, and points out of view.</summary>
        IconAlone,
    }

    Sight _sight;
    float _opacity;

    public SpriteRenderer sprite;
    /// <summary>Turns about the middle of the picture; unturned it points down.</summary>
    public SpriteRenderer tailSprite;
    /// <summary>Shown while the icon is.</summary>
    public List<Renderer> arrows = [];
    /// <summary>How far the tail's tip is from the middle of the picture.</summary>
    public float tailLength = 28;
    /// <summary>What the interface takes of the screen's lower and upper edge.</summary>
    public float bottomInset, topInset;

    [NotContent] public SceneObject? landmark;

    // Those of its landmark's settings that hold now.
    [NotContent] public bool visible = true, snapToEdge = true, showTail, hideWhenInView, hideAtMinScale;
    [NotContent] public float scaleFactor = 0.003f, minScale = 0.2f, maxScale = 0.5f;

    /// <summary>
    /// Where the icon waits at the edge: on the line from the middle of the screen to the landmark, or else at the point nearest to the
    /// landmark.
    /// </summary>
    [NotContent] public bool useDirectPath = true;

    /// <summary>What is moved; the interface switches it off for films and lessons.</summary>
    public SceneObject holder => Object.Parent!;
    public bool isHidden => _sight == Sight.Hidden;
    /// <summary>Its landmark has hidden it, whatever the camera shows.</summary>
    [NotContent] public bool isWithheld { get; set; }

    /// <summary>Few pictures have a tail of their own.</summary>
    public void SetTail(string spriteName) =>
        tailSprite.Sprite = sprite.Collection?.Sprites.FirstOrDefault(one => one.Name == spriteName) ?? Sprite.Find(PlainTail);

    protected override void OnCreated() => ShowOpacity();

    protected override void OnEnabled()
    {
        uiItem.Pressed += HandleOnDown;
        uiItem.Clicked += HandleOnClick;
        uiItem.Released += HandleOnRelease;
        // A film or a lesson had hidden the icon, and its animator begins anew. A chosen icon must look chosen again.
        if (isSelectedLandmarkWayPoint) SuitView();
    }

    protected override void OnStart() => useDirectPath = Preferences.GetInt("UseDirectPath", 1) == 1;

    protected override void OnLateStep()
    {
        if (!landmark || Camera.Main is not { } camera) return;
        bool isWanted = visible && !isWithheld && !CityView.IsTitleShown;
        // One that is fading out keeps its place, too.
        Sight possible = isWanted || _opacity > 0 ? Place(camera, landmark.GetComponent<Landmark>()!.PointedAt) : Sight.Hidden;
        _sight = isWanted ? possible : Sight.Hidden;
        SuitTaps();

        float opacity = Math.Clamp(_opacity + (isHidden ? -Time.RealDelta : Time.RealDelta) / FadeTime, 0, 1);
        if (opacity == _opacity) return;
        _opacity = opacity;
        ShowOpacity();
    }

    protected override void OnDisabled()
    {
        // Without a release the city would believe for ever that a landmark is being pressed.
        uiItem.LetGo();
        uiItem.Pressed -= HandleOnDown;
        uiItem.Clicked -= HandleOnClick;
        uiItem.Released -= HandleOnRelease;
    }

    void Take(LandmarkSettings settings)
    {
        visible = settings.visible;
        snapToEdge = settings.snapToEdge;
        showTail = settings.showTail;
        hideWhenInView = settings.hideWhenInView;
        hideAtMinScale = settings.hideAtMinScale;
        scaleFactor = settings.scaleFactor;
        minScale = settings.minScale;
        maxScale = settings.maxScale;
    }

    void ShowOpacity()
    {
        sprite.Color = tailSprite.Color = Color.White.WithAlpha(_opacity);
        foreach (Renderer arrow in arrows) arrow.Visible = _opacity > 0 && !isHidden;
    }

    /// <summary>Places the icon, and tells what is seen of it there. Points are interface units from the middle of the screen.</summary>
    Sight Place(Camera camera, Vector3 place)
    {
        Vector3 seen = camera.WorldToViewport(place);
        float offCentre = Vector3.Distance(place, camera.ViewportToWorld(new(0.5f, 0.5f, seen.Z)));
        // The chosen icon's smallest scale may be above its largest, and then holds.
        float scale = Math.Max(Math.Min(maxScale - offCentre * scaleFactor, maxScale), minScale);
        Resize(sprite, scale);
        Resize(tailSprite, scale);

        var screen = new Vector2(Screen.InterfaceWidth, Screen.InterfaceHeight);
        Vector2 target = (seen.AsVector2() - new Vector2(0.5f)) * screen;
        // What lies behind the camera is projected upside down.
        if (seen.Z < 0) target = -target;
        // The middle of most pictures lies on the place. The flag stands beside it, and only the tip of its arrow lies there.
        var middle = new Vector2(0.5f);
        Vector2 onPlace = target + (middle - (sprite.Sprite?.Pivot ?? middle)) * sprite.FrameSize * scale;
        Vector2 reach = screen / 2 - (showTail ? new(tailLength) : sprite.FrameSize / 2) * scale;
        Vector2 lowest = new Vector2(0, bottomInset) - reach, highest = reach - new Vector2(0, topInset);
        bool isAtEdge = snapToEdge && Vector2.Clamp(onPlace, lowest, highest) != onPlace;
        Vector2 point = onPlace;
        if (isAtEdge) point = useDirectPath ? Shortened(onPlace, lowest, highest) : Vector2.Clamp(onPlace, lowest, highest);
        // Larger icons are nearer to the middle of the view, and lie on top.
        holder.LocalPosition = new(point, IsManualWayPoint && !isAtEdge ? 10 : -scale);

        tailSprite.Visible = isAtEdge && showTail;
        tailSprite.Object.LocalEuler = new(0, 0, MathF.Atan2(target.Y, target.X) * Maths.ToDegrees + 90);
        // This arrow points at the place beside the flag. While the flag is at the edge, its place is elsewhere.
        waypointArrow.Color = Color.White.WithAlpha(isAtEdge ? 0 : 1);

        if (isAtEdge ? hideAtMinScale && scale <= minScale : hideWhenInView) return Sight.Hidden;
        return seen.Z > 0 && new Rect(0, 0, 1, 1).Contains(seen.AsVector2()) ? Sight.IconWithLandmark : Sight.IconAlone;
    }

    static void Resize(SpriteRenderer part, float scale) => part.Object.LocalScale = new(scale, scale, 1);

    /// <summary>Where the line from 0 to a point leaves a rectangle around 0.</summary>
    static Vector2 Shortened(Vector2 point, Vector2 lowest, Vector2 highest)
    {
        Vector2 excess = Vector2.Max(point / lowest, point / highest);
        return point / Math.Max(excess.X, excess.Y);
    }
}

namespace Figwick.Battle;

/// <summary>Divides the screen between the two sides' cameras, along a line that shots turn and shift.</summary>
public sealed class SplitCameras : Component
{
    const float Nearness = 0.00001f, Likeness = 0.999999f;

    public Camera mainCamera;
    public Camera secondaryCamera;
    public BattleCamera player1Camera;
    public BattleCamera player2Camera;

    /// <summary>Carries all that marks or makes the division.</summary>
    public SceneObject line;
    // What cuts each camera's picture. Without its cut a camera fills the screen.
    public SceneObject mainCameraMask;
    public SceneObject secondaryCameraMask;
    public SpriteRenderer divider;
    /// <summary>In seconds.</summary>
    public float dividerFadeTime = 0.15f;

    bool _mainIsMain = true;

    /// <summary>The one that shows everything while the screen isn't split.</summary>
    public Camera activeMainCamera => _mainIsMain ? mainCamera : secondaryCamera;

    [NotContent]
    public bool isSplit { get; set; }
    /// <summary>It no longer splits and merges by itself.</summary>
    [NotContent]
    public bool isLocked { get; set; }

    // The line: in degrees, in parts of the screen's height.
    public float angle { get; set => Move(ref field, value); }
    [NotContent]
    public Vector3 offset { get; set => Move(ref field, value); }
    [NotContent]
    public float splitScale { get; set => Move(ref field, value); } = 1;

    /// <summary>Any camera but these two changes nothing.</summary>
    public void SetMainCamera(Camera camera)
    {
        if (camera == mainCamera) _mainIsMain = true;
        else if (camera == secondaryCamera) _mainIsMain = false;
    }

    public void InstantMerge(bool doLock)
    {
        if (!isSplit) return;
        Split(false);
        if (doLock) isLocked = true;
    }

    public void InstantSplit()
    {
        if (!isSplit) Split(true);
    }

    protected override void OnCreated() => Place();

    protected override void OnStep()
    {
        bool needsSplit = !IsOneView;
        if (!isLocked && isSplit != needsSplit) Split(needsSplit);
    }

    bool IsOneView =>
        Vector3.Distance(mainCamera.Object.Position, secondaryCamera.Object.Position) < Nearness
        && MathF.Abs(Quaternion.Dot(mainCamera.Object.Rotation, secondaryCamera.Object.Rotation)) > Likeness;

    void Split(bool split)
    {
        isSplit = split;
        (_mainIsMain ? player2Camera : player1Camera).EnableCameras(split);
        (_mainIsMain ? mainCameraMask : secondaryCameraMask).SetActive(split);
        Tween.Kill(divider);
        divider.FadeTo(split ? 1 : 0, dividerFadeTime);
    }

    void Move<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value)) return;
        place = value;
        // Content may set the angle first.
        if (line) Place();
    }

    void Place()
    {
        line.LocalEuler = line.LocalEuler with { Z = angle };
        line.LocalPosition = new(offset.X, offset.Y, line.LocalPosition.Z);
        line.LocalScale = new(splitScale, splitScale, line.LocalScale.Z);
    }
}

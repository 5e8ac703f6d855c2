namespace Figwick.Tutorial;

/// <summary>
/// Shows hands, arrows and words above everything else in the scene, each where some camera shows what it is about. It has a camera of
/// its own for that. Without one in the scene, nothing happens.
/// </summary>
public sealed class CoreGameTutorialManager : Component
{
    const string HeaderPath = "Prefabs/GUI/Tutorial/Tutorial_Header";
    const Layer OverlayLayer = Layer.Tutorial_FitVisible;
    /// <summary>How far from the camera all this stands.</summary>
    const float Depth = 200;
    const float BackdropAlpha = 0.6f, BackdropTime = 0.2f;
    const float DragSpeed = 300, DragHold = 0.25f;
    /// <summary>From the middle of a hand to its front.</summary>
    const float HandDepth = 2;

    static readonly Living<CoreGameTutorialManager> _instance = new();

    readonly Dictionary<SceneObject, (Layer Layer, Vector3 Position)> _highlighted = [];
    readonly List<TutorialPopup> _popups = [];
    TutorialPopUp? _header;
    TutorialHands? _hands, _arrow;

    /// <summary>Draws only what this shows.</summary>
    public Camera camera;
    /// <summary>Darkens the rest of the screen.</summary>
    public SimpleSpriteFader blackFade;

    public static CoreGameTutorialManager? instance => _instance.Value;

    /// <summary>Shows something above the dark backdrop, at the same place on the screen.</summary>
    public static void Highlight(SceneObject shown)
    {
        if (instance is not { } overlay || !overlay._highlighted.TryAdd(shown, (shown.Layer, shown.Position))) return;
        shown.Position = CameraUtility.GetWorldPositionInCamera(
            shown.Position, CameraUtility.GetCameraRenderingObject(shown), overlay.camera);
        shown.SetLayer(OverlayLayer, withDescendants: true);
        if (overlay._highlighted.Count == 1) ShowBlackFade(BackdropAlpha);
    }

    public static void UnHighlight(SceneObject shown)
    {
        if (instance is not { } overlay || !overlay._highlighted.Remove(shown, out var before)) return;
        shown.SetLayer(before.Layer, withDescendants: true);
        shown.Position = before.Position;
        if (overlay._highlighted.Count == 0) RemoveBlackFade();
    }

    /// <summary>Takes the place of the last arrow, but not of a hand.</summary>
    public static void ShowArrow(SceneObject target, TutorialArrowDirection direction, Vector3 offset = default)
    {
        RemoveArrow();
        if (instance is not { } overlay) return;
        TutorialHands arrow = overlay._arrow = overlay.Take<TutorialHands>(TutorialHands.Path);
        arrow.KeepPointing(() => arrow.ShowArrow(overlay.PlaceOf(target, offset), direction));
    }

    public static void RemoveArrow()
    {
        ObjectPool.PoolObject(instance?._arrow?.Object);
        instance?._arrow = null;
    }

    /// <summary>Takes the place of the last hand.</summary>
    public static void ShowTap(SceneObject target, Vector3 offset = default) =>
        ShowHands((hands, overlay) => hands.ShowTap(overlay.PlaceOf(target, offset)));

    /// <summary>Takes the place of the last hand. This one isn't above everything: it passes behind what is to be read meanwhile.</summary>
    /// <param name="note">What is to be read meanwhile. It is on the layer of the other two.</param>
    public static void ShowDrag(SceneObject from, SceneObject to, SceneObject note) => ShowHands((hands, _) =>
    {
        hands.Object.SetLayer(note.Layer, withDescendants: true);
        float depth = note.Position.Z + HandDepth;
        hands.ShowDrag(from.Position with { Z = depth }, to.Position with { Z = depth }, DragSpeed, DragHold);
    });

    public static void RemoveTutorialHands()
    {
        ObjectPool.PoolObject(instance?._hands?.Object);
        instance?._hands = null;
    }

    /// <summary>Earlier ones stay.</summary>
    public static void ShowPopup(
        string message, SceneObject target, TutorialPopup.TailPosition tailPosition = TutorialPopup.TailPosition.Bottom,
        Vector3 offset = default)
    {
        if (instance is not { } overlay) return;
        TutorialPopup popup = overlay.Take<TutorialPopup>(TutorialPopup.Path);
        popup.SetMessage(message);
        popup.tailPosition = tailPosition;
        popup.KeepPointing(() => popup.Object.Position = overlay.PlaceOf(target, offset));
        popup.box.ResetCameras();
        overlay._popups.Add(popup);
    }

    public static void RemoveAllPopups()
    {
        if (instance is not { } overlay) return;
        foreach (TutorialPopup popup in overlay._popups) ObjectPool.PoolObject(popup.Object);
        overlay._popups.Clear();
    }

    /// <param name="offset">Units above the middle of the view.</param>
    public static void ShowHeader(string message, float offset)
    {
        RemoveHeader();
        if (instance is not { } overlay) return;
        overlay._header = overlay.Take<TutorialPopUp>(HeaderPath);
        overlay._header.text.Text = message;
        overlay._header.Object.Position = overlay.camera.Object.Position + new Vector3(0, offset, Depth);
    }

    public static void RemoveHeader()
    {
        ObjectPool.PoolObject(instance?._header?.Object);
        instance?._header = null;
    }

    public static void ShowBlackFade(float alpha) => instance?.blackFade.FadeTo(alpha, BackdropTime);
    public static void RemoveBlackFade() => ShowBlackFade(0);

    // Two would show everything twice.
    protected override void OnCreated() => _instance.Claim(this);

    protected override void OnEnabled() => PauseManager.instance?.Paused += HandlePaused;
    protected override void OnDisabled() => PauseManager.instance?.Paused -= HandlePaused;

    /// <summary>Nothing of it shines through the pause screen.</summary>
    void HandlePaused(bool paused) => camera.Enabled = !paused;

    static void ShowHands(Action<TutorialHands, CoreGameTutorialManager> point)
    {
        RemoveTutorialHands();
        if (instance is not { } overlay) return;
        TutorialHands hands = overlay._hands = overlay.Take<TutorialHands>(TutorialHands.Path);
        hands.KeepPointing(() => point(hands, overlay));
    }

    T Take<T>(string path) where T : Component
    {
        T taken = ObjectPool.GetObjectFromResource<T>(path)!;
        taken.Object.SetLayer(OverlayLayer, withDescendants: true);
        return taken;
    }

    Vector3 PlaceOf(SceneObject target, Vector3 offset = default)
    {
        Camera? source = CameraUtility.GetCameraRenderingObject(target);
        Vector3 seen = CameraUtility.GetWorldPositionInCamera(target.Position, source, camera) + offset;
        return seen with { Z = camera.Object.Position.Z + Depth };
    }
}

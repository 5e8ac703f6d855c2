namespace Figwick.Battle;

/// <summary>Shows another world behind a shot, in place of the arena. It draws before the sides' cameras.</summary>
public sealed class AbstractCamera : Component
{
    const float FlashTime = 0.2f;

    static readonly Living<AbstractCamera> _instance = new();

    public SpriteRenderer whiteFade;
    public SceneObject centerAnchor;

    SceneObject? _background;

    public static AbstractCamera? instance => _instance.Value;

    public Camera camera { get; private set; }

    /// <param name="background">A prefab. It takes the place of the one that shows.</param>
    public void Show(SceneObject background)
    {
        Hide();
        _background = ObjectPool.GetObject(background)!;
        _background.SetParent(centerAnchor);
        _background.LocalPosition = Vector3.Zero;
        camera.Enabled = true;
        whiteFade.Color = Color.White;
        whiteFade.Object.SetActive(true);
        whiteFade.FadeTo(0, FlashTime).Ease(Ease.InSine);
    }

    public void Hide()
    {
        camera.Enabled = false;
        Tween.Kill(whiteFade);
        whiteFade.Object.SetActive(false);
        if (!_background) return;
        _background.SetActive(false);
        ObjectPool.PoolObject(_background);
        _background = null;
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        camera = GetComponent<Camera>()!;
        Hide();
    }
}

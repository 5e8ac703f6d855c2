namespace Figwick.City;

/// <summary>
/// What stands still behind the figures, for a camera that stands still too. It is photographed when the scene begins, so a
/// street may be full of things and costs no more than a picture.
/// </summary>
public sealed class Scenery : Component
{
    /// <summary>As wide as the widest window shows.</summary>
    static readonly Vector2 _size = new(426, 568);
    const float Distance = 100;
    /// <summary>How much the window may grow before the picture looks coarse.</summary>
    const float MostStretch = 1.3f;

    public SceneObject prefab;
    public Camera camera;
    public SpriteRenderer picture;

    float _scale;

    protected override void OnStart()
    {
        SceneObject eye = camera.Object;
        float height = 2 * Distance * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians);
        picture.Object.SetLocalPlace(eye.Position + eye.Forward * Distance, eye.Rotation, new(height / _size.Y));
        Screen.Changed += TakePicture;
        TakePicture();
    }

    protected override void OnDestroyed() => Screen.Changed -= TakePicture;

    void TakePicture()
    {
        if (Screen.Scale < _scale * MostStretch) return;
        _scale = Screen.Scale;
        picture.Sprite = Photograph.Take(prefab, _size, camera.Object.Position, camera.Object.Euler, camera.FieldOfView);
    }
}

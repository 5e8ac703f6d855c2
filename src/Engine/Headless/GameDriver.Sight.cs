namespace Figwick.Engine;

// Where a person would aim: at what they see.
public partial class GameDriver
{
    /// <summary>What is fainter isn't noticed.</summary>
    const float FaintestAlpha = 0.1f;

    /// <summary>The middle of what is seen of an object; none when nothing is.</summary>
    public Vector2? MiddleOf(SceneObject shown)
    {
        World.Activate();
        return MiddleOfPicture(shown) is { } pixel ? ToPoint(pixel) : null;
    }

    /// <summary>As far as it is in view: its own picture, or else those of its parts that can't be pressed by themselves.</summary>
    static Vector2? MiddleOfPicture(SceneObject shown)
    {
        Bounds? picture = null;
        AddOwnPicture(shown, ref picture);
        if (picture is null)
            foreach (SceneObject part in shown.Children) AddPictures(part, ref picture);
        return picture is { } place ? MiddleInView(place, shown.Layer) : null;
    }

    /// <summary>Adds nothing, and returns false, when something in it can be pressed by itself.</summary>
    static bool AddPictures(SceneObject part, ref Bounds? picture)
    {
        if (!part.IsActive) return true;
        if (part.GetComponent<Collider>() is { Enabled: true }) return false;
        Bounds? withPart = picture;
        AddOwnPicture(part, ref withPart);
        foreach (SceneObject smaller in part.Children)
            if (!AddPictures(smaller, ref withPart)) return false;
        picture = withPart;
        return true;
    }

    static void AddOwnPicture(SceneObject o, ref Bounds? picture)
    {
        if (o.GetComponent<Renderer>() is not { Visible: true, IsActiveAndEnabled: true } renderer) return;
        if (renderer is ParticleSystem or Trail) return;
        Bounds bounds = renderer.Bounds;
        if (bounds.Size == Vector3.Zero || renderer is ITinted { Color.A: < FaintestAlpha }) return;
        picture = picture?.With(bounds) ?? bounds;
    }

    static Vector2? MiddleInView(Bounds box, Layer layer)
    {
        ReadOnlySpan<Camera> cameras = Camera.All;
        for (int i = cameras.Length - 1; i >= 0; i--)
        {
            if (!cameras[i].Mask.Has(layer)) continue;
            Bounds pixels = PixelsOf(box, cameras[i]);
            Vector2 low = Vector2.Max(pixels.Min.AsVector2(), Vector2.Zero);
            Vector2 high = Vector2.Min(pixels.Max.AsVector2(), new(Screen.Width, Screen.Height));
            if (pixels.Min.Z > 0 && low.X < high.X && low.Y < high.Y && cameras[i].DrawsAt((low + high) / 2)) return (low + high) / 2;
        }
        return null;
    }

    static Bounds PixelsOf(Bounds box, Camera camera)
    {
        Vector3 first = camera.WorldToScreen(box.Min);
        var pixels = new Bounds(first, first);
        for (int corner = 1; corner < 8; corner++)
        {
            var isFar = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
            Vector3 pixel = camera.WorldToScreen(box.Min + box.Size * isFar);
            pixels = pixels.With(new(pixel, pixel));
        }
        return pixels;
    }
}

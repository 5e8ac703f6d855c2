using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// Pictures of prefabs, see-through around them, as their animators pose them at their start: portraits, pictures of boxes.
/// Without a window they have the right size and show nothing.
/// </summary>
public static class Photograph
{
    /// <summary>For supersampling: each pixel is the mean of so many by so many, which smooths all edges.</summary>
    const int Fineness = 2;
    /// <summary>Pixels a unit, at least: the window may grow.</summary>
    const float LeastScale = 2;
    /// <summary>Seen from a little further away than in the game, so that no nose looks too large.</summary>
    const float FieldOfView = 22;

    internal static float Scale => MathF.Max(Screen.Scale, LeastScale);

    /// <summary>
    /// Takes a picture of the prefab, or of one part like "Head", which fills the size as far as it can. The size is in units.
    /// </summary>
    public static Sprite Take(SceneObject prefab, Vector2 size, string? part = null, float turn = 0)
    {
        var texture = new Texture((int)MathF.Ceiling(size.X * Scale), (int)MathF.Ceiling(size.Y * Scale)) { Name = prefab.Name };
        if (Painter.Running is { } painter) texture.Pixels = Develop(painter, prefab, texture, part, turn);
        return new Sprite(prefab.Name, texture, size);
    }

    static void Aim(Camera camera, SceneObject subject, float turn)
    {
        camera.FieldOfView = FieldOfView;
        camera.Object.LocalEuler = new(4, turn, 0);
        camera.Frame(PointsOf(subject));
        // Room for the outline, which is bold, since these pictures are shown small.
        camera.Zoom = 0.97f;
        camera.OutlineHeight = camera.Pixels.Height * 4;
    }

    static SKBitmap Develop(Painter painter, SceneObject prefab, Texture texture, string? part, float turn)
    {
        SceneObject model = prefab.Copy();
        model.SetActive(true);
        model.LocalPosition = Vector3.Zero;
        model.LocalRotation = Quaternion.Identity;
        // The camera never wakes up, so the game doesn't count it among its cameras.
        SceneObject tripod = SceneObject.Template("Photographer");
        Vector2 pixels = new Vector2(texture.Width, texture.Height) * Fineness;
        var camera = new Camera { Clears = Clearing.Nothing, Near = 0.1f, PhotographSize = pixels, Detail = 1f / Fineness };
        tripod.Attach(camera);
        Aim(camera, part is null ? model : model.FindDescendant(part) ?? model, turn);
        try
        {
            using SKBitmap large = painter.DrawApart(camera, SeenOf(model));
            return Shrink(large, texture.Width, texture.Height);
        }
        finally
        {
            model.Destroy();
        }
    }

    // The portrait of a model shows nothing flat, such as its shadow on the ground.
    static LiveList<Renderer> SeenOf(SceneObject model)
    {
        List<Renderer> all = model.GetComponentsBelow<Renderer>();
        bool isSolid = all.Exists(static renderer => renderer is Model);
        var seen = new LiveList<Renderer>();
        foreach (Renderer renderer in all)
            if (!isSolid || renderer is Model) seen.Add(renderer);
        return seen;
    }

    static List<Vector3> PointsOf(SceneObject part)
    {
        var points = new List<Vector3>();
        foreach (Shape shape in part.GetComponentsBelow<Shape>()) shape.CollectPoints(points);
        if (points.Count > 0) return points;
        foreach (Renderer renderer in part.GetComponentsBelow<Renderer>()) points.AddRange([renderer.Bounds.Min, renderer.Bounds.Max]);
        return points.Count > 0 ? points : [part.Position - Vector3.One, part.Position + Vector3.One];
    }

    /// <summary>Also turns it the right way up, as the graphics card's pictures begin at the bottom.</summary>
    static SKBitmap Shrink(SKBitmap large, int width, int height)
    {
        var small = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        small.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(small);
        canvas.Scale(1, -1, 0, height / 2f);
        canvas.DrawBitmap(large, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return small;
    }
}

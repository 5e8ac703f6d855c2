namespace Figwick.Snapshot;

/// <summary>Puts the wanted thing before a camera that suits it.</summary>
static class Stage
{
    const float FieldOfView = 38, Margin = 1.15f;
    static readonly LayerMask _interface = LayerMask.Of(Layer.UI, Layer.UI2, Layer.UI3, Layer.UI4);

    /// <summary>False when there is neither a scene nor a prefab of that name.</summary>
    public static bool Set(Request request)
    {
        string scene = request.Path.StartsWith("Scenes/") ? request.Path["Scenes/".Length..] : request.Path;
        if (Scenes.Exists(scene))
        {
            Scenes.Load(scene);
            return true;
        }
        if (Resources.Load<SceneObject>(request.Path) is not { } prefab)
        {
            Console.Error.WriteLine($"There is neither a scene nor a prefab \"{request.Path}\"");
            return false;
        }
        if (_interface.Has(prefab.Layer)) ShowFlat(prefab);
        else ShowSolid(prefab, request);
        return true;
    }

    // Below the camera, because what is anchored keeps to the edges of the camera above it.
    static void ShowFlat(SceneObject prefab)
    {
        var camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -500) }.AddComponent<Camera>();
        (camera.FitsInterface, camera.Clears, camera.Background) = (true, Clearing.Color, new(0.62f, 0.68f, 0.9f));
        Show(prefab, new SceneObject("Stage", camera.Object) { LocalPosition = new(0, 0, 500) });
    }

    static void ShowSolid(SceneObject prefab, Request request)
    {
        SceneObject shown = Show(prefab, new SceneObject("Stage"));
        if (request.State is { } state)
        {
            Animator? animator = shown.GetComponentBelow<Animator>();
            animator?.Play(state);
            animator?.Apply();
        }
        Bounds bounds = BoundsOf(shown);
        shown.LocalEuler += new Vector3(0, request.Turn, 0);

        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.FieldOfView, camera.Clears, camera.Near) = (FieldOfView, Clearing.Sky, 0.1f);
        float widest = MathF.Max(bounds.Size.X, bounds.Size.Z);
        float half = MathF.Max(bounds.Size.Y, widest * request.Height / request.Width) / 2 * Margin;
        float away = half / MathF.Tan(FieldOfView / 2 * Maths.ToRadians) + widest / 2;
        camera.Object.LocalPosition = bounds.Center + new Vector3(0, away * 0.1f, -away);
        camera.Object.LocalEuler = new(MathF.Atan(0.1f) * Maths.ToDegrees, 0, 0);
    }

    static SceneObject Show(SceneObject prefab, SceneObject stage)
    {
        SceneObject shown = prefab.Copy(stage);
        shown.SetActive(true);
        return shown;
    }

    static Bounds BoundsOf(SceneObject shown)
    {
        List<Renderer> renderers = shown.GetComponentsBelow<Renderer>();
        if (renderers.Count == 0) return Bounds.Around(shown.Position, Vector3.One);
        return renderers.Select(renderer => renderer.Bounds).Aggregate((all, next) => all.With(next));
    }
}

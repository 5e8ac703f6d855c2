namespace Figwick.Snapshot;

/// <summary>Puts the wanted thing before a camera that suits it.</summary>
static class Stage
{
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
        if (LayerMask.Interface.Has(prefab.Layer)) ShowFlat(prefab, request);
        else ShowSolid(prefab, request);
        return true;
    }

    // The prefab hangs below the camera, because an anchor keeps to the edges of the camera above it.
    static void ShowFlat(SceneObject prefab, Request request)
    {
        var camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -500) }.AddComponent<Camera>();
        (camera.FitsInterface, camera.Clears, camera.Background) = (true, Clearing.Color, new(0.62f, 0.68f, 0.9f));
        Show(prefab, new SceneObject("Stage", camera.Object) { LocalPosition = new(0, 0, 500) }, request);
    }

    static void ShowSolid(SceneObject prefab, Request request)
    {
        SceneObject shown = Show(prefab, new SceneObject("Stage"), request);
        shown.LocalEuler += new Vector3(0, request.Turn, 0);
        var camera = new SceneObject("Camera") { LocalEuler = new(6, 0, 0) }.AddComponent<Camera>();
        (camera.Clears, camera.Near, camera.Zoom) = (Clearing.Sky, 0.1f, 0.9f);
        camera.Frame(BoundsOf(shown));
    }

    static SceneObject Show(SceneObject prefab, SceneObject stage, Request request)
    {
        SceneObject shown = prefab.Copy(stage);
        shown.SetActive(true);
        if (request.State is { } state && shown.GetComponentBelow<Animator>() is { } animator)
        {
            animator.Play(state);
            animator.Apply();
        }
        return shown;
    }

    static Bounds BoundsOf(SceneObject shown)
    {
        List<Renderer> renderers = shown.GetComponentsBelow<Renderer>();
        if (renderers.Count == 0) return Bounds.Around(shown.Position, Vector3.One);
        return renderers.Select(BoundsOf).Aggregate((all, next) => all.With(next));
    }

    /// <summary>No particle flies yet: what counts is how far they will get.</summary>
    static Bounds BoundsOf(Renderer renderer) => renderer is ParticleSystem particles
        ? Bounds.Around(particles.Object.Position, particles.Area + new Vector3(2 * particles.Speed.Y * particles.Life.Y))
        : renderer.Bounds;
}

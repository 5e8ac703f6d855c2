namespace Figwick.Core;

/// <summary>
/// Finds out which of a scene's cameras shows an object, and which point of one camera's view covers a point of another's.
/// </summary>
public static class CameraUtility
{
    public static bool LayerCullingIncludes(this Camera camera, LayerMask layers) => (int)(camera.Mask.Bits & layers.Bits) > 0;

    public static Camera? GetCameraForLayer(LayerMask layers)
    {
        foreach (Camera camera in Camera.All)
            if (camera.LayerCullingIncludes(layers)) return camera;
        return null;
    }

    /// <summary>None only when no camera draws the object's layer.</summary>
    public static Camera? GetCameraRenderingObject(SceneObject shown)
    {
        LayerMask layer = LayerMask.Of(shown.Layer);
        if (shown.GetComponentBelow<Renderer>() is { } renderer && Seeing(renderer.Bounds) is { } seeing) return seeing;
        return Seeing(Bounds.Around(shown.Position, Vector3.One)) ?? Nearest();

        Camera? Seeing(Bounds box)
        {
            foreach (Camera camera in Camera.All)
                if (camera.LayerCullingIncludes(layer) && camera.Sees(box)) return camera;
            return null;
        }

        Camera? Nearest() => Camera.All.ToArray().Where(camera => camera.LayerCullingIncludes(layer))
            .MinBy(camera => Vector3.Distance(camera.Object.Position, shown.Position));
    }

    /// <summary>The point that one camera shows where the other one shows <paramref name="position"/>.</summary>
    public static Vector3 GetWorldPositionInCamera(Vector3 position, Camera? sourceCamera, Camera? targetCamera)
    {
        if (sourceCamera && targetCamera) return targetCamera.ScreenToWorld(sourceCamera.WorldToScreen(position));
        Log.Error($"CameraUtility, NULL Parameters passed in, Source Camera: {sourceCamera?.Object}, "
            + $"Target Camera: {targetCamera?.Object}. Returning position argument.");
        return position;
    }
}

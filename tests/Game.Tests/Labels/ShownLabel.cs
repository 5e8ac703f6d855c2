/*
 * Gathers the labels that can be read at this moment, each with a camera that sees it. FindAll
 * drops those that are hidden, too faint, empty or seen by no camera. LabelWatch compares State
 * between two looks and tells labels apart by Path.
 */
using System.Text.RegularExpressions;

namespace Figwick.Game.Tests.Labels;

/// <summary>A label that a player could read now, and the camera that shows it.</summary>
sealed partial record ShownLabel(Label Label, string Text, Camera Camera)
{
    const float FaintestAlpha = 0.5f;

    /// <summary>
    /// Taken once, when the record is made, so a later look can tell whether the label has moved or
    /// changed.
    /// </summary>
    public (Matrix4x4, string) State { get; } = (Label.Object.ToWorld, Text);

    /// <summary>All rows of a list have the same path.</summary>
    public string Path => Number.Replace(Label.Object.Path, "#");

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number { get; }

    public static List<ShownLabel> FindAll()
    {
        List<ShownLabel> shown = [];
        foreach (Label label in SceneObject.FindComponents<Label>())
            if (IsSeen(label, label.Color) && label.Text.Length > 0 && CameraOf(label) is { } camera)
                shown.Add(new(label, label.Text, camera));
        return shown;
    }

    public static bool IsSeen(Renderer renderer, Color color) =>
        renderer.IsActiveAndEnabled && renderer.Visible && color.A >= FaintestAlpha;

    static Camera? CameraOf(Label label)
    {
        // Goes backwards: of several cameras that fit, the last one wins.
        ReadOnlySpan<Camera> cameras = Camera.All;
        for (int i = cameras.Length - 1; i >= 0; i--)
            if (cameras[i].Mask.Has(label.Object.Layer) && cameras[i].Sees(label.Bounds)) return cameras[i];
        return null;
    }
}

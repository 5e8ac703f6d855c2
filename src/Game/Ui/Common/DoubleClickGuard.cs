namespace Figwick.Ui;

/// <summary>Stays for a moment where something was clicked, so that the second half of a double click does nothing there.</summary>
public sealed class DoubleClickGuard : Component
{
    const float RealSeconds = 0.4f;

    /// <summary>Leaves a guard in front of everything.</summary>
    public static void LeaveUnderPointer()
    {
        SceneObject guard = Resources.Load<SceneObject>("Prefabs/GUI/DoubleClickGuard")!.Copy();
        guard.Position = GUICamera.instance!.ScreenToWorldPoint(new(Pointer.Position, 0)) with { Z = 0 };
        guard.SetLayer(Layer.UI4, withDescendants: false);
    }

    protected override void OnStart() => StartRoutine(Leave());

    IEnumerator<Wait> Leave()
    {
        yield return Wait.RealSeconds(RealSeconds);
        Object.Destroy();
    }
}

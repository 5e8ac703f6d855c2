namespace Figwick.Ui;

/// <summary>Stays for a moment where a button has gone, so that the second half of a double click doesn't hit what lay below it.</summary>
public sealed class DoubleClickGuard : Component
{
    const float RealSeconds = 0.4f;

    /// <summary>Just behind the button, which may come back meanwhile.</summary>
    public static void LeaveAt(SceneObject button)
    {
        SceneObject guard = Resources.Load<SceneObject>("Prefabs/GUI/DoubleClickGuard")!.Copy();
        guard.Position = button.Position + Vector3.UnitZ;
        guard.SetLayer(button.Layer, withDescendants: false);
    }

    protected override void OnStart() => StartRoutine(Leave());

    IEnumerator<Wait> Leave()
    {
        yield return Wait.RealSeconds(RealSeconds);
        Object.Destroy();
    }
}

namespace Figwick.Ui;

/// <summary>Stays for a moment where a button has gone, so that the second half of a double click doesn't hit what lay below it.</summary>
public sealed class DoubleClickGuard : Component
{
    const float RealSeconds = 0.4f;

    /// <summary>Leaves a guard just behind the button, which may come back meanwhile.</summary>
    public static void LeaveAt(SceneObject button) => Place(button.Position + Vector3.UnitZ, button.Layer);

    /// <summary>Leaves a guard behind a button that is larger than the usual round one.</summary>
    public static void LeaveAt(SceneObject button, float size) =>
        Place(button.Position + Vector3.UnitZ, button.Layer).GetComponent<FlatCollider>()!.Size = new(size);

    /// <summary>Leaves a guard in front of everything, for a click that has put a whole new page under the pointer.</summary>
    public static void LeaveUnderPointer() =>
        Place(GUICamera.instance!.ScreenToWorldPoint(new(Pointer.Position, 0)) with { Z = 0 }, Layer.UI4);

    protected override void OnStart() => StartRoutine(Leave());

    static SceneObject Place(Vector3 position, Layer layer)
    {
        SceneObject guard = Resources.Load<SceneObject>("Prefabs/GUI/DoubleClickGuard")!.Copy();
        guard.Position = position;
        guard.SetLayer(layer, withDescendants: false);
        return guard;
    }

    IEnumerator<Wait> Leave()
    {
        yield return Wait.RealSeconds(RealSeconds);
        Object.Destroy();
    }
}

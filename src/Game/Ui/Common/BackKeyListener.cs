namespace Figwick.Ui;

/// <summary>
/// Lets the back key click the button beside it. One press is one click, on the button that ranks first among those that a
/// finger could press just now. Without one the press is dropped.
/// </summary>
public sealed class BackKeyListener : Component
{
    const float SmallestScale = 0.01f;

    static readonly WorldValue<(int Frame, double Time)> _lastPress = new(() => (-1, double.NegativeInfinity));

    /// <summary>Goes before all others, as long as none of them has a higher number.</summary>
    public bool highPriotity;
    public int priorityNumber;

    /// <summary>The game time of the last press that the listeners took. Who has a use for the key himself asks in his late step.</summary>
    public static double lastUsed => _lastPress.Value.Time;

    InterfaceItem Button => GetComponent<InterfaceItem>()!;

    public static bool isButtonAvailable(BackKeyListener listener) =>
        listener.IsActiveAndEnabled && listener.Object.Scale.X >= SmallestScale && listener.Button.IsInReach;

    protected override void OnStep()
    {
        // Told apart by frames: game time stands still in a pause.
        if (!Keys.Pressed(Key.Escape) || _lastPress.Value.Frame == Time.Frame) return;
        _lastPress.Value = (Time.Frame, Time.Now);
        FirstInRank()?.Button.SimulateClick();
    }

    static BackKeyListener? FirstInRank()
    {
        List<BackKeyListener> available = SceneObject.FindComponents<BackKeyListener>().FindAll(isButtonAvailable);
        int top = available.Aggregate(0, (highest, listener) => Math.Max(highest, listener.priorityNumber));
        return available.Find(listener => listener.highPriotity && listener.priorityNumber == top) ?? available.FirstOrDefault();
    }
}

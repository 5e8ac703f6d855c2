namespace Figwick.Ui;

/// <summary>
/// Lets the back key click the button beside it. One press is one click, on the button that ranks first among those that a
/// finger could press just now. Without one the press is dropped.
/// </summary>
public sealed class BackKeyListener : Component
{
    const float SmallestScale = 0.01f;

    static readonly WorldValue<int> _frameOfLastPress = new(() => -1);
    static readonly WorldValue<double> _lastUsed = new(() => double.NegativeInfinity);

    /// <summary>Goes before all others, as long as none of them has a higher number.</summary>
    public bool highPriotity;
    public int priorityNumber;

    /// <summary>The game time of the last press that clicked a button.</summary>
    public static double lastUsed => _lastUsed.Value;

    /// <summary>
    /// The key went down in this frame, and no button took it. Sure only after all components have had their step, as a button may take
    /// the key until then.
    /// </summary>
    public static bool isFree => Keys.Pressed(Key.Escape) && lastUsed < Time.Now;

    InterfaceItem Button => GetComponent<InterfaceItem>()!;

    public static bool isButtonAvailable(BackKeyListener listener) =>
        listener.IsActiveAndEnabled && listener.Object.Scale.X >= SmallestScale && listener.Button.IsInReach;

    protected override void OnStep()
    {
        // Presses are told apart by their frames, since game time stands still in a pause.
        if (!Keys.Pressed(Key.Escape) || _frameOfLastPress.Value == Time.Frame) return;
        _frameOfLastPress.Value = Time.Frame;
        if (FirstInRank() is not { } first) return;
        _lastUsed.Value = Time.Now;
        first.Button.SimulateClick();
    }

    static BackKeyListener? FirstInRank()
    {
        List<BackKeyListener> available = SceneObject.FindComponents<BackKeyListener>().FindAll(isButtonAvailable);
        int top = available.Aggregate(0, (highest, listener) => Math.Max(highest, listener.priorityNumber));
        return available.Find(listener => listener.highPriotity && listener.priorityNumber == top) ?? available.FirstOrDefault();
    }
}

/*
 * Draws 10000 times from weighted entries and stacks a square per draw, so that column heights can
 * be compared with the weights. The first run comes at the start; a request for another sets a
 * flag, which the next step answers by clearing the squares and drawing again. Heights then start
 * anew, while the counts on the labels add up over the runs.
 */
namespace Figwick.Ui;

/// <summary>Shows whether the dice are fair: each draw among weighted entries puts a square on its entry's column.</summary>
public sealed class DistributionTest : Component
{
    const int Draws = 10000;
    const float RowHeight = 0.2f, SquareSize = 0.1f;

    public sealed class Entry
    {
        /// <summary>Its column.</summary>
        public int entry;
        public Label textMesh;
        public int weight;

        /// <summary>Squares in its column.</summary>
        public int y { get; internal set; }
        /// <summary>Over all runs.</summary>
        public int timesChosen { get; internal set; }
    }

    public Entry[] entries = [];
    /// <summary>Copied for each draw.</summary>
    public SceneObject quad;
    public bool retryTest;

    public List<SceneObject> primitives { get; } = [];

    public void Retry() => retryTest = true;

    public void Test()
    {
        // Without any weight there is nothing to draw from, and the pick's result is used
        // unchecked below.
        if (entries.Sum(entry => entry.weight) <= 0) return;
        for (int i = 0; i < Draws; i++) Stack(entries.PickByWeight(entry => entry.weight)!);
        foreach (Entry entry in entries) entry.textMesh.Text = $"{entry.timesChosen}";
    }

    protected override void OnStart() => Test();

    protected override void OnStep()
    {
        if (!retryTest) return;
        retryTest = false;
        foreach (SceneObject square in primitives) square.Destroy();
        primitives.Clear();
        foreach (Entry entry in entries) entry.y = 0;
        Test();
    }

    void Stack(Entry entry)
    {
        SceneObject square = quad.Copy(Object);
        // The fourth square of a column finds y at 3 and so lies at height 0.6.
        square.SetLocalPlace(new(entry.entry, entry.y * RowHeight, 0), Quaternion.Identity, new(SquareSize));
        square.SetActive(true);
        primitives.Add(square);
        entry.y++;
        entry.timesChosen++;
    }
}

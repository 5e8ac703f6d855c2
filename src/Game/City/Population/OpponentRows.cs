namespace Figwick.City;

/// <summary>The street has room for one row of opponents. Each child is such a row, and two arrows lead through them.</summary>
public sealed class OpponentRows : Component
{
    /// <summary>Outlasts the scene: whoever comes back from a fight stands where they stood.</summary>
    static readonly WorldValue<int> _shown = new(() => 0);

    public SceneObject previousButton;
    public SceneObject nextButton;
    public Label counter;

    int lastRow => Object.Children.Count - 1;

    public void Next() => Enter(_shown.Value + 1);
    public void Previous() => Enter(_shown.Value - 1);

    protected override void OnStart() => Show(_shown.Value);

    void Enter(int row)
    {
        Show(row);
        foreach (SceneObject person in Object.Children[_shown.Value].Children) person.GetComponentBelow<Animator>()?.Play("swap in");
    }

    void Show(int row)
    {
        row = _shown.Value = Math.Clamp(row, 0, lastRow);
        for (int i = 0; i <= lastRow; i++) Object.Children[i].SetActive(i == row);
        previousButton.SetActive(row > 0);
        nextButton.SetActive(row < lastRow);
        counter.Text = $"{row + 1} / {lastRow + 1}";
    }
}

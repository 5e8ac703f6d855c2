namespace Figwick.Versus;

/// <summary>One word of a versus name: a button that opens and closes the list to choose it from.</summary>
public sealed class NamePartList : Component
{
    public InterfaceItem dropdownBtn;
    public Label wordText;
    public ScrollArea scrollableArea;
    /// <summary>It has an interface item, and a label on it or below it.</summary>
    public SceneObject optionPrefab;
    public float nameSpacing = 30;

    List<string> _options = [];

    public event Action? WordChosen;

    /// <summary>Empty until one is chosen.</summary>
    public string Word { get => wordText.Text; private set => wordText.Text = value; }

    public void Fill(List<string> options)
    {
        _options = options;
        for (int i = 0; i < options.Count; i++)
        {
            string word = options[i];
            SceneObject option = optionPrefab.Copy(scrollableArea.Content);
            option.LocalPosition = new(0, -nameSpacing * (i + 0.5f), 0);
            option.GetComponentBelow<Label>(inactiveToo: true)!.Text = word;
            option.GetComponent<InterfaceItem>()!.Clicked += _ => Choose(word);
        }
        scrollableArea.ContentLength = nameSpacing * options.Count;
    }

    public void Clear()
    {
        Word = "";
        scrollableArea.Object.SetActive(false);
    }

    public void ChooseAny() => Word = _options.GetRandomItem() ?? "";

    protected override void OnCreated() => dropdownBtn.Clicked += _ => scrollableArea.Object.SetActive(!scrollableArea.Object.IsActive);

    /// <summary>The list stays open for second thoughts.</summary>
    void Choose(string word)
    {
        Word = word;
        WordChosen?.Invoke();
    }
}

/*
 * Joins the words chosen in the part lists into one name and raises NameSelected with it when the
 * hub's save button is clicked. PrepareMenu fills the lists, and Init then clears the choice and
 * hooks up the button. A chosen word and a roll of the dice both end in ShowName, which rewrites
 * the label and lets the button be used only when no part is empty. The button belongs to the hub,
 * so the handler stays on it only from Init until the page is disabled.
 */
namespace Figwick.Versus;

/// <summary>Puts a name together out of three words. The hub has the button that takes it.</summary>
public sealed class ChooseNameMenu : Component
{
    const string Unknown = "???";
    static readonly Color _disabledColor = new(0.5f, 0.5f, 0.5f);

    public Label selectedName;
    /// <summary>From left to right.</summary>
    public List<NamePartList> parts = [];
    public InterfaceItem randomizeNameBtn;
    public AudioClip diceRollSFX;

    InterfaceItem? _saveNameBtn;

    public event Action<string>? NameSelected;

    /// <summary>To be called once a scene.</summary>
    public void PrepareMenu()
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        parts[0].Fill(settings.namePart1Options);
        parts[1].Fill(settings.namePart2Options);
        parts[2].Fill(settings.namePart3Options);
    }

    /// <summary>To be called each time that the page is shown.</summary>
    public void Init()
    {
        // Init may run again with a button still held. Letting go first keeps one click from
        // raising NameSelected twice.
        LeaveSaveButton();
        _saveNameBtn = MorvaskController.instance?.saveNameBtn;
        _saveNameBtn?.Clicked += HandleSaveClicked;
        foreach (NamePartList part in parts) part.Clear();
        ShowName();
    }

    protected override void OnCreated()
    {
        foreach (NamePartList part in parts) part.WordChosen += ShowName;
        randomizeNameBtn.Clicked += _ => RollDice();
    }

    protected override void OnDisabled() => LeaveSaveButton();

    void LeaveSaveButton()
    {
        _saveNameBtn?.Clicked -= HandleSaveClicked;
        _saveNameBtn = null;
    }

    void RollDice()
    {
        foreach (NamePartList part in parts) part.ChooseAny();
        WXAudioManager.PlaySound(diceRollSFX);
        ShowName();
    }

    void ShowName()
    {
        // The words are joined without a space: "Red", nothing and "Fox" show as "Red???Fox".
        selectedName.Text = string.Concat(parts.Select(static part => part.Word == "" ? Unknown : part.Word));
        if (!_saveNameBtn) return;
        bool isComplete = parts.TrueForAll(static part => part.Word != "");
        _saveNameBtn.Enabled = isComplete;
        Color color = isComplete ? Color.White : _disabledColor;
        _saveNameBtn.GetComponent<SpriteRenderer>()?.Color = color;
        _saveNameBtn.Object.GetComponentBelow<Label>()?.Color = color;
    }

    void HandleSaveClicked(InterfaceItem _) => NameSelected?.Invoke(selectedName.Text);
}

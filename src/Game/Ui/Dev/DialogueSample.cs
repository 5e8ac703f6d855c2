namespace Figwick.Ui;

/// <summary>Fills the test scene of the talks' widgets, also of those that no city shows.</summary>
public sealed class DialogueSample : Component
{
    public Camera camera;
    public TempDialogueSystem panel;
    public CityNPC bystander;
    public DialogueChoiceButton choiceButton;
    public Choice choice = new();
    public CaptionsManager captions;
    public TempDialogueButton[] buttons = [];
    /// <summary>One for each of the buttons.</summary>
    public ConvoButtonConfig[] offers = [];

    public void PlayCaptions() => captions.StartVideoCaption("intro_collection");

    protected override void OnStart()
    {
        panel.Init(camera, bystander);
        choiceButton.SetChoice(choice);
        foreach ((TempDialogueButton button, ConvoButtonConfig offer) in buttons.Zip(offers)) button.Init(offer, CityName.Any);
        PlayCaptions();
    }
}

namespace Figwick.Story;

/// <summary>The screen on which a conversation is held.</summary>
public sealed class DialogueTree : Component
{
    static readonly Living<DialogueTree> _instance = new();

    public static DialogueTree? instance => _instance.Value;

    public SceneObject backing;
    public event Action<CityEntityNPC?, CityEntityStateNPC?, Mission?, Mission?>? BeginBattle { add { } remove { } }
    public void Init(Camera camera, Conversation conversation, CityEntityNPC? npcEntity, CityEntityStateNPC? npcState, bool showExitButton, bool skipEntrance) { }
    public void Init(Camera camera, CityEntityNPC npcEntity, CityEntityStateNPC npcState) { }
    public void HandleOnExitClick() { }

    protected override void OnCreated() => _instance.Value = this;
}

namespace Figwick.Story;

/// <summary>The screen on which a conversation is held.</summary>
public sealed class DialogueTree : Component
{
    static readonly Living<DialogueTree> _instance = new();

    public static DialogueTree? instance => _instance.Value;

    protected override void OnCreated() => _instance.Value = this;
}

/*
 * Runs conversations as routines that a caller can wait on. The two Play methods differ only in
 * the folder they put before the name; PlayFrom loads the conversation at that path and hands it
 * to ShowDialogue, which borrows a screen and lasts as long as that screen is up.
 */
namespace Figwick.Economy;

// Talks in the shop, which lessons ask for. One that doesn't exist is over at once.
public sealed partial class ShopController
{
    public SceneObject dialogueSystemParent;
    public Camera dialogueCamera;

    public IEnumerator<Wait> PlayDialogue(string convoName) => PlayFrom(StoryBook.OtherFolder + convoName);
    public IEnumerator<Wait> PlayPV2Dialogue(string convoName) => PlayFrom(StoryBook.MainFolder + convoName);

    public IEnumerator<Wait> ShowDialogue(Conversation conversation, bool showExitButton)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_dialogue_charcloseupsintro");
        DialogueTree screen = DialogueTree.Borrow(dialogueSystemParent, z: -100);
        screen.Init(dialogueCamera, conversation, null, null, showExitButton, skipEntrance: false);
        // The screen going inactive is what ends the wait, so the outro sound can't play over the
        // talk.
        yield return Wait.ForInactive(screen.Object);
        WXAudioManager.PlaySound("Audio/SFX/sfx_dialogue_charcloseupsoutro");
    }

    IEnumerator<Wait> PlayFrom(string path)
    {
        if (Resources.Load<Conversation>(path) is { } conversation)
            yield return StartRoutine(ShowDialogue(conversation, showExitButton: false));
    }
}

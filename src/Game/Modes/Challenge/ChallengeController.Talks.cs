namespace Figwick.Modes;

// The two doors talk: to a newcomer, and about each new rank. They also come to watch a reward.
public sealed partial class ChallengeController
{
    const string PlayedIntroKey = "GAME_PLAYED_CHALLENGE_INTRO";
    const string IntroSound = "Audio/SFX/sfx_dialogue_charcloseupsintro", OutroSound = "Audio/SFX/sfx_dialogue_charcloseupsoutro";

    public SceneObject dialogueSystemParent;
    public Camera dialogueCamera;

    DialogueTree? _dialogueTree;
    /// <summary>The talk of the last level that was completed. It comes after the reward box.</summary>
    Conversation? _queueConvo;

    static Conversation LoadTalk(string name) => Resources.Load<Conversation>(StoryBook.OtherFolder + name)!;

    IEnumerator<Wait> IntroduceOnFirstVisit()
    {
        if (SaveUtility.GetInt(PlayedIntroKey) != 0) yield break;
        SaveUtility.SetInt(PlayedIntroKey, 1);
        yield return StartRoutine(Talk(LoadTalk("CONVO_KVT_INTRO")));
    }

    IEnumerator<Wait> Talk(Conversation conversation)
    {
        // They talk of the doors, so the doors must be as they say.
        ShowControls(false);
        bool areOnStage = _dialogueTree != null;
        DialogueTree screen = _dialogueTree ?? OpenDialogue();
        // The screen destroys itself at the end of the talk.
        _dialogueTree = null;
        screen.Init(dialogueCamera, conversation, null, null, showExitButton: false, skipEntrance: areOnStage);
        yield return Wait.ForInactive(screen.Object);
        WXAudioManager.PlaySound(OutroSound);
    }

    IEnumerator<Wait> BringInCharacters()
    {
        _dialogueTree = OpenDialogue();
        yield return StartRoutine(_dialogueTree.BringInCharacters(LoadTalk("CONVO_KVT_EMPTY"), dialogueCamera));
    }

    IEnumerator<Wait> SendCharactersOut()
    {
        yield return StartRoutine(_dialogueTree!.ExitSequenceDoNotDestroy());
        WXAudioManager.PlaySound(OutroSound);
    }

    DialogueTree OpenDialogue()
    {
        WXAudioManager.PlaySound(IntroSound);
        return DialogueTree.Borrow(dialogueSystemParent, z: 0);
    }
}

namespace Figwick.Versus;

// What the hall's host says: to a newcomer, and after a battle.
public sealed partial class MorvaskController
{
    const string IntroSound = "Audio/SFX/sfx_dialogue_charcloseupsintro", OutroSound = "Audio/SFX/sfx_dialogue_charcloseupsoutro";

    public SceneObject dialogueSystemParent;
    public Camera dialogueCamera;
    public Conversation introConvoPart1, introConvoPart2, rankUpConvo;

    /// <summary>While there is one, those who talk stand on it. A talk destroys it at its end.</summary>
    DialogueTree? _dialogueTree;
    Routine? _rankUpSequence;

    IEnumerator<Wait> ShowDialogue(Conversation conversation)
    {
        bool areOnStage = _dialogueTree;
        if (!areOnStage) OpenDialogue();
        _dialogueTree!.Init(dialogueCamera, conversation, null, null, showExitButton: false, skipEntrance: areOnStage);
        yield return Wait.ForInactive(_dialogueTree.Object);
        WXAudioManager.PlaySound(OutroSound);
    }

    /// <summary>Greets a newcomer. The rank bar stays away until the player has a name, as it has nothing to show before that.</summary>
    IEnumerator<Wait> WelcomeNewcomer()
    {
        bool isNew = !Player.instance.HasTriggered(EnteredTrigger);
        if (isNew || Profile.PlayerName == "") HideAtOnce(rankUpBar.rankUpBarAnimator, RankBarOutro);
        if (isNew) yield return StartRoutine(ShowDialogue(introConvoPart1));
    }

    void HandleNameSelected(string name)
    {
        bool isFirstName = Profile.PlayerName == "";
        Profile.PlayerName = name;
        Player.instance.Save();
        // Other players read the name with which the connection was opened, so the next search has to open a new one.
        PV2NetManager.Instance?.Disconnect();
        if (isFirstName) StartRoutine(WelcomeByName());
        else HandleExitBtnClicked();
    }

    IEnumerator<Wait> WelcomeByName()
    {
        SetAddFriendTVShown(false);
        nameSelector.Object.SetActive(false);
        yield return StartRoutine(ShowDialogue(introConvoPart2));
        ShowPage(PageName.Base, backPressed: true);
    }

    IEnumerator<Wait> BeginRankUpSequence()
    {
        Log.Info("Begin Rank Up Sequence...");
        rewardMenu.Init();
        OpenDialogue();
        yield return StartRoutine(_dialogueTree!.BringInCharacters(rankUpConvo, dialogueCamera));
        yield return Wait.Until(() => rewardMenu.outroing);
        Player.instance.Save();

        foreach (MorvaskTriggeredConvo talk in GameManager.instance.morvaskSettings.conversations)
        {
            if (Profile.level < talk.requiredPvpRank || Profile.triggeredConvosPlayed.Contains(talk.id)) continue;
            Profile.triggeredConvosPlayed.Add(talk.id);
            yield return StartRoutine(ShowDialogue(talk.convo));
        }
        if (_dialogueTree) yield return StartRoutine(_dialogueTree!.ExitSequenceDoNotDestroy());
        yield return Wait.Until(() => rewardMenu.outroFinished);
        Log.Info("Finished Rank Up Sequence...");
        CheckUnlockedPortraits();
        Player.instance.Save();
        HandleExitBtnClicked();
    }

    /// <summary>Also ends a sequence whose page is left in the middle of it.</summary>
    void EndRankUpSequence()
    {
        _rankUpSequence?.Stop();
        if (_dialogueTree) _dialogueTree!.Object.Destroy();
    }

    void OpenDialogue()
    {
        WXAudioManager.PlaySound(IntroSound);
        _dialogueTree = DialogueTree.Borrow(dialogueSystemParent, z: 0);
    }
}

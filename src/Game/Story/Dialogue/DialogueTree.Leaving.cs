/*
 * Closes the talk screen. Each way out goes through BeginOutro, which blocks the buttons, clears
 * the bubbles and plays the outro. Leave starts the plain way, with a goodbye;
 * HandleOnExitClickWithMission starts one that runs the talk's end triggers and hands over its
 * mission. Both destroy the object at the end, while ExitSequenceDoNotDestroy only hides it.
 * _outro holds the running routine so that the second way can replace the first.
 */
namespace Figwick.Story;

public sealed partial class DialogueTree
{
    /// <summary>The part of the outro after which nothing is left to see.</summary>
    const float OutroSeen = 0.98f;
    const float LeavingTime = 1, DestroyDelay = 0.01f;

    /// <summary>What the heroes say when the player leaves them, by the names of sounds in Audio/VO.</summary>
    [In("Audio/VO/")] public string[] pelmotChatEndVO = [], vessinChatEndVO = [], kolviraChatEndVO = [], tarnexChatEndVO = [];

    bool _conversationExiting;
    Routine? _outro;
    int? _promisedMissionUID;

    /// <summary>A talk that is left before its end does nothing more, and doesn't count as played.</summary>
    public void HandleOnExitClick()
    {
        // This notes in _wasBrokenOff whether an item was still running. If so, PlayConversation
        // ends without Conclude, and the talk's mission and end triggers don't come.
        StopPlayback();
        Leave();
    }

    public IEnumerator<Wait> ExitSequenceDoNotDestroy()
    {
        BeginOutro();
        yield return Wait.ForAnimationFinished(animator, Outro);
        // If this stayed set, Leave would do nothing when the screen is used again.
        _conversationExiting = false;
        Object.SetActive(false);
    }

    IEnumerator<Wait> ExitSequence()
    {
        BeginOutro();
        yield return Wait.ForAnimationFinished(animator, Outro);
        Object.Destroy();
    }

    void Leave()
    {
        if (!_conversationExiting) _outro = StartRoutine(PlayOutroAndDestroy());
    }

    void HandleOnExitClickWithMission(Conversation talk)
    {
        _promisedMissionUID = talk.missionUID;
        // CheckCompletesMission may just have called Leave for the same talk. That outro could
        // destroy the object before the mission is given.
        _outro?.Stop();
        _outro = StartRoutine(PlayOutroAndDestroyWithMission(talk));
    }

    IEnumerator<Wait> PlayOutroAndDestroy()
    {
        // Has to be read before BeginOutro, which starts the outro itself and would make this true
        // every time.
        bool wasClosed = animator.IsName(Outro);
        BeginOutro();
        // The street takes no clicks until this screen has gone, so the outro is stretched to be seen until then.
        animator.Speed = animator.Length / LeavingTime;
        yield return wasClosed ? Wait.EndOfFrame : Wait.Seconds(LeavingTime);
        SayGoodbye();
        yield return WhileRewardsShow();
        Object.Destroy(DestroyDelay);
    }

    IEnumerator<Wait> PlayOutroAndDestroyWithMission(Conversation talk)
    {
        BeginOutro();
        yield return Wait.Until(() => animator.NormalizedTime >= OutroSeen);
        yield return WhileRewardsShow();
        // Conclude leaves these triggers out when the talk gives a mission, so they run here.
        RunEndTriggers(talk, checksParty: false);
        yield return Wait.Frame;
        GivePromisedMission();
        Object.Destroy(DestroyDelay);
    }

    void BeginOutro()
    {
        _conversationExiting = true;
        isConverstationPlaying = false;
        exitButton.Enabled = false;
        EnableActionButtons(false);
        RemoveBubbles();
        currencyGUI.Hide();
        // An outro that is under way goes on from where it is when another routine takes over.
        if (animator.IsName(Outro)) return;
        animator.Play(Outro, 0);
        animator.Apply();
    }

    void GivePromisedMission()
    {
        if (_promisedMissionUID is not { } uid) return;
        _promisedMissionUID = null;
        Player.AddDialogueMission(uid);
    }

    void SayGoodbye()
    {
        string[] lines = npcDefinition?.characterType switch
        {
            CharacterName.Tarnex => tarnexChatEndVO,
            CharacterName.Pelmot => pelmotChatEndVO,
            CharacterName.Vessin => vessinChatEndVO,
            CharacterName.Kolvira => kolviraChatEndVO,
            _ => [],
        };
        // Anyone not named above leaves in silence.
        if (lines.Length == 0 || WXAudioManager.instance is not { } audio) return;
        string line = lines[Random.Range(0, lines.Length)];
        if (line == "" || audio.IsGroupPlaying(WXAudioManager.VOICEOVER_GROUP)) return;
        AudioSource? voice = audio.PlayClipFromResources($"Audio/VO/{line}", WXAudioManager.VOICEOVER_GROUP);
        CityController.instance?.RegisterCityVO(voice);
    }

    static Wait WhileRewardsShow() => Wait.Until(static () => !MissionRewards.areShown);
}

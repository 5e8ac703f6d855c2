/*
 * Shows one spoken line and waits for the tap that ends it. ProcessDialogue finds the speaker by
 * the line's side, adds a bubble, brings the speaker on and has the words printed. AddBubble first
 * lets ShiftActiveBubbles move the older bubbles away, then puts the new one at the front of
 * _activeBubbles. Bubbles are destroyed as they leave that list, one by one when there are too
 * many, or together in RemoveBubbles.
 */
namespace Figwick.Story;

// A spoken line, and the bubbles of those before it.
public sealed partial class DialogueTree
{
    const float BreathBeforeLine = 0.3f;
    const float BubbleGap = 5, ShiftTime = 0.4f, OlderBubbleScale = 0.92f, OlderBubbleOutwards = 2;

    /// <summary>The newest is first.</summary>
    readonly List<DialogueBubble> _activeBubbles = [];

    /// <summary>The bubbles hang on it.</summary>
    public SceneObject holder;
    public DialogueBubble bubbleTemplate;
    public int maxBubbles = 2;
    public Vector3 leftBubbleStart, rightBubbleStart;

    public IReadOnlyList<DialogueBubble> activeBubbles => _activeBubbles;

    IEnumerator<Wait> ProcessDialogue(ConversationItem line, bool isFirst)
    {
        bool isLeft = line.position == AvatarPosition.Left;
        (DialogueCharacter speaker, DialogueCharacter listener) = isLeft
            ? (leftCharacter, rightCharacter) : (rightCharacter, leftCharacter);
        // The listener reacts from the second line on; a missing or empty name leaves the face as
        // it is.
        if (!isFirst && line.otherFaceSpriteName is { Length: > 0 } reaction) listener.portrait.face = reaction;
        CharacterName speakerName = line.isWildcard ? speaker.character : line.character;
        // A line without a message only brings the speaker on and needs no tap. A line that takes
        // its words from a key must therefore have a message too.
        DialogueBubble? bubble = line.message == "" ? null : AddBubble(line, speakerName, isLeft);

        bool switches = speaker.Object.IsActive && IsNewSpeaker(speaker, line);
        if (switches) yield return StartRoutine(SwitchCharacters(speaker, line));
        else ShowSpeaker(speaker, line);
        if (bubble is null) yield break;
        // A switch of characters takes the place of this pause.
        if (!switches) yield return Wait.Seconds(BreathBeforeLine);

        yield return bubble.PopUp();
        if (line.clip is { } recording)
        {
            // The recording replaces the bubble's own voice, and with voice null the portrait
            // isn't marked as speaking below.
            bubble.voice = null;
            WXAudioManager.instance?.PlayClip(recording, group: WXAudioManager.VOICEOVER_GROUP);
        }
        bubble.portrait = speaker.portrait;
        speaker.portrait.isSpeaking = bubble.voice is null;
        yield return bubble.StartRoutine(bubble.Print());
        speaker.portrait.isSpeaking = false;

        // A tap on the exit button or on the rewards isn't meant for this line, so the wait begins
        // again.
        do yield return Wait.ForTap();
        while (exitButton.IsPressed || MissionRewards.areShown);
        WXAudioManager.PlaySound(isLeft ? "Audio/SFX/sfx_dialogue_nextbubble1" : "Audio/SFX/sfx_dialogue_nextbubble2");
    }

    /// <summary>Adds a bubble, which stays hidden while the others make room.</summary>
    DialogueBubble AddBubble(ConversationItem line, CharacterName speaker, bool isLeft)
    {
        DialogueBubble bubble = bubbleTemplate.Object.Copy().GetComponent<DialogueBubble>()!;
        bubble.Object.SetParent(holder);
        bubble.character = speaker;
        bubble.isFlipped = isLeft;
        // An interface 300 high with the holder at 100 leaves 195.
        float room = Screen.InterfaceHeight - holder.LocalPosition.Y - BubbleGap;
        bubble.SetText(WordsOf(line), room);
        // In a low window a long line would leave the screen, so its bubble hangs lower and covers the speakers' hats.
        float overshoot = bubble.background.Height - room;
        // With room for 195, a bubble 215 high hangs 20 lower. One that fits has a negative
        // overshoot, which Max turns into 0.
        bubble.Object.LocalPosition = (isLeft ? leftBubbleStart : rightBubbleStart) - new Vector3(0, Math.Max(0, overshoot), 0);
        // Comes before the insert, or the new bubble would be shifted with the others.
        ShiftActiveBubbles(bubble.background.Height + BubbleGap);
        _activeBubbles.Insert(0, bubble);
        return bubble;
    }

    static string WordsOf(ConversationItem line)
    {
        // An unknown name becomes an empty text rather than being dropped, so that later arguments
        // keep their places.
        object?[] arguments = [.. (line.formatArgs ?? []).Select(name => name == "[PVP_PLAYER_NAME]" ? Player.pvpData.playerName : "")];
        if (line.key != "") return Texts.Get(line.key, "DIALOGUE", arguments);
        // Without arguments the message isn't formatted, so it may contain braces.
        return arguments.Length == 0 ? line.message : string.Format(line.message, arguments);
    }

    void ShiftActiveBubbles(float shiftAmount)
    {
        // The new bubble isn't counted yet: with a maximum of 2, one older bubble stays. The
        // maximum must be at least 1, as an empty list has no last bubble to remove.
        if (_activeBubbles.Count >= maxBubbles)
        {
            _activeBubbles[^1].Object.Destroy();
            _activeBubbles.RemoveAt(_activeBubbles.Count - 1);
        }
        foreach (DialogueBubble bubble in _activeBubbles)
        {
            Tween.Kill(bubble.Object);
            // They also move back in depth, as the new bubble may come up in front of them before they have made room.
            Vector3 goal = bubble.Object.LocalPosition + new Vector3(0, shiftAmount, 5);
            // This is the line spoken just before. Only it moves outwards, so a bubble that is
            // shifted again doesn't drift further to the side.
            if (bubble == _activeBubbles[0])
            {
                bubble.StartMoveUp();
                goal.X += goal.X < 0 ? -OlderBubbleOutwards : OlderBubbleOutwards;
                // In a low window the older bubble leaves the screen altogether rather than show half of its words.
                float height = OlderBubbleScale * bubble.background.Height;
                if (goal.Y + height > Screen.InterfaceHeight - holder.LocalPosition.Y) goal.Y += height;
            }
            bubble.Object.MoveLocalTo(goal, ShiftTime).Ease(Ease.InOutBack);
            bubble.Object.ScaleTo(new Vector3(OlderBubbleScale, OlderBubbleScale, 1), ShiftTime).Ease(Ease.InOutBack);
        }
    }

    void RemoveBubbles()
    {
        foreach (DialogueBubble bubble in _activeBubbles) bubble.Object.Destroy();
        _activeBubbles.Clear();
        // A stopped item doesn't reach the line in ProcessDialogue that ends the speaking.
        leftCharacter.portrait.isSpeaking = rightCharacter.portrait.isSpeaking = false;
    }
}

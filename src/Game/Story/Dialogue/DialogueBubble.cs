using System.Text;

namespace Figwick.Story;

/// <summary>A speech bubble in its speaker's colours. It stands at its tail; the box grows from the speaker's edge of the screen.</summary>
public sealed class DialogueBubble : Component
{
    const string PrintSoundId = "printText";
    /// <summary>In characters.</summary>
    const int PauseLength = 5;
    const float SmallestWidth = 120, Padding = 30, PaddingPerJapaneseLine = 20;
    /// <summary>How far the button's middle stays below the highest place for the box. Its upper edge may reach above that.</summary>
    const float ButtonRoom = 12;

    /// <summary>After these a speaker draws breath.</summary>
    static readonly HashSet<Rune> _pauses = [.. ".,:;!?…、。！？".EnumerateRunes()];

    public Animator animator;
    public SlicedSprite background;
    public Label messageTextMesh;
    public SpriteRenderer tailSprite;
    /// <summary>Shows, once all is printed, that a press goes on.</summary>
    public SceneObject button;
    /// <summary>From the tail to the box's outer edge.</summary>
    public float bubbleOffsetX;
    /// <summary>Seconds a character.</summary>
    public float printTextDelay = 0.03f;
    public AudioClip? printTextSound;

    bool _isPrinting;
    /// <summary>The speaker draws breath until the text has come to this character.</summary>
    int _silentUntil;
    int _syllable;
    float _highest = float.PositiveInfinity;

    /// <summary>The speaker's, with which the text is printed; without one <see cref="printTextSound"/> is heard.</summary>
    [NotContent] public TalkVoice? voice { get; set; }
    /// <summary>The speaker's; its mouth opens with each syllable of the voice.</summary>
    [NotContent] public PersonPortrait? portrait { get; set; }

    [NotContent]
    public CharacterName character
    {
        get;
        set
        {
            field = value;
            RefreshSkin();
        }
    }

    /// <summary>It is the left speaker's.</summary>
    [NotContent]
    public bool isFlipped
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Makes room for a text, of which nothing is seen before <see cref="Print"/>.</summary>
    /// <param name="highest">The height that the bubble should keep to. For its sake a Japanese text gets less room around it, and the
    /// button moves down.</param>
    public void SetText(string newText, float highest)
    {
        messageTextMesh.Text = newText;
        messageTextMesh.VisibleCharacters = 0;
        Vector2 text = messageTextMesh.TextSize;
        float height = text.Y + Padding;
        if (Texts.Language == Language.JA)
            height += Math.Clamp(highest - height, 0, PaddingPerJapaneseLine * Math.Max(0, messageTextMesh.LineCount - 1));
        background.Size = new(Math.Max(SmallestWidth, text.X + Padding), height);
        _highest = Math.Max(highest, height);
        Refresh();
    }

    public Wait PopUp()
    {
        Object.SetActive(true);
        return Wait.ForState(animator, "Dialogue_P1_Bubble_In");
    }

    /// <summary>Letter by letter, or all at once at a press, which also cuts the voice short.</summary>
    public IEnumerator<Wait> Print()
    {
        _isPrinting = true;
        if (voice is null)
            WXAudioManager.instance?.PlayClip(
                printTextSound, PrintSoundId, loop: true, group: WXAudioManager.SFX_GROUP, ignoreLastPlayTime: true);
        float duration = messageTextMesh.CharacterCount * printTextDelay;
        float time = 0;
        for (; time < duration && !Pointer.Held && !Pointer.Pressed; time += Time.Delta)
        {
            int last = Math.Min((int)(time / printTextDelay), messageTextMesh.CharacterCount - 1);
            messageTextMesh.VisibleCharacters = last + 1;
            if (voice is not null) Speak(voice, upTo: last);
            yield return Wait.Frame;
        }
        messageTextMesh.VisibleCharacters = messageTextMesh.CharacterCount;
        bool endsBySyllable = voice is not null && time >= duration;
        if (!endsBySyllable) StopPrintSound();
        _isPrinting = false;
        animator.Play("Dialogue_P1_Bubble_Wait");
    }

    /// <summary>Makes it an older line, paler and without its tail.</summary>
    public void StartMoveUp() => animator.Play("Dialogue_P1_Bubble_Up", 0);

    protected override void OnDisabled() => StopPrintSound();

    /// <summary>Says the next syllable, unless the one before can still be heard or the speaker draws breath.</summary>
    void Speak(TalkVoice voice, int upTo)
    {
        Rune letter = messageTextMesh.CharacterAt(upTo);
        if (_pauses.Contains(letter)) _silentUntil = upTo + PauseLength;
        if (upTo < _silentUntil || !Rune.IsLetterOrDigit(letter) || WXAudioManager.instance is not { } audio) return;
        if (audio.GetAudioSourceById(PrintSoundId) is { IsPlaying: true }) return;
        audio.StopById(PrintSoundId);
        _syllable = voice.SyllableAfter(_syllable, letter);
        AudioClip syllable = voice.syllables[_syllable];
        audio.PlayClip(syllable, PrintSoundId, group: WXAudioManager.VOICEOVER_GROUP, ignoreLastPlayTime: true);
        portrait?.SaySyllable(syllable.Length);
    }

    void StopPrintSound()
    {
        if (_isPrinting) WXAudioManager.instance?.StopById(PrintSoundId);
        _isPrinting = false;
    }

    /// <summary>A speaker without a definition gets the bubble as it is authored.</summary>
    void RefreshSkin()
    {
        if (GameManager.instance.npcDatabase.GetNPCDefByType(character) is not { } speaker) return;
        messageTextMesh.OwnStyle.FaceColor = speaker.dialogueFaceColor;
        messageTextMesh.OwnStyle.OutlineColor = speaker.dialogueOutlineColor;
        background.SpriteName = speaker.conversationBubbleSprite;
        voice = speaker.voice;
        tailSprite.SpriteName = speaker.conversationBubbleSprite.Replace("VYG_gui_dialoguebox_", "VYG_gui_dialoguebox_tail_");
    }

    void Refresh()
    {
        int inwards = isFlipped ? 1 : -1;
        (float width, float height) = (background.Width, background.Height);
        float middle = inwards * (width / 2 - bubbleOffsetX);
        tailSprite.Scale = new(inwards, 1, 1);
        Place(background.Object, middle, 0);
        Place(messageTextMesh.Object, middle, height / 2);
        Place(button, middle + inwards * (width / 2 - 5), Math.Min(height - 2, _highest - ButtonRoom));

        static void Place(SceneObject part, float x, float y) => part.LocalPosition = new(x, y, part.LocalPosition.Z);
    }
}

namespace Figwick.Ui;

/// <summary>Rolls the credits up the screen, again and again. A player who watches for long hears a hero's thoughts about them.</summary>
public sealed class CreditsScreen : Component
{
    /// <summary>How far beyond the screen's edge the roll begins and ends.</summary>
    const float Margin = 15;
    const float RowWidth = 290, RowHeight = 30, MostShrinking = 0.7f;
    const float VoiceDelay = 20, VoiceInterval = 5;

    Routine? _voice;
    float _rolledFor;

    /// <summary>The part that rolls. What content puts into it stays there.</summary>
    public SceneObject creditsGroup;
    public TextStyle headerFontMaterial, nameFontMaterial, titleFontMaterial;
    public float headerSpacingBefore = 30, headerSpacingAfter = 20, headerFontSize = 24;
    public float nameSpacing = 24, nameFontSize = 18;
    public float titleSpacingBefore = 20, titleSpacingAfter = 22, titleFontSize = 14;
    /// <summary>In units a frame.</summary>
    public float scrollSpeed = 1;
    /// <summary>Seconds in which all rows roll by once, until the last one stands in the middle. At 0 they roll again and again.</summary>
    public float rollTime;
    public SceneObject cameraUpperCenter, cameraLowerCenter;
    public List<CreditItem> credits = [];
    public List<string> tarnexVO = [.. Enumerable.Range(1, 4).Select(static line => $"sfx_vo_tarnex_endcredits_cbb{line}")];
    public List<string> vessinVO = [.. Enumerable.Range(1, 4).Select(static line => $"sfx_vo_vessin_endcredits_{line}")];

    /// <summary>The group itself while there are no rows.</summary>
    public SceneObject lastItem { get; private set; }

    ScrollArea Area => GetComponent<ScrollArea>()!;

    public void ResetScroller()
    {
        Area.Value = _rolledFor = 0;
        creditsGroup.Position = creditsGroup.Position with { Y = cameraLowerCenter.Position.Y - Margin };
        _voice?.Stop();
        _voice = StartRoutine(PlayCreditsVO());
    }

    protected override void OnCreated() => BuildRows();
    protected override void OnEnabled() => ResetScroller();

    protected override void OnLateStep()
    {
        if (rollTime > 0)
        {
            RollOnce();
            return;
        }
        creditsGroup.LocalPosition += new Vector3(0, scrollSpeed, 0);
        if (lastItem.Position.Y > cameraUpperCenter.Position.Y + Margin) ResetScroller();
    }

    void RollOnce()
    {
        float part = Math.Min(Time.Delta, rollTime - _rolledFor) / rollTime;
        _rolledFor += part * rollTime;
        float fromBottomToMiddle = (cameraUpperCenter.Position.Y - cameraLowerCenter.Position.Y) / 2 + Margin;
        creditsGroup.LocalPosition += new Vector3(0, part * (fromBottomToMiddle - lastItem.LocalPosition.Y), 0);
    }

    IEnumerator<Wait> PlayCreditsVO()
    {
        yield return Wait.Seconds(VoiceDelay);
        foreach (string line in Random.Value > 0.5f ? vessinVO : tarnexVO)
        {
            WXAudioManager.PlaySound($"Audio/VO/{line}", group: WXAudioManager.VOICEOVER_GROUP);
            yield return Wait.Seconds(VoiceInterval);
        }
    }

    void BuildRows()
    {
        float y = 0;
        lastItem = creditsGroup;
        foreach (CreditItem item in credits)
        {
            (float before, float after) = SpacingOf(item);
            lastItem = new SceneObject($"{item.type} {item.key}", creditsGroup) { Layer = Layer.UI, LocalPosition = new(0, y - before, 0) };
            if (item.type != CreditType.Space) Write(item, lastItem.AddComponent<Label>());
            y -= before + after;
        }
        // Who is in a hurry can drag the roll on to its end.
        Area.ContentLength = Area.VisibleLength - y;
    }

    (float Before, float After) SpacingOf(CreditItem item) => item.type switch
    {
        CreditType.Header => (headerSpacingBefore, headerSpacingAfter),
        CreditType.Title => (titleSpacingBefore, titleSpacingAfter),
        CreditType.Name => (0, nameSpacing),
        _ => (0, item.spaceAmount),
    };

    void Write(CreditItem item, Label label)
    {
        (TextStyle style, float size) = item.type switch
        {
            CreditType.Header => (headerFontMaterial, headerFontSize),
            CreditType.Title => (titleFontMaterial, titleFontSize),
            _ => (nameFontMaterial, nameFontSize),
        };
        label.Key = item.key;
        label.Style = item.fontMaterial ?? style;
        label.Box = new(RowWidth, RowHeight);
        label.FitsBox = true;
        label.SmallestSize = size * MostShrinking;
        label.LargestSize = size;
    }
}

namespace Figwick.Services;

/// <summary>A sheet of paper on which a <see cref="PlainPage"/> scrolls. It hangs down from where it stands.</summary>
public sealed class PageView : Component
{
    const float FadeTime = 0.1f;
    /// <summary>Between the paper's edge and the text's window, and from paragraph to paragraph.</summary>
    const float Rim = 8, Gap = 10;

    public SlicedSprite paper;
    public ScrollArea area;
    /// <summary>Switched off; each paragraph is a copy of one of them.</summary>
    public Label heading, paragraph;

    readonly List<Label> _shown = [];
    float _length;

    public IEnumerable<string> Paragraphs => _shown.Select(label => label.Text);

    public void SetHeight(float height)
    {
        paper.Height = height;
        area.GetComponent<SlicedSprite>()!.Height = height - 2 * Rim;
        area.Bar!.Length = height - 4 * Rim;
        area.ContentLength = _length;
    }

    /// <summary>Shows a page with the anchor at the top, if it has that.</summary>
    public void Show(string html, string anchor)
    {
        Clear();
        var page = new PlainPage(html);
        int first = page.ParagraphAt(anchor);
        float length = Gap, start = 0;
        foreach ((string text, bool isHeading) in page.Paragraphs)
        {
            if (_shown.Count == first) start = length - Gap;
            length += Add(isHeading ? heading : paragraph, text, length).TextSize.Y + Gap;
        }
        area.ContentLength = _length = Math.Max(length, start + area.VisibleLength);
        area.Offset = start;
    }

    public void Clear()
    {
        foreach (Label label in _shown) label.Object.Destroy();
        _shown.Clear();
        area.ContentLength = _length = 0;
    }

    Label Add(Label pattern, string text, float below)
    {
        Label label = pattern.Object.Copy(area.Content).GetComponent<Label>()!;
        label.Object.LocalPosition = pattern.Object.LocalPosition with { Y = -below };
        label.Text = text;
        label.Object.SetActive(true);
        label.Color = label.Color.WithAlpha(0);
        label.FadeTo(1, FadeTime).RealTime();
        _shown.Add(label);
        return label;
    }
}

/*
 * Finds out whether another text fits where a label stands, without changing the label. The
 * constructor measures the present text and looks up the panel behind it and the icons beside it.
 * FindMistakes then measures the new text on a twin and yields each way in which it does worse,
 * from letter size and box to window, panel, icons and neighbours. Measure does the layout and
 * turns it into a rectangle in the world, which the other methods compare.
 */
using System.Text.RegularExpressions;
using Figwick.Story;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.Labels;

/// <summary>
/// Tries other texts on a label. What the present text does is meant to be so: a word on a ribbon may hang over its edge. So a text is
/// wrong only where it does worse.
/// </summary>
sealed partial class FitTest
{
    /// <summary>In units; smaller letters can't be read.</summary>
    const float SmallestLetters = 8.8f, SmallestWhenShrunk = 11, MostShrunk = 0.55f;
    const float Margin = 3, NearestEdge = 1, Tolerance = 1.5f, IconTolerance = 5;

    readonly ShownLabel _label;
    readonly Surroundings _screen;
    readonly Measure _present;
    readonly SpriteRenderer? _panel;
    readonly List<SpriteRenderer> _icons = [];
    /// <summary>By a camera that shows the interface. Signs in the street only have their boxes.</summary>
    readonly bool _isFlat;

    public FitTest(ShownLabel label, Surroundings screen)
    {
        (_label, _screen, _isFlat) = (label, screen, label.Camera.FitsInterface);
        _present = new(label.Label, label.Text);
        if (!_isFlat || GrowsWithItsWords(label.Label)) return;
        _panel = screen.PanelOf(label, _present.Letters);
        if (_panel) _icons = screen.IconsBeside(label, _panel, _present.Letters);
    }

    /// <param name="language">That of the neighbours; without one they don't matter.</param>
    public IEnumerable<(string Mistake, string About)> FindMistakes(string text, Language? language)
    {
        // The label is still shrunk to nothing, and waits for its entrance.
        if (_isFlat && _present.Size < 1) yield break;
        var now = new Measure(_label.Label, text);
        if (IsTooSmall(now, text)) yield return ("is small", $"{now.Size:0.0} instead of {_present.Size:0.0}");
        if (now.LeavesBox) yield return ("leaves its box", $"{_label.Label.Box}");
        if (!_isFlat || GrowsWithItsWords(_label.Label)) yield break;

        float room = RoomBesides(now);
        // A text may come as near to the edge as 1, or as near as the present text if that is
        // nearer still. If the present one hangs out by 2, only hanging out by more is a mistake.
        if (room < MathF.Min(NearestEdge, RoomBesides(_present))) yield return ("leaves the window", $"by {-room:0.0}");
        if (_panel && ExcessOver(Surroundings.AreaOf(_panel), now.Letters) is > Tolerance and var excess)
            yield return ("leaves its panel", $"{_panel.Object.Path} by {excess:0.0}");
        foreach (SpriteRenderer icon in _icons)
            if (Surroundings.Overlap(Surroundings.AreaOf(icon), now.Letters) > IconTolerance) yield return ("covers", icon.Object.Path);
        if (language is null) yield break;
        foreach (ShownLabel other in _screen.NeighboursOf(_label))
            if (Meets(other, now.Letters, language.Value)) yield return ("runs into", $"{other.Path}: {other.Text}");
    }

    bool IsTooSmall(in Measure now, string text)
    {
        bool isMuchSmaller = now.Size < _present.Size * MostShrunk;
        if (!_isFlat) return isMuchSmaller;
        // The present text can't be smaller than itself, so it counts as smaller here and is
        // judged by its size alone.
        bool isSmaller = now.Size < _present.Size - 0.2f || text == _label.Text;
        // From 30 to 10 is a mistake, as 10 is under 11 and under 55% of 30, which is 16.5. From
        // 18 to 10 is none, as 55% of 18 is 9.9 and 10 is still above 8.8.
        return now.Size < SmallestLetters && isSmaller || now.Size < SmallestWhenShrunk && isMuchSmaller;
    }

    /// <summary>Its bubble is as large as the text needs.</summary>
    static bool GrowsWithItsWords(Label label) =>
        label.Object.GetComponentAbove<DialogueBubble>() || label.Object.GetComponentAbove<PopUpBubble>()
        || label.Object.GetComponentAbove<TutorialPopup>();

    bool Meets(ShownLabel other, Rect letters, Language language)
    {
        if (GrowsWithItsWords(other.Label)) return false;
        Rect theirs = new Measure(other.Label, Wording.All.Translate(other.Text, language) ?? other.Text).Letters;
        // Both texts are taken in the same language, and they only count as meeting if the present
        // ones don't overlap.
        return Surroundings.Overlap(theirs, letters) > Tolerance
            && Surroundings.Overlap(new Measure(other.Label, other.Text).Letters, _present.Letters) <= 0
            && !_screen.AreParted(_label, other, letters, theirs);
    }

    /// <summary>From the letters to the nearer side of the window.</summary>
    float RoomBesides(in Measure measure)
    {
        float left = _label.Camera.WorldToViewport(new(measure.Letters.X, 0, 0)).X;
        float right = _label.Camera.WorldToViewport(new(measure.Letters.Right, 0, 0)).X;
        return MathF.Min(left, 1 - right) * Screen.InterfaceWidth;
    }

    float ExcessOver(Rect area, Rect letters)
    {
        Rect present = _present.Letters;
        float left = Side(letters.X - area.X, present.X - area.X, Margin);
        float right = Side(area.Right - letters.Right, area.Right - present.Right, Margin);
        float below = Side(letters.Y - area.Y, present.Y - area.Y, 0), above = Side(area.Top - letters.Top, area.Top - present.Top, 0);
        return MathF.Max(MathF.Max(left, right), MathF.Max(below, above));

        // Positive if there is less room than the margin, or than the present text leaves if that
        // is less. With a margin of 3, 10 free at present and 1 with the new text, it is 2, which
        // is over the tolerance. From 4 over the edge to 5 over it is 1, which is not.
        static float Side(float free, float freeNow, float margin) => MathF.Min(margin, freeNow) - free;
    }

    /// <summary>Where the letters of a text would stand, in the world, and how large.</summary>
    readonly partial record struct Measure
    {
        /// <summary>The part of a line's height that its letters fill. The rest of the line is free.</summary>
        const float LetterHeight = 0.85f;

        public Measure(Label label, string text)
        {
            Label twin = TwinOf(label, text);
            Vector2 size = twin.TextSize;
            // The height of the lines tells the size after any shrinking: 48 for two lines with a
            // spacing of 1.2 makes 20. Size tags can make lines uneven, so then the label's own
            // size is taken.
            float letterSize = text.Contains("<size") ? label.Size : size.Y / twin.LineCount / label.LineSpacing;
            Matrix4x4 place = label.Object.ToWorld;
            Size = letterSize * Vector3.TransformNormal(Vector3.UnitY, place).Length();
            // A box side of 0 sets no limit.
            LeavesBox = label.Box.Y > 0 && size.Y > label.Box.Y + 1 || label.Box.X > 0 && size.X > label.Box.X + 1
                || CutsWords(label, text, letterSize);

            (float across, float up) = ((int)label.Align % 3 / 2f, (int)label.Align / 3 / 2f);
            float free = letterSize * (label.LineSpacing - LetterHeight) / 2;
            // The text spreads from the label's origin as its alignment says. Number 5 gives
            // across 1 and up 0.5, so the letters reach from -width to 0, and half the height up
            // and down.
            Vector3 low = Vector3.Transform(new(-size.X * across, -size.Y * up + free, 0), place);
            Vector3 high = Vector3.Transform(new(size.X * (1 - across), size.Y * (1 - up) - free, 0), place);
            (Vector3 min, Vector3 max) = (Vector3.Min(low, high), Vector3.Max(low, high));
            Letters = new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }

        public Rect Letters { get; }
        public float Size { get; }
        public bool LeavesBox { get; }

        /// <summary>
        /// A space or hyphen within a tag is no break: it has a &gt; ahead with no &lt; before
        /// that.
        /// </summary>
        [GeneratedRegex("[ -](?![^<]*>)")]
        private static partial Regex BetweenWords { get; }

        /// <summary>
        /// Has to copy each property that the layout depends on, or the measures no longer hold for
        /// the label.
        /// </summary>
        static Label TwinOf(Label label, string text) => new()
        {
            Text = text, IsPlain = label.IsPlain, Font = label.Font, Size = label.Size, Letters = label.Letters, Align = label.Align,
            LetterSpacing = label.LetterSpacing, LineSpacing = label.LineSpacing, Box = label.Box, Wraps = label.Wraps,
            FitsBox = label.FitsBox, SmallestSize = label.SmallestSize, LargestSize = label.LargestSize,
        };

        static bool CutsWords(Label label, string text, float letterSize)
        {
            // Chinese and Japanese lines can break between letters, so a long run isn't a cut
            // word. Korean syllables start at U+AC00 and are checked.
            if (label.Box.X <= 0 || !label.Wraps || text.Any(letter => letter is >= '\u2e80' and < '\uac00')) return false;
            Label words = TwinOf(label, BetweenWords.Replace(text, "\n"));
            (words.Box, words.FitsBox, words.Size) = (default, false, letterSize);
            // With each word on a line of its own and no box, the width is that of the widest word
            // at the size found. If that is more than the box, the word can't stay whole.
            return words.TextSize.X > label.Box.X + 0.5f;
        }
    }
}

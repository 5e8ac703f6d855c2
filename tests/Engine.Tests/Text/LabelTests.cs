/*
 * Checks how text is measured, broken into lines, split at its marks and painted. Most tests put a
 * Label into a scene through Show and read its bounds, lines and letter places straight after a
 * change, without a step of the game. Line breaking and painting are also tried one level below,
 * on TextLayout, MarkedText and TextPicture. The driver or content folder is made first in each
 * test.
 */
using SkiaSharp;

namespace Figwick.Engine.Tests;

public class LabelTests
{
    static Label Show(string text, float size = 20)
    {
        var label = new SceneObject("Label").AddComponent<Label>();
        label.Text = text;
        label.Size = size;
        return label;
    }

    [Fact]
    public void Bounds_follow_text_size_anchor_and_place_at_once()
    {
        using var game = new GameDriver();
        Label label = Show("24");
        Vector3 small = label.Bounds.Size;
        Assert.Equal(Vector3.Zero, label.Bounds.Center);

        // The doubled text must be twice as wide, with nothing but the property set in between.
        label.Text = "2424";
        Assert.Equal(small.X * 2, label.Bounds.Size.X, 0.1f);
        label.Size *= 3;
        Assert.Equal(small.Y * 3, label.Bounds.Size.Y, 0.1f);

        label.Align = AnchorPoint.UpperLeft;
        label.Object.LocalPosition = new(10, 20, 0);
        // The anchor names the corner of the text that stands on the object's place, with y
        // pointing up.
        Assert.Equal((10f, 20f), (label.Bounds.Min.X, label.Bounds.Max.Y));
        label.Align = AnchorPoint.LowerRight;
        Assert.Equal((10f, 20f), (label.Bounds.Max.X, label.Bounds.Min.Y));
    }

    [Fact]
    public void A_box_breaks_lines_or_shrinks_letters_but_no_word()
    {
        using var game = new GameDriver();
        Label label = Show("An extraordinary toy");
        label.Box = new(100, 30);
        // At a fixed size each of the three words needs a line of its own.
        Assert.Equal(3, label.LineCount);

        label.FitsBox = true;
        (label.SmallestSize, label.LargestSize) = (2, 40);
        // Smaller letters now make two lines, which must stay inside the box and still fill more
        // than half its width and most of its height.
        Vector3 size = label.Bounds.Size;
        Assert.Equal(2, label.LineCount);
        Assert.InRange(size.X, 50, 100);
        Assert.InRange(size.Y, 25, 30);

        // A single word is made smaller rather than broken.
        label.Text = "Extraordinary";
        Assert.Equal(1, label.LineCount);
        label.Text = "A";
        // The height of 30 stops the letter at a size of 25, line spacing included, although 40 is
        // allowed.
        Assert.Equal(25, label.PlaceOf(0).Height / label.LineSpacing, 0.5f);
    }

    /// <summary>
    /// Smallest and largest size are both 20, so the letters cannot give way and only the place of
    /// the break can change. The label is centred unless told otherwise.
    /// </summary>
    [Fact]
    public void A_centred_title_leaves_no_single_word_for_its_last_line()
    {
        using var game = new GameDriver();
        const string Title = "Derby du Tiroir du bas";
        Label label = Show(Title);
        (label.FitsBox, label.SmallestSize, label.LargestSize, label.Box) = (true, 20, 20, new(200, 60));
        Assert.Equal(2, label.LineCount);
        Assert.True(IsOnSecondLine("Tiroir"));

        label.Align = AnchorPoint.MiddleLeft;
        // Text aligned to the left fills its first line as far as it goes.
        Assert.False(IsOnSecondLine("Tiroir"));

        // A lower line has a smaller y.
        bool IsOnSecondLine(string word) => label.PlaceOf(Title.IndexOf(word)).Y < label.PlaceOf(0).Y;
    }

    [Fact]
    public void Lines_of_equal_length_leave_a_word_whole_behind_its_apostrophe()
    {
        using var game = new GameDriver();
        Label label = Show("Bouncer's Parasol");
        (label.FitsBox, label.SmallestSize, label.LargestSize, label.Box) = (true, 20, 20, new(150, 60));
        Assert.Equal(2, label.LineCount);
        // Letter 8 is the "s" behind the apostrophe; it must stand on the line of the first
        // letter.
        Assert.Equal(label.PlaceOf(0).Y, label.PlaceOf("Bouncer'".Length).Y);
    }

    /// <summary>
    /// The bars stand for line ends within a width of 215. A space at the break belongs to neither
    /// line. Closing marks do not begin a line and katakana words stay whole, while a long run of
    /// hiragana may be parted anywhere. A no-break space keeps the question mark with its word.
    /// </summary>
    [Theory]
    [InlineData("장난감에는 설명서가 3장이나 딸려 오죠.", "장난감에는 설명서가|3장이나 딸려 오죠.")]
    [InlineData("「ラーメン、だって！？」と、ドッグは言った。", "「ラーメン、|だって！？」と、|ドッグは言った。")]
    [InlineData("掲示板に、今日のミッションが出たよ！", "掲示板に、今日の|ミッションが出たよ！")]
    [InlineData("近日オープンのお店だよ、きっと", "近日オープンの|お店だよ、きっと")]
    [InlineData("こわいものなんてひとつもないのさ。", "こわいものなんてひと|つもないのさ。")]
    [InlineData("Mais quoi\u00a0? Tu le crois\u00a0!", "Mais quoi\u00a0? Tu le|crois\u00a0!")]
    public void Lines_end_where_a_reader_of_the_language_expects_it(string text, string lines)
    {
        using var game = new GameDriver();
        var layout = new TextLayout([new(text, null, null)], Font.Default, 20, 215, 0, 1.2f, 0);
        Assert.Equal(lines, string.Join('|', layout.Lines));
    }

    /// <summary>
    /// A colour that is not closed runs on until the next one. Names and numbers may have quotes or
    /// not. A picture that does not exist vanishes, but an unknown mark or a lone "&lt;" stays as
    /// text.
    /// </summary>
    [Theory]
    [InlineData("<color=#7ad5ff>Ann</color> wins", "Ann #7AD5FF| wins")]
    [InlineData("<color=red>5<color=\"white\">/20", "5 #FF333F|/20 #FFFFFF")]
    [InlineData("LVL<size=18>7</size>!", "LVL|7 18|!")]
    [InlineData("5<sprite name=\"coin\" tint=1> or <sprite index=0>", "5|coin tinted| or |coin")]
    [InlineData("<sprite name=nothing>a < b <b>c</b>", "a < b <b>c</b>")]
    public void Marks_change_colour_and_size_and_put_pictures_in(string text, string parts)
    {
        const string Sheet = """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="coin" viewBox="0 0 8 8" /></svg>""";
        using var content = new ContentFolder(("Sprites/gui.svg", Sheet));
        Assert.Equal(parts, string.Join('|', MarkedText.Split(text).Select(Describe)));
        // A plain label shows its marks as they are written, so every character counts.
        Assert.Equal(text.Length, new Label { IsPlain = true, Text = text }.CharacterCount);
        // Capitals must not spoil the marks: the count would change if they were no longer
        // understood.
        Assert.Equal(new Label { Text = text }.CharacterCount, new Label { Letters = LetterStyles.Capitals, Text = text }.CharacterCount);

        static string Describe(TextPart part) =>
            part.Text + part.Icon?.Name + (part.IsTinted ? " tinted" : "") + (part.Size is { } size ? $" {size}" : "")
            + (part.Color is { } color ? $" #{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}" : "");
    }

    [Fact]
    public void The_fonts_have_every_letter_that_the_game_speaks()
    {
        using var game = new GameDriver();
        string texts = string.Concat(Directory.GetFiles(Path.Combine(game.World.Settings.ContentFolder, "Texts"), "*.tsv").Select(File.ReadAllText));
        // Runes rather than chars, so that a letter made of two chars is looked up as one. Spaces
        // and control characters are skipped.
        IEnumerable<int> letters = texts.EnumerateRunes().Select(static rune => rune.Value).Where(static c => c > ' ').Distinct();
        // Compared as text, so that a failure shows the missing letters themselves.
        Assert.Equal("", string.Concat(letters.Where(static c => !Has(Font.Default.FaceOf(c), c)).Select(char.ConvertFromUtf32)));

        static bool Has(SKTypeface face, int character)
        {
            using var font = new SKFont(face);
            return font.ContainsGlyph(character);
        }
    }

    [Fact]
    public void The_picture_parts_the_faces_light_from_what_lies_behind()
    {
        using var game = new GameDriver();
        var layout = new TextLayout([new("I", new Color(1, 0.5f, 0), null)], Font.Default, 40, null, 0, 1.2f, 0);
        using var picture = new TextPicture();
        picture.Paint(layout, new TextStyle { OutlineColor = new(0, 0, 1) }, LetterStyles.Normal, Color.White, 1, 1);

        SKBitmap pixels = picture.Texture!.Pixels!;
        // The picture holds two halves of equal size. The upper one has what lies behind, and
        // black where the face covers it; the lower one has the face's own colour. The middle of
        // the layout, less the picture's place, is a point inside the "I".
        int x = (int)(layout.Size.X / 2 - picture.Place.X), y = (int)(layout.Size.Y / 2 - picture.Place.Y), below = pixels.Height / 2;
        Assert.Equal((SKColors.Black, new SKColor(255, 128, 0)), (pixels.GetPixel(x, y), pixels.GetPixel(x, y + below)));
        // Goes right until the face ends in the lower half; at the same spot the upper half must
        // show the outline.
        int edge = Enumerable.Range(x, 20).First(at => pixels.GetPixel(at, y + below).Alpha == 0);
        Assert.Equal(SKColors.Blue, pixels.GetPixel(edge, y));
    }
}

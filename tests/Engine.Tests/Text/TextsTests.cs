/*
 * Checks how texts are found by key, sheet and language, and how labels follow the language. Each
 * test lays out small sheets of tab-separated columns in a content folder. Texts.Language is a
 * static setting, so what a test expects before setting it is the English text.
 */
namespace Figwick.Engine.Tests;

public class TextsTests
{
    /// <summary>
    /// The sheets name their languages in different orders, so columns must be found by the first
    /// line and not by place. BACK ends before its Japanese column and TWO leaves it empty.
    /// </summary>
    static ContentFolder Content() => new(
        ("Texts/MENUS.tsv", "# notes\nkey\tEN\tJA\nBUY\tBuy {0} for {1}\t{1}で{0}を買う\nBACK\tBack\nTWO\tone\\ntwo\t\n"),
        ("Texts/GUI.tsv", "key\tJA\tEN\nBUY\t\tother\nHINT\t\tA hint\n"));

    /// <summary>
    /// The order of the sheets weighs more than the language: "GUI, MENUS" gives GUI's English
    /// "other" even in Japanese. A sheet that does not exist is passed over, and a key found
    /// nowhere is its own text. The Japanese text may turn the arguments round.
    /// </summary>
    [Theory]
    [InlineData("BUY", "MENUS,GUI", "Buy 3 for 5", "5で3を買う")]
    [InlineData("BUY", "GUI, MENUS", "other", "other")]
    [InlineData("BACK", "MENUS,GUI", "Back", "Back")]
    [InlineData("HINT", "NOSUCH,MENUS,GUI", "A hint", "A hint")]
    [InlineData("TWO", "MENUS", "one\ntwo", "one\ntwo")]
    [InlineData("HINT", "MENUS", "A hint", "A hint")]
    [InlineData("LOST", "MENUS", "LOST", "LOST")]
    public void The_first_sheet_with_the_key_gives_the_text_else_any_other_and_english_stands_in_for_a_language(
        string key, string sheets, string english, string japanese)
    {
        using var content = Content();
        Assert.Equal(english, Texts.Get(key, sheets, 3, 5));
        Texts.Language = Language.JA;
        Assert.Equal(japanese, Texts.Get(key, sheets, 3, 5));
    }

    [Fact]
    public void A_label_with_a_key_follows_the_language_and_so_does_its_copy()
    {
        using var content = Content();
        var label = new SceneObject("Buy").AddComponent<Label>();
        label.Key = "BUY";
        float before = label.Bounds.Size.X;
        // Copied before the language changes, so the copy must follow by itself.
        var copy = label.Object.Copy().GetComponent<Label>()!;

        Texts.Language = Language.JA;
        Assert.Equal(("{1}で{0}を買う", "{1}で{0}を買う"), (label.Text, copy.Text));
        Assert.NotEqual(before, label.Bounds.Size.X);

        // A text set by hand ends the tie to the key.
        label.Text = "Free";
        Texts.Language = Language.EN;
        Assert.Equal("Free", label.Text);
    }

    [Fact]
    public void A_language_may_have_pictures_and_capitals_of_its_own()
    {
        using var content = new ContentFolder(("Textures/TR/logo.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 4" />"""));
        Assert.Equal((null, "II"), (Texts.FindPicture("logo"), Texts.ToCapitals("iı")));
        Texts.Language = Language.TR;
        Assert.Equal(("logo", "İI"), (Texts.FindPicture("logo")?.Name, Texts.ToCapitals("iı")));
    }

    [Fact]
    public void Slips_in_a_sheet_are_told_with_their_line()
    {
        using var content = new ContentFolder(("Texts/GUI.tsv", "key\tEN\tXX\nA\ta\n\nA\tb\nB\t{0} {\tc\td\n"));
        Assert.Equal("a", Texts.Get("A", "GUI"));
        Assert.Equal(["Texts/GUI.tsv(1): there is no language \"XX\"", "Texts/GUI.tsv(4): there are two texts \"A\"",
            "Texts/GUI.tsv(5): \"B\" has more columns than the first line names"], content.Errors);
    }
}

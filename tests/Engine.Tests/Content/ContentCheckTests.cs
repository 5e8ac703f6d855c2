/*
 * Runs ContentCheck over small content folders and compares the mistakes it reports, with their
 * file and line, to the expected ones. The tests start from content that passes, _sound and often
 * Window, and break it by replacing a piece of text or adding a file. Sound_content_passes proves
 * that this start is free of mistakes, and the others rely on it, since many of them expect an
 * exact list. The line numbers in the expected messages count lines within these texts, so moving
 * a line here changes them.
 */
namespace Figwick.Engine.Tests;

public class ContentCheckTests
{
    /// <summary>
    /// The header names ten columns and HELLO fills ten cells. Each language keeps the mark {0}, so
    /// taking one piece out of the French cell breaks one rule at a time.
    /// </summary>
    const string Greeting =
        "key\tEN\tES\tFR\tIT\tJA\tKO\tPT\tRU\tTR\n" +
        "HELLO\tHi, {0}!\t¡Hola, {0}!\tSalut {0} !\tCiao, {0}!\t{0}!\t{0}!\tOi, {0}!\t{0}!\tSelam {0}!\n";

    /// <summary>
    /// One small file for each kind of content that Window refers to. The names interlock: Figure
    /// moves an object Ok and its glow, sends "gone" from death and "hit" from punch, and calls
    /// Panel.Press, all of which Window or the attributes on Panel's fields count on.
    /// </summary>
    static readonly (string Path, string Text)[] _sound =
    [
        ("Texts/GUI.tsv", Greeting),
        ("Sprites/gui.svg", """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="heart" viewBox="0 0 4 4"><path d="M0 0h4v4z"/></symbol></svg>"""),
        ("Audio/SFX/all.xml", """<Sounds><Sound name="coin">bell B5 .2s</Sound></Sounds>"""),
        ("Animations/Figure.xml", """
            <StateMachine call="Panel.Press">
              <State name="death"><AnimationEvent at="1" text="gone" /><curves>
                Ok at.x 0:1
                Ok glow 0:1
              </curves></State>
              <State name="punch"><AnimationEvent at="1" text="hit" /></State>
            </StateMachine>
            """),
        ("Data/Ruby.xml", "<Gem />"),
        ("Prefabs/Lamp.xml", "<Object><Lamp /></Object>"),
    ];

    const string Window = """
        <Object>
          <Animator states="Animations/Figure" />
          <SpriteRenderer sprite="gui/heart" />
          <Panel titleKey="HELLO" iconSprite="heart" soundPath="Audio/SFX/coin" closes="Panel.Press" body="Ok" attack="punch" confirm="Ok" prize="Data/Ruby" header="Ok" popup="Prefabs/Lamp" />
          <Object name="Ok"><Lamp glow="1" /><Animator states="Animations/Figure" /></Object>
        </Object>
        """;

    [Fact]
    public void Sound_content_passes()
    {
        using var content = new ContentFolder([.. _sound, ("Prefabs/Window.xml", Window)]);
        Assert.Empty(ContentCheck.Run(content.Settings));
    }

    /// <summary>
    /// Taking out only the French words leaves an empty cell, so the column count still fits.
    /// Taking out the tab with them leaves 9 cells under 10 headings, which is told as a missing
    /// column instead.
    /// </summary>
    [Theory]
    [InlineData("Salut {0} !", "", "has no text in FR")]
    [InlineData("Salut {0} !", "Salut !", "has other marks in FR than in English: {0}")]
    [InlineData("Salut {0} !\t", "", "has fewer columns than the first line names")]
    public void A_text_is_whole_in_every_language(string sound, string broken, string message)
    {
        using var content = new ContentFolder(("Texts/GUI.tsv", Greeting.Replace(sound, broken)));
        Assert.Equal($"Texts/GUI.tsv(2): \"HELLO\" {message}", Assert.Single(ContentCheck.Run(content.Settings)));
    }

    [Theory]
    [InlineData("<Lamp ", "<Lmap ", 5, "there is no component \"Lmap\" (did you mean \"Lamp\"?)")]
    [InlineData("glow=", "glwo=", 5, "Lamp has no \"glwo\" (did you mean \"glow\"?)")]
    [InlineData("glow=\"1\"", "glow=\"bright\"", 5, "\"bright\" is not what glow takes: a number")]
    [InlineData("glow=\"1\"", "glow=\"1e99\"", 5, "\"1e99\" is not what glow takes: a number")]
    [InlineData("confirm=\"Ok\"", "confirm=\"Okay\"", 4, "there is no object \"Okay\" in this file")]
    [InlineData("confirm=\"Ok\"", "confirm=\"Window\"", 4, "\"Window\" has no Lamp")]
    [InlineData("Data/Ruby", "Data/Rubi", 4, "there is no Gem \"Data/Rubi\" (did you mean \"Ruby\"?)")]
    [InlineData("Data/Ruby", "Prefabs/Lamp", 4, "\"Prefabs/Lamp\" is a prefab without a Gem")]
    [InlineData("gui/heart", "gui/haert", 3, "haert")]
    [InlineData("iconSprite=\"heart\"", "iconSprite=\"haert\"", 4, "no collection has the sprite \"haert\"")]
    [InlineData("SFX/coin", "SFX/coyn", 4, "\"Audio/SFX/coyn\" leads nowhere")]
    [InlineData("prize=\"Data/Ruby\"", "", 4, "Panel needs \"prize\"")]
    [InlineData("HELLO", "HELO", 4, "no sheet has the text \"HELO\"")]
    [InlineData("HELLO", "HELLO_YOU", 4, "others that begin with \"HELLO\" are in Texts/GUI.tsv")]
    [InlineData("Panel.Press", "Panel.Push", 4, "Panel has no operation \"Push\"")]
    [InlineData("Panel.Press", "Panel.Fold", 4, "Panel.Fold doesn't take the InterfaceItem that it gets")]
    [InlineData("attack=\"punch\"", "attack=\"death\"", 4, "the state \"death\" of Figure never sends \"hit\"")]
    [InlineData("</Object>\n</Object>", "</Object>", 5, "not closed")]
    [InlineData(Window, "", 1, "missing")]
    [InlineData("  <SpriteRenderer", "  The heart: -->\n  <SpriteRenderer", 3, "nobody reads the text \"The heart: -->\" here")]
    public void A_mistake_in_a_prefab_is_found(string right, string wrong, int line, string message)
    {
        using var content = new ContentFolder([.. _sound, ("Prefabs/Window.xml", Window.Replace(right, wrong))]);
        // Only the first mistake is looked at, so a slip may bring others after it without failing
        // the test.
        string mistake = ContentCheck.Run(content.Settings)[0];
        Assert.StartsWith($"Prefabs/Window.xml({line}): ", mistake);
        Assert.Contains(message, mistake);
    }

    /// <summary>
    /// A slip in Figure is told where it does harm. An event that no longer sends "gone" is a
    /// mistake of Window's Panel, whose body must send it from death, while a broken curve, state
    /// or call is told in Figure.xml itself.
    /// </summary>
    [Theory]
    [InlineData("text=\"gone\"", "text=\"gnoe\"", "Prefabs/Window.xml(4): the state \"death\" of Figure never sends \"gone\"")]
    [InlineData("call=\"Panel.Press\"", "", "Animations/Figure.xml(2): this event calls no operation")]
    [InlineData("name=\"punch\"", "name=\"punch\" next=\"idle\"", "Animations/Figure.xml(6): there is no state \"idle\"")]
    [InlineData("name=\"punch\"", "name=\"death\"", "Animations/Figure.xml(6): there is a state \"death\" before this one")]
    [InlineData("name=\"punch\"", "", "Animations/Figure.xml(6): a state needs a name")]
    [InlineData("Ok glow", "Ok glwo", "Animations/Figure.xml(4): \"Ok glwo 0:1\": nobody who plays it has \"Ok\" with \"glwo\"")]
    [InlineData("glow 0:1", "glow 0:much", "Animations/Figure.xml(4): \"Ok glow 0:much\": its values are no numbers")]
    public void A_mistake_in_an_animation_is_found(string right, string wrong, string message)
    {
        using var content = new ContentFolder([.. _sound, ("Prefabs/Window.xml", Window)]);
        // The constructor has already written the sound Figure.xml, and this second Write replaces
        // it before the check reads the folder.
        content.Write("Animations/Figure.xml", _sound.Single(file => file.Path == "Animations/Figure.xml").Text.Replace(right, wrong));
        Assert.Contains(ContentCheck.Run(content.Settings), mistake => mistake.StartsWith(message));
    }

    /// <summary>
    /// In the last row tree uses leaf and leaf uses tree. Both links close the circle, so each is
    /// told at the line of its own use, and the exact comparison also fixes their order.
    /// </summary>
    [Theory]
    [InlineData(" xmlns=\"http://www.w3.org/2000/svg\"", "", "Sprites/plants.svg(1): Sprites stand in <svg xmlns=\"http://www.w3.org/2000/svg\"> Line 1, position 2.")]
    [InlineData("#leaf", "#twig", "Sprites/plants.svg(2): nothing here has the id \"twig\"")]
    [InlineData("<path />", "<use href=\"#tree\" />",
        "Sprites/plants.svg(2): \"leaf\" would be a part of itself", "Sprites/plants.svg(3): \"tree\" would be a part of itself")]
    public void A_drawing_that_uses_what_is_missing_or_itself_is_found(string right, string wrong, params string[] mistakes)
    {
        const string Plants = """
            <svg xmlns="http://www.w3.org/2000/svg">
              <symbol id="tree" viewBox="0 0 4 4"><use href="#leaf" /></symbol>
              <symbol id="leaf" viewBox="0 0 4 4"><path /></symbol>
            </svg>
            """;
        using var content = new ContentFolder([.. _sound, ("Sprites/plants.svg", Plants.Replace(right, wrong))]);
        Assert.Equal(mistakes, ContentCheck.Run(content.Settings));
    }

    [Theory]
    [InlineData("Icon.svg", "<svg", "Icon.svg(1): ")]
    [InlineData("Textures/Wall.svg", "<svg />", "Textures/Wall.svg(1): A picture needs a viewBox")]
    [InlineData("Fonts/Main.xml", "<Font files=\"Lost.ttf\" />", "Fonts/Main.xml(1): \"Lost.ttf\" is missing, or no font")]
    public void A_picture_or_font_that_nobody_can_read_is_found(string file, string text, string message)
    {
        using var content = new ContentFolder([.. _sound, (file, text)]);
        Assert.StartsWith(message, Assert.Single(ContentCheck.Run(content.Settings)));
    }

    /// <summary>
    /// Window gives no prize here. That is no mistake as long as the prefab that uses it gives one.
    /// Otherwise the message points at the Panel in Window and names Shop as the user that left the
    /// gap.
    /// </summary>
    [Theory]
    [InlineData("prize=\"Data/Ruby\"")]
    [InlineData("", "Prefabs/Window.xml(4): Panel needs \"prize\", and Prefabs/Shop.xml(1), which uses it, gives none")]
    public void What_a_prefab_leaves_open_is_given_by_those_who_use_it(string given, params string[] mistakes)
    {
        using var content = new ContentFolder(
            [.. _sound, ("Prefabs/Window.xml", Window.Replace("prize=\"Data/Ruby\"", "")), ("Prefabs/Shop.xml", $"<Use prefab=\"Prefabs/Window\" {given} />")]);
        Assert.Equal(mistakes, ContentCheck.Run(content.Settings));
    }

    /// <summary>
    /// Kit has the uid 7 and is a Cat. A second 7 is told in Rex with 8 as the free number, a
    /// second Cat leaves the kind Dog without a record, and a Dog must have a squeak that exists
    /// under Audio/SFX/, while Kit as a Cat needs none.
    /// </summary>
    [Theory]
    [InlineData("<Pet uid=\"7\" kind=\"Dog\" squeak=\"coin\" />", "Data/Rex.xml(1): Data/Kit.xml(1) has the uid \"7\" too; 8 is free")]
    [InlineData("<Pet uid=\"8\" kind=\"Cat\" />", "Data/Kit.xml(1): there is no Pet with the kind Dog")]
    [InlineData("<Pet uid=\"8\" kind=\"Dog\" />", "Data/Rex.xml(1): Pet needs \"squeak\" with Dog")]
    [InlineData("<Pet uid=\"8\" kind=\"Dog\" squeak=\"cion\" />", "Data/Rex.xml(1): there is no \"Audio/SFX/cion\"")]
    public void A_record_has_what_its_kind_needs_and_a_key_of_its_own(string second, string message)
    {
        using var content = new ContentFolder([.. _sound, ("Data/Kit.xml", "<Pet uid=\"7\" kind=\"Cat\" />"), ("Data/Rex.xml", second)]);
        Assert.Contains(message, ContentCheck.Run(content.Settings));
    }

    /// <summary>
    /// giftReward starts at -1 in BigOffer, so that one value may also be written, while -2 may
    /// not. A price has no such exception.
    /// </summary>
    [Theory]
    [InlineData("price=\"-1\"", "Data/Deal.xml(1): price can't be below 0")]
    [InlineData("giftReward=\"-1\"")]
    [InlineData("giftReward=\"-2\"", "Data/Deal.xml(1): giftReward can't be below 0")]
    public void Nothing_costs_or_gives_less_than_0_but_minus_1_may_be_none(string written, params string[] mistakes)
    {
        using var content = new ContentFolder([.. _sound, ("Data/Deal.xml", $"<Gem><offers><BigOffer {written} /></offers></Gem>")]);
        Assert.Equal(mistakes, ContentCheck.Run(content.Settings));
    }

    [Fact]
    public void A_misspelt_joint_is_found_though_its_model_is_photographed()
    {
        // Doll plays Figure but calls its part Oj, and the portrait asks for Oj as well, which
        // must not count as a use that excuses the name. Window plays Figure with a proper Ok, so
        // the curves themselves find their object and Oj is the only mistake left.
        using var content = new ContentFolder(
        [
            .. _sound, ("Prefabs/Window.xml", Window),
            ("Sprites/portraits.svg", """
                <svg xmlns="http://www.w3.org/2000/svg"><symbol id="doll" viewBox="0 0 4 4" data-photo="Prefabs/Doll" data-part="Oj" /></svg>
                """),
            ("Prefabs/Doll.xml", "<Object>\n<Animator states=\"Animations/Figure\" />\n<Object name=\"Oj\" />\n</Object>"),
        ]);
        Assert.Equal("Prefabs/Doll.xml(3): no animation moves \"Oj\" (did you mean \"Ok\"?)", Assert.Single(ContentCheck.Run(content.Settings)));
    }

    /// <summary>
    /// Without animators of their own, Left/Ok and Right/Ok both answer to the outer one, and each
    /// of Figure's two curves for Ok is ambiguous, which makes 2 mistakes. With an Animator on Left
    /// and Right, each has a single Ok below it, and the outer one no longer counts them.
    /// </summary>
    [Theory]
    [InlineData("", 2)]
    [InlineData("<Animator states=\"Animations/Figure\" />", 0)]
    public void A_curve_says_which_object_it_means_unless_each_moves_by_itself(string animator, int mistakes)
    {
        // The last closing tag belongs to Left or Right, which the text below opens around each
        // side.
        string side = $"{animator}<Object name=\"Ok\"><Lamp /></Object></Object>";
        using var content = new ContentFolder(
        [
            .. _sound,
            ("Prefabs/Row.xml", $"<Object><Animator states=\"Animations/Figure\" /><Object name=\"Left\">{side}<Object name=\"Right\">{side}</Object>"),
        ]);
        const string Told = "several objects are called \"Ok\" (Row/Left/Ok, Row/Right/Ok)";
        Assert.Equal(mistakes, ContentCheck.Run(content.Settings).Count(static mistake => mistake.Contains(Told)));
    }

    [Fact]
    public void Two_prefabs_of_one_name_are_found()
    {
        // Neither folder nor case sets the two names apart. The second file lies in GUI so that
        // both can exist where the file system ignores case.
        using var content = new ContentFolder([.. _sound, ("Prefabs/GUI/lamp.xml", "<Object />")]);
        Assert.Equal("Prefabs/Lamp.xml(1): there is another prefab \"lamp\": Prefabs/GUI/lamp.xml", Assert.Single(ContentCheck.Run(content.Settings)));
    }
}

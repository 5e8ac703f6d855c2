/*
 * Covers how content becomes objects at run time: records and prefabs loaded through Resources,
 * copies of objects, operations called by name, scenes, and the preferences kept between runs.
 * Each test first makes a ContentFolder, whose World the static classes such as Resources, Scenes
 * and Preferences then work on. Mistakes in content don't throw here but are logged, so the tests
 * read content.Errors next to the results. What is put off, such as a release or writing the
 * preferences, needs World.Step before it can be seen.
 */
using System.Runtime.CompilerServices;

namespace Figwick.Engine.Tests;

public class ContentTests
{
    const string Button = """
        <Object layer="UI"><Lamp label="ok" glow="0.5" /><Object name="Icon" at="1 2 3"><Lamp label="icon" /></Object></Object>
        """;

    /// <summary>
    /// Amber shows that folders below count too. Box is passed over because it holds a prefab, and
    /// Opal because it lies outside Data/Gems.
    /// </summary>
    [Fact]
    public void A_folder_gives_all_its_records_of_one_class()
    {
        using var content = new ContentFolder(
            ("Data/Gems/Ruby.xml", "<RareGem />"), ("Data/Gems/Old/Amber.xml", "<RareGem />"),
            ("Data/Gems/Box.xml", Button), ("Data/Opal.xml", "<RareGem />"));

        List<RareGem> gems = Resources.LoadAll<RareGem>("Data/Gems");

        Assert.Equal([Resources.Load<RareGem>("Data/Gems/Old/Amber")!, Resources.Load<RareGem>("Data/Gems/Ruby")!], gems);
        Assert.Empty(Resources.LoadAll<RareGem>("Data/Nowhere"));
        Assert.Empty(content.Errors);
    }

    /// <summary>
    /// Window uses the same Button prefab several times and changes it in a different way each
    /// time, by attributes on Use, by Change with a path, or by components inside Use. An attribute
    /// that the object itself doesn't have, such as label, goes to the component that does.
    /// </summary>
    [Fact]
    public void A_prefab_fills_fields_and_finds_what_it_refers_to()
    {
        using var content = new ContentFolder(
            ("Prefabs/Button.xml", Button),
            ("Data/Ruby.xml", """<RareGem worth="9" shine="0.5" next="Data/Ruby" tags="red|very hard"><BigOffer price="3" steps="1 2 3" /><Offer text="last" /></RareGem>"""),
            ("Prefabs/TwoLamps.xml", """<Use prefab="Prefabs/Button" label="first"><Lamp /><Lamp label="second" /></Use>"""),
            ("Prefabs/Window.xml", """
                <Object tag="Player" turn="0 0 90" scale="2">
                  <Panel header="Header" confirm="Confirm" spare="Right.Icon" prize="Data/Ruby" popup="Prefabs/Button" lamps="Confirm Left.Icon">
                    <offers><BigOffer price="4" /><Offer price="5" /></offers>
                    <margins right="8" />
                  </Panel>
                  <Object name="Header"><Lamp color="#FF000080" span="0.5 2" seen="UI Pickup" mood="Angry" /></Object>
                  <Use prefab="Prefabs/Button" name="Confirm" at="0 -60" label="sure" />
                  <Use prefab="Prefabs/Button" name="Left"><Change path="Icon" active="false"><Lamp label="changed" /></Change></Use>
                  <Use prefab="Prefabs/Button" name="Right"><Lamp glow="7" /><Panel confirm="Icon" /><Object name="More" /></Use>
                  <Use prefab="Prefabs/TwoLamps"><Lamp glow="0" /><Lamp glow="0.75" /></Use>
                </Object>
                """));

        SceneObject window = Resources.Load<SceneObject>("Prefabs/Window")!;
        Panel panel = window.GetComponent<Panel>()!;

        Assert.Empty(content.Errors);
        Assert.Equal(("Window", "Player", 2f), (window.Name, window.Tag, window.LocalScale.X));
        Assert.Same(window.FindChild("Header"), panel.header);
        Assert.Same(window.FindChild("Confirm"), panel.confirm.Object);
        // Content writes the path with a dot, Right.Icon, where FindChild takes a slash.
        Assert.Same(window.FindChild("Right/Icon"), panel.spare!.Object);
        Assert.Equal(["sure", "changed"], panel.lamps.Select(lamp => lamp.label));
        Assert.Same(Resources.Load<SceneObject>("Prefabs/Button"), panel.popup);
        // The written offers take the place of the one with price 7 that Panel starts with.
        Assert.Equal([4, 5], panel.offers.Select(offer => offer.price));
        // Only right is written, so left keeps the 1 it starts with.
        Assert.Equal((1, 8), (panel.margins.left, panel.margins.right));
        Assert.Equal(new Vector3(0, -60, 0), panel.confirm.Object.LocalPosition);
        Assert.Equal((Layer.Default, Layer.UI), (panel.header.Layer, panel.confirm.Object.Layer));

        Lamp lamp = panel.header.GetComponent<Lamp>()!;
        // The last two digits of the colour are its alpha: 80 in hexadecimal is 128, so 128 / 255.
        Assert.Equal((new Color(1, 0, 0, 128 / 255f), new Span2(0.5f, 2), LayerMask.Of(Layer.UI, Layer.Pickup), Mood.Angry), (lamp.color, lamp.span, lamp.seen, lamp.mood));

        SceneObject right = window.FindChild("Right")!;
        // A Lamp inside Use changes the one that Button already has, so the label stays "ok". The
        // written glow of 7 goes through the property, which clamps it to 1.
        Assert.Equal(("ok", 1f), (right.GetComponent<Lamp>()!.label, right.GetComponent<Lamp>()!.glow));
        // Window has a Left/Icon as well, but a Panel added inside Use looks for "Icon" from the
        // object it stands on.
        Assert.Same(right.FindChild("Icon"), right.GetComponent<Panel>()!.confirm.Object);
        Assert.NotNull(right.FindChild("More"));
        Assert.False(window.FindChild("Left/Icon")!.IsActive);

        // Several components of one class are matched by their order. In TwoLamps the first Lamp
        // meets Button's and the second is new, and the two in Window then change these same two.
        Assert.Equal([("first", 0f), ("second", 0.75f)], window.FindChild("TwoLamps")!.Components.Cast<Lamp>().Select(one => (one.label, one.glow)));

        var ruby = (RareGem)panel.prize;
        Assert.Same(ruby, Resources.Load<Gem>("Data/Ruby"));
        // Ruby names itself as next, so the reference has to lead to the very record that is still
        // being read.
        Assert.Same(ruby, ruby.next);
        Assert.Equal(("Ruby", 9, 0.5f), (ruby.Name, ruby.worth, ruby.shine));
        Assert.Equal(["red", "very hard"], ruby.tags);
        Assert.Equal([1, 2, 3], ((BigOffer)ruby.offers[0]).steps);
        Assert.Equal("last", ruby.offers[1].text);
    }

    /// <summary>
    /// References to objects inside the original must lead to their counterparts in the copy, while
    /// those to objects outside it and to resources stay as they are.
    /// </summary>
    [Fact]
    public void A_copy_has_present_values_and_its_own_insides()
    {
        using var content = new ContentFolder(("Data/Ruby.xml", "<Gem />"));
        var original = new SceneObject("Window");
        var header = new SceneObject("Header", original);
        var outside = new SceneObject("Outside");
        var lamp = header.AddComponent<Lamp>();
        lamp.glow = 0.25f;
        lamp.secret = "kept";
        lamp.Wear();
        var panel = original.AddComponent<Panel>();
        (panel.header, panel.confirm, panel.popup, panel.prize) = (header, lamp, outside, Resources.Load<Gem>("Data/Ruby")!);
        panel.lamps = [lamp];
        panel.margins.left = 30;
        // Without a listener on the original, the 0 listeners expected of each copy would prove
        // nothing.
        panel.Closed += () => { };

        // After some copies of a prefab the engine takes a quicker way to copy it, which must give the same.
        for (int i = 0; i < 12; i++)
        {
            Panel copy = original.Copy().GetComponent<Panel>()!;
            Lamp copiedLamp = copy.Object.FindChild("Header")!.GetComponent<Lamp>()!;

            Assert.Equal("Window", copy.Object.Name);
            Assert.Same(copiedLamp.Object, copy.header);
            Assert.Same(copiedLamp, copy.confirm);
            Assert.Same(copiedLamp, Assert.Single(copy.lamps));
            Assert.Same(outside, copy.popup);
            Assert.Same(panel.prize, copy.prize);
            // glow is carried over, but secret is marked NotContent and state has a private
            // setter, so both start afresh although the original has "kept" and 1.
            Assert.Equal((0.25f, "", 0), (copiedLamp.glow, copiedLamp.secret, copiedLamp.state));
            Assert.Equal((30, 7, 0), (copy.margins.left, copy.offers[0].price, copy.Listeners));
            // Changing the copy and then reading the original shows that the margins and offers
            // are not shared.
            copy.margins.left = copy.offers[0].price = 0;
            Assert.Equal((30, 7), (panel.margins.left, panel.offers[0].price));
            // What nobody has set, each works out from its own values.
            copiedLamp.glow = 1;
            // reach was never set, so it is glow * 10. Had the copy taken over the original's
            // result as a value, this would still be 2.5.
            Assert.Equal(10, copiedLamp.reach);
        }
    }

    [Fact]
    public void An_operation_is_found_on_the_object_then_above_then_in_the_scene()
    {
        using var content = new ContentFolder();
        var far = new SceneObject("Far").AddComponent<Panel>();
        var parent = new SceneObject("Parent").AddComponent<Panel>();
        var child = new SceneObject("Child", parent.Object);

        Assert.True(Operation.Call(child, "Panel.Press", "twice"));
        Assert.True(Operation.Call(new SceneObject("Elsewhere"), "Panel.Press"));
        Assert.False(Operation.Call(child, "Panel.Pres"));
        Assert.False(Operation.Call(child, "Lamp.Wear"));

        // The child has no Panel, so its parent takes the call, and "twice" counts 2. Elsewhere
        // has neither a Panel nor a parent, so the search goes on to the scene and Far gets 1. The
        // two failed calls add nothing.
        Assert.Equal((2, 1), (parent.presses, far.presses));
        Assert.Contains(content.Errors, line => line.Contains("did you mean \"Press\""));
    }

    [Fact]
    public void A_mistake_costs_what_it_concerns_and_no_more()
    {
        using var content = new ContentFolder(
            ("Scenes/City.xml", """
                <Scene>
                  <Object name="Lamp">
                    <Lmap />
                    <Lamp glow="dim" label="still here" confirm="Nobody" />
                    <Use prefab="Prefabs/Gone" />
                  </Object>
                  <Use prefab="Prefabs/Circle" />
                </Scene>
                """),
            ("Prefabs/Circle.xml", """<Object><Lamp /><Use prefab="Prefabs/Round" /></Object>"""),
            ("Prefabs/Round.xml", """<Use prefab="Prefabs/Circle" />"""));
        Scenes.Load("City");
        content.World.Step(0.1);

        Assert.Equal(("City", "still here"), (Scenes.ActiveName, SceneObject.Find("Lamp")!.GetComponent<Lamp>()!.label));
        Assert.NotNull(SceneObject.Find("Circle"));
        Assert.Equal([3, 4, 4, 5], content.Errors.Where(line => line.StartsWith("Scenes/City.xml(")).Select(line => line["Scenes/City.xml(".Length] - '0').Order());
        // Circle uses Round, which uses Circle again. Only the use that closes the circle is
        // dropped, so Circle itself still appears in the scene.
        Assert.Contains(content.Errors, line => line.StartsWith("Prefabs/Round.xml(1): \"Prefabs/Circle\" would be a part of itself"));
        Assert.Null(Resources.Load<SceneObject>("../secret"));
        Assert.IsType<BigOffer>(Resources.Make<Offer>("BigOffer"));
        // Gem is a known class but no Offer, so nothing is made.
        Assert.Null(Resources.Make<Offer>("Gem"));
    }

    /// <summary>
    /// Both files are rewritten after the first load, so a worth of 2 proves that Opal was read
    /// again. Ruby is still held by a local that is used after the release, and must stay the same
    /// object.
    /// </summary>
    [Fact]
    public void Only_what_is_used_outlives_a_release()
    {
        using var content = new ContentFolder(("Data/Ruby.xml", "<Gem worth=\"1\" />"), ("Data/Opal.xml", "<Gem worth=\"1\" />"));
        Gem ruby = Resources.Load<Gem>("Data/Ruby")!;
        LoadAndForget();
        content.Write("Data/Ruby.xml", "<Gem worth=\"2\" />");
        content.Write("Data/Opal.xml", "<Gem worth=\"2\" />");

        Resources.ReleaseUnused();
        content.World.Step(0.1);

        Assert.Same(ruby, Resources.Load<Gem>("Data/Ruby"));
        Assert.Equal(2, Resources.Load<Gem>("Data/Opal")!.worth);

        // Loads Opal in a frame of its own that is gone before the release. Inlined, it could
        // leave a reference in the test's frame and keep Opal alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void LoadAndForget() => Assert.Equal(1, Resources.Load<Gem>("Data/Opal")!.worth);
    }

    [Fact]
    public void Preferences_outlive_the_run_and_a_damaged_file()
    {
        using var content = new ContentFolder();
        Preferences.SetInt("steps", -3);
        Preferences.SetFloat("volume", 0.25f);
        Preferences.SetString("skin", "a \"b\"\n");
        content.World.Step(0.1);
        // The step before may still count as one with a change, and writing waits for a step
        // without any.
        content.World.Step(0.1);
        using (new World(content.Settings))
        {
            Assert.Equal((-3, 0.25f, "a \"b\"\n", 7), (Preferences.GetInt("steps"), Preferences.GetFloat("volume"), Preferences.GetString("skin"), Preferences.GetInt("other", 7)));
            Preferences.DeleteAll();
            Assert.False(Preferences.HasKey("steps"));
        }
        string file = Directory.GetFiles(content.Settings.DataFolder).Single();
        // Cut off in the middle of a value, the file can't be read, and the next World has to
        // start with no preferences instead of failing.
        File.WriteAllText(file, "{ \"steps\": ");
        using (new World(content.Settings)) Assert.False(Preferences.HasKey("steps"));
    }

    [Fact]
    public void Preferences_wait_until_a_volume_rests_and_are_refused_once()
    {
        using var content = new ContentFolder();
        // Where a file stands, no folder can be made.
        File.WriteAllText(content.Settings.DataFolder, "");
        for (int i = 0; i < 5; i++)
        {
            Preferences.SetInt("volume", i);
            content.World.Step(0.1);
        }
        // Each step so far came with a new value, so no write was tried and none could fail.
        Assert.Empty(content.Errors);
        for (int i = 0; i < 5; i++) content.World.Step(0.1);
        // Five quiet steps give one error, so the refusal is not repeated at every step.
        Assert.StartsWith("The preferences can't be written", Assert.Single(content.Errors));

        File.Delete(content.Settings.DataFolder);
        // Closing the World writes what is still waiting, now that the folder can be made.
        // ContentFolder closes it again at the end of the test, so a second Dispose must do no
        // harm.
        content.World.Dispose();
        using (new World(content.Settings)) Assert.Equal(4, Preferences.GetInt("volume"));
    }
}

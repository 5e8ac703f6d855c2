using Figwick.City;
using Figwick.Core;

namespace Figwick.Game.Tests.City;

/// <summary>A town of two blocks, in a content folder of its own.</summary>
public sealed class LayoutTests : IDisposable
{
    const string Streets = """
        <Street name="Low" line="0 0, 30 0" />
        <Street name="High" line="0 10, 30 10" />
        <Street name="West" line="0 0, 0 10" />
        <Street name="Middle" line="20 .8, 20 14" />
        <Street name="East" line="30 0, 30 10" />
        """;

    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;
    GameDriver? _game;

    WorldSettings Settings => new() { ContentFolder = _folder, DataFolder = _folder, Game = [typeof(GameManager).Assembly] };

    public void Dispose()
    {
        _game?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Streets_meet_where_they_cross_or_nearly_touch_and_lead_both_ways()
    {
        Load("");
        Assert.Equal(["High 20", "Low 0", "Low 30"], Neighbours("Low 20"));
        Assert.Equal(["High 0", "High 30", "Low 20", "Middle 14"], Neighbours("High 20"));
        Assert.Equal(["High 20"], Neighbours("Middle 14"));
    }

    [Theory]
    [InlineData("Low 7", 7, 0)]
    [InlineData("Low 7 south", 7, -1.8f)]
    [InlineData("Low 7 north lot", 7, 4.1f)]
    [InlineData("Middle 5 west", 18.2f, 5)]
    [InlineData("Shop", 12, 4.1f)]
    [InlineData("Shop road", 12, 0)]
    [InlineData("Shop -3 south", 9, -1.8f)]
    public void An_address_is_so_far_along_a_street_and_to_one_side(string address, float x, float z)
    {
        Load($"""<Object name="Baker"><Spot on="{address}" /></Object><Object name="Shop"><Spot on="Low 12 north lot" /></Object>""");
        Assert.Equal(0, Vector2.Distance(new(x, z), Town.ToPlan(SceneObject.Find("Baker")!.Position)), 1e-3f);
    }

    [Fact]
    public void Nodes_of_spots_are_woven_into_their_street_and_never_share_a_place()
    {
        Load("""
            <Object name="Tape"><Spot on="Low 5" /><PathNode /></Object>
            <Object name="Baker"><Spot on="Low 5 south" /><Object name="Stop"><PathNode /></Object></Object>
            <Object name="Shop"><Spot on="Low 12 north lot" node="Door" /></Object>
            """);
        Assert.Equal(["Low 0", "Stop"], Neighbours("Tape"));
        Assert.InRange(Node("Tape").GetDistanceToConnectedNode(Node("Stop")), 0.1f, 0.2f);
        Assert.Equal(["Door", "Low 20", "Stop"], Neighbours("Low 12"));
        SceneObject.Find("Baker")!.SetActive(false);
        Assert.True(Node("Stop").IsActiveAndEnabled);
    }

    [Fact]
    public void Houses_line_the_south_of_each_block_and_make_room_for_what_is_placed()
    {
        Load("""<Object name="Shop" scale=".15"><Footprint size="5 3" /><Spot on="Low 10 north lot" /></Object>""");
        Vector2[] houses = [.. SceneObject.Find("Houses")!.Children.Select(static house => Town.ToPlan(house.Position))];
        Assert.All(houses, static house => Assert.Equal(Street.Frontage + 1, house.Y, 1e-3f));
        Assert.Equal((2, 0, 2, 2), (Between(2.5f, 6.5f), Between(6.5f, 13.5f), Between(13.5f, 17.5f), Between(22.5f, 27.5f)));
        Assert.Equal(6, houses.Length);

        int Between(float west, float east) => houses.Count(house => house.X >= west && house.X < east);
    }

    [Theory]
    [InlineData(10, 5, TapSurfaceType.City)]
    [InlineData(25, 5, TapSurfaceType.Water)]
    [InlineData(25, 0, TapSurfaceType.City)]
    public void A_tap_meets_the_kind_of_ground_that_is_there(float x, float z, TapSurfaceType expected)
    {
        Load("", """<SpecialBlock at="25 5" surface="Water" houses="" />""");
        RayHit? hit = Query.FirstHit(new(Town.ToWorld(new(x, z), 5), -Vector3.UnitY), layers: LayerMask.Of(Layer.TapSurface));
        Assert.Equal(expected, hit?.Object.GetComponent<TapSurface>()?.surfaceType);
    }

    [Theory]
    [InlineData("""<Object><Spot on="Lov 5" /></Object>""", "no street or place \"Lov\" (did you mean \"Low\"?)")]
    [InlineData("""<Object><Spot on="Low 35" /></Object>""", "Low runs from 0 to 30")]
    [InlineData("""<Object><Spot on="Low 5 east" /></Object>""", "Low has no east side")]
    [InlineData("""<Object name="Door"><PathNode /></Object>""", "\"Door\" can't be reached")]
    [InlineData("""<Object name="Slide"><PathNode connectedNodes="Start" /></Object>""", "no way leads back from \"Start\" to \"Slide\"")]
    [InlineData("""<Object><Spot on="Low 5" /><PathNode loadScene="true" loadSceneName="Town" startAtNodeNamed="Hall" /></Object>""",
        "leads to \"Hall\"")]
    public void The_content_check_finds_what_would_strand_the_hero(string things, string mistake) =>
        Assert.Contains(Check(things), found => found.Contains(mistake));

    [Theory]
    [InlineData("7.5", true)]
    [InlineData("7.7", false)]
    public void The_content_check_finds_districts_that_overlap(string east, bool overlaps)
    {
        IEnumerable<string> mistakes = Check("", $"""<CityLocationBounds cityLocaton="Beach" center="{east} 0 0" />""");
        Assert.Equal(overlaps, mistakes.Any(static found => found.Contains("Beach and Maravel overlap")));
    }

    [Theory]
    [InlineData("Low 5 north", "", "Low 5.5 north", "", "\"Second\" and \"First\" stand on one spot")]
    [InlineData("Low 5 north", "", "Low 5", "", "of the taps on \"First\" go to \"Second\"")]
    [InlineData("Low 5", "", "Low 5 north", "", "of the taps on \"Second\" go to \"First\"")]
    [InlineData("Low 5", "", "Low 5", "", "; \"Second\" has room at \"Low ")]
    [InlineData("Low 5", "", "Low 8", "", null)]
    [InlineData("Low 5", "timeOfDay='Day'", "Low 5", "timeOfDay='Night'", null)]
    [InlineData("Low 5", "playerCharacterType='Dovrel'", "Low 5", "playerCharacterType='Pelmot, Vessin'", null)]
    [InlineData("Low 5", "missionConditions='Beans Active'", "Low 5", "missionConditions='Beans Complete'", null)]
    [InlineData("Low 5", "missionConditions='Beans Active'", "Low 5", "missionConditions='Beans not Complete|Planets Complete'", "one spot")]
    public void The_content_check_finds_things_in_each_others_way_if_they_can_be_there_together(
        string firstPlace, string firstWhen, string secondPlace, string secondWhen, string? mistake)
    {
        string? found = Check(Thing("First", firstPlace, firstWhen) + Thing("Second", secondPlace, secondWhen))
            .SingleOrDefault(static found => found.Contains("First"));
        if (mistake is null) Assert.Null(found);
        else Assert.Contains(mistake, found);

        static string Thing(string name, string place, string when) => $"""
            <Object name="{name}"><Spot on="{place}" /><SolidCollider size=".3 .5 .2" offset="0 .25 0" /><InterfaceItem />
              <CityEntityEvent><CityEntityStateEvent {when} /></CityEntityEvent></Object>
            """;
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("</NPCSpawnGroup><NPCSpawnGroup>", false)]
    public void Only_people_of_different_spawn_groups_may_share_a_place(string between, bool isMistake)
    {
        IEnumerable<string> mistakes = Check($"""
            <Object name="Corner"><Spot on="Low 5" />
              <NPCSpawnManager npcEntities="Ann Bob"><NPCSpawnGroup>
                <NPCSpawnPoint npcEntity="Ann" place="Corner" />{between}<NPCSpawnPoint npcEntity="Bob" place="Corner" />
              </NPCSpawnGroup></NPCSpawnManager></Object>
            <Object name="Ann"><SolidCollider /><InterfaceItem /><CityEntityNPC><CityEntityStateNPC /></CityEntityNPC></Object>
            <Object name="Bob"><SolidCollider /><InterfaceItem /><CityEntityNPC><CityEntityStateNPC /></CityEntityNPC></Object>
            """);
        Assert.Equal(isMistake, mistakes.Any(static found => found.Contains("stand on one spot")));
    }

    [Theory]
    [InlineData("""<SpecialBlock at="5 5" garden="lwan" />""", "its model has no paint \"lwan\"")]
    [InlineData("""<SpecialBlock at="50 5" />""", "no block at 50 5")]
    public void The_content_check_finds_mistakes_in_ground_that_only_a_window_shows(string blocks, string mistake) =>
        Assert.Contains(Check("", blocks: blocks), found => found.Contains(mistake));

    static PathNode Node(string name) => SceneObject.Find(name)!.GetComponent<PathNode>()!;

    static IEnumerable<string> Neighbours(string name) => Node(name).connectedNodes.Select(static node => node.Object.Name).Order();

    void Load(string things, string blocks = "")
    {
        Write(things, blocks);
        _game = new(Settings);
        _game.Load("Town");
    }

    IEnumerable<string> Check(string things, string boxes = "", string blocks = "")
    {
        Write($"""
            {things}
            <Object name="Start"><Spot on="Low 0" /><PathNode />
              <CityController cityStartPathNode="Start" cameraAngles="36 -30 0">{boxes}</CityController></Object>
            """, blocks);
        return ContentCheck.Run(Settings);
    }

    void Write(string things, string blocks)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "Prefabs"));
        Directory.CreateDirectory(Path.Combine(_folder, "Scenes"));
        Directory.CreateDirectory(Path.Combine(_folder, "Story"));
        File.WriteAllText(Path.Combine(_folder, "Story", "Town.story"), "side 7 Beans: Beans\nside 8 Planets: Planets");
        File.WriteAllText(Path.Combine(_folder, "Prefabs", "Hut.xml"), """<Object><SolidCollider size="2 2 2" /></Object>""");
        File.WriteAllText(Path.Combine(_folder, "Scenes", "Town.xml"), $"""
            <Scene>
              <Object><Town /><District location="Maravel">{Streets}<blocks houses="Prefabs/Hut" />{blocks}</District></Object>
              {things}
            </Scene>
            """);
    }
}

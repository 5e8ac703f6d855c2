using Figwick.City;

namespace Figwick.Game.Tests.City;

/// <summary>That the first city's own doors, pads and bridges are wired up.</summary>
public sealed class FigwickTests : CityTest
{
    const string Figwick = "City_MaravelNew";

    [Fact]
    public void A_click_on_the_town_hall_leads_in_and_one_on_its_arch_leads_out_again()
    {
        EnterAt("TownHall_Outside");
        Click("TownHall", height: 0.5f);
        Game.RunUntil(() => CityController.instance is { isInterior: true });
        WaitForCity();
        Assert.Equal(Node("Entrance"), Hero.CurrentNode);

        Click("WayOut", height: 0.2f);
        Game.RunUntil(() => Scenes.ActiveName == Figwick);
        WaitForCity();
        Assert.Equal(Node("TownHall_Outside"), Hero.CurrentNode);
    }

    [Fact]
    public void The_pads_lead_to_the_tower_and_back_to_the_start()
    {
        Enter(Figwick);
        Click("PadToTower");
        Game.RunUntil(() => Hero.CurrentNode == Node("Tower_Door"));
        Game.Run(2);
        Click("PadToStart");
        Game.RunUntil(() => Hero.CurrentNode == Node("PV2_NewStartNode"));
    }

    [Theory]
    [InlineData("Boutique_Door", CityLocation.Kinovale, "music_kinovale_day")]
    [InlineData("Lighthouse_Door", CityLocation.Beach, "music_beach_day")]
    public void Beyond_a_bridge_lies_another_district_with_music_of_its_own(string door, CityLocation district, string music)
    {
        Enter(Figwick);
        Hero.MoveToNode(Node(door));
        Game.RunUntil(() => Hero.CurrentNode == Node(door), 30);
        Game.Run(2);
        Assert.Equal(district, City.currentLocation);
        Assert.Equal(music, new[] { City.cityTheme, City.cityTheme2 }.Single(static theme => theme.IsPlaying).Clip?.Name);
    }

    void EnterAt(string node)
    {
        CityController.startFromNodeNamed = node;
        Enter(Figwick);
    }

    void Click(string name, float height = 0) => Game.Tap(Game.PointOf(SceneObject.Find(name)!.Position + new Vector3(0, height, 0)));
}

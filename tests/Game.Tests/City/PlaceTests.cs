/*
 * Checks the ways in, out and about in a city: doors, mats, manholes, a lift, a balloon and a
 * gate. A test enters a city, puts prefabs at named nodes where it needs them, taps them and runs
 * the game until the expected state comes. The manhole tests share Manhole, which places one, and
 * OpenNearOfTwoManholes, which leaves the game at the moment a lid begins to slide. Progress and
 * the starting node have to be set before Enter, since the city is loaded with them.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Save;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.City;

/// <summary>What a city has to go into, through, up and down.</summary>
public sealed class PlaceTests : CityTest
{
    /// <summary>
    /// Null when no tip is active. Tests wait on it directly, as an object converts to true while
    /// it exists.
    /// </summary>
    static TutorialPopUp? Tip => SceneObject.FindComponents<TutorialPopUp>().Find(tip => tip.IsActive);

    [Theory]
    [InlineData("City_MaravelNew")]
    [InlineData("City_Duskeron")]
    [InlineData("City_Solandria")]
    public void Each_door_lets_taps_through_when_its_house_has_faded(string city)
    {
        foreach (string trigger in (string[])["BeachCloudsCleared", "MVKBuildingActivated"]) Player.SetTrigger(trigger);
        foreach (int opening in (int[])[16, 19, 101])
        {
            Player.AddMission(opening);
            // A mission has to be added before it can be completed. Together with the triggers
            // this opens places whose doors would otherwise be left out of the check below.
            Player.SilentlyCompleteMission(opening, save: false);
        }
        Enter(city);
        // Stands in for the fading of the houses by making their colliders see-through at once.
        // The two frames that follow let the doors take this over.
        foreach (Collider house in SceneObject.FindComponents<Collider>().Where(one => one.Object.Layer == Layer.Buildings))
            house.IsSeeThrough = true;
        Game.Step(2);
        IEnumerable<Component> doors =
            [.. SceneObject.FindComponents<CityBuilding>().Where(door => door.isOpen), .. SceneObject.FindComponents<CityEvent>()];
        // Compares names rather than counting, so that a failure tells which doors still block
        // taps.
        Assert.Empty(doors.Where(door => !door.GetComponent<Collider>()!.IsSeeThrough).Select(door => door.Object.Name));
    }

    [Fact]
    public void The_mat_before_a_faded_house_still_leads_into_it()
    {
        Enter("City_MaravelNew");
        BuildingPad mat = SceneObject.FindComponents<BuildingPad>().Where(static mat => mat.isOn)
            .MinBy(static mat => Vector3.Distance(mat.Object.Position, Hero.Object.Position))!;
        CityBuilding door = mat.Object.GetComponentAbove<CityBuilding>()!;
        // Stands him at the node nearest to a point one unit in front of the door, so that the way
        // to the mat is short enough for the three seconds below.
        Hero.SetPosition(City.GetNearestPathNodeToPosition(door.Object.Position + Vector3.UnitZ)!);
        Game.Run(1);
        // Fades only the collider that is laid over the door's own.
        door.boxCollider.LaidOver!.IsSeeThrough = true;
        Game.Tap(Game.PointOf(mat.Object.Position));
        Game.RunUntil(() => City.exitingCityScene, 3);
    }

    [Fact]
    public void Two_open_manholes_lead_to_each_other_for_ever()
    {
        Enter();
        // A tunnel known from another city must not count here: the first manhole opened still
        // brings the tip and not the map.
        Player.instance.AddUnlockedTunnel("manhole of another city");
        Tunnel near = Manhole("Near", "Start"), far = Manhole("Far", "FarEast"), sewnOn = Manhole("SewnOn", "North");
        Game.Step(3);
        Game.Tap("Near");
        Game.RunUntil(() => Tip, 3);
        // The tip has to last at least 2.9 seconds and be gone by 3.6.
        Game.Run(2.9f);
        Assert.True(Tip);
        Game.RunUntil(() => !Tip, 0.7f);
        Assert.False(CityView.IsMapShown);

        Hero.SetPosition(Node("FarEast"));
        Game.Run(1);
        Game.Tap("Far");
        Game.RunUntil(() => CityView.IsMapShown, 3);
        Game.Run(0.6f);
        // Both opened manholes are offered, but not the third, which stands in the city without
        // having been opened.
        Assert.Equal((true, true, false), (IsShown(near), IsShown(far), IsShown(sewnOn)));
        Game.Tap(Game.FindAll().Find(found => found.Target == near.landmark.icon!.Object).Point);
        Game.RunUntil(() => !CityView.IsMapShown, 1);
        Assert.Equal((Node("Start"), CityLocation.Maravel), (Hero.CurrentNode, City.currentLocation));

        Restart();
        Enter();
        // After the restart new manholes are placed under the same guids, so what is unlocked can
        // come only from the saved game.
        Assert.Equal((true, false), (Manhole("Near", "Start").unlocked, Manhole("SewnOn", "North").unlocked));
    }

    [Fact]
    public void The_first_manholes_tip_waits_for_the_end_of_a_talk()
    {
        Enter();
        Manhole("Near", "Start");
        Game.Step(3);
        Game.Tap("Near");
        Game.Step(3);
        City.StartRoutine(City.PlayConvo(Talk("CONVO_TURNSTILO_THINK")));
        // Without a talk the tip would have come within three seconds, so four are enough to show
        // that it is being held back.
        Game.Run(4);
        Assert.True(CityView.IsTalkShown);
        Assert.Null(Tip);
        HearOut();
        Game.RunUntil(() => Tip, 1);
    }

    [Fact]
    public void Whoever_opens_the_map_while_a_lid_slides_gets_the_map()
    {
        Tunnel far = OpenNearOfTwoManholes();
        Game.Step(3);
        // The map is opened by hand before the manhole can open its own. The normal map must stay,
        // without the icon of the other manhole.
        City.pinchZoomer.ZoomOut();
        Game.Run(2);
        Assert.Equal((true, ZoomType.Normal, false), (CityView.IsMapShown, City.zoomType, IsShown(far)));
    }

    [Fact]
    public void A_manhole_that_opens_at_nightfall_leads_on_afterwards()
    {
        Tunnel far = OpenNearOfTwoManholes();
        // The night card comes up while the lid is still sliding. The manhole's map has to wait
        // for the card to go and then still appear.
        DayNightCard.instance!.ShowNightCard();
        Game.RunUntil(() => IsShown(far), 10);
        Assert.Equal((false, ZoomType.Tunnel), (DayNightCard.isShown, City.zoomType));
    }

    [Fact]
    public void Whoever_turns_round_at_once_in_a_manhole_is_not_sent_to_others_when_next_on_the_map()
    {
        OpenNearOfTwoManholes();
        Game.RunUntil(() => CityView.IsMapShown, 3);
        // Leaves the manhole's map without choosing a goal. The next map is opened by hand and
        // must not bring up the manhole tip again.
        City.pinchZoomer.ZoomIn();
        Game.Run(1);
        City.pinchZoomer.ZoomOut();
        Game.Run(1);
        Assert.Null(Tip);
    }

    [Fact]
    public void A_lift_leads_to_another_city()
    {
        CityController.startFromNodeNamed = "ScarfStop";
        Enter("City_Duskeron");
        Game.Tap("ScarfUp");
        Game.Run(3);
        Assert.Equal("City_MaravelNew", Scenes.ActiveName);
    }

    [Fact]
    public void A_balloon_bursts_once_a_day()
    {
        CityController.startFromNodeNamed = "ToyShop_Door";
        Enter("City_MaravelNew");
        var balloon = SceneObject.Find("ToyShopBalloon")!.GetComponent<CityBalloon>()!;
        City.pinchZoomer.ZoomOut();
        // While the map is open Pop must do nothing.
        balloon.Pop();
        Assert.False(balloon.isPopped);
        City.pinchZoomer.ZoomIn();
        Game.Run(1);
        Game.Tap("ToyShopBalloon/Card");
        Assert.True(balloon.isPopped);
        Game.Run(0.5f);
        // The balloon counts as popped at once, but its object stays for the animation and
        // vanishes between 0.5 and 2 seconds after the tap.
        Assert.True(balloon.balloonGO.IsActive);
        Game.RunUntil(() => !balloon.balloonGO.IsActive, 1.5f);

        // With the defeated NPCs cleared, Refresh has to put the balloon back in its idle state.
        Player.ClearDefeatedNPCs();
        balloon.Refresh();
        Assert.Equal((true, "idle"), (balloon.balloonGO.IsActive, balloon.layeredController.currentClip!.name));
    }

    [Fact]
    public void A_gate_opens_for_whoever_is_near_and_turns_round_half_way()
    {
        Enter();
        var gate = Put<CityAutomaticGate>("Places/LollyGate", "Gate", new(1.5f, 0, 0));
        Game.Step(3);
        Assert.Equal(("close", false), (gate.animator.CurrentState, gate.isInRange));
        // Makes the gate look for the hero without a pause, so that the next assertions can count
        // in frames.
        gate.checkDelay = 0;
        Hero.SetPosition(Node("East"));
        gate.Object.Position = Node("East").Object.Position + new Vector3(1, 0, 0);
        Game.RunUntil(() => gate.animator is { CurrentState: "open", NormalizedTime: >= 0.3f }, 1);
        // One unit away he is in range, at 1.1 he is not, so this small step makes the gate turn
        // round.
        gate.Object.Position += new Vector3(0.1f, 0, 0);
        Game.Step(2);
        Assert.Equal("close", gate.animator.CurrentState);
        // Closing begins where opening stopped: opened to 0.3, it has 1 - 0.3 = 0.7 of the closing
        // clip behind it. The tolerance covers the frames that pass meanwhile.
        Assert.Equal(0.7f, gate.animator.NormalizedTime, 0.08f);
    }

    static bool IsShown(Tunnel tunnel) => !tunnel.landmark.icon!.isHidden;

    /// <summary>
    /// The name also serves as guid, so a manhole placed again under the same name finds its saved
    /// state. Guid and entrance have to be set before the next frame.
    /// </summary>
    static Tunnel Manhole(string name, string node)
    {
        var tunnel = Put<Tunnel>("Places/Manhole", name, Node(node).Object.Position + new Vector3(0.3f, 0, 0.2f));
        (tunnel.guid, tunnel.entranceNode) = (name, Node(node));
        return tunnel;
    }

    /// <summary>Has tapped a manhole whose lid begins to slide.</summary>
    /// <returns>The other one.</returns>
    Tunnel OpenNearOfTwoManholes()
    {
        Enter();
        Tunnel near = Manhole("Near", "Start"), far = Manhole("Far", "FarEast");
        Game.Step(3);
        // With both unlocked beforehand, the tap leads to the map of manholes and not to the tip
        // for the first one.
        near.ForceUnlock();
        far.ForceUnlock();
        Game.Tap("Near");
        return far;
    }

    [Fact]
    public void A_card_covers_the_way_down_for_a_moment()
    {
        Enter();
        var card = Put<TunnelEnterCard>("Places/TunnelEnterCard", "Card", Vector3.Zero);
        List<string> heard = [];
        card.OnScreenObscured += () => heard.Add("covered");
        card.OnAnimationFinish += () => heard.Add("over");
        TunnelEnterCard.instance!.ShowTunnelCard();
        Game.Run(0.5f);
        // At this point the screen is covered but the card hasn't finished. The list keeps the
        // order of the events and would also show one raised twice.
        Assert.Equal(["covered"], heard);
        Game.RunUntil(() => !card.card.Object.IsActive);
        Assert.Equal(["covered", "over"], heard);
    }
}

using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.City;

public sealed class CityControllerTests : CityTest
{
    static EventMessenger Bus => EventMessenger.Instance;
    static AudioSource[] Playing => [.. new[] { City.cityTheme, City.cityTheme2 }.Where(channel => channel.IsPlaying)];

    [Theory]
    [InlineData("", "", "", "Start")]
    [InlineData("(2.6, 0.0, 0.0)", TestCity, "", "East")]
    [InlineData("(2.6, 0.0, 0.0)", "City_Duskeron", "", "Start")]
    [InlineData("(2.6, 0.0, 0.0)", TestCity, "North", "North")]
    [InlineData("(2.6, 0.0, 0.0)", TestCity, "Nowhere", "Start")]
    public void The_hero_begins_where_he_is_sent_or_else_where_he_was(string position, string scene, string sentTo, string expected)
    {
        SaveUtility.SetString(CityController.PositionKey, position);
        SaveUtility.SetString(CityController.SceneKey, scene);
        CityController.startFromNodeNamed = sentTo;
        Enter();
        Assert.Equal(Node(expected).Object.Position, Hero.Object.Position);
        Assert.Equal("", CityController.startFromNodeNamed);
    }

    [Theory, InlineData("City_MaravelNew"), InlineData("City_Duskeron"), InlineData("City_Solandria")]
    public void A_hero_who_was_saved_between_two_nodes_is_found_on_the_same_street(string scene)
    {
        Enter(scene);
        foreach (PathNode start in City.allNodes.Where(node => node.isActive).ToList())
            foreach (PathNode end in start.connectedNodes.Where(node => node.isActive))
            {
                string saved = CityController.Vector3ToString(Vector3.Lerp(start.Object.Position, end.Object.Position, 0.4f));
                Hero.Object.Position = CityController.Vector3FromString(saved);
                Hero.UpdateStartNode();
                Assert.True(Hero.CurrentNode == start || Hero.CanReachNode(start), $"From {saved} he comes to {Hero.CurrentNode!.Object.Path}");
            }
    }

    /// <summary>Now and then somebody comes or goes.</summary>
    [Theory, InlineData("City_MaravelNew"), InlineData("City_Duskeron"), InlineData("City_Solandria")]
    public void Most_frames_in_the_streets_take_no_memory(string scene)
    {
        Enter(scene);
        Game.Run(10);
        int thrifty = 0;
        for (int frame = 0; frame < 100; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Game.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == before) thrifty++;
        }
        Assert.InRange(thrifty, 80, 100);
    }

    [Theory]
    [InlineData(true, "JailLanding")]
    [InlineData(false, "PV2_NewStartNode")]
    public void Only_whom_the_police_took_there_wakes_up_in_jail(bool wasArrested, string expected)
    {
        Enter(CityController.FirstCity);
        City.MoveHeroTo(City.jailOutsideStartPosition!);
        if (wasArrested) Player.SetTrigger(JailArea.ArrestTrigger);
        Enter(CityController.FirstCity);
        Assert.Equal(Node(expected), Hero.CurrentNode);
    }

    [Fact]
    public void Closing_the_window_keeps_place_and_clock()
    {
        Enter();
        Hero.MoveToNode(Node("FarEast"));
        Game.RunUntil(() => City.currentLocation == CityLocation.Beach && Hero.Object.Position.X > 5);
        int time = Device.currentTime;
        Restart();
        Assert.Equal(time, Player.currentTime);
        Enter();
        Assert.Equal((Node("FarEast"), CityLocation.Beach), (Hero.CurrentNode, City.currentLocation));
    }

    [Fact]
    public void Whom_a_friend_calls_to_battle_amid_a_walk_goes_through_no_door_and_comes_back_to_that_place()
    {
        Enter();
        Hero.MoveToNode(Node("FarEast"));
        Game.RunUntil(() => Hero.Object.Position.X > 3.2f);
        Player.pvpData.AddBattleRequest(new() { playerId = "AAAAAAAAAAAA", roomName = "Room" });
        Player.pvpData.AcceptBattleRequest("AAAAAAAAAAAA");
        Bus.Raise(new ExitCityEvent("Test/Empty", "", startFacingRight: true));
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Assert.Equal(MorvaskController.SceneName, Scenes.ActiveName);
        Enter();
        Assert.Equal(Node("East"), Hero.CurrentNode);
    }

    [Fact]
    public void A_pause_stops_the_street_and_turns_the_music_down()
    {
        Enter();
        Game.Minimize();
        double then = Time.Now;
        Game.Run(1);
        Assert.Equal((then, 0.25f), (Time.Now, Playing.Single().Volume));

        Game.Tap("PauseScreen/Play");
        Game.Run(1);
        Assert.True(Time.Now > then);
        Assert.Equal(1, Playing.Single().Volume);
    }

    [Fact]
    public void A_double_click_on_play_does_not_send_the_hero_off()
    {
        Enter();
        Game.Tap("PauseButton");
        Vector2 edge = Game.Find("PauseScreen/Play") + new Vector2(0, 20);
        Game.Tap(edge);
        Game.Tap(edge);
        Assert.Null(SceneObject.Find("Tap_WaypointIndicator"));
        Assert.False(Hero.IsMoving);
    }

    [Fact]
    public void One_theme_crosses_into_the_next_also_in_a_pause()
    {
        Enter();
        AudioClip night = GameManager.instance.cityLocationMusicDatabase.GetCityLocationMusic(CityLocation.Maravel, useDayMusic: false)!;
        Game.Tap("PauseButton");
        City.PlayMusic(night, crossFade: true);
        Game.Run(0.75f);
        City.PlayMusic(night, crossFade: true);
        Assert.All(Playing, channel => Assert.Equal(0.125f, channel.Volume, 0.01f));
        Game.Run(0.8f);
        Assert.Equal((night, 0.25f), (Playing.Single().Clip, Playing.Single().Volume));
    }

    [Fact]
    public void Indoors_the_street_is_not_heard()
    {
        Enter("City_TownHall");
        Assert.Equal(GameManager.instance.cityLocationMusicDatabase.GetCityLocationMusic(CityLocation.None), Playing.Single().Clip);
    }

    [Fact]
    public void The_camera_goes_round_its_angles_and_shows_one_chosen_on_the_map_in_the_street()
    {
        Enter();
        City.cameraAngles = [new(36, 330, 0), new(36, 30, 0)];
        City.CycleCameraAngle();
        Game.Run(1);
        Assert.Equal(30, City.pinchZoomer.Object.LocalEuler.Y, 0.01f);

        City.pinchZoomer.ZoomOut();
        Game.Run(1);
        City.CycleCameraAngle();
        Game.Run(1);
        Assert.True(CityView.IsMapShown);
        City.pinchZoomer.ZoomIn();
        Game.Run(1);
        Assert.Equal(330, City.pinchZoomer.Object.LocalEuler.Y, 0.01f);
    }

    [Fact]
    public void An_exit_is_taken_once_and_takes_time()
    {
        Game.Replace("City_Duskeron", TestCity);
        Player.SetCurrentDay(1);
        Player.SetCurrentTime(100);
        Enter();
        int told = 0, time = Device.currentTime;
        City.OnExitCityScene += () => told++;
        Bus.Raise(new ExitCityEvent("City_Duskeron", "North", startFacingRight: true));
        Bus.Raise(new ExitCityEvent("Test/Empty", "", startFacingRight: false));
        Assert.Equal((1, time + 20), (told, Player.currentTime));

        Game.RunUntil(() => Scenes.ActiveName == "City_Duskeron");
        WaitForCity();
        Assert.InRange(Device.currentTime, time + 20, time + 25);
        Assert.Equal((Node("North"), true), (Hero.CurrentNode, Hero.animator!.isFlipped));
        Assert.Equal("City_Duskeron", CityController.previousCityScene);
    }

    [Fact]
    public void A_shop_gets_the_stock_that_the_news_has_brought_and_a_tournament_its_rounds()
    {
        Game.Replace("ShopTest", "Test/Empty");
        Game.Replace("Tournament", "Test/Empty");
        Communications.newsFlashes.AddRange([new() { uid = 7001 }, new() { uid = 7002 }]);
        Player.AddNewsFlash(7001);
        Player.CompleteNewsFlash(7001);
        ShopInventorySetup Stock(int news, int priority) =>
            new() { inventoryFile = new(), newsFlashInitiated = true, newsFlashUID = news, priority = priority };
        var shop = new ShopDefinition { uid = 3, defaultInventory = new(), additionalInventories = [Stock(7001, 1), Stock(7001, 1), Stock(7002, 9)] };
        Enter();
        Bus.Raise(new EnterShopEvent(null!, null));
        Assert.False(City.exitingCityScene);
        Bus.Raise(new EnterShopEvent(shop, null));
        Game.RunUntil(() => Scenes.ActiveName == "ShopTest" && !LoadingScreenCover.isActive);
        Assert.Same(shop.additionalInventories[0].inventoryFile, ShopController.inventory);

        Enter();
        var cup = new TournamentDefinition();
        Bus.Raise(new StartTournamentEvent(cup));
        Game.RunUntil(() => Scenes.ActiveName == "Tournament");
        Assert.Same(cup, TournamentController.initDefinition);
    }

    [Fact]
    public void The_tower_lets_in_a_hero_who_stands_on_its_doorstep()
    {
        Game.Replace("VorlanTower", "Test/Empty");
        Enter();
        City.vorlanTowerObj = Node("Start").Object;
        City.HandleOnVorlanTowerDownPathToTower();
        Game.RunUntil(() => Scenes.ActiveName == "VorlanTower");
    }

    [Fact]
    public void A_pad_fetches_the_hero_and_moves_him_behind_the_black()
    {
        Enter();
        City.HandleOnVorlanTowerTeleport();
        Game.RunUntil(() => !Hero.AllowInput);
        Assert.Equal(Node("West"), Hero.CurrentNode);
        Game.Run(0.35f);
        Assert.Equal((Node("West"), 1), (Hero.CurrentNode, GameUI.instance!.blackness.Color.A));
        Game.Run(0.1f);
        Assert.Equal((Node("Island"), true), (Hero.CurrentNode, Hero.AllowInput));
    }

    [Theory]
    [InlineData("inside", "Island")]
    [InlineData("outside", "North")]
    [InlineData("back", "FarEast")]
    public void A_trip_ends_where_it_should_even_if_the_player_looks_away(string trip, string node)
    {
        Enter();
        if (trip == "back") City.TravelToCity();
        else City.TravelToJail(insideJail: trip == "inside");
        City.TravelToJail(insideJail: trip != "inside");
        Game.Minimize();
        Game.Tap("PauseScreen/Play");
        Game.RunUntil(() => !City.isTraveling, 8);
        Assert.Equal((Node(node), true), (Hero.CurrentNode, Hero.AllowInput));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_arrested_wakes_up_in_jail_though_the_game_has_ended_on_the_way(bool isKilled)
    {
        Enter();
        City.TravelToJail(insideJail: false);
        Game.Step(3);
        if (isKilled) RestartAfterKill();
        else Restart();
        Enter();
        Assert.Equal(Node("North"), Hero.CurrentNode);
    }

    [Fact]
    public void A_hero_who_comes_home_in_the_middle_of_a_lesson_still_waits_for_its_end()
    {
        Enter();
        City.TravelToCity();
        using (Loan lesson = new("lesson"))
        {
            lesson.StopHero();
            Game.RunUntil(() => !City.isTraveling, 4);
            Assert.False(Hero.AllowInput);
        }
        Assert.True(Hero.AllowInput);
    }

    [Fact]
    public void On_the_map_a_click_sets_the_marker_below_it_but_not_one_on_a_button()
    {
        Enter();
        Game.Tap("MagnifyingGlass_Button");
        Game.Run(1);
        Assert.False(City.wayPointIcon!.Object.ActiveInHierarchy);

        var place = new Vector3(1, 0, 1.5f);
        Game.Tap(Game.PointOf(place));
        Game.Run(1);
        Assert.True(City.wayPointIcon.Object.ActiveInHierarchy);
        Assert.InRange(Vector3.Distance(place, City.wayPoint!.Position), 0, 0.05f);
    }

    [Theory]
    [InlineData(3, 0, 0, 3, new[] { 1 })]
    [InlineData(0, 5, 5, 3, new[] { 2, 3 })]
    [InlineData(0, 0, 0, 3, new[] { 3 })]
    [InlineData(1, 1, 1, 2, new[] { 1, 2 })]
    public void The_weights_decide_how_many_an_opponent_brings(int one, int two, int three, int owned, int[] sizes)
    {
        var opponent = new BattleConfiguration
        {
            figures = [.. Enumerable.Range(0, owned).Select(_ => new TournamentRoundFigureData { hitPoints = 1 })],
            teamSizeWeight1 = one, teamSizeWeight2 = two, teamSizeWeight3 = three,
        };
        Assert.Equal(sizes, Enumerable.Range(0, 50).Select(_ => opponent.DrawTeam().Distinct().Count()).Distinct().Order());
    }

    [Fact]
    public void What_a_developer_unlocks_can_be_saved_and_the_demo_leaves_the_save_alone()
    {
        Enter();
        City.UnlockPV2Chars();
        Assert.True(Player.isActivePartyFull);
        City.UnlockAllAccessories();
        City.UnlockAllRepaints();
        City.UnlockAllItems();
        City.ResetTowerTutorials();
        int figures = Player.characters.Count;
        CityController before = City;
        City.LoadDemoSave();
        Game.RunUntil(() => !before);
        Game.LeaveTitle();
        Assert.NotEqual(figures, Player.characters.Count);
        Restart();
        Assert.Equal(figures, Player.characters.Count);
        Assert.True(Player.HasTriggered("runTutorialFirstModChip"));
    }

    [Fact]
    public void A_mission_s_own_team_is_met_after_the_fade_and_nobody_s_is_no_battle()
    {
        Enter();
        City.HandleBeginBattle(null, null, null, null);
        Assert.False(City.startingBattle);

        var mission = new Mission
        {
            useFigureOverrides = true, figureOverrides = [new() { characterUID = 3, level = 2 }, new() { characterUID = 1, level = 1 }],
        };
        var strict = new CityEntityStateNPC { battleRequirements = new() { conditions = [new()], extendIntoBattle = true } };
        City.battleThemePath = "Audio/Music/music_battle-duskeron";
        City.HandleBeginBattle(null, strict, null, mission);
        Game.Minimize();
        Game.Run(0.4f);
        Assert.False(City.exitingCityScene);
        Assert.Equal([3, 1], PreBattleController.battleDefinition!.enemyTeam.Select(figure => figure.characterDefinition.uid));
        Assert.Equal(strict.battleRequirements.conditions, PreBattleController.battleDefinition.battleConditions);
        Assert.Equal(City.battleThemePath, PreBattleController.battleDefinition.battleThemePath);
        Game.RunUntil(() => Scenes.ActiveName == "PreBattle", 0.3f);
        Assert.Equal(TestCity, SaveUtility.GetString(CityController.SceneKey));
    }
}

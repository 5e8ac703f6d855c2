/*
 * Checks how people, doors, spots and path nodes in the city pick one of their states and change
 * with it. A test usually enters the city, puts up an entity with a list of states, steps the game
 * so that it takes its first state, and then changes the player's progress or the clock. Where
 * several states hold, the last in the list counts, which is why an unconditional one comes first.
 * Other tests cover bystanders, signs, shops and crowds that work without such states.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Spare;
using Figwick.Story;
using static Figwick.City.CityEntityState;

namespace Figwick.Game.Tests.City;

public sealed class EntityTests : PopulationTest
{
    /// <summary>
    /// The answers stand for four stages in order: mission unknown, given, done and collected. A
    /// done mission still counts as Active and becomes Complete only when collected. With the
    /// number 2, the plain form stays "no" after this single completion, while the "not" form turns
    /// to "no" all the same, so the two aren't opposites.
    /// </summary>
    [Theory]
    [InlineData("Errand Unassigned", "yes no no no")]
    [InlineData("Errand not Unassigned", "no yes yes yes")]
    [InlineData("Errand Active", "no yes yes no")]
    [InlineData("Errand not Active", "yes no no yes")]
    [InlineData("Errand Complete", "no no no yes")]
    [InlineData("Errand not Complete 2", "yes yes yes no")]
    [InlineData("Errand Complete 2", "no no no no")]
    public void A_missions_condition_follows_it_from_unknown_over_given_and_done_to_collected(string condition, string answers)
    {
        Side(1000);
        Assert.Equal(answers, ThroughMission(() => Condition_Mission.Parse(condition).Holds() ? "yes" : "no"));
    }

    /// <summary>
    /// Builds a list of states with one condition each, paired with the action that meets it. As
    /// the later state wins, meeting them in order must raise activeIndex by one each time, from -1
    /// for none to 7 for the last of the eight.
    /// </summary>
    [Fact]
    public void Each_kind_of_condition_keeps_a_state_out_until_it_is_met_and_the_entity_notices_by_itself()
    {
        StoryBook.instance.AddFixture("talk CONVO_HEARD\n  Popsley: Hello.");
        Conversation talk = Talk("CONVO_HEARD");
        Enter();
        (CityEntityStateNPC State, Action Meet)[] ladder =
        [
            (new() { triggerName = "Bell" }, () => Player.SetTrigger("Bell")),
            (new() { itemCondition = new() { itemUID = 203, amount = 1 } }, () => Player.AddItem(203, 1)),
            (new() { currencyCondition = new() { comparison = Comparison.AtLeast, amount = 9000 } }, () => Player.AddCurrency(9000)),
            (new() { npcDefeatedConditions = [new() { npcGuid = "gumlo" }] }, () => Player.AddToDefeatedNPCs("gumlo")),
            (new() { figureConditions = [new() { type = FigureConditionType.Tag, stringValue1 = "Odd" }] },
                () => AddFigure(AddKind(900, isSecret: false, "Odd"))),
            (new() { conversationPlayed = talk }, () => Player.TrackConversationPlayed(talk)),
            (new() { tournamentCondition = new() { tournamentName = "Cup" } }, () =>
            {
                Player.AddCompletedTournament(new() { tournamentName = "Cup" });
                // No state asks for this trigger. It is a change that the entity reacts to, at
                // which it also sees the completed tournament.
                Player.SetTrigger("Home again");
            }),
            (new() { timeOfDay = TimeOfDay.Night }, PassHalfADay),
        ];
        // The two extra states must stay out to the end: they come after the ladder, so if either
        // held, activeIndex would jump to 8 or 9.
        CityEntityNPC person = Person("popsley",
            [.. ladder.Select(rung => rung.State), new() { isActive = false }, new() { playerCharacterType = CityCharacterType.Vessin }]);
        Game.Step();
        Assert.Null(person.cityNPC);
        Assert.Null(City.GetActiveNPCEntity("popsley"));

        for (int i = 0; i < ladder.Length; i++)
        {
            // The loop runs no Game.Step of its own after Meet, so a new state must be taken up
            // within that call.
            Assert.Equal(i - 1, person.activeIndex);
            ladder[i].Meet();
        }
        Assert.Equal(ladder.Length - 1, person.activeIndex);
        Assert.Same(person, City.GetActiveNPCEntity("popsley"));
        // Eight changes of state leave one child, so no earlier figure is left standing beside the
        // last.
        Assert.Single(person.Object.Children);
    }

    [Fact]
    public void Taking_a_side_mission_removes_its_givers_bubble_and_the_map_shows_only_the_icon()
    {
        Side(1000);
        Enter();
        CityEntityNPC giver = Person("soyvelli",
            new CityEntityStateNPC { greetingConversation = new(), mainConversation = new() { missionUID = 1000 } });
        Game.Step();
        CityNPCNew look = giver.cityNPC!;
        Assert.True(look.iconHolder!.IsActive);
        Assert.Equal("gui_citynotifiers_missionbubble", look.landmark!.icon!.sprite.SpriteName);

        City.pinchZoomer.ZoomOut();
        // On the map both the bubble and the figure have to vanish, leaving the landmark's icon to
        // stand for the person.
        Assert.False(look.iconRenderer!.Visible || look.animatorController!.animator.renderersEnabled);

        Player.AddDialogueMission(1000);
        Assert.False(look.iconHolder.IsActive);
        Assert.Equal(look.landmark.spriteName, look.landmark.icon.sprite.SpriteName);
    }

    /// <summary>
    /// The bar's state holds as long as the mission is not complete and switches node East off,
    /// which cuts the way to FarEast. Collecting ends the state, and the way must be open in the
    /// same call, with no step in between.
    /// </summary>
    [Fact]
    public void Finishing_a_mission_opens_the_barred_street_at_once()
    {
        Side(1000);
        Player.AddMission(1000);
        Enter();
        var bar = new SceneObject("Bar").AddComponent<CityEntityPathNode>();
        bar.pathNode = Node("East");
        bar.states = [new() { missionConditions = Missions("Errand not Complete"), overrideSettings = new() { isActiveOverride = false } }];
        Game.Step();
        Assert.False(Hero.CanReachNode(Node("FarEast")));

        CommunicatorManager.instance.CompleteAndPay(1000, collect: true);
        Assert.True(Hero.CanReachNode(Node("FarEast")));
    }

    [Fact]
    public void A_state_changes_all_that_a_node_does_and_the_node_has_it_back_afterwards()
    {
        Enter();
        PathNode node = Node("East");
        // Two different clips, so that a mix-up of the day and night overrides would show in the
        // description.
        AudioClip day = Resources.Load<AudioClip>("Audio/SFX/sfx_boom")!, night = Resources.Load<AudioClip>("Audio/SFX/sfx_onestarfish")!;
        var change = new SceneObject("Change").AddComponent<CityEntityPathNode>();
        change.pathNode = node;
        change.states = [new()
        {
            triggerName = "Odd",
            overrideSettings = new()
            {
                isActiveOverride = false, forceStopOverride = true,
                teleportToNodeOverride = true, teleportNodeOverride = Node("North"),
                loadSceneOverride = true, loadSceneNameOverride = "Attic", startAtNodeNamedOverride = "Hatch", startFacingRightOverride = true,
                setTriggerOverride = true, triggerNameOverride = "Bell", adjustCameraFOVOverride = true, targetCameraFOVOverride = 20,
                overrideTriggersConvo = true, triggersConvoOverride = Talk("CONVO_POPSLEY_HELLO"),
                overrideTriggersMusic = true, triggersMusicOverride = day,
                overrideTriggersMusicNighttime = true, triggersMusicNighttimeOverride = night,
            },
        }];
        Game.Step();
        // Taken while the state doesn't hold yet, as the picture of the node that must return once
        // the trigger is unset.
        string usual = Describe();
        Player.SetTrigger("Odd");
        Assert.Equal(
            "active False, stops True, to North, into Attic at Hatch True, rings Bell, view 20, CONVO_POPSLEY_HELLO, sfx_boom, sfx_onestarfish",
            Describe());
        Player.UnsetTrigger("Odd");
        Assert.Equal(usual, Describe());

        // Leaves out a target whose switch is off, such as the scene name when loadScene is false,
        // so that the comparison is about what the node does and not about values behind a switch
        // that is off.
        string Describe() =>
            $"active {node.isActive}, stops {node.forceStop}, to {(node.teleportToNode ? node.teleportNode?.Object.Name : "")}, "
            + $"into {(node.loadScene ? node.loadSceneName : "")} at {node.startAtNodeNamed} {node.startFacingRight}, "
            + $"rings {(node.setTrigger ? node.triggerName : "")}, view {(node.adjustCameraFOV ? node.targetCameraFOV : 0)}, "
            + $"{node.triggersConvo?.Name}, {Path.GetFileName(node.triggersMusic?.Name)}, {Path.GetFileName(node.triggersMusicNighttime?.Name)}";
    }

    [Fact]
    public void A_thing_that_a_mission_has_collected_is_gone_for_that_mission()
    {
        Side(1000);
        Enter();
        var print = Put<CityEntityEvent>("Population/EventSpot", "Print", BesideStart);
        print.guid = "print";
        print.states = [new()
        {
            // The condition asks for more than "not collected": without mission 1000 the state
            // stays out, and with it the state holds until the spot's own event has noted the guid
            // "print" for that mission.
            guidCollectedConditions = [new() { missionUID = 1000, isOrNot = IsOrNot.IsNot }],
            eventConfigs = [new() { type = CityEntityEventType.CollectGUIDForMission, missionUID = 1000 }],
        }];
        Game.Step();
        Assert.Null(print.activeState);
        Player.AddMission(1000);
        Assert.NotNull(print.activeState);
        print.Interact();
        print.ReevaluateActiveState();
        Assert.Null(print.activeState);
    }

    [Fact]
    public void Whoever_has_something_urgent_to_say_says_it_as_soon_as_they_have_it()
    {
        Enter();
        Conversation cry = Talk("CONVO_POPSLEY_HELLO");
        Person("popsley", new CityEntityStateNPC(), new CityEntityStateNPC { triggerName = "Fire", immediateConversation = cry });
        Game.Run(1);
        Assert.False(City.isTalking);
        Player.SetTrigger("Fire");
        Game.RunUntil(() => DialogueTree.instance?.conversation == cry, 1);
    }

    /// <summary>
    /// The hero sets out before the person is hidden and still arrives, so whether to talk has to
    /// be decided on arrival.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_gone_home_while_the_hero_walked_up_isnt_talked_to(bool goesHome)
    {
        Enter();
        Conversation hello = Talk("CONVO_POPSLEY_HELLO");
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC { mainConversation = hello });
        person.Object.Position = Node("FarEast").Object.Position;
        Game.Step();
        person.Interact();
        Game.Run(0.1f);
        person.isHidden = goesHome;
        Game.RunUntil(() => Vector3.Distance(Hero.Object.Position, person.Object.Position) < 0.1f, 15);
        // Arriving isn't enough to judge by: the extra second gives a talk time to start, so its
        // absence means something.
        Game.Run(1);
        Assert.Equal(!goesHome, City.isTalking);
    }

    [Fact]
    public void A_night_door_has_a_sign_by_day_and_leads_somewhere_by_night()
    {
        Enter();
        var door = Put<CityEntityBuilding>("Population/Door", "Club", new(0, 0, 0.45f));
        // The first state has no condition and so holds at any hour. At night the second holds too
        // and wins, which lifts the closed override and the sign with it.
        door.states =
        [
            new() { overrideSettings = new() { isOpenOverride = false, signStateOverride = CityShopSign.State.ClosedUntilNight } },
            new() { timeOfDay = TimeOfDay.Night, interactConfig = new() { type = CityEntityInteractType.LoadScene, sceneName = TestCity } },
        ];
        Game.Step();
        Assert.True(door.cityBuilding.sign!.moonMesh.Visible);
        Assert.Throws<GameFailure>(() => Game.Find("Club"));

        PassHalfADay();
        Assert.False(door.cityBuilding.sign.signObject.IsActive);
        Game.Tap("Club");
        Game.RunUntil(() => City.exitingCityScene);
    }

    /// <summary>
    /// The first state's Auto event sets "Armed" while that state is being taken up, and this
    /// already calls for the second state. The lamp, which the first state hides, must end up
    /// visible, so the outer change may not finish over the inner one.
    /// </summary>
    [Fact]
    public void A_spot_whose_own_action_moves_it_on_ends_as_the_later_state_has_it()
    {
        Enter();
        SceneObject lamp = new("Lamp"), gate = new("Gate");
        var spot = Put<CityEntityEvent>("Population/EventSpot", "Lever", BesideStart);
        spot.visualObjects = [lamp];
        CityEntityEventConfig pull =
            new() { type = CityEntityEventType.EngineEvent, engineEvent = [new() { To = "Object.SetActive false", Target = gate }] };
        spot.states =
        [
            new()
            {
                visualObjectActiveStates = [false],
                eventConfigs =
                    [new() { trigger = CityEntityEventTriggerType.Auto, type = CityEntityEventType.SetTrigger, triggerName = "Armed" }],
            },
            new() { triggerName = "Armed", eventConfigs = [pull] },
        ];
        Game.Step();
        // The gate is still up because pull has no Auto trigger and waits for the tap.
        Assert.True(lamp.IsActive && gate.IsActive);

        Game.Tap("Lever");
        Assert.False(gate.IsActive);
    }

    [Fact]
    public void News_marks_its_shop_and_counts_down_until_it_ends()
    {
        Side(1000);
        Communications.newsFlashes.Add(new()
        {
            uid = 1000, missionUIDRequired = 1000, activateWithMission = true, targetShopUID = 7, showTimer = true, durationTime = 70,
        });
        Enter();
        var door = Put<CityEntityBuilding>("Population/ShopDoor", "Shop", BesideStart);
        door.states = [new() { interactConfig = new() { type = CityEntityInteractType.OpenShop, shopUID = 7 } }];
        Game.Step();
        SpriteRenderer icon = door.landmark!.icon!.sprite;
        Assert.Equal("yes no no yes", Answers());

        Player.AddMission(1000);
        // 70 is 01:10 on the label, so 01:08 shows that two seconds have been counted off since
        // the mission brought the news.
        Game.RunUntil(() => icon.Object.GetComponentBelow<Label>()?.Text == "01:08");
        // The shop is in view, and still has its mark.
        Assert.Equal((Landmark.NewsFlashSpriteName, false), (icon.SpriteName, door.landmark.icon.isHidden));
        Assert.Equal("no yes yes no", Answers());

        Device.ResolveActiveNewsFlash();
        Game.Step();
        Assert.Equal("gui_citynotifiers_shop", icon.SpriteName);
        Assert.Null(icon.Object.GetComponentBelow<Label>());
        Assert.Equal("no no yes no", Answers());

        // Gives four answers in a fixed order: is Unassigned, is not Unassigned, is Active, is not
        // Active. After the news has ended, both forms of Unassigned say no, while Active still
        // says yes.
        static string Answers() => string.Join(' ',
            from state in new[] { MissionState.Unassigned, MissionState.Active }
            from isOrNot in new[] { IsOrNot.Is, IsOrNot.IsNot }
            select new Condition_NewsFlash { uid = 1000, state = state, isOrNot = isOrNot }.Holds() ? "yes" : "no");
    }

    [Fact]
    public void The_same_people_are_out_after_a_reload_and_others_the_next_day()
    {
        Enter();
        NPCSpawnManager folk = Populate();
        string first = WhoIsOut();
        Assert.Contains(first, new[] { "fennick", "gadwell" });
        // Two people could be out by day, so an even draw at each load would repeat the first one
        // four times in only one of sixteen runs.
        for (int load = 0; load < 4; load++)
        {
            Enter();
            folk = Populate();
            Assert.Equal(first, WhoIsOut());
        }
        PassHalfADay();
        Assert.Equal("illuna", WhoIsOut());
        Assert.Contains(SceneObject.FindComponents<Label>(), label => label.Text == "Active Spawn Group:  (Night)");
        PassHalfADay();
        Assert.Equal(first == "fennick" ? "gadwell" : "fennick", WhoIsOut());

        // The states of the other two name a group without a point for them, and one that doesn't exist.
        Player.SetTrigger("Pinned");
        // It is day again, and only illuna's override names a group, index 2, that has a point for
        // her. That brings her out although it is a night group.
        Assert.Contains("illuna", WhoIsOut());
        Assert.Equal(Node("North").Object.Position, folk.npcEntities[2].Object.Position);
    }

    [Fact]
    public void A_bystander_of_both_times_stays_through_the_night_and_moves_without_closing_a_talk()
    {
        StoryBook.instance.AddFixture("talk CONVO_BYE\n  Popsley: Bye.");
        Conversation talk = Talk("CONVO_BYE");
        Enter();
        var child = Put<CityNPC>("Population/Bystander", "Child", -BesideStart);
        (child.character, child.timeOfDay) = (CharacterName.Pipwhistle, TimeOfDay.Day);
        var man = Put<CityNPC>("Population/Bystander", "Man", BesideStart);
        man.character = CharacterName.Columbert;
        man.npcData = [new() { initialConversation = talk, movesAfterConversation = true, moveToPosition = Node("North").Object }];
        Game.Step();
        Assert.Equal([child, man], City.activeNpcs);
        PassHalfADay();
        Assert.Equal([man], City.activeNpcs);

        man.CheckForMoveAfterConvo(talk.Name, initialCheck: false);
        City.HandleShowDialogue(talk);
        // Waits until no move is noted in the save under this talk's name, then steps on before
        // the position is read.
        Game.RunUntil(() => SaveUtility.GetInt("CONVO_BYE_queued") == 0);
        Game.Step(2);
        Assert.Equal(Node("North").Object.Position, man.Object.Position);
        Assert.True(CityView.IsTalkShown);
    }

    /// <summary>
    /// The words follow the same four stages of the mission. The player isn't given the Key here,
    /// so with needsKey the offer is replaced by the alternate talk; once the mission is held, the
    /// key no longer matters.
    /// </summary>
    [Theory]
    [InlineData(false, "first wait thanks thanks")]
    [InlineData(true, "otherwise wait thanks thanks")]
    public void What_a_bystander_has_to_say_follows_their_mission(bool needsKey, string expected)
    {
        Side(1000);
        Dictionary<Conversation, string> names = [];
        var data = new CityNPCData
        {
            initialConversation = Named("first", 1000), activeConversation = Named("wait"), missionCompleteConversation = Named("thanks"),
            alternateConversation = Named("otherwise"), requiresMissionItem = needsKey, requiredMissionItemName = "Key",
        };
        Assert.Equal(expected, ThroughMission(() => names[data.ChooseConversation()!]));

        Conversation Named(string name, int gives = -1)
        {
            var talk = new Conversation { missionUID = gives };
            names[talk] = name;
            return talk;
        }
    }

    [Fact]
    public void A_bystander_waits_for_another_talk_and_has_something_new_to_say_days_after_a_mission()
    {
        Side(1000);
        Conversation first = new(), wait = new(), later = new();
        StoryBook.instance.AddFixture("talk CONVO_HEARD\n  Popsley: Hello.");
        Conversation heard = Talk("CONVO_HEARD");
        var shy = new CityNPCData
        {
            initialConversation = first, requiresPreviousConvoPlayed = true, requiredConversation = heard, firstMessage = [wait],
        };
        // Until CONVO_HEARD has been played, firstMessage stands in for the real talk.
        Assert.Same(wait, shy.ChooseConversation());
        Player.TrackConversationPlayed(heard);
        Assert.Same(first, shy.ChooseConversation());

        var old = new CityNPCData
        {
            activeOnCompletedMissionUID = 1000, initialConversation = first, alternateConversation = later,
            alternateConvoAfterDays = true, daysAfterMissionPlayAlternateConvo = 1,
        };
        Player.SilentlyCompleteMission(1000, save: false);
        // On the day of completion zero days have passed and one is asked for, so the old talk
        // remains; the next day it gives way.
        Assert.Same(first, old.ChooseConversation());
        Player.SetCurrentDay(Player.currentDay + 1);
        Assert.Same(later, old.ChooseConversation());
    }

    [Fact]
    public void Somebody_who_is_but_a_picture_turns_round_and_leaves_the_map_like_all_others()
    {
        Enter();
        var card = new SceneObject("Card") { Position = BesideStart }.AddComponent<CityNPCNew>();
        card.staticSprite = new SceneObject("Picture", card.Object).AddComponent<SpriteRenderer>();
        Game.Step();
        card.Face(Node("East").Object, new());
        // There is only a picture to turn, so facing east is a half turn about Y and facing west
        // is none.
        Assert.Equal(180, card.staticSprite.Object.LocalEuler.Y, 0.01f);
        card.Face(Node("West").Object, new());
        Assert.Equal(0, card.staticSprite.Object.LocalEuler.Y, 0.01f);
        card.SetVisible(false);
        Assert.False(card.staticSprite.Visible);
    }

    [Fact]
    public void A_sign_that_stands_alone_follows_the_clock()
    {
        Enter();
        var sign = Put<CityShopSign>("Population/DoorSign", "Sign", BesideStart);
        // Switched off while its fields are set, so that it is enabled with the stand-alone
        // settings already in place.
        sign.Object.SetActive(false);
        (sign.standAloneSign, sign.standAloneTimeOfDay) = (true, TimeOfDay.Night);
        sign.Object.SetActive(true);
        Game.Step(2);
        Assert.Equal(CityShopSign.State.ClosedUntilNight, sign.activeState);
        PassHalfADay();
        Assert.False(sign.signObject.IsActive);
    }

    [Fact]
    public void A_shop_without_an_entity_is_known_to_hints_and_shuts_again_at_nightfall()
    {
        Enter();
        List<EnterShopEvent> entries = Record<EnterShopEvent>();
        var shop = new SceneObject("Shop").AddComponent<CityShop>();
        shop.shopUID = 0;
        Game.Step(2);
        Assert.Equal([shop], City.cityShops);
        // The shop starts closed, so using it reports no entry.
        shop.interactionFunction();
        Assert.Empty(entries);

        shop.ForceOpen();
        PassHalfADay();
        Assert.False(shop.isOpen);

        // Nightfall has undone the first ForceOpen, so the shop has to be opened again before it
        // can be entered.
        shop.ForceOpen();
        shop.interactionFunction();
        Assert.Equal(0, Assert.Single(entries).shopDef!.uid);
        shop.ForceClosed();
        Assert.False(shop.isOpen);
    }

    /// <summary>
    /// Joins the ids of the people who are out, in the city's own order; the result is an empty
    /// string if nobody is.
    /// </summary>
    static string WhoIsOut() => string.Join(' ', City.activeNPCEntities.Select(person => person.npcGuid));

    /// <summary>
    /// Each person can be pinned by a trigger to the group index given here: 2 is the night group,
    /// and 9 lies beyond the three groups.
    /// </summary>
    NPCSpawnManager Populate()
    {
        var folk = new SceneObject("Folk").AddComponent<NPCSpawnManager>();
        folk.showDebug = true;
        folk.npcEntities = [Pinnable("fennick", 2), Pinnable("gadwell", 9), Pinnable("illuna", 2)];
        // Group reads folk.npcEntities, so the people must be assigned before the groups. Both are
        // in place before the game steps.
        folk.spawnGroups = [Group(TimeOfDay.Day, 0), Group(TimeOfDay.Day, 1), Group(TimeOfDay.Night, 2)];
        Game.Step(2);
        return folk;

        static CityEntityNPC Pinnable(string guid, int group) =>
            Person(guid, new(), new() { triggerName = "Pinned", npcSpawnGroupConfig = new() { spawnGroupOverrideIndex = group } });
        NPCSpawnGroup Group(TimeOfDay time, int person) =>
            new() { timeOfDay = time, spawnPoints = [new() { npcEntity = folk.npcEntities[person], place = Node("North").Object }] };
    }

    /// <summary>
    /// The two crowds are built alike except for their names, so the word NIGHT in the name is what
    /// puts a crowd into its half of the day.
    /// </summary>
    [Fact]
    public void The_older_crowds_show_what_belongs_to_missions_in_their_half_of_the_day()
    {
        Enter();
        SpawnGroupMaster master = new SceneObject("Master").AddComponent<SpawnGroupMaster>();
        SceneObject day = AddCrowd("Crowd"), night = AddCrowd("Crowd NIGHT");
        Game.Step();
        Assert.Equal(("MissionFlag", ""), (ShownIn(day), ShownIn(night)));
        PassHalfADay();
        Assert.Equal(("", "MissionFlag"), (ShownIn(day), ShownIn(night)));

        SceneObject AddCrowd(string name)
        {
            SceneObject crowd = new(name);
            // The children start switched off, so one that is active later has been switched on
            // since; Strollers must stay off in both halves.
            foreach (string child in new[] { "MissionFlag", "Strollers" }) new SceneObject(child, crowd).SetActive(false);
            crowd.AddComponent<SpawnGroupManager>().spawnGroupMaster = master;
            return crowd;
        }

        static string ShownIn(SceneObject crowd) => string.Join(' ', crowd.Children.Where(child => child.IsActive).Select(child => child.Name));
    }
}

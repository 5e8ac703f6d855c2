/*
 * Checks how missions count progress, finish, pay out and survive a restart. Give registers a
 * mission definition and hands it to the player, and the record it returns is the live one that
 * later assertions read. Progress then comes from messages to the communicator manager, from
 * battle events raised on the messenger or from purchases handed to the mission flag. After
 * Restart a test adds its definition again wherever it needs the mission itself, and not just the
 * player's list of completed ones.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Save;
using Figwick.Story;
using Target = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Game.Tests.Story;

public sealed class MissionProgressTests : PlayerTest
{
    /// <summary>
    /// The uid ties together a definition, the player's record of it and links such as
    /// activatesMission.
    /// </summary>
    const int First = 7001, Second = 7002, Third = 7003, Fourth = 7004;

    /// <summary>
    /// xUnit builds a new instance for each test and each row of a theory, so no case sees the
    /// missions another one gave.
    /// </summary>
    public MissionProgressTests() => Game.Load("Test/Empty");

    static CommunicatorManager Manager => CommunicatorManager.instance;

    [Fact]
    public void A_message_reaches_every_open_mission_although_collecting_changes_the_list()
    {
        // Only added, not given: it becomes active when First is collected, in the middle of the
        // first message.
        AddMission(Counting(Fourth, "beans", 5));
        Give(Counting(First, "beans", 1), mission => (mission.autoCollect, mission.activatesMission) = (true, Fourth));
        Give(Counting(Second, "beans", 2), mission => mission.autoCollect = true);
        MissionData waiting = Give(Counting(Third, "beans", 1));
        MissionData other = Give(Counting(7005, "Beans", 1));

        // First and Second are both collected during this message while Fourth joins, so the list
        // of active missions shrinks and grows as the message goes round.
        Manager.UpdateMissionWithTargetMessage("beans", 2);
        Manager.UpdateMissionWithTargetMessage("beans", 1);

        Assert.True(Player.HasMissionCompleted(First) && Player.HasMissionCompleted(Second));
        // The surplus is kept, 2 where 1 was needed, but the second message adds nothing to a
        // completed mission, or this would be 3.
        Assert.Equal((2, true), (waiting.currentAmount, waiting.completed));
        // 2 from the very message that activated it and 1 from the next, still short of the 5 it
        // needs.
        Assert.Equal(3, Player.GetMissionData(Fourth)!.currentAmount);
        // The capital in "Beans" is enough to keep this mission from matching.
        Assert.Equal(0, other.currentAmount);
    }

    [Theory]
    [InlineData("by count")]
    [InlineData("in one go")]
    [InlineData("asked twice")]
    public void Whoever_collects_a_mission_it_pays_everything_once_and_the_save_has_it(string how)
    {
        int chip = GameManager.instance.itemDatabase.modChips[0].uid, accessory = GameManager.instance.itemDatabase.accessories.First().uid;
        Give(Counting(First, "beans", 1), mission =>
        {
            (mission.coinReward, mission.modChipReward, mission.accessoryReward) = (70, chip, accessory);
            // Only this case collects by itself. "in one go" completes and collects in a single
            // call, while "asked twice" completes by message and is collected further down.
            mission.autoCollect = how == "by count";
        });
        int coins = Player.currency;

        // In the first two cases round one already pays, so round two must add nothing.
        for (int times = 0; times < 2; times++)
            if (how == "in one go") Manager.CompleteAndPay(First, collect: true);
            else Manager.UpdateMissionWithTargetMessage("beans", 1);
        if (how == "asked twice")
            for (int times = 0; times < 2; times++) Manager.AutoCollect(First);
        // Everything below is read after the restart, so a payment that had only reached memory
        // would fail.
        Restart();

        Assert.True(Player.HasMissionCompleted(First));
        // One payment makes coins + 70 and one chip; a second would make coins + 140 and two
        // chips.
        Assert.Equal((coins + 70, 1, true), (Player.currency, Player.GetItemCount(chip), Player.HasAcquiredAccessory(accessory)));
    }

    [Fact]
    public void A_checklist_counts_what_was_done_before_it_and_what_is_done_by_count()
    {
        Give(Counting(First, "a", 1), mission => mission.autoCollect = true);
        Give(Counting(Second, "b", 1));
        Manager.UpdateMissionWithTargetMessage("a", 1);
        // First was collected before this list existed, so the list has to find it among the
        // completed missions when it is given.
        MissionData list =
            Give(new() { uid = Third, sideType = MissionSideType.MissionChecklist, collectUIDS = [First, Second], amountNeeded = 2 });
        Assert.Equal((1, false), (list.currentAmount, list.completed));

        Manager.UpdateMissionWithTargetMessage("b", 1);
        // Second has no autoCollect, so the message only completes it. It is collected here before
        // the list is expected to stand at 2 of 2.
        Manager.AutoCollect(Second);
        Assert.Equal((2, true), (list.currentAmount, list.completed));
    }

    /// <summary>
    /// The city in a row is where the mission wants its battle; the battle itself is in Maravel
    /// each time. Maravel and Any therefore match, and Duskeron doesn't.
    /// </summary>
    [Theory]
    [InlineData(Target.BeVictorious, CityName.Maravel, BattleType.Normal, "", true, 1)]
    [InlineData(Target.BeVictorious, CityName.Maravel, BattleType.Normal, "", false, 0)]
    [InlineData(Target.BeVictorious, CityName.Duskeron, BattleType.Normal, "", true, 0)]
    [InlineData(Target.DefeatNPC, CityName.Any, BattleType.Normal, "pelmot", true, 1)]
    [InlineData(Target.DefeatNPC, CityName.Any, BattleType.Normal, "nobody", true, 0)]
    [InlineData(Target.WinPVPBattle, CityName.Any, BattleType.PvpCpu, "", true, 1)]
    [InlineData(Target.WinPVPBattle, CityName.Any, BattleType.Normal, "", true, 0)]
    [InlineData(Target.UseTofu, CityName.Any, BattleType.Normal, "pelmot", true, 0)]
    public void A_battle_counts_where_it_is_asked_for(Target target, CityName city, BattleType type, string enemy, bool isWon, int counted)
    {
        // Two are asked for, so one counted battle leaves the mission open. The npcGuid is set in
        // each row but matters only to DefeatNPC: the first row counts with no enemy named.
        MissionData record = Give(Fighting(First, new MissionTypeConfigBattle { targetType = target, count = 2, npcGuid = "pelmot" }),
            mission => mission.missionLocationCity = city);
        EventMessenger.Instance.Raise(new BattleEndedEvent(new(type) { cityName = CityName.Maravel, enemyGUID = enemy }, new(isWon)));
        Assert.Equal(counted, record.configBattleCounts[0]);
    }

    [Fact]
    public void A_battle_mission_wants_the_right_team_and_all_its_counters_and_then_tells_the_city()
    {
        MissionData record = Give(
            Fighting(First, new() { targetType = Target.BeVictorious, count = 1 }, new() { targetType = Target.UseTofu, count = 1 }), mission =>
            {
                mission.battleConditions = [new() { conditionType = BattleCondition.ConditionType.TeamSize, intValue1 = 1 }];
                mission.completionAnimation = "GateOpens";
            });
        List<string> told = [];
        Manager.AnimationEvent += told.Add;
        // An empty team fails the TeamSize condition of 1, so the win that follows leaves both
        // counters at 0.
        Player.activeTeam.Clear();
        Win();
        Assert.Equal([0, 0], record.configBattleCounts);

        Player.AddToTeam(Player.activeParty[0]);
        Win();
        // The counters follow the order of the targets and now stand at 1 and 0; the tofu event
        // has to fill the second.
        Assert.False(record.completed);
        EventMessenger.Instance.Raise(new TofuUsedEvent(Player.activeParty[0], default));
        Assert.True(record.completed);
        // The list holds one name, so the city is told on completion and not at each step towards
        // it.
        Assert.Equal(["GateOpens"], told);
    }

    [Fact]
    public void The_flag_shows_progress_and_collects_the_story_s_mission()
    {
        MissionFlag flag = RaiseFlag();
        Give(Fighting(First, new MissionTypeConfigBattle { targetType = Target.BeVictorious, count = 2 }), mission =>
        {
            (mission.type, mission.rainbowCoinReward) = (MissionType.Story, 3);
            (mission.description, mission.descriptionOverrides) = ("Win {0}", true);
        });
        int tokens = Player.rainbowCurrency;
        Win();
        // The flag's texts are read only after the game has run on, unlike the player's data,
        // which is checked right after a win.
        Game.Run(1);
        Assert.Equal(("Win 1", "1/2", true), (flag.descriptionText.Text, flag.numberCompleted.Text, flag.descriptionText.IsActiveAndEnabled));

        // The mission has no autoCollect and nobody calls the manager: with the flag raised, the
        // win that completes a story mission also collects and pays it before Raise returns.
        Win();
        Assert.True(Player.HasMissionCompleted(First));
        Assert.Equal(tokens + 3, Player.rainbowCurrency);
    }

    [Fact]
    public void What_is_won_in_a_battle_is_paid_back_in_the_city_also_after_a_restart()
    {
        // Builds a new definition at each call, so the one added after the restart shares nothing
        // with the first. Pays must be applied to both.
        Mission Wanted() => Fighting(First, new MissionTypeConfigBattle { targetType = Target.BeVictorious, count = 1 });
        static void Pays(Mission mission) => (mission.type, mission.autoCollect, mission.rainbowCoinReward) = (MissionType.Story, true, 3);
        Give(Wanted(), Pays);
        int tokens = Player.rainbowCurrency;
        Game.Load("Battle");
        Win();
        Assert.False(MissionRewards.areShown);

        Restart();
        // The definition has to be back, with the same rewards, before the city is entered, as
        // that is where the payment is made.
        Pays(AddMission(Wanted()));
        Game.EnterCity();
        Game.RunUntil(() => MissionRewards.areShown, 1);
        Assert.Equal((true, tokens + 3), (Player.HasMissionCompleted(First), Player.rainbowCurrency));
    }

    [Fact]
    public void The_pin_follows_the_story_although_its_mission_waited_to_be_collected()
    {
        AddMission(Counting(Third, "beans", 1)).type = MissionType.Story;
        Give(Fighting(First, new MissionTypeConfigBattle { targetType = Target.BeVictorious, count = 1 }),
            mission => (mission.type, mission.activatesMission) = (MissionType.Story, Third));
        Give(Counting(Second, "waffles", 1));
        Win();
        // First has no autoCollect, so it waits after the win. Collecting it activates Third,
        // which must take the pin although Second was active earlier.
        Manager.CollectWhatIsDue();

        Assert.Equal(Third, Assert.Single(Player.activeMissions, record => record.pinned).uid);
    }

    [Fact]
    public void A_bought_chip_is_no_figure_and_purchases_take_turns()
    {
        MissionFlag flag = RaiseFlag();
        // No level is set beside AtLeast, so the level 1 figure bought below qualifies.
        var anyFigure = new MissionTypeConfigBuy.FigureConfig { type = MissionTypeConfigBuy.FigureConfig.Type.Level, comparison1 = Comparison.AtLeast };
        MissionData record = Give(new()
        {
            uid = First, type = MissionType.Side, sideType = MissionSideType.Buy,
            buyConfigs = [new() { toyType = ToyType.Figure, count = 1, figureConfig = anyFigure }, new() { toyType = ToyType.ModChip, count = 1 }],
        });
        var chip = GameManager.instance.itemDatabase.modChips[0];
        flag.AddToBuyMission(PurchaseOrder.GetOpen().First(order => order.WantsChip(chip)));
        // The open orders are asked for again, after the chip has been handed in. The entries in
        // counts follow the order of buyConfigs.
        flag.AddToBuyMission(PurchaseOrder.GetOpen().First(order => order.WantsFigure(0, level: 1)));
        Assert.Equal((1, 1, true), (record.counts[0], record.counts[1], record.completed));

        Game.Run(1);
        Assert.Equal("1/2", flag.numberCompleted.Text);
        // The record is complete at once, but the flag shows one purchase after the other: first
        // 1/2, then 2/2.
        Game.RunUntil(() => flag.numberCompleted.Text == "2/2", 3);
        Assert.True(Player.HasActiveMission(First));
    }

    [Fact]
    public void A_purchase_that_doesn_t_finish_its_mission_is_saved_too()
    {
        static Mission Wanted() =>
            new() { uid = First, sideType = MissionSideType.Buy, buyConfigs = [new() { toyType = ToyType.ModChip, count = 2 }] };
        Give(Wanted());
        // Two chips are wanted, yet there is one open order; Single would throw otherwise.
        RaiseFlag().AddToBuyMission(PurchaseOrder.GetOpen().Single());

        Restart();
        AddMission(Wanted());
        Assert.Equal([1], Player.GetMissionData(First)!.counts);
    }

    [Theory]
    [InlineData(new[] { 7001 }, false, -1)]
    [InlineData(new[] { 101 }, true, 98)]
    [InlineData(new[] { 101 }, false, 105)]
    [InlineData(new[] { 101, 98 }, false, 93)]
    [InlineData(new[] { 101, 105 }, false, 94)]
    [InlineData(new[] { 101, 105, 94, 98, 93 }, false, -1)]
    // Both cities were chosen, one after the other, as older versions allowed.
    [InlineData(new[] { 101, 98, 105, 113 }, true, -1)]
    [InlineData(new[] { 101, 98, 105, 113, 103 }, true, 120)]
    public void A_save_that_has_lost_its_next_story_mission_gets_it_back(int[] done, bool wasInDuskeron, int expected)
    {
        // With 101 done, the trigger leads to 98, the head of duskeronPath, and its absence to
        // 105, the head of solandriaPath. With 98 done too, the next is 93 even without the
        // trigger.
        StoryMissionPaths paths = GameManager.instance.storyMissionPaths;
        Communications.missions.Clear();
        foreach (int uid in new[] { 7001, 101, 98, 93, 103, 119, 105, 113, 94, 120 })
            AddMission(new() { uid = uid, sideType = MissionSideType.Find });
        AddItem(new QuestItemDefinition { uid = 55 });
        (paths.duskeronPath, paths.solandriaPath) = ([98, 93, 119, 105, 113, 120], [105, 94, 98, 93]);
        foreach (int uid in done) Player.completedMissions.Add(new() { uid = uid });
        if (wasInDuskeron) Player.SetTrigger("visited_Duskeron");

        // The second check must find nothing left to do: another active mission would make
        // SingleOrDefault throw, and another quest item would make the count 2.
        for (int loads = 0; loads < 2; loads++) MissionIntegrityChecker.CheckStoryMissionIntegrityForPlayer(Player);
        Assert.Equal(expected, Player.activeMissions.SingleOrDefault()?.uid ?? -1);
        // Getting 93 back also brings item 55; no other row may hand it out.
        Assert.Equal(expected == 93 ? 1 : 0, Player.GetItemCount(55));
    }

    static Mission Counting(int uid, string message, int amount) =>
        new() { uid = uid, type = MissionType.Side, sideType = MissionSideType.Investigate, targetMsg = message, amountNeeded = amount };

    static Mission Fighting(int uid, params MissionTypeConfigBattle[] targets) =>
        new() { uid = uid, type = MissionType.Side, sideType = MissionSideType.Battle, battleConfigs = targets };

    static MissionData Give(Mission mission, Action<Mission>? change = null)
    {
        // The value is dropped; the point is that the manager has been asked for before the
        // mission is given, also in tests that only raise events.
        _ = Manager;
        change?.Invoke(mission);
        Player.AddMission(AddMission(mission).uid);
        // The mission must still be active here, so Give doesn't suit one that is collected the
        // moment it is given.
        return Player.GetMissionData(mission.uid)!;
    }

    static void Win() => EventMessenger.Instance.Raise(new BattleEndedEvent(new(BattleType.Normal), new(isVictory: true)));

    static MissionFlag RaiseFlag() => Resources.Load<SceneObject>("Prefabs/GUI/MissionFlag")!.Copy().GetComponent<MissionFlag>()!;
}

/*
 * Checks daily missions from the draw for a date to the box that is ticked on the reward track.
 * DrawFor sets the date and draws its mission, which a test then accepts with isDaily and fulfils
 * in the city, by raising an event, or directly through Collect. Moving the date past midnight
 * replaces the mission and settles what was left open. Today, Track and Boxes read the live state,
 * so a mission that is needed after the next draw is kept in a local.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.City;
using Figwick.Game.Tests.Economy;
using Figwick.Spare;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Story;

public sealed class DailyMissionTests : CityTest
{
    /// <summary>
    /// Leaves 5:03:10 until midnight, which the test of the board reads as 05:03:09 once a moment
    /// has passed.
    /// </summary>
    static readonly DateTime _friday = new(2031, 3, 7, 18, 56, 50);

    static DailyMissionManager Manager => DailyMissionManager.instance;
    static DailyMissionData Today => Player.currentDailyMission!;
    static DailyMissionProgressMenu Track => DailyMissionProgressMenu.instance!;
    /// <summary>
    /// Evaluated anew whenever it is enumerated, so it gives the animators' states of that moment.
    /// </summary>
    static IEnumerable<string> Boxes => Track.dailyMissionBoxes.Select(box => box.animator.CurrentState);

    [Fact]
    public void A_date_has_one_mission_and_the_dice_roll_on_as_they_were_seeded()
    {
        DrawFor(_friday);
        Assert.Equal(10005, Today.uid);
        List<string> week = DrawWeek(seed: 1);
        // Different seeds must give the same week, since the date alone decides. The check below
        // for more than three different missions rules out a draw that is the same on all days.
        Assert.Equal(week, DrawWeek(seed: 2));
        Assert.True(week.Distinct().Count() > 3);

        List<string> DrawWeek(int seed)
        {
            Game.Seed(seed);
            ulong seeded = Random.State;
            // The list is filled here, not lazily, so that all seven draws are over when the state
            // of the dice is compared. The text joins description, reward and the team's hit
            // points, to notice a difference in any of them.
            List<string> drawn = [.. Enumerable.Range(0, 7).Select(day => DrawFor(_friday.AddDays(day)))
                .Select(daily => $"{daily.description} {daily.coinReward} {daily.figureOverrides?.Sum(figure => figure.hitPoints)}")];
            Assert.Equal(seeded, Random.State);
            return drawn;
        }
    }

    [Fact]
    public void Orders_read_well_and_ask_for_nothing_that_the_shops_lack()
    {
        List<DailyMissionData> drawn = [.. Enumerable.Range(0, 200).Select(day => DrawFor(_friday.AddDays(day)))];
        // The others open later, or stand in cities that the player may never have seen.
        int[] firstShops = [0, 1];
        ShopFigure[] wares = [.. firstShops.SelectMany(uid => GameManager.instance.shopDatabase.GetShopDef(uid)!.defaultInventory!.Items)];

        // All three kinds must occur among the 200 days, or the checks by kind below could pass
        // without having looked at anything.
        Assert.Equal([0, 1, 2], drawn.Select(daily => (int)daily.type).Distinct().Order());
        // The pattern finds text keys left untranslated, braces left unfilled, and stray words
        // such as null.
        Assert.All(drawn, daily => Assert.DoesNotMatch(@"[A-Z]{3}_|\{|null|Needed|FOUND|></color>.*></color>.*></color>", daily.description));
        // There must be as many matching boxes as are asked for: an errand for 3 figures needs at
        // least 3 boxes in the two shops that fit it.
        Assert.All(drawn.Where(daily => daily.type == DailyMissionType.Shopping),
            errand => Assert.True(wares.Count(errand.buyConfig!.IsFilledBy) >= errand.buyConfig.count, errand.description));
        Assert.All(drawn.Where(daily => daily.battleCondition is { conditionType: BattleCondition.ConditionType.FigureName }),
            duel => Assert.Contains(wares, box => box.characterUID == duel.battleCondition!.intValue2));
    }

    [Fact]
    public void A_duel_asks_for_a_team_of_one_sort_only_from_somebody_who_has_it()
    {
        Assert.DoesNotContain(3, DrawTeams());
        // Three of each eligible kind are enough for a team of one sort, whichever sort the draw
        // picks.
        foreach (CharacterDefinition kind in GameManager.instance.characterDatabase.characters.FindAll(Manager.config.IsEligible))
            for (int i = 0; i < 3; i++) AddFigure(kind);
        Assert.Contains(3, DrawTeams());

        // A day without a battle condition counts as 0, which can't be mistaken for a team of 3.
        List<int> DrawTeams() =>
            [.. Enumerable.Range(0, 60).Select(day => DrawFor(_friday.AddDays(day)).battleCondition?.intValue1 ?? 0)];
    }

    [Fact]
    public void People_of_another_city_wait_until_the_player_has_been_there()
    {
        Assert.DoesNotContain("dwindro", DrawYear());
        Player.SetTrigger("visited_Duskeron");
        Assert.Contains("dwindro", DrawYear());

        // A duel names its opponent in battleConfig and other missions name their person in
        // missionLocationNPC, so both are searched for the guid.
        IEnumerable<string> DrawYear() => Enumerable.Range(0, 365).Select(day => DrawFor(_friday.AddDays(day)))
            .Select(daily => daily.battleConfig?.npcGuid ?? daily.missionLocationNPC).ToList();
    }

    [Fact]
    public void An_accepted_mission_outlives_a_restart_and_a_change_of_language_but_not_midnight()
    {
        string english = DrawFor(_friday).description;
        Player.AddMission(Today.uid, isDaily: true);
        Restart();
        // Three seconds before midnight: after 2.5 s the old mission still stands, and after 2 s
        // more the next day's has replaced it.
        Game.SetDate(_friday.Date.AddDays(1).AddSeconds(-3));
        Assert.True(Player.HasActiveMission(10005));
        Texts.Language = Language.ES;
        Assert.NotEqual(english, Communications.GetMission(10005)!.description);
        List<DailyMissionData> ended = [];
        Manager.DailyMissionExpired += ended.Add;
        EventMessenger.Instance.AddListener<DailyMissionExpiredEvent>(evt => ended.Add(evt.dailyMissionData));

        Game.Run(2.5f);
        Assert.Equal(10005, Today.uid);
        Game.Run(2);
        Assert.Equal(10006, Today.uid);
        // The same expiry is told twice, once by the manager's own event and once by the
        // messenger, and each must come exactly once.
        Assert.Equal([10005, 10005], ended.Select(daily => daily.uid));
        Assert.False(Player.HasActiveMission(10005));
        Assert.True(Manager.IsDailyMissionAvailable());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_done_but_not_collected_is_paid_at_midnight_or_when_the_game_is_next_begun(bool isClosedMeanwhile)
    {
        DailyMissionData daily = DrawFor(_friday);
        // The player has collected no daily mission yet, so the first box of the track is the one
        // that is paid on top of the mission's own reward.
        int box = GameManager.instance.dailyMissionRewards.rewards[0].rewardAmount;
        (int, int) expected = (Player.currency + daily.coinReward, Player.rainbowCurrency + daily.rainbowCoinReward + box);
        Player.AddMission(daily.uid, isDaily: true);
        Player.CompleteMission(daily.uid, autoCollect: false);
        if (isClosedMeanwhile) Restart();
        Game.SetDate(_friday.AddDays(1));
        // Reading Player after the restart brings up the manager, which then notices that the day
        // is over.
        _ = Player;
        Game.Run(2);
        Assert.Equal((expected, 10006), ((Player.currency, Player.rainbowCurrency), Today.uid));

        EnterWithBoard();
        Game.RunUntil(() => Track.isOpen);
        Game.SeeRewardsThrough();
        // Looking at the rewards afterwards must not pay them a second time.
        Assert.Equal(expected, (Player.currency, Player.rainbowCurrency));
    }

    [Fact]
    public void A_figure_that_comes_back_at_midnight_is_shown_in_the_street_and_ticks_no_box()
    {
        EnterWithBoard();
        // First stops drawing at the match, so the errand found is also the mission of the day.
        // Turning this into a full list would leave a later day's mission in its place.
        DailyMissionData errand = Enumerable.Range(0, 30).Select(day => DrawFor(_friday.AddDays(day)))
            .First(daily => daily.type == DailyMissionType.Shopping);
        Player.AddMission(errand.uid, isDaily: true);
        int figures = Player.characters.Count;
        // The figure is noted as handed over but is still among the player's characters, so its
        // return at midnight makes one more than were counted above.
        Manager.NoteHandedOver(Player.characters[0]);
        Game.SetDate(errand.startDateTime.AddDays(1));
        Game.RunUntil(() => MissionRewards.areShown);
        Assert.Equal(figures + 1, Player.characters.Count);
        Game.SeeRewardsThrough();
        Game.Run(1);
        Assert.False(Track.isOpen);
    }

    [Fact]
    public void The_board_offers_the_mission_and_accepting_opens_the_list()
    {
        DailyMissionBoard board = EnterWithBoard();
        Assert.True(board.missionStar!.Object.IsActive);
        DrawFor(_friday);
        Game.Tap(Game.PointOf(board.missionStar.Object.FindChild("Bob")!.Position));
        Assert.Equal("Time left 05:03:09", SceneObject.FindComponent<DailyMissionGUI>()!.timerText.Text);
        Game.Run(0.5f);

        Game.Tap("Prizes");
        Game.Run(1);
        Game.Tap("Exit");
        // The track was opened from the board's window, so closing it leads back there and the
        // hero has to stay held until the mission is accepted.
        Game.RunUntil(() => !Track.isOpen);
        Assert.False(Hero.AllowInput);
        Game.Tap("Accept");
        Game.Run(0.5f);

        Assert.True(Player.GetMissionData(Today.uid)!.isDaily);
        Assert.True(Device.MissionScrollerActive());
        Assert.False(board.missionStar.Object.IsActive || DailyMissionGUI.isOpen);
    }

    [Fact]
    public void A_duel_brings_its_own_team_even_to_somebody_beaten_and_is_won_with_the_figure_that_it_asks_for()
    {
        Enter("City_MaravelNew");
        DailyMissionData duel = Enumerable.Range(0, 90).Select(day => DrawFor(_friday.AddDays(day)))
            .First(daily => daily.battleCondition?.conditionType == BattleCondition.ConditionType.FigureName);
        // The wanted figure joins the party last, so that TakeLast(3) below surely puts it into
        // the team that wins.
        Player.AddToParty(AddFigure(GameManager.instance.characterDatabase.GetCharacter(duel.battleCondition!.intValue2)!));
        CityEntityNPC target = SceneObject.FindComponents<CityEntityNPC>().Single(person => person.NeededInActiveDailyMission());
        // Somebody already beaten must still offer this battle, and with the team of the mission
        // instead of their own.
        Player.AddToDefeatedNPCs(target.npcGuid);
        Player.AddMission(duel.uid, isDaily: true);
        Game.Choose(target.npcGuid, ConvoButtonType.Battle);

        BattleDefinition battle = PreBattleController.battleDefinition!;
        Assert.Equal(duel.figureOverrides!.Select(figure => figure.characterUID), battle.enemyTeam.Select(figure => figure.characterDefinition.uid));
        Player.activeTeam.Clear();
        Player.activeTeam.AddRange(Player.activeParty.TakeLast(3));
        // The victory is only announced, not fought. The mission has to complete from the event
        // and the active team.
        EventMessenger.Instance.Raise(new BattleEndedEvent(battle, new(isVictory: true)));
        Assert.True(Player.GetMissionData(duel.uid)!.completed);
    }

    [Fact]
    public void The_list_shows_where_the_days_opponent_stands_until_midnight_but_not_in_another_city()
    {
        Enter("City_MaravelNew");
        DailyMissionData duel = Enumerable.Range(0, 30).Select(day => DrawFor(_friday.AddDays(day)))
            .First(daily => daily.type == DailyMissionType.DefeatNPC);
        Player.AddMission(duel.uid, isDaily: true);
        Mission mission = Communications.GetMission(duel.uid)!;
        // Noted before the hint is used, to compare the way point with the opponent's own
        // position.
        Vector3 opponent = City.GetActiveNPCEntity(duel.battleConfig!.npcGuid!)!.Object.Position;
        Device.ShowMissionsPopup(CityName.Any, duel.uid);
        Game.Run(1.5f);
        Game.Tap("Hint");
        Game.Run(1);
        Assert.Equal((true, true, opponent),
            (City.pinchZoomer.isZoomedOut, City.wayPointIcon!.isSelectedLandmarkWayPoint, City.wayPoint!.Position));

        // Exactly a day after its start the mission ends, and the way point must go with it.
        Game.SetDate(duel.startDateTime.AddDays(1));
        Game.Run(2);
        Assert.False(City.wayPointIcon.isSelectedLandmarkWayPoint);
        Enter();
        Assert.False(City.CanShowPlaceOf(mission));
    }

    [Fact]
    public void What_was_bought_is_taken_to_somebody_in_the_city_who_pays_and_opens_a_box()
    {
        Enter("City_MaravelNew");
        DailyMissionData errand = Enumerable.Range(0, 30).Select(day => DrawFor(_friday.AddDays(day)))
            .First(daily => daily.type == DailyMissionType.Shopping);
        int expected = Player.rainbowCurrency + errand.rainbowCoinReward + GameManager.instance.dailyMissionRewards.rewards[0].rewardAmount;
        Player.AddMission(errand.uid, isDaily: true);
        CityEntityNPC receiver = City.GetActiveNPCEntity(errand.missionLocationNPC)!;
        // Stands for the purchases: the count is set to the full amount, so only the handing over
        // is left.
        Player.GetMissionData(errand.uid)!.counts[0] = errand.buyConfig!.count;
        // The hero is placed at the path node nearest to the receiver, so the tap needn't be
        // followed by a long walk.
        Hero.SetPosition(City.GetNearestPathNodeToPosition(receiver.Object.Position)!);
        Game.Run(1);
        Game.Tap(Game.PointOf(receiver.Object.Position + new Vector3(0, 0.2f, 0)));
        Game.RunUntil(() => CityView.IsTalkShown);
        HearOut();
        // Passes when the mission is completed and also when its data is gone, since null doesn't
        // match the pattern either.
        Game.RunUntil(() => Player.GetMissionData(errand.uid) is not { completed: false });

        CommunicatorManager.instance.AutoCollect(errand.uid);
        Game.SeeRewardsThrough();
        Game.RunUntil(() => Track.isOpen);
        Assert.Equal((expected, true), (Player.rainbowCurrency, Manager.IsDailyMissionComplete()));
    }

    /// <summary>
    /// The track has five boxes and then starts over. The 7th mission is the second of its round,
    /// so one box is complete and one activates, making two tomorrow. The 10th fills the round, so
    /// tomorrow none is complete.
    /// </summary>
    [Theory]
    [InlineData(7, "Complete Activate Incomplete Incomplete Incomplete", 2)]
    [InlineData(10, "Complete Complete Complete Complete Activate", 0)]
    public void Collecting_ticks_the_next_box_after_the_reward_and_holds_the_city_meanwhile(int collected, string boxes, int boxesTomorrow)
    {
        EnterWithBoard();
        Collect(collected);
        int paid = Player.rainbowCurrency;
        // The mission's own reward comes first. Only when it has been seen does the track open and
        // show the reward of the box.
        Assert.False(Track.isOpen);
        Game.SeeRewardsThrough();

        Game.RunUntil(() => MissionRewards.areShown);
        Assert.Equal(boxes, string.Join(' ', Boxes));
        Assert.Equal(collected == 10, RiddleEggReveal.Instance != null);
        Assert.Equal(collected == 10, AchievementsDatabase.IsAchievementUnlocked("PV2_BROADSHEEN"));
        Assert.False(Hero.AllowInput || PauseManager.instance!.isEnabled);
        Game.SeeRewardsThrough();
        // The box was already paid when the mission was collected, so showing it changes nothing.
        Assert.Equal(paid, Player.rainbowCurrency);

        DrawFor(Time.LocalNow.AddDays(1));
        Game.Run(1);
        Assert.Equal(boxesTomorrow, Boxes.Count(state => state == "Complete"));
        Game.Tap("Exit");
        Game.RunUntil(() => !Track.isOpen);
        Assert.True(Hero.AllowInput && PauseManager.instance!.isEnabled && !Device.pauseTime);
    }

    [Fact]
    public void The_track_stops_the_hero_and_leaves_the_clock_to_a_lesson_that_still_holds_it()
    {
        EnterWithBoard();
        Hero.MoveToNode(Node("FarEast"));
        DailyMissionProgressMenu.Provide().Show(openAsSubmenu: false, revealLatest: false);
        Assert.False(Hero.IsMoving);
        using (Loan lesson = new("lesson"))
        {
            // The lesson and the track both hold the clock. Closing the track gives back only its
            // own hold, and the clock goes on when the lesson's loan is disposed of at the end of
            // the block.
            lesson.StopCityClock();
            Game.Run(1);
            Game.Tap("Exit");
            Game.RunUntil(() => !Track.isOpen);
            Assert.True(Device.pauseTime);
        }
        Assert.False(Device.pauseTime);
    }

    [Fact]
    public void A_box_that_was_never_shown_is_saved_and_the_cheat_key_pays_no_player()
    {
        // The third mission pays the box at index 2. It is collected but never looked at before
        // the restart, so the payment must already be in the save.
        int expected = Player.rainbowCurrency + Today.rainbowCoinReward + GameManager.instance.dailyMissionRewards.rewards[2].rewardAmount;
        Collect(3);
        Restart();
        EnterWithBoard();
        Game.PressKey(Key.Keypad0, holding: Key.RightShift);
        Game.Run(1);
        Assert.Equal(expected, Player.rainbowCurrency);
        Assert.False(Track.isOpen);
    }

    [Fact]
    public void Shopping_is_never_harder_than_the_second_degree()
    {
        DailyMissionSetup easy = new() { type = DailyMissionType.Shopping, difficultyLevel = 1 };
        DailyMissionSetup hard = new() { type = DailyMissionType.Shopping, difficultyLevel = 2 };
        var config = new DailyMissionConfig { dailyMissionTypeSetup = [easy, hard] };
        // There is a setup for degree 2 but none for 3, so the request falls back to it. A kind
        // without any setup gives null.
        Assert.Same(hard, config.GetDailySetupForDifficulty(DailyMissionType.Shopping, 3));
        Assert.Null(config.GetDailySetupForDifficulty(DailyMissionType.DefeatNPC, 1));
    }

    [Fact]
    public void Only_what_can_be_touched_is_found_for_a_scavenger_hunt()
    {
        Game.Load("Test/Empty");
        new SceneObject("Ghost").AddComponent<DailyMissionPickup>();
        var thing = new SceneObject("Thing");
        thing.AddComponent<FlatCollider>();
        DailyMissionPickup pickup = thing.AddComponent<DailyMissionPickup>();
        var hunt = thing.AddComponent<DailyMissionController>();
        // The second search must not add the same pickup twice. The ghost has no collider and is
        // left out both times.
        hunt.FindAllDailyMissionPickups();
        hunt.FindAllDailyMissionPickups();
        Assert.Equal([pickup], hunt.pickupObjects);
    }

    [Fact]
    public void The_check_finds_a_kind_without_a_setup_and_targets_that_cannot_be_fought()
    {
        var config = new DailyMissionConfig
        {
            maravelNPCs = ["gumlo", "mrtobbin"],
            validNPCTags = ["Townsfolk"],
            dailyMissionTypeSetup = [new(), new() { type = DailyMissionType.DefeatNPCType, rangedIntValue1 = new(1, 2) }],
        };
        // Only gumlo can be fought. So mrtobbin is reported as a target that is missing, and the
        // tag Townsfolk has one bearer where up to 2 may be asked for. Collection demands exactly
        // these three mistakes, in this order.
        NPCDefinition[] opponents = [new() { guid = "gumlo", tags = ["Townsfolk"] }];
        Assert.Collection(DailyMissionCheck.FindMistakes(config, opponents.ToLookup(_ => CityName.Maravel)),
            mistake => Assert.Contains("Shopping", mistake),
            mistake => Assert.Contains("mrtobbin", mistake),
            mistake => Assert.Contains("fewer than 2", mistake));
    }

    /// <summary>
    /// The date has to be set before the draw, which depends on it. The mission is drawn even if
    /// there is one already, so calls for several days can follow each other.
    /// </summary>
    DailyMissionData DrawFor(DateTime now)
    {
        Game.SetDate(now);
        // The manager begins with the player.
        _ = Player;
        Manager.ForceGenerateMission();
        return Today;
    }

    DailyMissionBoard EnterWithBoard()
    {
        Enter();
        SceneObject board = Resources.Load<SceneObject>("Prefabs/City/Errands/DailyBoard")!.Copy();
        // One step lets the new board set itself up before a test looks at its star.
        Game.Step();
        return board.GetComponent<DailyMissionBoard>()!;
    }

    /// <summary>
    /// Sets the count to one less, so that completing today's mission makes it the wanted number:
    /// Collect(7) starts from 6. A mission must have been drawn for today.
    /// </summary>
    static void Collect(int asNumber)
    {
        Player.playerStats.numDailyMissionsCompleted = asNumber - 1;
        Player.AddMission(Today.uid, isDaily: true);
        CommunicatorManager.instance.CompleteAndPay(Today.uid, collect: true);
    }
}

/*
 * Plays the scripted films of the city from their causes and checks that the street gets back what
 * they took and that their results outlast a restart. The table _pieces gives each film a cause, a
 * test for its lasting result and a scene, and the theories look films up in it by name. A test
 * usually enters a scene, sets off a cause, waits with AwaitFilm until a film is on the screen,
 * drives it with SeeFilm and calls ReturnToStreet before it judges the street. That order matters,
 * because causes look for objects in the loaded scene, and SeeFilm returns at once where no film
 * is under way. Tests of single films and of neighbouring matters, such as travel, music and the
 * camera, use the same helpers.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.City;

/// <summary>The story's large moments, each played from its cause in its own city.</summary>
public sealed class SetPieceTests : CityTest
{
    const string Duskeron = "City_Duskeron", Solandria = "City_Solandria";

    /// <summary>
    /// The order counts: Whoever_is_cut_off_loses_nothing derives from an entry's index both the
    /// moment of the cut and the way back. An entry put in the middle therefore changes how those
    /// after it are tested. Causes and results are delegates, so nothing is looked up in a scene
    /// until a test calls them.
    /// </summary>
    static readonly Dictionary<string, Piece> _pieces = new()
    {
        ["uptown gate"] = new(() => Finish(19), () => Shows("Gate", "uptownGate_open"), IsOnce: true),
        ["starfish"] = new(() => Finish(16), () => Shows("SunkenHall", "beachTourny_loop"), IsOnce: true),
        ["seventh starfish"] = new(() => CommunicatorManager.instance.FireAnimationEvent("starfish7Zulani"), () => IsThere("Dug7/Found"), IsOnce: true),
        ["jail wall"] = new(() => Finish(38), () => IsThere("Rubble") && Shows("FinalTournament", "finalTourny_idle"), IsOnce: true),
        ["unmasking"] = new(() => Finish(39), () => City.activeNpcs.Exists(npc => npc.character == CharacterName.MrTobbin), IsOnce: true),
        ["last evening"] = new(Start<LastEvening>, () => Player.HasTriggered(LastEvening.Trigger), LeadsAway: true),
        ["versus hall"] = new(Start<MVKBuildingRevealSequence>, () => Shows("VersusHall", "MVK_building_idle")),
        ["beach clouds"] = new(PartClouds, () => Player.HasTriggered("BeachCloudsCleared")),
        ["law office opens"] = new(Start<VeltraneLawOfficeRevealSequence>, () => Shows("Briefcase", "open"), Duskeron),
        ["law office leaves"] = new(Start<VeltranePostTourneySequence>, () => Shows("Briefcase", "leave"), Duskeron),
        ["visitor"] = new(Start<FutureVorlanSequence>, () => !IsThere("Visitor"), Duskeron),
        ["dust"] = new(PartClouds, () => Player.HasTriggered("DunmarrowCloudsCleared"), Duskeron),
        ["trampoline"] = new(Start<JadrionTrampolineSequence>, () => IsThere("TrampolineCall/Look"), Solandria),
        ["first jump"] = new(Start<TrampolineFlightSequence>, () => Player.HasTriggered(TrampolineFlightSequence.Trigger), Solandria, LeadsAway: true),
        ["end of the tape"] = new(Start<ChaseSequence>, () => HasHeard("CONVO_DUSKERON_HOMEWARD"), Duskeron, LeadsAway: true),
        ["end of the boxes"] = new(Start<ChaseSequence>, () => HasHeard("CONVO_SOLANDRIA_HOMEWARD"), Solandria),
        ["coming home"] = new(Start<ArrivalSequence>, () => HasHeard("CONVO_HOME_AGAIN")),
        ["under the bed"] = new(Start<ArrivalSequence>, () => HasHeard("CONVO_DUSKERON_FRIEND"), Duskeron),
        ["on the shelf"] = new(Start<ArrivalSequence>, () => HasHeard("CONVO_SOLANDRIA_FRIEND"), Solandria),
        ["orbit clouds"] = new(PartClouds, () => Player.HasTriggered("OrbitaneCloudsCleared"), Solandria),
    };

    /// <summary>
    /// The theories get names rather than Pieces, because xUnit can serialise a string and so list
    /// each case by itself, which it can't do with delegates.
    /// </summary>
    public static TheoryData<string> Names => [.. _pieces.Keys];

    /// <summary>
    /// Compares a snapshot of the street from before the cause with one from after the film, then
    /// restarts to see that the result comes from the save and that the film doesn't start anew.
    /// </summary>
    [Theory, MemberData(nameof(Names))]
    public void It_gives_back_what_it_took_and_its_end_can_be_seen_ever_after(string name)
    {
        Piece piece = _pieces[name];
        Enter(piece.Scene);
        Game.Run(1);
        // Must be taken before the cause, since a film begins to change camera, hero and interface
        // as soon as it runs.
        Street before = Street.Now();
        piece.Cause();
        AwaitFilm();
        // Read while the film is already shown. The hour may then stay or fall, as it does when a
        // new day begins, but the film may not use up time of its own.
        int time = Device.currentTime;
        SeeFilm();
        // A new day may have begun at its end.
        Assert.InRange(Device.currentTime, 0, time);
        ReturnToStreet();
        // Where a film leads away, the expected music is replaced by what plays now, so that this
        // one field matches by construction while the others are still compared.
        Assert.Equal(piece.LeadsAway ? before with { Music = Street.Now().Music } : before, Street.Now());
        Assert.True(piece.IsSeen());

        // From here on no cause is given. Whatever IsSeen finds must have been rebuilt from what
        // was saved.
        Restart();
        Enter(piece.Scene);
        Game.Run(2);
        Assert.False(CityFilm.isAny);
        Assert.True(piece.IsSeen());
    }

    /// <summary>
    /// Breaks a film off after a pause, comes back and requires the same end as if it had been
    /// watched in one go. Where the film isn't marked IsOnce, its cause may be given a second time.
    /// </summary>
    [Theory, MemberData(nameof(Names))]
    public void Whoever_is_cut_off_loses_nothing(string name)
    {
        Piece piece = _pieces[name];
        // Sets the moment of the cut: entry 0 is left after 0.5 seconds, entry 1 after 1.2 and
        // entry 19 after 13.8. A film shorter than its share has simply ended by then.
        int number = _pieces.Keys.ToList().IndexOf(name);
        Enter(piece.Scene);
        piece.Cause();
        AwaitFilm();
        Game.Minimize();
        // A talk isn't paused.
        if (PauseManager.instance!.isPaused) Game.TapWhenThere("Play");
        // Each film is cut off at another moment.
        SeeFilm(atMost: 0.5f + number * 0.7f);
        // Even entries go through a restart and odd ones only through a change of scene, so the
        // table covers both ways of being torn out of a film.
        if (number % 2 == 0) Restart();
        else Game.Load(TestCity);

        Enter(piece.Scene);
        Game.Run(1);
        // An event of the story has to resume from the save by itself, so giving its cause again
        // here would hide a loss. The other films may be set off again, but only if their end
        // isn't there yet.
        if (!piece.IsSeen() && !piece.IsOnce) piece.Cause();
        SeeFilm();
        ReturnToStreet();
        Assert.True(piece.IsSeen() && City.IsStreetFree());
        // A looping sound belongs to the film that started it and would go on for good if the cut
        // skipped its end.
        Assert.DoesNotContain(WXAudioManager.instance!.Object.GetComponentsBelow<AudioSource>(), sound => sound is { Loop: true, IsPlaying: true });
    }

    /// <summary>
    /// Covers two cuts: one before the film has had a single frame, and one two seconds into it.
    /// After each the film must come by itself, and once seen to its end it must stay away.
    /// </summary>
    [Theory, InlineData("jail wall"), InlineData("unmasking")]
    public void Whoever_closes_the_game_before_the_storys_own_moments_sees_them_at_the_next_start(string name)
    {
        Enter(CityController.FirstCity);
        _pieces[name].Cause();
        // No frame runs between the cause and this restart, so only the saved state of the mission
        // can bring the film back.
        Restart();
        Enter(CityController.FirstCity);
        AwaitFilm();
        SeeFilm(atMost: 2);
        Restart();
        Enter(CityController.FirstCity);
        AwaitFilm();
        SeeFilm();
        ReturnToStreet();
        Assert.True(_pieces[name].IsSeen());

        Restart();
        Enter(CityController.FirstCity);
        Game.Run(3);
        Assert.False(CityFilm.isAny);
    }

    /// <summary>
    /// Measures the gap between hero and runner in the stretch between the first talk and the next,
    /// and judges its smallest value.
    /// </summary>
    [Theory, InlineData(Duskeron), InlineData(Solandria)]
    public void The_masked_man_keeps_a_step_ahead_of_the_hero(string city)
    {
        Enter(city);
        Start<ChaseSequence>();
        AwaitFilm();
        Game.RunUntil(() => CityView.IsTalkShown);
        HearOut();
        SceneObject runner = SceneObject.Find("Runaway")!;
        // Starts at the largest float, so the first measurement replaces it whatever it is.
        float shortestLead = float.MaxValue;
        // The condition doubles as a probe: it measures each time it is asked, and ends the run
        // when the next talk opens.
        Game.RunUntil(() =>
        {
            shortestLead = Math.Min(shortestLead, Vector3.Distance(Hero.Object.Position, runner.Position));
            return CityView.IsTalkShown;
        });
        // Below 0.4 he would all but touch the runner. Above 1 he would never have come close, so
        // a runner who is simply far away fails too.
        Assert.InRange(shortestLead, 0.4f, 1);
    }

    [Fact]
    public void The_street_is_silent_while_somebody_confesses()
    {
        Enter(CityController.FirstCity);
        Finish(FinalTournament.UnmaskingMission);
        AwaitFilm();
        Game.RunUntil(() => CityView.IsTalkShown);
        Game.Run(2);
        // Exactly one of the two channels may play. The street's theme still sounding beside the
        // confession would make two and fail, and silence would fail as well.
        AudioSource heard = Assert.Single(new[] { City.cityTheme, City.cityTheme2 }, channel => channel.IsPlaying);
        Assert.Equal((FinalTournament.instance!.confessionMusic, 1), (heard.Clip, heard.Volume));
    }

    /// <summary>
    /// Follows the way from the presents through the party to the next morning, and checks at each
    /// step that the plain street never shows in between. An errand that is completed but not
    /// collected brings a reward of its own into the same stretch.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_street_stays_dark_between_the_presents_the_party_and_the_morning(bool isErrandDone)
    {
        GiveErrand();
        if (isErrandDone) Player.CompleteMission(1000, autoCollect: false);
        Enter(CityController.FirstCity);
        HearOut();
        CityReward.instance!.ShowPlayerRewards([PlayerReward.OfCurrency(CurrencyType.Coins, 5)]);
        // The film is started while the presents are still on the screen, so it has to wait for
        // them without letting the street be seen.
        Start<LastEvening>();
        Game.Run(0.1f);
        // The screen of the presents hasn't covered the street yet.
        Assert.InRange(GameUI.instance!.blackness.Color.A, 0, 0.1f);
        Game.TapWhenThere("Next");
        Game.RunUntil(() => !MissionRewards.areShown);
        while (!CityFilm.isShown) SeeNothing();
        while (!Player.HasTriggered(LastEvening.Trigger))
        {
            // Such a short limit lets SeeFilm return after about a frame, so the assertion below
            // is repeated all through the party rather than once at its end.
            SeeFilm(atMost: 0.01f);
            // Without the bars of a film the party would look like an ordinary street between two of its scenes.
            Assert.True(GameUI.instance!.showingCinemaBars && !Device.PopUpActive);
        }
        while (!DayNightCard.instance!.isDayTime)
        {
            // Otherwise a busy finger would leave the film by a button that nobody sees.
            Assert.False(Game.CanTap("TowerButton"));
            SeeNothing();
        }
        Assert.True(DayNightCard.isShown);
        Game.Run(1);
        Assert.False(GameUI.instance!.blackness.Visible);
        // The party ends elsewhere than it began: the morning finds the hero at the dock of the
        // beach.
        Assert.Equal(City.cityBeachDockPosition, City.cityCharacter.CurrentNode);
        // Only now does the list tell that there is something new, and that the story is over.
        Game.RunUntil(() => Device.PopUpActive, 1.5f);

        // Asserts before it steps, so the very first frame of each dark stretch is checked too.
        // The blackness must be fully opaque, as a fade still under way would let the street
        // through.
        void SeeNothing()
        {
            Assert.Equal((true, 1), (GameUI.instance!.blackness.Visible, GameUI.instance.blackness.Color.A));
            Assert.False(Device.PopUpActive);
            Game.Step();
        }
    }

    /// <summary>
    /// The list is asked for during the journey to the jail. The player then leaves for the title
    /// in the middle of it, and the request must survive until the title is gone.
    /// </summary>
    [Fact]
    public void The_list_of_missions_that_waits_for_the_whale_waits_for_the_title_too()
    {
        GiveErrand();
        Enter(CityController.FirstCity);
        HearOut();
        City.TravelToJail(insideJail: false);
        Device.CheckForNewMissions();
        Game.Run(1);
        Game.Minimize();
        Game.TapWhenThere("ToTitle");
        Game.LeaveTitle();
        Game.RunUntil(() => Device.PopUpActive);
    }

    [Fact]
    public void Where_a_teleport_ends_the_tune_of_that_district_plays()
    {
        Enter(Solandria);
        // Raised directly, so the hero skips the way to that district and the tune can only change
        // because of the teleport itself.
        EventMessenger.Instance.Raise(new TeleportEvent(Node("PlanetRing_Door"), stopMovement: true));
        Game.Run(3);
        Assert.Equal("music_orbitane_day", Street.Now().Music);
    }

    /// <summary>
    /// Interrupts a film every 0.4 seconds until none is left. A film that began anew after each
    /// pause would never get to its end, and the loop would not finish.
    /// </summary>
    [Theory, MemberData(nameof(Names))]
    public void Whoever_turns_away_again_and_again_sees_the_end_too(string name)
    {
        Piece piece = _pieces[name];
        Enter(piece.Scene);
        piece.Cause();
        AwaitFilm();
        while (CityFilm.isAny)
        {
            Game.Minimize();
            // A talk isn't paused.
            if (PauseManager.instance!.isPaused)
            {
                Assert.True(Game.IsPauseInFront);
                Game.TapWhenThere("Play");
            }
            SeeFilm(atMost: 0.4f);
        }
        ReturnToStreet();
        Assert.True(piece.IsSeen() && City.IsStreetFree());
    }

    /// <summary>
    /// Opens the cinema when the pause is already there. The video must wait behind the pause
    /// screen and begin only after Play.
    /// </summary>
    [Fact]
    public void Whoever_turns_away_in_the_frame_in_which_a_cinema_opens_can_come_back()
    {
        Enter(CityController.FirstCity);
        PauseManager.instance!.Pause();
        LastEvening evening = SceneObject.FindComponent<LastEvening>()!;
        VideoPlayer video = evening.cinema.videoPlayer;
        // For as long as this lives, the cinema's camera replaces that of the street. Disposing it
        // gives the street its camera back, as the last assertion checks.
        using (new Screening(evening.cinema))
        {
            evening.StartRoutine(evening.cinema.Play(evening.films[0]));
            Game.Run(1);
            // The pause lies in front, the video hasn't begun, and the street's second channel is
            // silent already, although nothing can be seen of the cinema yet.
            Assert.Equal((true, false, 0), (Game.IsPauseInFront, video.HasBegun, City.cityTheme2.Volume));
            Game.TapWhenThere("Play");
            Game.RunUntil(() => video.HasBegun);
            Assert.True(evening.cinema.Object.GetComponentBelow<Camera>()!.Enabled && !City.pinchZoomer.thisCamera.Enabled);
        }
        Assert.True(City.pinchZoomer.thisCamera.Enabled);
    }

    /// <summary>
    /// Asks for the sign's place on the screen before, during and after a film. MiddleOf must give
    /// null as long as the film is shown.
    /// </summary>
    [Theory, InlineData("Characters/Townsperson"), InlineData("City/Population/MissionMark")]
    public void A_film_clears_away_what_missions_hang_over_people(string prefab)
    {
        Enter();
        SceneObject person = Resources.Load<SceneObject>($"Prefabs/{prefab}")!.Copy();
        // Beside the hero the person is certainly in the camera's view, so a null later on can
        // only come from the film.
        person.Position = Hero.Object.Position;
        Game.Step();
        SceneObject sign = person.FindDescendant("Bubble")!;
        sign.Parent!.SetActive(true);
        Assert.NotNull(Game.MiddleOf(sign));
        using (var film = new CityFilm())
        {
            City.StartRoutine(Begin(film));
            Game.RunUntil(() => CityFilm.isShown);
            Assert.Null(Game.MiddleOf(sign));
        }
        // No step lies between the film's disposal and this line, so the sign has to be back at
        // once.
        Assert.NotNull(Game.MiddleOf(sign));
    }

    [Fact]
    public void A_film_begins_once_the_card_of_the_new_day_is_gone()
    {
        Enter();
        DayNightCard.instance!.ShowDayCard();
        using var film = new CityFilm();
        City.StartRoutine(Begin(film));
        // The routine starts while the card is up. That isShown comes only after the card has gone
        // is the whole point of the test.
        Game.RunUntil(() => CityFilm.isShown);
        Assert.False(DayNightCard.instance.isActive);
    }

    [Fact]
    public void A_film_s_rumbling_waits_while_it_is_paused()
    {
        Enter();
        using var film = new CityFilm();
        City.StartRoutine(Begin(film));
        Game.RunUntil(() => CityFilm.isShown);
        GameUI.instance!.ShowCinemaBars(0);
        film.Loop(Resources.Load<AudioClip>("Audio/SFX/sfx_battle_tofu_rouletteloop")!);
        // The audio manager knows the sound by the name of its clip, which is the last part of the
        // path it was loaded from.
        AudioSource rumbling = WXAudioManager.instance!.GetAudioSourceById("sfx_battle_tofu_rouletteloop")!;
        Game.Tap("FilmPauseButton");
        Assert.False(rumbling.IsPlaying);
        Game.TapWhenThere("Play");
        Assert.True(rumbling.IsPlaying);
    }

    [Fact]
    public void The_sun_shines_in_a_film_that_is_shown_at_night()
    {
        Enter(CityController.FirstCity);
        DayNightCard town = DayNightCard.instance!;
        town.UpdateForTimeOfDay(dayTime: false);
        // This form of using ends with the statement, so the screening is over, and the night
        // back, before the next line looks.
        using (new Screening(SceneObject.FindComponent<LastEvening>()!.cinema)) Assert.False(town.materials[0].IsNight);
        Assert.True(town.materials[0].IsNight);
    }

    /// <summary>
    /// Sets off three films in one go while a talk is open. None may be shown until the talk is
    /// over, and then they come in the order in which they were started.
    /// </summary>
    [Fact]
    public void Films_take_turns_and_let_people_finish_talking()
    {
        Enter(Duskeron);
        City.HandleShowDialogue(Talk("CONVO_CLOUD_ASLEEP"));
        Start<FutureVorlanSequence>();
        PartClouds();
        // The same film is asked for a second time while the first request still waits. Whatever
        // becomes of it, nothing may be left over at the end.
        Start<FutureVorlanSequence>();
        Game.RunUntil(() => CityView.IsTalkShown);
        Game.Run(1);
        Assert.False(CityFilm.isShown);

        HearOut();
        Game.RunUntil(() => IsThere("Visitor"));
        // The visitor is there and the clouds are not yet parted, which shows that the second film
        // waits for the first.
        Assert.False(Player.HasTriggered("DunmarrowCloudsCleared"));
        HearOut();
        Game.RunUntil(() => Player.HasTriggered("DunmarrowCloudsCleared"));
        Assert.False(IsThere("Visitor"));
        SeeFilm();
        Game.Run(2);
        Assert.False(CityFilm.isAny);
    }

    /// <summary>
    /// A mission that is completed but not collected and one that is settled already must lead to
    /// the same meeting. Once the talk has been heard, the city opens where the hero was saved.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_city_opens_at_a_meeting_until_the_villain_has_been_heard(bool isCollected)
    {
        Player.AddMission(8);
        // After a victory a mission is completed, but not collected.
        Player.GetMissionData(8)!.completed = true;
        if (isCollected) Player.SilentlyCompleteMission(8, save: true);
        Enter(CityController.FirstCity);
        Assert.Equal("MeetingByTheDrum", Hero.CurrentNode!.Object.Name);
        // The mission's prize is paid before the film begins.
        Await(() => City.grevaneCity);
        Assert.True(GameUI.instance!.showingCinemaBars);
        HearOut();
        Game.Run(2);
        Assert.False(City.grevaneCity || GameUI.instance.showingCinemaBars);

        // Without a new saved position the last assertion couldn't tell the remembered place from
        // that of the meeting.
        Hero.SetPosition(City.cityStartPathNode);
        City.RecordPosition();
        Player.Save();
        Restart();
        Enter(CityController.FirstCity);
        Assert.Equal(City.cityStartPathNode, Hero.CurrentNode);
    }

    /// <summary>
    /// The cup is won in the save either way. The mission that asks for it is there before the
    /// restart or comes only in the running city, and in both cases the story must go on to mission
    /// 37.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_won_the_jails_cup_before_it_was_asked_for_goes_on(bool isAskedForBySave)
    {
        if (isAskedForBySave) Player.AddMission(36);
        Player.AddCompletedTournament(Resources.Load<TournamentDefinition>("Data/Tournaments/JailhouseJamboree")!);
        Player.Save();
        Restart();
        Enter(CityController.FirstCity);
        if (!isAskedForBySave) Player.AddMission(36);
        Await(() => CityView.IsTalkShown);
        HearOut();
        AwaitFilm();
        SeeFilm();
        ReturnToStreet();
        Assert.True(_pieces["jail wall"].IsSeen() && Player.HasActiveMission(37));
    }

    /// <summary>
    /// A reward and an arrest fall due at the same time. The reward has to come first, and then the
    /// journey must work to the jail, back and there again.
    /// </summary>
    [Fact]
    public void Whoever_is_arrested_gets_the_cups_reward_first_and_can_leave_by_whale_and_come_back()
    {
        GiveErrand();
        // This trigger is the lasting result of the beach's clouds, so their film counts as seen
        // here.
        Player.SetTrigger("BeachCloudsCleared");
        Player.AddMission(20);
        Player.GetMissionData(20)!.completed = true;
        Enter(CityController.FirstCity);
        HearOut();
        Game.RunUntil(() => MissionRewards.areShown);
        // Three seconds with the rewards left open give the journey a chance to start too early.
        Game.Run(3);
        Assert.False(IsThere("LoadingScreenWhale"));
        Game.SeeRewardsThrough();
        RideTo("JailLanding");
        Assert.True(Device.PopUpActive);
        // The list of missions has opened on arrival and would lie over the ferry that is tapped
        // next.
        Device.OnClickCloseMissions();
        Game.Run(1);
        Game.Tap("WhaleFerry");
        RideTo("Dock_Node");
        Game.Tap("WhaleFerry");
        RideTo("JailLanding");

        // Waits for a journey to start and then to end. It also stops at a list that opens, and
        // the assertion after it fails if that happened on the way. The width of view tells the
        // places apart: 16 at the dock, 12 at the jail.
        void RideTo(string landing)
        {
            Game.RunUntil(() => City.isTraveling, 20);
            Game.RunUntil(() => Device.PopUpActive || !City.isTraveling);
            Assert.False(City.isTraveling);
            Assert.Equal(landing, Hero.CurrentNode!.Object.Name);
            Assert.Equal(landing == "Dock_Node" ? 16 : 12, City.pinchZoomer.cameraFollow.targetFOV);
            HearOut();
            Game.Run(1);
        }
    }

    [Theory, InlineData("WallGap"), InlineData("Clerkatron_Node"), InlineData("ShipEntrance")]
    public void The_camera_draws_back_at_the_ship_and_keeps_the_hero_in_sight(string node)
    {
        SaveUtility.SetInt("FinalTournamnentUnlocked", 1);
        Enter(CityController.FirstCity);
        Hero.SetPosition(Node(node));
        Game.Run(2);
        Assert.True(City.pinchZoomer.targetOffset.Z < 0);
        // Viewport coordinates run from 0 at the left edge to 1 at the right, so he has to keep 15
        // percent of the width on either side.
        Assert.InRange(City.pinchZoomer.thisCamera.WorldToViewport(Hero.Object.Position).X, 0.15f, 0.85f);
        Hero.SetPosition(Node("JailLanding"));
        Game.Step();
        Assert.Equal(Vector3.Zero, City.pinchZoomer.targetOffset);
    }

    /// <summary>A side mission that the player hasn't seen.</summary>
    static void GiveErrand() => Player.AddMission(AddMission(new Mission { uid = 1000, type = MissionType.Side }).uid);

    /// <summary>
    /// The mission is added first, so that it can be completed whatever the save holds.
    /// </summary>
    static void Finish(int mission)
    {
        Player.AddMission(mission);
        Player.CompleteMission(mission, autoCollect: true);
    }

    /// <summary>
    /// The sequence must be part of the loaded scene. Called before Enter, or in the wrong city,
    /// this fails on null.
    /// </summary>
    static void Start<T>() where T : CityScriptedSequence => SceneObject.FindComponent<T>()!.StartSequence();

    /// <summary>
    /// StartRoutine takes an enumerator, while Begin of a film gives something to wait for, so this
    /// wraps the one in the other.
    /// </summary>
    static IEnumerator<Wait> Begin(CityFilm film)
    {
        yield return film.Begin();
    }

    static void PartClouds()
    {
        CloudsHelper clouds = SceneObject.FindComponent<CloudsHelper>()!;
        clouds.StartRoutine(clouds.StartCloudAnimationOutro());
    }

    static bool HasHeard(string talk) => Player.IsConversationPlayed(Talk(talk));

    /// <summary>
    /// Looks for the last name below the first, then for the path as a whole. "Dug7/Found" is the
    /// descendant Found of Dug7, and names between the two ends are ignored by the first way. An
    /// object that exists but is hidden, itself or through a parent, counts as not there.
    /// </summary>
    static bool IsThere(string path) =>
        SceneObject.Find(path.Split('/')[0])?.FindDescendant(path.Split('/')[^1]) is { ActiveInHierarchy: true }
        || SceneObject.Find(path) is { ActiveInHierarchy: true };

    /// <summary>
    /// False also where the object or its animator is missing, so it can be asked in any scene.
    /// </summary>
    static bool Shows(string name, string state) =>
        SceneObject.Find(name)?.GetComponentBelow<Animator>() is { } animator && animator.IsName(state);

    /// <summary>
    /// Waits for isShown because a film that has been started may still be held up by a talk, by
    /// rewards or by the card of a new day.
    /// </summary>
    void AwaitFilm() => Await(static () => CityFilm.isShown);

    /// <summary>Waits for something, and accepts the rewards that come meanwhile.</summary>
    void Await(Func<bool> happens) => Game.RunUntil(() =>
    {
        // Has to happen inside the condition, since a film that waits for the rewards would
        // otherwise never come within the limit.
        if (MissionRewards.areShown) Game.SeeRewardsThrough();
        return happens();
    }, 20);

    /// <summary>Watches a film to its end: presses on through its talks, and puts a letter away.</summary>
    void SeeFilm(float atMost = 150)
    {
        // Real time, because the game's own clock stands still during a pause and a limit measured
        // by it would never be reached. Reaching the limit isn't a failure, so callers have to
        // check for themselves how far the film came.
        double end = Time.RealNow + atMost;
        while (CityFilm.isAny && Time.RealNow < end)
        {
            if (MissionRewards.areShown) Game.SeeRewardsThrough();
            if (CityView.IsTalkShown) Game.Tap(Vector2.Zero);
            else Game.PutLetterAway();
            Game.Step();
            // Checked after every step, so two tunes that overlap at more than half volume for a
            // single frame are noticed.
            Assert.InRange(CountTunes(), 0, 1);
        }
    }

    /// <summary>How many tunes can be heard. Those that fade out don't count.</summary>
    static int CountTunes() =>
        WXAudioManager.instance!.Object.GetComponentsBelow<AudioSource>().Append(City.cityTheme).Append(City.cityTheme2)
            .Count(sound => sound is { IsPlaying: true, Volume: > 0.5f } && sound.Clip!.Name.StartsWith("music_"));

    /// <summary>
    /// Clears away in turn whatever may lie over the street after a film: the title, the list of
    /// missions and talks. The five seconds at the end let camera and music settle, without which a
    /// snapshot would catch them halfway.
    /// </summary>
    void ReturnToStreet()
    {
        Game.Step(2);
        if (CityView.IsTitleShown) Game.LeaveTitle();
        if (Device.MissionScrollerActive()) Device.OnClickCloseMissions();
        HearOut();
        Game.Run(5);
    }

    /// <param name="Cause">What sets it off. The story's events come once; whatever else there is lasts until the end has been
    /// seen.</param>
    /// <param name="LeadsAway">To where other music plays.</param>
    sealed record Piece(Action Cause, Func<bool> IsSeen, string Scene = CityController.FirstCity, bool IsOnce = false, bool LeadsAway = false);

    /// <summary>All that a film takes from the street, and must give back.</summary>
    sealed record Street(
        bool IsHeroFree, SceneObject? Watched, LayerMask Seen, float Approach, float FieldOfView, Vector3 Offset, Vector3 Tremor, bool IsMapShown,
        bool HasBars, bool HasHud, bool CanPause, bool HasDevice, bool HasIcons, string? Music)
    {
        /// <summary>
        /// Reads the values afresh on each call. Records compare field by field, so a single
        /// Assert.Equal covers them all and its message shows which one differs. The music is taken
        /// from whichever of the two channels plays, and is null if that one has no clip.
        /// </summary>
        public static Street Now()
        {
            CameraFollow camera = City.pinchZoomer.cameraFollow;
            GameUI hud = GameUI.instance!;
            return new(
                City.IsStreetFree(), camera.follow, camera.camera.Mask, camera.approachFactor, camera.targetFOV, City.pinchZoomer.targetOffset,
                camera.camera.Object.LocalPosition, CityView.IsMapShown, hud.showingCinemaBars, hud.magnifyingGlass.IsActive,
                hud.pauseButton.ActiveInHierarchy, Device.isShown,
                City.landmarkIcons.TrueForAll(icon => icon.holder.IsActive || icon.IsManualWayPoint), (City.cityTheme.IsPlaying ? City.cityTheme : City.cityTheme2).Clip?.Name);
        }
    }
}

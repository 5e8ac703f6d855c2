using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Save;
using Figwick.Modes;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

/// <summary>Another player's request, wherever it finds this one.</summary>
public sealed class RequestFlagTests : PlayerTest
{
    const string Ann = "AAAAAAAAAAAA", Bob = "BBBBBBBBBBBB";

    static PvpData Profile => Player.pvpData;
    bool IsFlagShown => Game.CanTap("Banner");

    public RequestFlagTests()
    {
        Game.Replace(MorvaskController.SceneName, "Test/Empty");
        Profile.AddFriend(new FriendData { playerID = Ann, name = "Ann", requestAccepted = true });
    }

    [Theory]
    [InlineData("Street")]
    [InlineData("Shop")]
    [InlineData("RepaintShop")]
    [InlineData("VorlanTower")]
    [InlineData("PreBattle")]
    [InlineData("Battle")]
    [InlineData("Tournament")]
    public void An_invitation_leads_from_anywhere_to_the_hub_and_leaves_nothing_behind(string place)
    {
        Game.GoTo(place);
        int coins = Player.currency;
        if (place is "PreBattle" or "Battle") Communicator.afterBattleConvoName = "T_WON";
        VorlanTowerController.fromChallengeScene = VorlanTowerController.fromMorvaskScene = place == "VorlanTower";
        Invite(Ann);
        Click("Banner");
        Assert.Equal("Ann", SceneObject.FindComponent<PopupDialog>()!.headerText.Text);
        Click("Confirm");
        if (place == "Tournament")
        {
            Assert.True(TournamentTracker.isTournamentActive && Profile.HasBattleRequest(Ann));
            Click("Confirm");
        }
        Game.RunUntil(() => Scenes.ActiveName == MorvaskController.SceneName && !LoadingScreenCover.isActive);
        Assert.Equal((Ann, false, coins), (MorvaskController.initBattleRequest?.playerId, Profile.HasBattleRequest(Ann), Player.currency));
        Assert.Equal((1f, false, false), (Time.Scale, PauseManager.instance!.isPaused, TournamentTracker.isTournamentActive));
        Assert.Equal((null, null, ""), (BattleController.battleDefinition, PreBattleController.battleDefinition, Communicator.afterBattleConvoName));
        Assert.False(VorlanTowerController.fromChallengeScene || VorlanTowerController.fromMorvaskScene);
    }

    [Theory]
    [InlineData("Shop", "Home")]
    [InlineData("RepaintShop", "Leave")]
    [InlineData("VorlanTower", "TowerExit")]
    [InlineData("PreBattle", "Exit")]
    public void Who_is_already_on_the_way_out_isn_t_sent_elsewhere(string place, string exit)
    {
        Game.GoTo(place);
        Game.Tap(exit);
        Game.Step(2);
        Profile.AddBattleRequest(new() { playerId = Ann, roomName = "Room" });
        Profile.AcceptBattleRequest(Ann);
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Assert.Equal((CityController.previousCityScene, null), (Scenes.ActiveName, MorvaskController.initBattleRequest));
        Assert.True(Profile.HasBattleRequest(Ann));
    }

    [Fact]
    public void Who_wonders_whether_to_leave_a_tournament_can_accept_an_invitation()
    {
        Game.GoTo("Tournament");
        Game.Tap("Next");
        Game.RunUntil(() => PreBattleController.Instance is { hasFinishedIntro: true });
        Click("Exit");
        Invite(Ann);
        AcceptInTournament();
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_has_won_or_lost_a_tournament_can_still_accept_an_invitation_and_a_winner_reads_of_no_loss(bool isWon)
    {
        Game.GoTo("Tournament");
        while (TournamentTracker.currentRoundIndex > 0) TournamentTracker.CompleteCurrentRound();
        Game.GoTo("TournamentBattle");
        if (!isWon)
        {
            BattleController.instance!.playerParty.ForEach(figure => figure.hitPoints = 0);
            BattleController.instance.CheckCharacterDeath();
        }
        Game.RunUntil(() => !(isWon && Game.FightUnfairly()) && Scenes.ActiveName == "Tournament" && !LoadingScreenCover.isActive, 60);
        // The verdict stands, and soon leads to the city.
        Game.Run(2);
        Invite(Ann);
        AcceptInTournament(isWon);
    }

    [Fact]
    public void Who_declines_in_a_tournament_after_all_stays_in_it()
    {
        Game.GoTo("Tournament");
        Invite(Ann);
        Click("Banner");
        Click("Confirm");
        Click("Cancel");
        Assert.Equal((true, false), (TournamentTracker.isTournamentActive, Profile.HasBattleRequest(Ann)));
        Assert.False(MVKRequestFlag.isInviteScreenActive || IsFlagShown);
    }

    [Fact]
    public void Who_leaves_over_the_last_one_of_a_final_has_won_the_tournament()
    {
        Game.GoTo("Tournament");
        while (TournamentTracker.currentRoundIndex > 0) TournamentTracker.CompleteCurrentRound();
        TournamentDefinition cup = TournamentTracker.activeTournament!;
        Game.GoTo("TournamentBattle");
        Invite(Ann);
        Click("Banner");
        Click("Confirm");
        BattleController.instance!.enemyParty.ForEach(figure => figure.hitPoints = 0);
        Click("Confirm");
        Game.RunUntil(() => Scenes.ActiveName == MorvaskController.SceneName);
        Assert.Equal((true, false), (Player.HasCompletedTournament(cup), TournamentTracker.isTournamentActive));
    }

    [Fact]
    public void Who_has_just_won_a_round_stays_in_the_tournament()
    {
        Game.GoTo("Tournament");
        Game.GoTo("TournamentBattle");
        Invite(Ann);
        Game.RunUntil(() =>
        {
            if (BattleController.instance is { battleEnded: false }) Game.FightUnfairly();
            return BattleController.instance!.battleEnded;
        }, 30);
        Click("Banner");
        Click("Confirm");
        Assert.Equal((true, true), (TournamentTracker.isTournamentActive, Profile.HasBattleRequest(Ann)));
        Assert.False(MVKRequestFlag.isInviteScreenActive);
    }

    [Fact]
    public void Who_makes_a_friend_in_the_street_isn_t_asked_again_by_the_communicator()
    {
        Game.GoTo("Street");
        Profile.AddFriendRequest(new() { playerId = Bob, playerName = "Bob" });
        Game.Run(1);
        Click("Banner");
        Click("Confirm");
        Click("Confirm");
        Assert.True(Profile.HasFriend(Bob) && Communicator.instance!.MVKCityMenuActive());
        Assert.DoesNotContain(SceneObject.FindComponents<InviteEntry>(), entry => entry.IsActiveAndEnabled);
    }

    [Fact]
    public void The_back_key_refuses_no_friend()
    {
        Game.GoTo("Shop");
        Profile.AddFriendRequest(new() { playerId = Bob, playerName = "Bob" });
        Game.Run(1);
        Click("Banner");
        Game.PressKey(Key.Escape);
        Game.Run(1);
        Assert.Equal(FriendRequest.Status.Pending, Profile.GetFriendRequest(Bob)!.status);
        Click("Cancel");
        Assert.Equal((false, FriendRequest.Status.Declined), (MVKRequestFlag.isInviteScreenActive, Profile.GetFriendRequest(Bob)!.status));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_leaves_as_the_title_or_a_film_comes_also_at_the_end_of_the_story(bool isFilm)
    {
        Game.EnterCity(CityController.FirstCity);
        Invite(Ann);
        Assert.True(IsFlagShown);
        using Screening? film = isFilm ? new(SceneObject.FindComponent<LastEvening>()!.cinema) : null;
        if (!isFilm) TitleScreenController.instance!.ShowTitleScreen(setRandomCameraPos: false);
        Game.Run(1);
        Invite(Bob);
        Assert.False(IsFlagShown);
    }

    [Fact]
    public void A_film_waits_until_the_player_has_read_its_window()
    {
        Game.GoTo("Street");
        SceneObject camera = CityController.instance!.pinchZoomer.cameraFollow.Object;
        CityController.instance.StartRoutine(Film());
        Game.RunUntil(() => CityFilm.isShown);
        Invite(Ann);
        Click("Banner");
        Vector3 place = camera.Position;
        Game.Run(5);
        Assert.Equal(place, camera.Position);
        Click("Confirm");
        Assert.NotEqual(place, camera.Position);

        IEnumerator<Wait> Film()
        {
            using var film = new CityFilm();
            yield return film.Begin();
            yield return film.PanTo(Vector3.Zero, speed: 0.1f);
        }
    }

    [Fact]
    public void A_challenge_is_fought_out_first_and_no_battle_between_players_is_disturbed()
    {
        Game.GoTo("ChallengeBattle");
        Invite(Ann);
        Click("Banner");
        Assert.True(PauseManager.instance!.isPaused);
        Click("Confirm");
        Assert.Equal((true, false), (Profile.HasBattleRequest(Ann), IsFlagShown));

        Game.GoTo("VersusBattle");
        Invite(Bob);
        Assert.False(IsFlagShown);
    }

    [Fact]
    public void An_invitation_that_comes_amid_another_request_follows_it_and_a_withdrawn_one_takes_its_window_along()
    {
        Game.GoTo("Shop");
        Profile.AddFriendRequest(new() { playerId = Bob, playerName = "Bob" });
        Game.Run(1);
        Click("Banner");
        Invite(Ann);
        Assert.False(IsFlagShown);
        Click("Confirm");
        Assert.True(Profile.HasFriend(Bob));
        Click("Confirm");
        Click("Banner");
        Assert.Equal("Ann", SceneObject.FindComponent<PopupDialog>()!.headerText.Text);
        Profile.RemoveBattleRequest(Ann);
        Game.Run(1);
        Assert.False(MVKRequestFlag.isInviteScreenActive || Game.CanTap("Confirm"));
    }

    /// <summary>The friend is waiting, and whoever only wants attention isn't to keep them from getting it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_friend_request_hides_no_invitation_and_disturbs_once_a_run(bool isWithdrawn)
    {
        int disturbances = 0;
        Profile.FriendRequestAdded += _ => disturbances++;
        Game.GoTo("Shop");
        Ask();
        Game.Run(1);
        Assert.True(IsFlagShown);
        if (isWithdrawn) Profile.RemoveFriendRequest(Bob);
        Game.Step(2);
        Invite(Ann);
        for (int i = 0; i < 3; i++)
        {
            Profile.RemoveFriendRequest(Bob);
            Ask();
            Profile.AddFriendRequest(new() { playerId = $"CCCCCCCCCCC{i}", playerName = "Cy" });
            Game.Run(1);
        }
        Click("Banner");
        Assert.Equal("Ann", SceneObject.FindComponent<PopupDialog>()!.headerText.Text);
        Click("Cancel");
        Assert.Equal((false, 4, 4), (IsFlagShown, Profile.PendingRequestCount, disturbances));

        static void Ask() => Profile.AddFriendRequest(new() { playerId = Bob, playerName = "Bob" });
    }

    [Fact]
    public void Nobody_is_called_away_from_the_flash_sale_while_they_have_tickets()
    {
        Player.AddCurrencyTickets(2);
        Game.OpenShop(ShopType.BlinkbuyShop, []);
        Invite(Ann);
        Click("Banner");
        Click("Confirm");
        Assert.Equal((true, 2, ShopController.SceneName), (Profile.HasBattleRequest(Ann), Player.currencyTickets, Scenes.ActiveName));

        Player.RemoveCurrencyTickets(2);
        Profile.RemoveBattleRequest(Ann);
        Invite(Ann);
        Click("Banner");
        Click("Confirm");
        Assert.False(Profile.HasBattleRequest(Ann));
    }

    [Fact]
    public void An_invitation_during_a_lesson_in_the_street_is_put_off()
    {
        Game.GoTo("Street");
        new SceneObject("Lesson").AddComponent<Tutorial_City_SquadFull>().triggerName = "taught";
        Game.RunUntil(() => TutorialBase.tutorialRunning);
        Game.Run(2);
        Invite(Ann);
        Click("Banner");
        Click("Confirm");
        Assert.Equal((true, false, true), (Profile.HasBattleRequest(Ann), IsFlagShown, TutorialBase.tutorialRunning is not null));
        Game.Tap(new Vector2(-150, 0));
        Game.RunUntil(() => Player.HasTriggered("taught"));
    }

    void AcceptInTournament(bool isWon = false)
    {
        Click("Banner");
        // Nothing takes the question away while the player reads it.
        Game.Run(10);
        Click("Confirm");
        if (!isWon) Click("Confirm");
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Assert.Equal((MorvaskController.SceneName, Ann), (Scenes.ActiveName, MorvaskController.initBattleRequest?.playerId));
    }

    void Invite(string playerId)
    {
        Profile.AddBattleRequest(new() { playerId = playerId, roomName = "Room" });
        Game.Run(1);
    }

    void Click(string button)
    {
        Game.Tap(button);
        Game.Run(0.7f);
    }
}

using System.Collections;
using System.Reflection;
using System.Text.Json;
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Versus;

namespace Figwick.Game.Tests.Save;

public sealed class PlayerSavingTests : PlayerTest
{
    static readonly JsonSerializerOptions _allFields = new() { IncludeFields = true };

    static string Stored => JsonSerializer.Serialize(SaveUtility.LoadPlayerData(), _allFields);

    static void AddTables()
    {
        AddKind(9000);
        AddItem(new ItemDefinition { uid = 9000, stackSize = 5 });
        AddItem(new AccessoryItemDefinition { uid = 9001 });
        AddItem(new AccessoryItemDefinition { uid = 9002 });
        AddMission(new() { uid = 9000 });
        AddMission(new() { uid = 9001, sideType = MissionSideType.Battle, battleConfigs = [new(), new()] });
        Communications.newsFlashes.Add(new() { uid = 9000 });
    }

    static void LiveALittle()
    {
        AddFigure(GameManager.instance.characterDatabase.GetCharacter(9000)!, 3);
        Player.AddToParty(Player.characters[^1]);
        Player.AcquireCharacter(9000);
        Player.AddItem(9000, 7);
        Player.AddAccessory(9001);
        Player.AddToEquippedAccessories(9001);
        Player.AddFreeRepaintSlot(12);
        Player.AddCurrency(77);
        Player.AddRainbowCurrency(7);

        Player.SetCurrentDay(6);
        Player.SetCurrentTime(123);
        Player.SetDaysPassedInCity(CityName.Solandria, 4);
        Player.SetCurrentDailyMission(new() { uid = 9002, coinReward = 5 });
        Player.SilentlyCompleteMission(9000, save: false);
        Player.AddMission(9001);
        Player.GetMissionData(9001)!.configBattleCounts[1] = 8;
        Player.CompleteDailyMission(new() { uid = 9003 }, debugCompleted: false);
        Player.AddMail(5);
        Player.ViewMail(5);
        Player.AddNewsFlash(9000);

        Player.AddToDefeatedNPCs("npc");
        Player.AddCompletedTournament(new TournamentDefinition { tournamentName = "Cup" });
        Player.AddUnlockedTunnel("tunnel");
        Player.AddViewedLibraryCharacter(9000);
        Player.AddFigureToPurchaseData("Toys", "rack 3");
        Player.pvpData.friends.Add(new() { playerID = "friend" });
        Player.pvpData.skillRating = 2600;
    }

    [Fact]
    public void Everything_is_there_again_after_a_restart()
    {
        AddTables();
        LiveALittle();
        Player.Save();
        string stored = Stored;
        Assert.Equal(
            [
                "activeTeam", "completedDailyMissions", "completedNewsFlashes", "currentlyAvailableDailyMission", "dailyMissions",
                "weeklyCompletedDailyMissions",
            ],
            EmptyFields(SaveUtility.LoadPlayerData()!));

        Restart();
        AddTables();
        Assert.True(Player.LoadData());
        Player.Save();
        Assert.Equal(stored, Stored);
        Assert.Equal((6, 123, 4), (Player.currentDay, Player.currentTime, Player.GetDaysPassedInCity(CityName.Solandria)));
        Assert.Equal([0, 8], Player.GetMissionData(9001)!.configBattleCounts);
    }

    static IEnumerable<string> EmptyFields(PlayerData record) =>
        from field in typeof(PlayerData).GetFields(BindingFlags.Public | BindingFlags.Instance)
        where field.GetValue(record) is null or 0 or "" or ICollection { Count: 0 }
        orderby field.Name
        select field.Name;

    [Fact]
    public void Who_begins_anew_has_what_the_settings_give()
    {
        AddKind(9000);
        GameManager.instance.gameSettings.startingCharacters.AddRange([9000, 9001]);

        Player.ResetPlayerData();
        Assert.Equal([9000], Player.charactersAcquired);
        Assert.Equal(Player.characters, Player.activeParty);
        Assert.Equal(0, Assert.Single(Player.characters).uid);
        Assert.Equal(12, Player.pvpData.playerID.Length);
    }

    [Theory]
    [InlineData(new int[0], 44)]
    [InlineData(new[] { 44, 45 }, 46)]
    public void Whoever_played_before_there_were_lessons_goes_on_with_the_story(int[] completed, int current)
    {
        SaveUtility.DeleteAll();
        SaveUtility.SavePlayerData(new()
        {
            characters = [new() { uid = 0, characterUID = 1, level = 2 }],
            completedMissions = [.. completed.Select(uid => new MissionCompletedData { uid = uid })],
            activeMissions = completed.Length == 0 ? [] : [new() { uid = current, active = true }],
        }, save: true);
        Restart();
        Assert.Single(Player.characters);
        // Closed again at once, the game has saved all of what it has mended, or nothing.
        Restart();

        Assert.Equal(current, Assert.Single(Player.activeMissions).uid);
        Assert.All([4, 7, .. completed], uid => Assert.True(Player.HasMissionCompleted(uid)));
        Assert.True(Player.HasTriggered("PLAYER_PLAYED_INTRO_SEQUENCE") && CoreGameTutorial.IsTutorialStepComplete(CoreGameTutorial.Step.CityTutorialAfterMap));
    }

    [Fact]
    public void What_the_tables_no_longer_know_waits_in_the_save()
    {
        AddTables();
        Player.AddItem(9000, 7);
        Character figure = AddFigure(GameManager.instance.characterDatabase.GetCharacter(9000)!, 3);
        figure.shinyRank = 2;
        Player.activeParty.Insert(1, figure);
        Player.AddAccessory(9001);
        Player.AddToEquippedAccessories(9001);
        Player.Save();
        string stored = Stored;

        Restart();
        Assert.False(Player.HasCharacter(9000));
        Assert.DoesNotContain(Player.activeParty, member => member.uid == figure.uid);
        Assert.Empty(Player.inventory);
        Assert.False(Player.HasAcquiredAccessory(9001) || Player.IsAccessoryEquipped(9001));
        Player.Save();
        Assert.Equal(stored, Stored);

        Restart();
        AddTables();
        Assert.True(Player.GetCharacter(figure.uid) is { level: 3, shinyRank: 2 });
        Assert.Equal([5, 2], Player.inventory.Select(stack => stack.count));
    }

    [Fact]
    public void Old_saves_are_brought_up_to_date()
    {
        var today = new DailyMissionData { uid = 9004 };
        Game.SetDate(Time.LocalNow.AddDays(1));
        SaveUtility.SavePlayerData(new()
        {
            activeParty = [3],
            charactersAcquired = [80],
            accessoriesAcquired = [9002, 9001, 9002],
            currentDailyMission = today,
            activeMissions =
            [
                new() { uid = 9001, configBattleCounts = [4] },
                new() { uid = 9003 },
                new() { uid = today.uid, isDaily = true },
                new() { uid = 9005 },
            ],
            completedMissions = [new() { uid = 9000 }],
            pvpData = null!,
        }, save: true);
        AddTables();
        AddMission(new() { uid = 9003, sideType = MissionSideType.MissionChecklist, collectUIDS = [9000, 9001], amountNeeded = 2 });

        Assert.True(Player.LoadData());
        Assert.Empty(Player.activeParty);
        Assert.Equal([9002, 9001], Player.accessories);
        Assert.Equal(["secret_figure_unlocked_80"], Player.triggers);
        Assert.NotEqual(today.uid, Player.currentDailyMission?.uid);
        Assert.Equal([9001, 9003], Player.activeMissions.Select(mission => mission.uid));
        Assert.Equal([0, 0], Player.activeMissions[0].configBattleCounts);
        Assert.Equal([9000], Player.activeMissions[1].collectedUIDs);
        Assert.Equal(1, Player.activeMissions[1].currentAmount);
        Assert.Equal(12, Player.pvpData.playerID.Length);
    }

    [Theory]
    [InlineData(BattleType.Pvp, true)]
    [InlineData(BattleType.PvpCpu, false)]
    public void Who_leaves_a_battle_against_a_player_has_lost_it(BattleType type, bool isLost)
    {
        (Player.pvpData.isInPvpBattle, Player.pvpData.isInPvpBattleType, Player.pvpData.currentWinStreak) = (true, type, 3);
        Player.Save();
        Restart();
        Player.LoadData();

        int loss = isLost ? GameManager.instance.morvaskSettings.lossSkillRating : 0;
        PvpData versus = Player.pvpData;
        Assert.Equal((2500 - loss, isLost ? 0 : 3, isLost), (versus.skillRating, versus.currentWinStreak, versus.lastMatchIsLoss));
        Assert.False(versus.isInPvpBattle);
    }

    [Fact]
    public void A_save_that_cannot_be_read_changes_nothing()
    {
        Game.FailsOnErrors = false;
        Player.AddCurrency(5);
        int coins = Player.currency;
        SaveUtility.SetString("PlayerData", "no player");
        Assert.False(Player.LoadData());
        Assert.Equal(coins, Player.currency);
    }

    [Fact]
    public void Nothing_is_saved_while_saving_is_off()
    {
        int coins = Player.currency;
        Player.isSavingEnabled = false;
        Player.AddCurrency(5);
        Player.Save();
        Restart();
        Assert.Equal(coins, Player.currency);
    }

    /// <summary>Anybody who knows the friend code can cause changes, a hundred in a second.</summary>
    [Fact]
    public void What_others_change_is_saved_once_a_second_and_at_the_end()
    {
        Player.Save();
        int saves = 0;
        Log.Written += line => saves += line.Text == "[SaveUtility::Save] - Locked" ? 1 : 0;
        for (int i = 0; i < 90; i++)
        {
            Player.pvpData.AddFriend($"FRIEND{i}");
            Game.Step();
        }
        Assert.Equal(1, saves);
        Restart();
        Assert.Equal(90, Player.pvpData.friends.Count);
    }

    [Fact]
    public void Only_language_and_server_survive_a_reset()
    {
        Texts.Language = Language.ES;
        ServerAddress.Remembered = "http://localhost:1";
        Preferences.SetInt("other", 1);
        Player.AddCurrency(500);
        Player.AddCurrencyTickets(3);
        Player.AddBattery();
        Player.SetTrigger("trigger");
        bool isTold = false;
        Player.DataReset += () => isTold = true;

        Player.ResetPlayerData();
        Assert.True(isTold);
        Assert.Equal(GameManager.instance.gameSettings.startingCurrency, Player.currency);
        Assert.Equal((0, 0), (Player.currencyTickets, Player.batteries));
        Assert.Empty(Player.triggers);
        Assert.False(SaveUtility.PlayerDataAvailable());

        Restart();
        Assert.Equal((Language.ES, "http://localhost:1"), (Texts.Language, ServerAddress.Value));
        Assert.False(Preferences.HasKey("other"));
    }

    [Fact]
    public void A_kill_during_a_reset_leaves_either_the_old_game_or_an_empty_one()
    {
        Player.SetTrigger("trigger");
        SaveUtility.SetInt("flag", 1);
        Player.Save();
        List<GameData> written = [];
        Log.Written += line =>
        {
            if (line.Text == "[SaveUtility::Save] - Locked") written.Add(SaveUtility.FileContent);
        };
        Player.ResetPlayerData();
        GameData file = Assert.Single(written);
        Assert.Empty(file.keyValueStringData);
        Assert.Empty(file.keyValueIntData);
    }

    [Theory]
    [InlineData("Allow")]
    [InlineData("Refuse", "Initial/Close", "Refuse", "TryAgain/Close", "Allow")]
    public void A_save_that_the_device_has_hidden_comes_to_light_once_the_player_allows_it(params string[] answers)
    {
        Player.AddCurrency(77);
        Player.Save();
        int coins = Player.currency;
        Restart();
        string saves = Path.Combine(Folders.Data, "saves"), hidden = saves + ".hidden";
        Directory.Move(saves, hidden);
        Game.Load("Test/Permissions");
        foreach ((int i, string answer) in answers.Index())
        {
            Game.Run(0.1f);
            // Moving fails where something has been written meanwhile.
            if (i == answers.Length - 1) Directory.Move(hidden, saves);
            Game.Tap(answer);
        }
        Game.Run(0.1f);
        Assert.True(Player.LoadData());
        Player.Save();
        Restart();
        Assert.Equal(coins, Player.currency);
    }

    [Fact]
    public void Somebody_made_up_can_have_something_to_buy_for_a_mission()
    {
        AddMission(new() { uid = 9000, sideType = MissionSideType.Buy, buyConfigs = [new() { count = 1 }] });
        Player.standIn = new() { activeMissions = [new() { uid = 9000, active = true }] };
        Assert.True(Player.LoadData());
        Assert.Single(PurchaseOrder.GetOpen());
        Assert.Throws<StartFailure>(() => PlayerTestData.Find("Data/Test/Colector"));
    }

    [Fact]
    public void A_reset_as_somebody_made_up_leaves_the_players_own_save_and_switches_alone()
    {
        Player.AddCurrency(500);
        Player.Save();
        Preferences.SetInt("switch", 1);
        int coins = Player.currency;

        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Assert.True(Player.LoadData());
        Player.ResetPlayerData();
        Restart();
        Assert.Equal((coins, 1), (Player.currency, Preferences.GetInt("switch")));
    }
}

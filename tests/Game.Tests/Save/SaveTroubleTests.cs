using System.Diagnostics;
using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Save;

/// <summary>What the player sees when disk or files let the game down. The backup has one coin, the save two.</summary>
public sealed class SaveTroubleTests : PlayerTest
{
    public SaveTroubleTests()
    {
        Player.RemoveCurrency(Player.currency);
        EarnAndSave();
        EarnAndSave();
    }

    static string Current => Path.Combine(Folders.Data, "saves", "PV2.sav");
    static string Backup => Path.Combine(Folders.Data, "saves", "PV2.bak");
    static bool IsStopped => Scenes.ActiveName == "Init" && FirstInitController.instance!.genericDialogBox.Object.IsActive;

    static string[] Files =>
        [.. Directory.GetFiles(Path.GetDirectoryName(Current)!).Order().Select(file => $"{file} {File.GetLastWriteTime(file).Ticks}")];

    static void EarnAndSave()
    {
        Player.AddCurrency(1);
        Player.Save();
    }

    void Begin()
    {
        Restart();
        Game.FailsOnErrors = false;
        Game.Load("Init");
        Game.Run(0.5f);
    }

    /// <summary>The key of what the player is told, who then taps it away.</summary>
    string? ReadNotice()
    {
        Game.Run(1);
        if (SaveNotice.instance is not { } notice) return null;
        string key = notice.dialog.descriptionText.Key;
        Assert.Equal(0, Time.Scale);
        Game.Tap("Dialog/Window/Confirm");
        Game.RunUntil(() => Time.Scale == 1, 2);
        return key;
    }

    [Fact]
    public void Failing_saves_are_told_of_once_and_tried_again()
    {
        Game.FailsOnErrors = false;
        Game.EnterCity();
        DirectoryInfo obstacle = Directory.CreateDirectory(Current + ".next");
        LoadingScreenCover.LoadScene("Test/City");
        Game.Run(2);
        Assert.Equal("SAVE_FAILED", ReadNotice());
        EarnAndSave();
        Assert.Null(ReadNotice());

        obstacle.Delete();
        Player.Save();
        Begin();
        Assert.Equal((3, null), (Player.currency, ReadNotice()));
    }

    [Fact]
    public void A_save_that_has_failed_is_tried_once_more_when_the_window_closes()
    {
        Game.FailsOnErrors = false;
        DirectoryInfo obstacle = Directory.CreateDirectory(Current + ".next");
        EarnAndSave();
        obstacle.Delete();
        Begin();
        Assert.Equal(3, Player.currency);
    }

    [Theory]
    [InlineData(false, "SAVE_RESTORED"), InlineData(true, "SAVE_LOST")]
    public void A_save_that_is_set_aside_is_told_of(bool isBackupDamaged, string notice)
    {
        File.WriteAllText(Current, "damaged");
        if (isBackupDamaged) File.WriteAllText(Backup, "damaged");
        Begin();
        Assert.Equal(notice, ReadNotice());
        Assert.Equal(isBackupDamaged ? GameManager.instance.gameSettings.startingCurrency : 1, Player.currency);
    }

    [Fact]
    public void A_file_that_cannot_be_opened_just_now_stops_the_start_and_stays()
    {
        string[] before = Files;
        using (File.Open(Current, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Begin();
            Assert.True(IsStopped);
            // An update of the game, which the other message asks for, would not help.
            Assert.Equal("SAVE_UNREADABLE", FirstInitController.instance!.genericDialogBox.messageText.Key);
        }
        SaveUtility.Save();
        Assert.Equal(before, Files);

        Begin();
        Assert.Equal((false, 2), (IsStopped, Player.currency));
    }

    [Fact]
    public void A_player_from_a_newer_version_stops_the_start_and_stays()
    {
        SaveUtility.SetString("PlayerData", "no player");
        SaveUtility.Save();
        string[] before = Files;
        Begin();
        Player.Save();
        Assert.True(IsStopped);
        Assert.Equal(before, Files);
    }

    public static TheoryData<Action<PlayerData>> Impossibilities =>
    [
        player => player.pvpData.friends.Add(null!),
        player => player.pvpData.friendRequests.Add(new() { playerId = null! }),
        player => player.characters[0].attackTier = -1,
        _ => SaveUtility.SetInt(null!, 1),
    ];

    [Theory]
    [MemberData(nameof(Impossibilities))]
    public void A_save_that_holds_what_cannot_be_gives_way_to_a_sound_backup_or_stops_the_start(Action<PlayerData> spoil)
    {
        SaveSpoiled();
        Begin();
        Assert.Equal((2, "SAVE_RESTORED"), (Player.currency, ReadNotice()));

        SaveSpoiled();
        SaveUtility.Save();
        string[] before = Files;
        Begin();
        Assert.True(IsStopped);
        Assert.Equal(before, Files);

        void SaveSpoiled()
        {
            PlayerData record = SaveUtility.LoadPlayerData()!;
            record.currency++;
            spoil(record);
            SaveUtility.SavePlayerData(record, save: true);
        }
    }

    [Fact]
    public void What_keeps_the_game_from_starting_is_told_in_one_sentence()
    {
        // Elsewhere neither the data folder nor the display can be chosen from outside.
        if (!OperatingSystem.IsLinux()) return;
        using (Folders.Claim(Path.Combine(Folders.Data, "Figwick"))) Assert.Contains("running already", FailToStart(Folders.Data));
        Assert.Contains("no display", FailToStart(Folders.Data));
        Assert.Contains("can't make its folder", FailToStart(home: Current));
    }

    static string FailToStart(string home)
    {
        // With an option it tells the console alone. Else it would try a message box too, whose program complains about the missing display.
        ProcessStartInfo start = new("dotnet", [typeof(Player).Assembly.Location, "--scene", "Init"]) { RedirectStandardError = true };
        (start.Environment["XDG_DATA_HOME"], start.Environment["DISPLAY"], start.Environment["WAYLAND_DISPLAY"]) = (home, "", "");
        using Process game = Process.Start(start)!;
        string told = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
        return Assert.Single(told.TrimEnd().Split('\n'));
    }
}

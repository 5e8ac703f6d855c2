/*
 * Checks the binary form in which player data is saved and parties are exchanged: an old save must
 * load, a new one must have the same classes and members, and damaged or foreign streams must be
 * refused. The constructor puts the old save into the data folder, where SaveUtility finds it as
 * the player's own. Tests that need a bad stream serialize a good object and then rename, cut or
 * patch its bytes. A refusal takes two forms: DeserializeFromBytes throws, while ReadParty returns
 * null.
 */
using System.Formats.Nrbf;
using System.Runtime.Serialization;
using System.Text;
using System.Text.RegularExpressions;
using Figwick.Battle;
using Figwick.City;
using Figwick.Game.Tests.Figures;
using Figwick.Save;
using Figwick.Story;
using Figwick.Versus;

namespace Figwick.Game.Tests.Save;

/// <summary>OldSave.sav was written by .NET's own formatter, as all saves were before the game had a writer of its own.</summary>
public sealed class SavedFormTests : IDisposable
{
    readonly GameDriver _game = new();

    /// <summary>
    /// Field initializers run before this body, so the GameDriver exists when Folders.Data is read.
    /// xUnit makes a new instance for each test, so each one starts from a fresh copy of the old
    /// save.
    /// </summary>
    public SavedFormTests()
    {
        using Stream old = typeof(SavedFormTests).Assembly.GetManifestResourceStream("OldSave.sav")!;
        using FileStream save = File.Create(Path.Combine(Folders.Data, "PV2.sav"));
        old.CopyTo(save);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void An_old_save_loads()
    {
        PlayerData player = SaveUtility.LoadPlayerData()!;

        Assert.Equal("CityTest", SaveUtility.GetString("SceneName"));
        Assert.Equal(1, SaveUtility.GetInt("Intro_Complete"));
        Assert.Equal(["met_Pelmot", "ünïcode ☃"], player.triggers);
        Assert.Equal([4, 8], player.characters[0].selectedRewards);
        Assert.Equal([new(CityName.Maravel, 3), new(CityName.Solandria, 1)], player.daysPassedInCity);
        Assert.Equal(new DateTime(2021, 3, 4, 5, 6, 7), player.activeNewsFlashes[0].timeCompleted);
        Assert.Equal(DateTimeKind.Local, player.activeNewsFlashes[0].timeCompleted.Kind);
        Assert.Equal([1, 2], player.currentDailyMission!.buyConfig!.figureConfig!.validUids!);
        // A choice that this version doesn't know stays what it is.
        Assert.Equal((BattleCondition.ConditionType)77, player.currentDailyMission.battleCondition!.conditionType);
        Assert.Equal(FriendRequest.Status.Declined, player.pvpData.friendRequests[0].status);
        // Slots 0 and 1 are one object in the old stream. Equal copies would pass a comparison of
        // values, but a change to one would no longer reach the other.
        Assert.Same(player.freeRepaintSlots[0], player.freeRepaintSlots[1]);
        Assert.NotSame(player.freeRepaintSlots[0], player.freeRepaintSlots[2]);
    }

    [Fact]
    public void New_saves_have_the_form_of_old_ones()
    {
        // The save holds the player data as Base64 text under a single key, so its old bytes can
        // be set against what the serializer makes of the same player now.
        byte[] old = Convert.FromBase64String(SaveUtility.GetString("PlayerData")!);
        byte[] now = SerializationUtility.SerializeToBytes(SaveUtility.LoadPlayerData()!);

        Assert.Equal(Classes(old), Classes(now));
    }

    /// <summary>Each class in a stream with its members, in their order.</summary>
    static SortedSet<string> Classes(byte[] stream)
    {
        NrbfDecoder.Decode(new MemoryStream(stream), out var records);
        // Type arguments carry the name of their assembly, which must not count as a difference.
        // The pattern cuts from a comma and space to the next bracket: List`1[[Item, Lib,
        // Version=1]] becomes List`1[[Item]]. Members stay in stream order, so a moved field fails
        // the comparison too.
        return [.. records.Values.OfType<ClassRecord>().Select(record =>
            $"{Regex.Replace(record.TypeName.FullName, @", [^\[\]]*", "")}: {string.Join(' ', record.MemberNames)}")];
    }

    [Fact]
    public void Records_read_whatever_other_versions_added_or_lacked()
    {
        byte[] figure = SerializationUtility.SerializeToBytes(new CharacterData { uid = 5, lastRewardLevel = 9, modChipUID = 3 });
        // The reader meets two members it doesn't know and misses two it does. It must skip the
        // former and give the latter their defaults, 1 and -1, neither zero nor the written 9 and
        // 3. The hundred bytes after the end must not disturb it.
        CharacterData read = SerializationUtility.DeserializeFromBytes<CharacterData>(
            [.. Renamed(Renamed(figure, "lastRewardLevel", "firstRewardGift"), "modChipUID", "modChipBUY"), .. new byte[100]]);
        Assert.Equal((5, 1, -1), (read.uid, read.lastRewardLevel, read.modChipUID));

        var player = SerializationUtility.DeserializeFromBytes<PlayerData>(
            SerializationUtility.SerializeToBytes(new PlayerData { completedMissions = null!, inventory = null! }));
        Assert.Empty(player.completedMissions);
        Assert.Null(player.inventory);
    }

    /// <summary>
    /// Latin-1 turns each byte into one character and back, so the rest of the stream survives.
    /// Both names must be equally long, because the stream stores a length before each name.
    /// </summary>
    static byte[] Renamed(byte[] stream, string name, string to) =>
        Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(stream).Replace(name, to));

    [Fact]
    public void Nothing_else_is_read()
    {
        byte[] mail = SerializationUtility.SerializeToBytes(new List<MailData> { new() { uid = 1 } });
        Refuses<List<MailData>>(Renamed(mail, "MailData", "Bailiffs"));
        Refuses<List<MissionData>>(mail);
        Refuses<List<MailData>>(mail[..^20]);
        Refuses<List<MailData>>(new byte[50]);

        // An empty list that claims two thousand million items, all missing.
        byte[] none = SerializationUtility.SerializeToBytes(new List<MailData>());
        // The array's length is the four bytes just before its element type, which is written as a
        // 4 and then the name behind its own length, 8.
        int length = Encoding.Latin1.GetString(none).LastIndexOf("\u0004\u0008MailData", StringComparison.Ordinal) - 4;
        BitConverter.TryWriteBytes(none.AsSpan(length), int.MaxValue);
        // Takes off the closing 11, adds a run of nulls whose count is int.MaxValue (255, 255,
        // 255, 127, lowest byte first) and closes the stream again, so that the content agrees
        // with the claimed length.
        Refuses<List<MailData>>([.. none[..^1], 14, 255, 255, 255, 127, 11]);
    }

    static void Refuses<T>(byte[] stream) where T : class
    {
        // An array of int.MaxValue references would take thousands of millions of bytes. The limit
        // therefore catches a reader that makes room for the claimed length before it refuses.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<SerializationException>(() => SerializationUtility.DeserializeFromBytes<T>(stream));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    [Fact]
    public void Only_possible_parties_are_fought()
    {
        using var world = new FigureWorld();
        // The defaults make a figure that is accepted, and the calls below change one value each,
        // so a null result points to that value.
        PV2NetFigureData Figure(int uid = 7, int level = 4, int rewards = 3, int rank = 3) =>
            new() { uid = uid, level = level, selectedRewards = [.. Enumerable.Range(1, rewards)], shinyRank = rank };
        List<PV2NetFigureData>? Read(params List<PV2NetFigureData> party) =>
            PV2NetFigureData.ReadParty(SerializationUtility.SerializeToBytes(party));

        Assert.Equal([1, 2, 3], Read(Figure(), Figure())![1].selectedRewards);
        Assert.Null(Read(Figure(uid: 99)));
        Assert.Null(Read(Figure(level: 9)));
        Assert.Null(Read(Figure(rewards: 4)));
        Assert.Null(Read(Figure(rank: 4)));
        Assert.Null(Read([.. Enumerable.Repeat(Figure(), 7)]));

        // The second upgrade of a stat comes with level 4 at the earliest, and a chip needs the reward of level 5.
        PV2NetFigureData Rewarded(int level, int reward, int chip = -1) =>
            new() { uid = 7, level = level, selectedRewards = [reward], modChipUid = chip };
        Assert.NotNull(Read(Rewarded(4, 101), Rewarded(5, 5, chip: 9)));
        Assert.Null(Read(Rewarded(3, 101)));
        Assert.Null(Read(Rewarded(4, 5)));
        Assert.Null(Read(Rewarded(5, 101, chip: 9)));
        Assert.Null(Read(Rewarded(5, 5, chip: 77)));
        Assert.Null(PV2NetFigureData.ReadParty([1, 2, 3]));
    }
}

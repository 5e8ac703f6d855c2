using System.Collections.Concurrent;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Story;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Services;
using Figwick.Ui;
using Figwick.Versus;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// <c>dotnet test -c Release --filter Monkey -e MONKEY_HOURS=100</c> plays longer, half an hour of the game's time a seed. Beyond the
/// usual seeds each begins somewhere in the story, and the story's player takes over from it.
/// <c>-e MONKEY_SEED=17</c> begins with that seed, and plays it alone unless hours are named too.
/// </summary>
public sealed class MonkeyTests(ITestOutputHelper output)
{
    const int UsualSeeds = 6, SeedsPerHour = 2, StoryMissionsAfterwards = 2;

    [Fact]
    public void Whatever_a_player_does_nothing_fails_locks_or_is_lost()
    {
        int? first = RandomHand.Setting("MONKEY_SEED");
        int count = RandomHand.Setting("MONKEY_HOURS") * SeedsPerHour ?? (first is null ? UsualSeeds : 1);
        ConcurrentBag<string> failures = [];
        ConcurrentDictionary<string, int> tapped = [], visited = [];
        Parallel.ForEach(Enumerable.Range(first ?? 0, count), new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
        {
            using StoryPlayer? successor = seed < UsualSeeds ? null : StoryPlayerFor(seed);
            Monkey monkey = successor is null ? MonkeyFor(seed) : MonkeyInStory(seed, successor.Folder);
            if (Record.Exception(() => monkey.Play(TimeSpan.FromHours(1) / SeedsPerHour)) is { } failure) failures.Add(failure.Message);
            else if (Record.Exception(() => successor?.GoOn(StoryMissionsAfterwards)) is { } deadEnd)
                failures.Add($"After the monkey with seed {seed} the story can't go on. {successor!.LastErrands}\n{deadEnd}");
            foreach ((string name, int times) in monkey.Tapped) tapped.AddOrUpdate(name, times, (_, sum) => sum + times);
            foreach ((string scene, int times) in monkey.Visited) visited.AddOrUpdate(scene, times, (_, sum) => sum + times);
        });
        output.WriteLine($"Visited: {string.Join(", ", visited.OrderBy(one => one.Value).Select(one => $"{one.Key} {one.Value}"))}");
        output.WriteLine($"Tapped: {string.Join(", ", tapped.OrderBy(one => one.Value).Select(one => $"{one.Key} {one.Value}"))}");
        Assert.True(failures.IsEmpty, string.Join("\n\n", failures));
    }

    [Fact]
    public void It_notices_a_screen_with_no_way_out()
    {
        // The pause is switched off. Otherwise the monkey would first report that there is no way out of that.
        var monkey = new Monkey(3) { FirstScene = () => "Test/People", Supply = _ => PauseManager.instance!.isEnabled = false };
        string told = Assert.Throws<GameFailure>(() => monkey.Play(TimeSpan.FromHours(1))).Message;
        Assert.Matches("seed 3,.*no way out", told);
        Assert.Contains("Face", monkey.Tapped.Keys);
    }

    [Fact]
    public void It_notices_a_restart_that_has_less_than_was_saved()
    {
        var monkey = new Monkey(3)
        {
            Prepare = dice =>
            {
                MakeCollector(dice);
                File.Delete(Path.Combine(Folders.Data, "saves", "PV2.sav"));
            },
        };
        Assert.Contains("The restart has lost", Assert.Throws<GameFailure>(() => monkey.Play(TimeSpan.Zero)).Message);
    }

    /// <summary>Some begin where they would only get by themselves once in many hours.</summary>
    static Monkey MonkeyFor(int seed) => (seed % UsualSeeds) switch
    {
        0 or 2 => new(seed),
        3 => new(seed) { FirstScene = () => RepaintController.SceneName, Prepare = MakeCollector, Supply = GiveBatteries },
        4 => new(seed) { FirstScene = () => "Tournament", Prepare = MakeCollector, Supply = ChooseTournament },
        5 => new(seed) { FirstScene = () => "Challenge", Prepare = MakeCollector, Supply = GiveBatteries },
        _ => new(seed) { Prepare = MakeCollector, Supply = GiveBatteries },
    };

    static StoryPlayer StoryPlayerFor(int seed)
    {
        var player = new StoryPlayer(static _ => { });
        GameDriver.PutSave(player.Folder, StorySaves.For(seed));
        return player;
    }

    /// <summary>In one language after the other, by day or night, and now and then on a ladder or in the versus hall.</summary>
    static Monkey MonkeyInStory(int seed, string folder) => new(seed)
    {
        Folder = folder,
        Prepare = dice =>
        {
            Texts.Language = (Language)(seed % Enum.GetValues<Language>().Length);
            Player.instance.SetCurrentTime(dice.Next(400));
        },
        Supply = ChooseTournament,
        FirstScene = () => (seed % 5) switch
        {
            0 when Player.instance.HasTriggered(MVKBuildingRevealSequence.Trigger) => MorvaskController.SceneName,
            1 when Player.instance.isActivePartyFull => "Tournament",
            _ => ConsentGate.SceneName,
        },
    };

    static void ChooseTournament(System.Random dice) =>
        TournamentController.initDefinition = dice.GetItems([.. Resources.LoadAll<TournamentDefinition>("Data/Tournaments")], 1)[0];

    /// <summary>One who has come far: any figures at any level in the party, with chips, all accessories and tokens.</summary>
    static void MakeCollector(System.Random dice)
    {
        const int HighestLevel = 12, Tokens = 50;
        Player player = Player.instance;
        GameManager tables = GameManager.instance;
        player.activeParty.Clear();
        ModChipDefinition[] chips = [.. tables.itemDatabase.items.OfType<ModChipDefinition>()];
        CharacterDefinition[] kinds = [.. tables.characterDatabase.characters.Where(kind => kind.isActive)];
        foreach (CharacterDefinition kind in dice.GetItems(kinds, dice.Next(1, Player.MostInParty + 1)))
        {
            player.AddCharacter(CharacterRoller.RollCharacterData(kind, 0, kind.uid, dice.Next(1, HighestLevel)));
            Character figure = player.characters[^1];
            figure.shinyRank = dice.Next(4);
            figure.EquipModChip(chips[dice.Next(chips.Length)]);
            player.AddToParty(figure);
        }
        foreach (var accessory in tables.itemDatabase.accessories.OrderBy(_ => dice.Next()))
        {
            player.AddAccessory(accessory.uid);
            player.AddToEquippedAccessories(accessory.uid);
        }
        player.AddRainbowCurrency(Tokens);
        player.Save();
    }

    static void GiveBatteries(System.Random dice)
    {
        const int Most = 10;
        for (int left = dice.Next(Most + 1); left > 0; left--) Player.instance.AddBattery();
    }
}

/*
 * Answers questions about the game's balance by playing simulated fights and printing one table
 * for each question. A study passes a function that makes a match to `Fight.PlayMany`, or a
 * tournament's name and level to `Climb.PlayMany`, then lets `Sum` turn each group of results into
 * a share won and a median length, and `PrintRow` lay them out in columns. The street study first
 * takes its levels from `WalkTheStreet`. Where a study itself reads the game's database, it opens
 * a `GameDriver` for that and disposes of it afterwards.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;

namespace Figwick.Balance;

/// <summary>Each plays many fights, and prints a table.</summary>
static class Studies
{
    const int RarestAbilities = 8;
    /// <summary>What a figure gets of a victory's experience on average: who still stands gets all of it, the fallen half.</summary>
    const float ExperienceShare = 0.75f;

    /// <summary>
    /// One column for each, in this order; the headings and the groups of fights are both made from
    /// this array, so they stay aligned.
    /// </summary>
    static readonly int[] _levels = [1, 6, 12, 20];

    public static void WhatHabitsPay(int fights)
    {
        (string Title, Func<BattleDefinition> SetUp)[] matches =
        [
            ("hard, 1", () => Matches.InTheStreet("OpponentHard", 1)),
            ("readable, 6", () => Matches.AmongAllKinds(6, isReadable: true)),
            ("any, 6", () => Matches.AmongAllKinds(6)),
            ("any, 20", () => Matches.AmongAllKinds(20)),
        ];
        PrintRow("against, team's level", matches.Select(match => match.Title));
        // Plays the values that the enum names; a combination of flags without a name of its own
        // gets no row.
        foreach (Habits habits in Enum.GetValues<Habits>().Except([Habits.Computer]))
            PrintRow($"{habits}", matches.Select(match => Sum(Fight.PlayMany(fights, habits, match.SetUp))));
    }

    public static void HowKindsFare(int fights)
    {
        const Habits Computer = Habits.Computer | Habits.Collects;
        Fight[][] byLevel = [.. _levels.Select(level => Fight.PlayMany(fights, Computer, () => Matches.AmongAllKinds(level)))];
        // Pools the fights of all levels for the last column, for the order of the rows and for
        // the count of abilities.
        Fight[] all = [.. byLevel.SelectMany(some => some)];
        PrintRow("", [.. _levels.Select(level => $"level {level}"), "all"]);
        PrintRow("won, median length", byLevel.Append(all).Select(Sum));
        // The kinds come from the player's side, so one that was met only among the enemies gets
        // no row. `all` then holds at least one fight for each row, though a single level may hold
        // none.
        foreach (string kind in all.SelectMany(fight => fight.PlayerKinds).Distinct().OrderByDescending(kind => WonBy(kind, all)))
            PrintRow(kind, byLevel.Append(all).Select(some => $"{WonBy(kind, some):P0}"));

        using var game = new GameDriver(typeof(Character).Assembly);
        ILookup<string, string> uses = all.SelectMany(fight => fight.Uses).ToLookup(key => key);
        // The keys come from the database and not from the fights, since an ability that nobody
        // used would be missing there. The lookup gives an empty group for it, so it counts as 0
        // and is listed first.
        IEnumerable<string> keys = GameManager.instance.abilityDatabase.abilities.Select(ability => ability.abilityNameKey);
        Console.WriteLine("Used least:");
        foreach (string key in keys.OrderBy(key => uses[key].Count()).Take(RarestAbilities)) PrintRow(key, [$"{uses[key].Count()}"]);
    }

    public static void HowTheStreetRises(int fights)
    {
        Habits[] players = [Habits.Careless, Habits.Thinking];
        PrintRow("won, median length", ["team's level", "hardest blow", .. players.Select(habits => $"{habits}")]);
        foreach ((string rival, int level, int blow) in WalkTheStreet())
        {
            // This query is lazy, and the row below runs through it once. Going through it a
            // second time would play all its fights again.
            IEnumerable<Fight[]> played = players.Select(habits => Fight.PlayMany(fights, habits, () => Matches.InTheStreet(rival, level)));
            PrintRow(rival, [$"{level}", $"{blow}", .. played.Select(Sum)]);
        }
    }

    public static void HowTheLaddersRise(int climbs)
    {
        PrintRow("won, median length", ["party's level", $"{Habits.Careless}", $"{Habits.Thinking}", "  its losses by battle"]);
        foreach ((string name, int level) in Climb.IntendedLevels)
        {
            Climb[] careless = Climb.PlayMany(climbs, Habits.Careless, name, level);
            Climb[] thinking = Climb.PlayMany(climbs, Habits.Thinking, name, level);
            // A lost climb counts under the number of fights it holds: one that ended with its
            // third fight adds 1 to the third number. The longest climb, won or lost, sets how
            // many numbers there are.
            IEnumerable<int> losses = Enumerable.Range(1, thinking.Max(climb => climb.Fights.Count))
                .Select(battle => thinking.Count(climb => !climb.IsWon && climb.Fights.Count == battle));
            PrintRow(name, [$"{level}", Sum(careless), Sum(thinking), string.Join(' ', losses)]);
        }
    }

    public static void HowTheRulesWeigh(int fights)
    {
        (string Title, Habits Habits, bool IsHard)[] columns =
        [
            ("easy, careless", Habits.Careless, false), ("easy, thinking", Habits.Thinking, false),
            ("hard, thinking", Habits.Thinking, true),
        ];
        PrintRow("won, median length", columns.Select(column => column.Title));
        foreach (ChallengeModeType rule in Enum.GetValues<ChallengeModeType>().Except([ChallengeModeType.KeepItClassy]))
            PrintRow($"{rule}", columns.Select(column =>
                Sum(Fight.PlayMany(fights, column.Habits, () => Matches.InTheClub(rule, column.IsHard)))));
    }

    /// <summary>Nobody should beat the story's last opponent by one trick, over and over.</summary>
    public static void WhoWinsAlone(int fights)
    {
        List<string> kinds;
        // The list is filled inside this block, so the database is read while the game exists, and
        // the game is gone before the first fight is played.
        using (new GameDriver(typeof(Character).Assembly))
            kinds = [.. from kind in GameManager.instance.characterDatabase.characters where kind.canUseInBattle select kind.characterName];
        foreach ((string kind, Fight[] played) in kinds
            .Select(kind => (kind, Fight.PlayMany(fights, Habits.Careless, () => Matches.AgainstTheLast(kind))))
            .OrderByDescending(row => row.Item2.Count(fight => fight.IsWon)))
            PrintRow(kind, [Sum(played)]);
    }

    /// <summary>All rivals in their order, with the level at which somebody meets them who has beaten each one before them once.</summary>
    static List<(string Rival, int Level, int Blow)> WalkTheStreet()
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        LevelTable levels = GameManager.instance.characterDatabase.characters[0].levelTable;
        List<(string, int, int)> way = [];
        // Starts with the experience that level 1 needs, and grows with each rival below.
        int experience = levels.GetXPByLevel(1);
        foreach ((string name, BattleConfiguration battle) in Matches.Rivals)
        {
            // The level is noted before this rival's reward is added, since the team meets the
            // rival without it.
            way.Add((name, levels.GetLevelByXP(experience), Matches.HardestBlow(battle)));
            // Rounds up: a reward of 50 adds 38, not 37.5.
            experience += (int)MathF.Ceiling(ExperienceShare * battle.xpReward);
        }
        return way;
    }

    /// <summary>
    /// Share of the fights with this kind that its side won. A fight counts as 1 if the player won
    /// and had the kind, or lost and only the enemy had it. If both sides had it, the player's side
    /// decides. Without any such fight the result is NaN instead of an exception.
    /// </summary>
    static double WonBy(string kind, Fight[] fights) => fights
        .Where(fight => fight.PlayerKinds.Contains(kind) || fight.EnemyKinds.Contains(kind))
        .Select(fight => fight.IsWon == fight.PlayerKinds.Contains(kind) ? 1.0 : 0).DefaultIfEmpty(double.NaN).Average();

    static string Sum(Fight[] fights) => Sum(Array.ConvertAll(fights, fight => (fight.IsWon, fight.Seconds)));

    /// <summary>
    /// A climb lasts as long as its fights together.
    /// </summary>
    static string Sum(Climb[] climbs) => Sum(Array.ConvertAll(climbs, climb => (climb.IsWon, climb.Fights.Sum(fight => fight.Seconds))));

    static string Sum((bool IsWon, double Seconds)[] tries)
    {
        // With an even number of tries this is the upper of the two middle values: of 200, the
        // 101st in order. There must be at least one try.
        double median = tries.Select(one => one.Seconds).Order().ElementAt(tries.Length / 2);
        return $"{tries.Average(one => one.IsWon ? 1 : 0):P0} {median,4:0} s";
    }

    /// <summary>
    /// Pads the title to 26 characters and each cell to 16, aligned right. Longer text isn't cut,
    /// but pushes what follows it to the right.
    /// </summary>
    static void PrintRow(string title, IEnumerable<string> cells) =>
        Console.WriteLine($"{title,-26}{string.Concat(cells.Select(cell => $"{cell,16}"))}");
}

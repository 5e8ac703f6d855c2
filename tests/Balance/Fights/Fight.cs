using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Balance;

/// <summary>One battle of the real game, without a window, as it went.</summary>
/// <param name="Seconds">From GO to the last blow.</param>
/// <param name="Uses">The keys of the abilities of both sides, once for each use.</param>
sealed record Fight(bool IsWon, double Seconds, List<string> PlayerKinds, List<string> EnemyKinds, List<string> Uses)
{
    /// <summary>Seconds from one look at the screen to the next, for the careless as for the clever.</summary>
    const float ReactionTime = 0.5f;
    const int LongestInSeconds = 900;
    /// <summary>Starting the game takes longer than a fight.</summary>
    const int TriesPerGame = 10;

    public static Fight[] PlayMany(int count, Habits habits, Func<BattleDefinition> setUp) =>
        Repeat(count, game =>
        {
            // A battle that ends takes the challenge's rule along, so the last one has to be gone before a new rule is set.
            game.Load("Test/Empty");
            return Play(game, habits, setUp());
        });

    /// <summary>The same number always gives the same dice, so two habits meet the same teams.</summary>
    public static T[] Repeat<T>(int count, Func<GameDriver, T> play) =>
        [.. Enumerable.Range(1, count).Chunk(TriesPerGame).ToArray().AsParallel().SelectMany(seeds =>
        {
            using var game = new CoarseDriver();
            return Array.ConvertAll(seeds, seed =>
            {
                game.Seed(seed);
                return play(game);
            });
        })];

    public static Fight Play(GameDriver game, Habits habits, BattleDefinition definition)
    {
        // In the game, the screens between two fights stop the sounds.
        WXAudioManager.instance?.StopAll();
        BattleController.battleDefinition = definition;
        game.Load("Battle");
        BattleController battle = BattleController.instance!;
        game.RunUntil(() => battle.battleStarted, atMost: 30);

        var player = new SimulatedPlayer(battle.playerSide, habits);
        List<string> uses = [];
        foreach (ActionMeter meter in new[] { battle.playerActionMeter, battle.enemyActionMeter })
            meter.AbilityUsed += (_, _, ability) => uses.Add(ability.abilityNameKey);
        double start = Time.Now;
        while (!battle.battleEnded)
        {
            if (Time.Now - start > LongestInSeconds)
                throw new TimeoutException($"A fight against {string.Join(", ", Kinds(battle.enemySide))} never ends: "
                    + string.Join(' ', uses.TakeLast(10)));
            player.Act();
            game.Run(ReactionTime);
        }
        return new(BattleController.battleResult!.isVictory, Time.Now - start, Kinds(battle.playerSide), Kinds(battle.enemySide), uses);
    }

    static List<string> Kinds(BattleSide side) => side.party.ConvertAll(figure => figure.characterDefinition.characterName);

    /// <summary>Nobody watches, so a third of the frames will do.</summary>
    sealed class CoarseDriver() : GameDriver(typeof(Character).Assembly)
    {
        protected override double FrameTime => 1 / 20.0;
    }
}

/*
 * Rolls figures with CharacterRoller and checks their rewards against the level table of the kind
 * that FigureWorld provides. Rolling draws from the shared Random, so tests that need a certain
 * result seed it first, and those about rules try many seeds. StatOf turns reward ids into stats,
 * which lets the tests speak of raises instead of ids. A figure of level 8 has seven rewards, one
 * for each level after the first.
 */
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Figures;

public sealed class CharacterRollerTests : IDisposable
{
    readonly FigureWorld _world = new();

    public void Dispose() => _world.Dispose();

    CharacterDefinition Kind => _world.Kind;

    /// <summary>
    /// Null for a reward that raises no stat, such as 3 and 5, so that OfType can drop it.
    /// </summary>
    CharacterStatType? StatOf(int reward) =>
        Kind.levelTable.GetRewardById(reward) is { type: LevelUpRewardType.StatUpgrade } upgrade ? upgrade.statType : null;

    static string RewardsOf(CharacterData figure) => string.Join(' ', figure.selectedRewards);

    [Fact]
    public void No_stat_rises_twice_in_a_row_nor_above_its_ceiling()
    {
        for (int seed = 0; seed < 200; seed++)
        {
            Random.Seed(seed);
            CharacterData figure = CharacterRoller.RollCharacterData(Kind, 4, Kind.uid, 8);
            // Index 0 belongs to level 2, so these are the rewards of levels 3 and 5, which are
            // the same for every seed.
            Assert.Equal((3, 5), (figure.selectedRewards[1], figure.selectedRewards[3]));
            List<CharacterStatType> raised = [.. figure.selectedRewards.Select(StatOf).OfType<CharacterStatType>()];
            Assert.Equal(5, raised.Count);
            // Pairs each raise with the next. Rewards without a stat are already gone, so raises
            // on either side of one count as neighbours.
            Assert.DoesNotContain(raised.Zip(raised.Skip(1)), pair => pair.First == pair.Second);
            Assert.DoesNotContain(CharacterStatType.Speed, raised);
            Assert.Equal(raised.Count(stat => stat == CharacterStatType.Attack), figure.attackTier);
            Assert.InRange(figure.attack, 10, 15);
            // What was rolled is what the rewards give when they are replayed.
            Assert.Equal(figure.hitPoints, new Character(new CharacterData
            {
                characterUID = Kind.uid, level = 8, selectedRewards = figure.selectedRewards,
            }).baseHitPoints);
        }
    }

    [Fact]
    public void One_seed_rolls_one_figure_on_every_machine()
    {
        Random.Seed(2030);
        // The exact ids depend on how many numbers are drawn and in which order, so an added or
        // moved draw changes them.
        Assert.Equal("400 3 300 5 200 301 201", RewardsOf(CharacterRoller.RollCharacterData(Kind, 4, Kind.uid, 8)));
        // Continues from where the first roll left Random, so a change in that one shows here as
        // well.
        Assert.Equal("300 3 400 5 100 401 101", RewardsOf(CharacterRoller.RollCharacterDataChallengeMode(Kind, 4, Kind.uid, 8, hardMode: true)));
    }

    [Fact]
    public void A_figure_of_the_highest_level_may_get_its_last_reward_again()
    {
        var weights = new StatWeights { luckWeight = 1 };
        CharacterData figure = CharacterRoller.RollCharacterDataWeighted(Kind, 4, Kind.uid, 8, weights, overLevel: 3);
        // Seven regular rewards and three extra make ten, while the last reward level stays at 8.
        Assert.Equal((10, 8), (figure.selectedRewards.Count, figure.lastRewardLevel));
        Assert.Equal(3, figure.luckTier);
        // Below the highest level the extra ones are not given: level 6 has its five rewards and
        // no more.
        Assert.Equal(5, CharacterRoller.RollCharacterDataWeighted(Kind, 4, Kind.uid, 6, weights, overLevel: 3).selectedRewards.Count);
    }

    [Fact]
    public void Opponents_of_tournaments_know_no_ceiling()
    {
        int strongest = 0;
        for (int seed = 0; seed < 50; seed++)
        {
            Random.Seed(seed);
            // The ability given here must be gone after the roll, which shows that the record's
            // old list is emptied.
            var figure = new TournamentRoundFigureData { characterUID = Kind.uid, level = 8, abilityUIDs = [1] };
            CharacterRoller.RollTournamentFigure(figure);
            Assert.Equal((7, 0), (figure.selectedRewards.Count, figure.abilityUIDs.Count));
            strongest = Math.Max(strongest, figure.attack);
        }
        // One more than the 15 that an ordinary roll never passes; a single seed need not reach
        // it, so the best of fifty is taken.
        Assert.Equal(16, strongest);
    }

    /// <summary>
    /// Without any chance the last index is drawn, a lone entry gives 0, and an index with chance 0
    /// beside others is never drawn.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 0 }, 2, 2), InlineData(new[] { 5 }, 0, 0), InlineData(new[] { 0, 1, 1 }, 1, 2)]
    public void Chances_decide_between_indices(int[] chances, int least, int most)
    {
        // Sixty draws make it all but certain that both possible indices turn up, so the ends of
        // the sorted list give the range.
        int[] drawn = [.. Enumerable.Range(0, 60).Select(_ => CharacterRoller.BiasedRandom(chances)).Distinct().Order()];
        Assert.Equal((least, most), (drawn[0], drawn[^1]));
    }
}

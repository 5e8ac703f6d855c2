/*
 * Checks the experience curve of LevelTable in both directions, its lookup of rewards by uid and
 * its growth rolls. Most cases use small tables made in place, while one walks through the table
 * the game ships and compares its rows with the computed curve.
 */
using Figwick.Figures;

namespace Figwick.Game.Tests.Figures;

public sealed class LevelTableTests
{
    /// <summary>
    /// Every row claims to start at 1000, so a result such as 10 for level 1 can only come from the
    /// curve and not from the rows.
    /// </summary>
    static LevelTable Curve() => new()
    {
        levelData = [.. Enumerable.Range(1, 20).Select(level => new LevelData { level = level, xpStart = 1000 })],
    };

    /// <summary>
    /// Levels 0 and 21 lie outside the twenty rows and give 0.
    /// </summary>
    [Theory]
    [InlineData(1, 10), InlineData(2, 29), InlineData(3, 52), InlineData(4, 80), InlineData(5, 112)]
    [InlineData(10, 317), InlineData(20, 895), InlineData(0, 0), InlineData(21, 0)]
    public void A_level_begins_where_the_curve_says(int level, int xp) => Assert.Equal(xp, Curve().GetXPByLevel(level));

    /// <summary>
    /// The pairs sit on both sides of a threshold: level 2 begins at 29, so 28 is still level 1.
    /// Experience below the 10 of level 1 also counts as level 1, and 1000, beyond the 895 of level
    /// 20, stays at 20.
    /// </summary>
    [Theory]
    [InlineData(0, 1), InlineData(28, 1), InlineData(29, 2), InlineData(51, 2), InlineData(52, 3), InlineData(111, 4), InlineData(112, 5)]
    [InlineData(316, 9), InlineData(317, 10), InlineData(1000, 20)]
    public void Experience_reaches_a_level(int xp, int level) => Assert.Equal(level, Curve().GetLevelByXP(xp));

    [Fact]
    public void The_games_figures_level_along_the_curve()
    {
        using var game = new GameDriver(typeof(LevelTable).Assembly);
        LevelTable levels = Resources.Load<LevelTable>("Data/Characters/Levels")!;
        for (int level = 1; level <= levels.maxLevel; level++)
        {
            LevelData row = levels.GetDataForLevel(level)!;
            Assert.Equal((level, levels.GetXPByLevel(level)), (row.level, row.xpStart));
            // The last level is left out because there is no following level to compare with.
            if (level < levels.maxLevel) Assert.Equal(levels.GetXPByLevel(level + 1), row.xpToNextLevel);
        }
    }

    [Fact]
    public void A_reward_of_a_row_comes_before_an_upgrade_of_the_same_number()
    {
        // Uid 7 is used twice, in a row and among the luck upgrades, to show which one wins. Uid 8
        // exists only as an upgrade and 9 nowhere, hence null.
        var forced = new LevelUpReward { uid = 7, type = LevelUpRewardType.ModChipUnlock };
        var table = new LevelTable
        {
            levelData = [new(), new() { rewards = [forced] }],
            luckUpgradeRewards = [new() { uid = 7 }, new() { uid = 8 }],
        };

        Assert.Same(forced, table.GetRewardById(7));
        Assert.Same(table.luckUpgradeRewards[1], table.GetRewardById(8));
        Assert.Null(table.GetRewardById(9));
    }

    [Fact]
    public void Fast_growth_is_two_dice_of_two_faces()
    {
        using var game = new GameDriver();
        var table = new LevelTable();
        // Two dice showing 1 or 2 add up to 2, 3 or 4. The rarest sums come up in about a quarter
        // of the rolls, so a hundred are plenty to see all three.
        Assert.Equal([2, 3, 4], Enumerable.Range(0, 100).Select(_ => table.GetGrowthRoll(CharacterStatGrowth.Fast)).Distinct().Order());
        Assert.Equal([0, 1], Enumerable.Range(0, 100).Select(_ => table.GetGrowthRoll(CharacterStatGrowth.Slow)).Distinct().Order());
    }
}

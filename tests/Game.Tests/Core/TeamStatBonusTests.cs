/*
 * Checks which single bonus a team of figures earns from a small hand-made table. Each case turns
 * a string of figure ids into characters, lets GetBonusResult choose, and compares one line of
 * stat, amount and sharing figures. An empty text stands for no bonus.
 */
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Core;

public sealed class TeamStatBonusTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);

    /// <summary>
    /// For the team 4 2 5, row 1 shares 2 and 4 while row 4 shares 4 and 5, so priority 2 beats 1.
    /// For 1 2, rows 0 and 2 both share two figures, but only row 2 is complete and wins in spite
    /// of priority 0.
    /// </summary>
    readonly TeamStatBonusDatabase _bonuses = new()
    {
        items =
        [
            new() { uid = 0, characterUIDS = [1, 2, 3], priority = 1 },
            new() { uid = 1, characterUIDS = [1, 2, 4], priority = 2 },
            new() { uid = 2, characterUIDS = [2, 1], priority = 0, statType = CharacterStatType.Luck },
            new() { uid = 3, characterUIDS = [1, 3, 5], priority = 1 },
            new() { uid = 4, characterUIDS = [4, 5, 6], priority = 1 },
        ],
    };

    public void Dispose() => _game.Dispose();

    // The bonus that most figures share counts, else that of a full pair, else that with the highest priority.
    [Theory]
    [InlineData("1", "")]
    [InlineData("1 1", "")]
    [InlineData("3 6", "")]
    [InlineData("1 2", "Luck +2: 2 1")]
    [InlineData("2 1 1", "Luck +2: 2 1 1")]
    [InlineData("2 1 3", "HitPoints +5: 1 2 3")]
    [InlineData("4 2 5", "HitPoints +2: 2 4")]
    public void A_team_earns_one_bonus(string team, string earned)
    {
        var level = new LevelTable();
        List<Character> figures =
            [.. team.Split(' ').Select(uid => new Character(0, new CharacterDefinition { uid = int.Parse(uid), levelTable = level }))];

        TeamStatBonusDatabase.BonusResult bonus = _bonuses.GetBonusResult(figures);
        string text = $"{bonus.statType} +{bonus.bonusAmount}: {string.Join(' ', bonus.characters.Select(figure => figure.characterDefinition.uid))}";
        Assert.Equal(earned, bonus.IsBonus ? text : "");
    }
}

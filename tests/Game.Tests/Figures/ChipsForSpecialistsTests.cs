/*
 * Fits single chips from the game's own item database to the first figure of a three-figure duel
 * and measures what they change. Wearing builds the duel and hands it the ability to be pressed,
 * Blow supplies a plain attack, and TimeCast clocks one cast in game time. Each test owns its duel
 * and disposes of it.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Battle;

namespace Figwick.Game.Tests.Figures;

/// <summary>The game's own chips that only some figures can wear do in a battle what their boxes say.</summary>
public sealed class ChipsForSpecialistsTests
{
    const int BedsideManner = 12, ShortFuse = 13, PlaygroundRules = 14, HeyPresto = 15;

    static Duel Wearing(int uid, AbilityData ability)
    {
        return new(teamSize: 3, battle => battle.playerTeamOverride![0].modChipSlot.Insert(Chip()), ability);

        // Looked up only when Duel calls the lambda, so GameManager is not asked for anything
        // before the duel's constructor runs.
        ModChipDefinition Chip() => (ModChipDefinition)GameManager.instance.itemDatabase.GetItem(uid)!;
    }

    static AbilityData Blow(float castTime = 0) => new()
    {
        uid = 9800, iconSprite = "abilities/bonk", animName = "cast", castTime = castTime, rangedIntValue1 = new(1, 1),
        useDiminishingReturns = false,
    };

    /// <summary>
    /// Runs the game until the meter stops casting. FinishAbility comes after the reading, so it
    /// adds nothing to the time but leaves the duel ready for another press, which the conjurer's
    /// twenty casts rely on.
    /// </summary>
    static double TimeCast(Duel duel)
    {
        duel.Press(1);
        double start = Time.Now;
        duel.Game.RunUntil(() => !duel.Meter.isCasting);
        double seconds = Time.Now - start;
        duel.FinishAbility();
        return seconds;
    }

    [Fact]
    public void A_healer_gives_each_friend_more_but_raises_nobody()
    {
        using Duel duel = Wearing(BedsideManner, new()
        {
            uid = 9800, iconSprite = "abilities/bonk", animName = "cast", type = AbilityType.Heal, rangedIntValue1 = new(10, 10),
            targetCount = TargetCount.All, targetType = TargetType.Friendly,
        });
        List<Character> team = duel.Battle.playerParty;
        (team[0].hitPoints, team[1].hitPoints, team[2].hitPoints) = (50, 50, 0);
        duel.Press(1);
        duel.FinishAbility();
        // Both living figures go from 50 to 58, and the one at 0 must stay there although the heal
        // targets the whole side.
        Assert.Equal([58, 58, 0], team.Select(figure => figure.hitPoints));
    }

    [Fact]
    public void A_short_fuse_takes_a_quarter_off_the_wait()
    {
        using Duel duel = Wearing(ShortFuse, Blow(castTime: 4));
        // A quarter off 4 seconds leaves 3, with a tenth allowed either way.
        Assert.InRange(TimeCast(duel), 2.9, 3.1);
    }

    [Fact]
    public void A_conjurer_mostly_does_not_wait_at_all()
    {
        using Duel duel = Wearing(HeyPresto, Blow(castTime: 1));
        // Chance decides each cast, so a range is checked: 8 to 16 of 20 casts must take next to
        // no time instead of the full second.
        Assert.InRange(Enumerable.Range(0, 20).Count(_ => TimeCast(duel) < 0.1), 8, 16);
    }

    [Fact]
    public void A_brawler_has_more_power()
    {
        using Duel duel = Wearing(PlaygroundRules, Blow());
        Assert.Equal((1, 0), (duel.Figure.attack, duel.Enemy.attack));
    }
}

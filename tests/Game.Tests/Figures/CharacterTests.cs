/*
 * Checks how a Character is built from its records, grows by experience and rewards, and is
 * written back. FigureWorld supplies a kind, a chip and the tables, with level n starting at n
 * times 100 experience up to level 8. Figures come from saved, tournament and network records, and
 * these differ in what is recomputed from the rewards and what is taken as given. Record builds a
 * consistent saved figure, which tests then bend in one or more respects.
 */
using System.Runtime.Serialization;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Figures;

public sealed class CharacterTests : IDisposable
{
    readonly FigureWorld _world = new();
    readonly Character _figure;

    public CharacterTests() => _figure = _world.NewFigure();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Shows the order of the abilities in one word; BAC is the kind's own order.
    /// </summary>
    static string Names(Character figure) => string.Concat(figure.abilities.Select(ability => ability.abilityName));

    /// <summary>
    /// One reward per level after the first: Record(400, 3) is a figure of level 3 with no choice
    /// outstanding, and Record() one of level 1.
    /// </summary>
    CharacterData Record(params int[] rewards) => new()
    {
        characterUID = _world.Kind.uid, level = rewards.Length + 1, lastRewardLevel = rewards.Length + 1, selectedRewards = [.. rewards],
    };

    /// <summary>
    /// In double precision 1.1f times 10 lies slightly above 11 and would round up to 12; in single
    /// precision it is exactly 11. A negative product, here -5, counts as 0.
    /// </summary>
    [Theory]
    [InlineData(1.1f, 10, 11), InlineData(1.01f, 10, 11), InlineData(1.5f, 7, 11), InlineData(-0.5f, 10, 0)]
    public void Stats_are_rounded_up_in_single_precision(float multiplier, int value, int expected)
    {
        _figure.baseAttack = value;
        _figure.baseAttackMultiplier = multiplier;
        _figure.attackBonus = 2;
        // The temporary bonus must not show in attack; only the lasting bonus of 2 is added, after
        // the rounding.
        _figure.tempAttackBonus = 50;
        Assert.Equal(expected + 2, _figure.attack);
    }

    /// <summary>
    /// The base attack of 10 holds up to position 49 and doubles from 50 on.
    /// </summary>
    [Theory]
    [InlineData(0, 10), InlineData(49, 10), InlineData(50, 20), InlineData(100, 20)]
    public void Attack_grows_along_the_bar(int position, int attack) =>
        Assert.Equal(attack, _figure.AttackAbilityPositionModified(position));

    [Fact]
    public void A_team_boosts_the_stat_it_is_good_at()
    {
        // The figure is on both lists so that one battle shows both boosts.
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerCharactersTeamBoosted = [_figure], playerStatTeamBoosted = CharacterStatType.Attack, playerStatTeamBoostAmount = 3,
            enemyCharactersTeamBoosted = [_figure], enemyStatTeamBoosted = CharacterStatType.Luck, enemyStatTeamBoostAmount = 5,
        };
        Assert.Equal((10, 5, 30), (_figure.attack, _figure.luck, _figure.maxHitPoints));
        // The boost to attack does not appear in attack itself, only here: 10 and 3 make 13,
        // doubled at position 90.
        Assert.Equal(26, _figure.AttackAbilityPositionModified(90));
    }

    [Fact]
    public void A_saved_figure_comes_back_from_the_rewards_it_took()
    {
        // The speed of 99 contradicts the rewards and must be ignored, whereas the tiers are kept
        // as saved even where they do not match them.
        CharacterData record = Record(400, 3, 200, 5);
        (record.xp, record.modChipUID, record.hitPointsTier, record.speed) = (555, _world.Chip.uid, 1, 99);
        record.abilityUIDs = ['C', 'A', 'B'];
        (record.attackTier, record.speedTier, record.luckTier, record.dodgeTier) = (2, 3, 4, 5);
        (record.shinyPoints, record.shinyRank, record.isFavorite, record.isViewed) = (17, 1, true, true);
        (record.repaintColorID, record.repaintColorsUnlocked) = (6, [6, 7]);

        var figure = new Character(record);

        Assert.Equal((36, 5, 3), (figure.baseHitPoints, figure.baseSpeed, figure.baseLuck));
        // The chip adds 4 to the 36 that the rewards give, and the figure comes back with full
        // health.
        Assert.Equal((40, 40, "CAB"), (figure.maxHitPoints, figure.hitPoints, Names(figure)));
        CharacterData saved = figure.GetCharacterData();
        // Speed is not written back, so the saved record holds -1 there; all else has to be equal.
        record.speed = -1;
        Assert.Equivalent(record, saved);
        // A second round trip gives 40 again, so the chip's share was not saved into the base
        // health.
        Assert.Equal(40, new Character(saved).hitPoints);
    }

    /// <summary>
    /// Level 3 runs from 300 to 399. Anything outside, below or above, is set to 300 instead of
    /// changing the level.
    /// </summary>
    [Theory]
    [InlineData(299, 300), InlineData(300, 300), InlineData(399, 399), InlineData(400, 300)]
    public void Experience_outside_the_level_starts_it_anew(int saved, int xp)
    {
        CharacterData record = Record(400, 3);
        record.xp = saved;
        Assert.Equal(xp, new Character(record).xp);
    }

    [Fact]
    public void A_defeated_figure_that_is_made_anew_can_be_defeated_again()
    {
        int deaths = 0;
        _figure.Death += () => deaths++;
        _figure.hitPoints = 0;
        // Init gives the same object health again and with it a new life, so the second drop to
        // zero is announced too.
        _figure.Init(Record());
        _figure.hitPoints = 0;
        Assert.Equal(2, deaths);
    }

    [Fact]
    public void What_the_tables_no_longer_know_is_saved_as_it_was()
    {
        // Reward 777, level 30, chip 55 and ability x are all unknown to the tables.
        CharacterData record = Record(400, 3, 200, 5, 777);
        (record.level, record.lastRewardLevel, record.xp, record.modChipUID) = (30, 30, 12345, 55);
        record.abilityUIDs = ['A', 'x'];

        var figure = new Character(record);

        // In play the figure falls back to the highest known level with a full bar, no chip and
        // the kind's own order of abilities.
        Assert.Equal((8, true, 800, 1), (figure.level, figure.isMaxLevel, figure.currentLevelData.xpStart, figure.currentLevelProgress));
        Assert.Equal((null, "BAC"), (figure.modChip, Names(figure)));
        // Saving still returns the unknown values, so loading and saving with smaller tables loses
        // nothing of the record.
        Assert.Equivalent(record, figure.GetCharacterData());
    }

    [Fact]
    public void A_figure_given_at_a_level_goes_on_from_there()
    {
        Player.instance.AddCharacter(_world.Kind, 4);
        Character figure = Player.instance.characters[^1];
        // Level 4 starts at 400, so 99 more leaves the figure one point short of level 5.
        figure.AddXP(99);
        Assert.Equal(4, figure.level);
        figure.AddXP(1);
        Assert.Equal(5, figure.level);
    }

    [Fact]
    public void A_tofu_chip_works_once_after_loading_and_no_longer_than_it_is_worn()
    {
        GameManager.instance.itemDatabase.items.Add(new ModChipDefinition
        {
            uid = 10, effects = [new() { effectType = ModChipEffectType.ModifySpecificTofuRollChance, intValue2 = 20 }],
        });
        CharacterData record = Record(400, 3, 200, 5);
        record.modChipUID = 10;
        Player.instance.AddCharacter(record);
        Player.instance.Save();
        Player.LoadData();
        CharacterModChipSlot slot = Player.instance.characters[^1].modChipSlot;
        // 20 and not 40: the effect must not be applied twice on the way through loading.
        Assert.Equal(20, slot.GetTofuWeightOffset(TofuType.Tasty));

        slot.Remove();
        Assert.Equal(0, slot.GetTofuWeightOffset(TofuType.Tasty));
    }

    [Fact]
    public void A_battle_may_lift_a_figure_by_many_levels()
    {
        var told = new List<string>();
        _figure.GainedXP += () => told.Add("xp");
        _figure.Leveled += () => told.Add($"{_figure.level}");

        // The figure starts at 100 and comes to 399, passing the starts of levels 2 and 3. The
        // next gain makes it 500, which brings levels 4 and 5.
        _figure.AddXP(299);
        Assert.False(Player.instance.HasTriggered("EnhancementUnlocked"));
        _figure.AddXP(101);
        _figure.AddXP(5000);
        // At the highest level experience no longer counts: no event follows and the total stays
        // at 5500.
        _figure.AddXP(1);

        Assert.Equal(["xp", "2", "3", "xp", "4", "5", "xp", "6", "7", "8"], told);
        Assert.Equal(5500, _figure.xp);
        Assert.True(Player.instance.HasTriggered("EnhancementUnlocked"));
        Assert.False(Player.instance.HasTriggered("Level10FigAcquired"));
    }

    [Fact]
    public void Each_level_offers_what_the_figure_can_still_use()
    {
        // Set directly, which leaves the rewards of seven levels to be drawn one after the other.
        _figure.level = 8;
        var taken = new List<int>();
        while (_figure.DrawRewardChoices() is { Count: > 0 } choices)
        {
            Assert.Equal(choices.Count, choices.Select(choice => choice.statType).Distinct().Count());
            Assert.DoesNotContain(choices, choice => taken.Contains(choice.uid));
            LevelUpReward chosen = choices.MinBy(choice => choice.uid)!;
            taken.Add(chosen.uid);
            _figure.SelectReward(chosen);
            // Taking the same reward twice must count once; otherwise the three attack rewards
            // would raise the tier beyond 3.
            _figure.SelectReward(chosen);
        }

        // Attack comes first while it is on offer: never twice in a row, and not once it is at its highest.
        Assert.Equal([100, 3], taken[..2]);
        Assert.Equal([200, 5], taken[2..4]);
        Assert.Equal([101, 201, 102], taken[4..]);
        Assert.Equal((15, 3, 8), (_figure.baseAttack, _figure.attackTier, _figure.lastRewardLevel));
        Assert.Equal("BAC", Names(_figure));
    }

    [Fact]
    public void A_level_with_nothing_new_counts_as_taken()
    {
        CharacterData record = Record(3, 5);
        (record.level, record.lastRewardLevel) = (5, 2);
        record.hitPointsTier = record.attackTier = record.luckTier = record.dodgeTier = 3;
        var figure = new Character(record);

        Assert.Empty(figure.DrawRewardChoices());
        // Drawing itself moves the mark forward, so the empty levels are not offered again.
        Assert.Equal(5, figure.lastRewardLevel);
    }

    [Fact]
    public void A_form_has_its_abilities_in_the_same_places()
    {
        CharacterData record = Record(400, 3);
        record.abilityUIDs = ['C', 'B', 'A'];
        var figure = new Character(record) { shinyRank = 1 };
        int transformed = 0;
        figure.Transformed += () => transformed++;

        figure.Transform("bat");
        // Taking on the form it already has changes nothing, so only one transformation is told.
        figure.Transform("bat");
        Assert.Equal(("cba", 1), (Names(figure), transformed));
        // The place on the bar follows from the abilities' places there, the shine from the form's own order.
        Assert.Equal(20, figure.GetAbilityPosition(figure.abilities[0]));
        Assert.Equal([false, true, false], figure.abilities.Select(figure.IsAbilityShiny));

        figure.ResetTransformation();
        // Going back restores the saved order and does not raise Transformed.
        Assert.Equal(("CBA", 1), (Names(figure), transformed));
        // An ability that the figure does not have gives -1 rather than an exception.
        Assert.Equal(-1, figure.GetAbilityPosition(new()));
    }

    [Fact]
    public void An_opponent_is_as_strong_as_its_record_says()
    {
        var figure = new Character(1, new TournamentRoundFigureData
        {
            characterUID = _world.Kind.uid, level = 4, selectedRewards = [100, 3],
            hitPoints = 70, attack = 12, modChipUID = _world.Chip.uid,
        });
        // Attack and health are taken from the record as they stand, not raised again by reward
        // 100. The chip lifts the maximum to 74 but leaves the current health at 70.
        Assert.Equal((400, "BAC", 12, 70, 74), (figure.xp, Names(figure), figure.attack, figure.hitPoints, figure.maxHitPoints));
    }

    [Fact]
    public void Another_players_figure_arrives_as_it_was()
    {
        var sent = new Character(Record(400, 3, 200, 5)) { shinyRank = 2, repaintColorID = 4 };
        sent.EquipModChip(_world.Chip);
        // Turns BAC into CBA, so the received figure shows whether the order travels with it.
        sent.SetNewAbilityOrder([sent.abilities[2], sent.abilities[0], sent.abilities[1]]);

        var received = new Character(3, new PV2NetFigureData(sent));

        // The uid is the receiver's own, given to the constructor; health and luck come out as the
        // rewards and the chip make them.
        Assert.Equal((3, 40, 40, 3), (received.uid, received.hitPoints, received.maxHitPoints, received.luck));
        Assert.Equal(("CBA", 2, 4, 5), (Names(received), received.shinyRank, received.repaintColorID, received.level));
    }

    /// <summary>
    /// Each entry breaks one rule: a kind that does not exist, a level above 8, a level below 1, a
    /// shiny rank that is too high, and two rewards where level 2 brings only one.
    /// </summary>
    public static TheoryData<PV2NetFigureData> Impossible => new(
        new PV2NetFigureData { uid = 999 },
        new PV2NetFigureData { uid = 7, level = 9 },
        new PV2NetFigureData { uid = 7, level = 0 },
        new PV2NetFigureData { uid = 7, shinyRank = 4 },
        new PV2NetFigureData { uid = 7, level = 2, selectedRewards = [100, 101] });

    /// <summary>
    /// The rows are built when the test runs and not while tests are being discovered.
    /// </summary>
    [Theory, MemberData(nameof(Impossible), DisableDiscoveryEnumeration = true)]
    public void An_impossible_figure_is_refused(PV2NetFigureData figure) =>
        Assert.Throws<SerializationException>(() => new Character(1, figure));
}

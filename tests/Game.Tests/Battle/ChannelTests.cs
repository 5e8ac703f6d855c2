/*
 * Plays abilities that go on ticking while the action meter drains, and checks their length, their
 * ticks and the ways they can end. Begin builds a Duel around an ability from Channel, presses it
 * at 60 percent of the bar and lets the opening animation finish, so a test takes over where the
 * channel starts. RunToTick then moves to just after a given tick, and AssertOver checks that the
 * meter has been put back and the end reported once.
 */
using Figwick.Battle;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>A channel at speed 20 that deals 10 each second, begun with 60 percent of a bar of 204.</summary>
public sealed class ChannelTests : IDisposable
{
    Duel _duel = null!;
    /// <summary>
    /// Counts ChannelFinished, so that AssertOver can tell one end from none or two.
    /// </summary>
    int _finished;

    ActionMeter Meter => _duel.Meter;
    GameDriver Game => _duel.Game;

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// The default step stands in only for null. An empty list stays empty and gives a channel
    /// without steps.
    /// </summary>
    static AbilityData Channel(
        TargetCount count = TargetCount.Single, AbilityType type = AbilityType.Attack, int amount = 10, int cost = 0,
        string script = "AbilityScript_Channeling", List<ChannelingData.ChannelingStep>? steps = null) => new()
    {
        uid = 9700, type = type, targetCount = count, targetType = type == AbilityType.Heal ? TargetType.Friendly : TargetType.Enemy,
        rangedIntValue1 = new(amount, amount), healthCost = cost, animName = "toast", scriptName = script,
        shinyEffect = new() { effectType = AbilityShinyEffectType.IgnoreInterrupt },
        channelingData = new() { speed = 20, channelingSteps = steps ?? [new() { valueModifier = 1, abilityEffectTickRate = 1 }] },
    };

    void Begin(AbilityData ability, int teamSize = 3, int shinyRank = 0)
    {
        _duel = new(teamSize, ability);
        _duel.Figure.shinyRank = shinyRank;
        // Subscribed before the press, because a channel that can not tick ends before Begin
        // returns.
        Meter.ChannelFinished += (_, _) => _finished++;
        _duel.Press(1, 0.6f);
        _duel.FinishAbility();
    }

    /// <summary>
    /// The extra 0.2 seconds put the check clearly behind the tick and well before the next one,
    /// with ticks a second apart.
    /// </summary>
    void RunToTick(int tick) => Game.Run(tick + 0.2f);

    void AssertOver()
    {
        Assert.Equal((false, 1), (Meter.isChanneling, _finished));
        Assert.Equal((true, false), (Meter.fillSprite.Object.IsActive, Meter.fillChannelSprite.Object.IsActive));
        Assert.False(Player.instance.HasTriggered("AbilityChannel"));
    }

    [Theory]
    [InlineData(0, 1, 6.12f), InlineData(2, 1, 6.8f), InlineData(0, 0.5f, 4.08f)]
    public void It_lasts_as_long_as_its_bar_and_nobody_swaps_meanwhile(int speedBonus, float speedFactor, float seconds)
    {
        // The start is 0.6 * 204 = 122.4. At speed 20 that lasts 6.12 seconds; a bonus of 2 brings
        // the drain down to 18 and gives 6.8, and a factor of 0.5 brings it up to 30 and gives
        // 4.08.
        Begin(Channel(cost: 7));
        (Meter.fillSpeedBonus, Meter.fillSpeedModifier) = (speedBonus, speedFactor);
        double start = Time.Now;
        Assert.Equal((false, true), (_duel.Battle.playerPortraits.isEnabled, Player.instance.HasTriggered("AbilityChannel")));

        // What the battle spends waiting doesn't count.
        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        Game.Run(2);
        _duel.Battle.ForceEndWaiting();
        Assert.False(_duel.Battle.playerPortraits.isEnabled);
        Game.RunUntil(() => !Meter.isChanneling);

        Assert.Equal(seconds, Time.Now - start - 2, 0.06);
        // Only whole seconds tick: 6.12 seconds make six blows of 10 and leave 40, 4.08 make four
        // and leave 60. The caster has paid 7 once.
        Assert.Equal((100 - 10 * (int)seconds, 93, 0), (_duel.Enemy.hitPoints, _duel.Figure.hitPoints, Meter.progress));
        Assert.True(_duel.Battle.playerPortraits.isEnabled);
        AssertOver();
    }

    [Fact]
    public void Later_steps_change_the_pace_but_not_the_strength()
    {
        Begin(Channel(amount: 4, steps:
        [
            new() { valueModifier = 0.5f, abilityEffectTickRate = 1, duration = 3.1f },
            new() { valueModifier = 9, abilityEffectTickRate = 0.25f },
        ]));
        RunToTick(2);
        // The first step halves 4 to 2, so two ticks leave 96. The next second takes 8, again in
        // blows of 2; a single tick at the second step's factor of 9 would already take 36.
        Assert.Equal(96, _duel.Enemy.hitPoints);
        Game.Run(1);
        Assert.Equal(88, _duel.Enemy.hitPoints);
    }

    [Theory]
    [InlineData(ImpactType.Normal, "hit"), InlineData(ImpactType.None, "idle")]
    public void A_hit_loses_the_whole_bar(ImpactType impact, string pose)
    {
        Begin(Channel());
        RunToTick(1);
        _duel.Figure.DoDamage(new(1, impact, isKillingBlow: true));
        Game.Step(2);

        AssertOver();
        // Nothing is given back, and the tiny allowance covers what the meter refills in the two
        // steps since the blow.
        Assert.InRange(Meter.progress, 0, 0.01f);
        Assert.Equal((pose, true), (_duel.Battle.playerCharacter.animator.CurrentState, _duel.Battle.playerPortraits.isEnabled));
    }

    [Fact]
    public void A_steady_one_goes_on_after_a_hit()
    {
        // The ability's shiny effect ignores interruptions and takes hold at rank 1. The channel
        // then runs its full length, and six ticks of 10 leave 40.
        Begin(Channel(), shinyRank: 1);
        RunToTick(1);
        _duel.Figure.DoDamage(new(1, ImpactType.Normal, isKillingBlow: true));
        _duel.Game.RunUntil(() => !Meter.isChanneling);
        Assert.Equal(40, _duel.Enemy.hitPoints);
    }

    [Fact]
    public void The_targets_death_gives_the_rest_back_and_nobody_dead_steps_forward()
    {
        Begin(Channel(TargetCount.All));
        // A tick of 10 is shared among three as 4, 3 and 3, which kills the first two exactly and
        // leaves the third at 97.
        List<Character> enemies = _duel.Battle.enemyParty;
        (enemies[0].hitPoints, enemies[1].hitPoints) = (4, 3);
        RunToTick(1);

        AssertOver();
        // One second at speed 20 has been spent when the target falls, so 102.4 of 204 remain,
        // about half the bar.
        Assert.Equal((122.4f - 20) / 204, Meter.progress, 0.01f);
        Assert.Equal(97, enemies[2].hitPoints);
        Assert.Same(enemies[2], _duel.Battle.enemyPortraits.selectedPortrait!.character);
    }

    [Fact]
    public void It_goes_on_against_whoever_steps_forward()
    {
        Begin(Channel());
        _duel.Enemy.DoDamage(new(100, ImpactType.Normal, isKillingBlow: true));
        // Waits for the next enemy to step forward. The first tick after that hits the newcomer
        // once, so the swap itself has cost no ticks.
        _duel.FinishAbility();
        RunToTick(1);
        Assert.Equal([0, 90, 100], _duel.Battle.enemyParty.Select(enemy => enemy.hitPoints));
    }

    [Theory]
    [InlineData(10, new[] { 90, 99, 90 }, new[] { 95, 100, 94 }), InlineData(2, new[] { 90, 90, 90 }, new[] { 92, 90, 90 })]
    public void A_heal_for_the_team_is_shared_to_the_point(int amount, int[] before, int[] after)
    {
        Begin(Channel(TargetCount.All, AbilityType.Heal, amount));
        List<Character> team = _duel.Battle.playerParty;
        for (int i = 0; i < team.Count; i++) team[i].hitPoints = before[i];
        RunToTick(1);
        // The gains add up to the amount. The second figure lacks one point of 100, so what it
        // can't use goes to the others: 5 + 1 + 4 = 10. An amount of 2 goes to the first figure
        // whole.
        Assert.Equal(after, team.Select(member => member.hitPoints));
    }

    [Theory]
    [InlineData("caster falls"), InlineData("battle is won"), InlineData("home")]
    public void It_ends_with_its_caster_and_with_the_battle(string end)
    {
        // With a single enemy, emptying its hit points wins the battle; in the other cases a
        // second figure keeps the battle from ending that way.
        Begin(Channel(), teamSize: end == "battle is won" ? 1 : 2);
        int hits = 0;
        _duel.Enemy.DamageReceived += _ => hits++;
        // Without a blow, which would break it off by itself.
        if (end == "caster falls") _duel.Figure.hitPoints = 0;
        else if (end == "battle is won") _duel.Enemy.hitPoints = 0;
        else _duel.GoHome();
        Game.RunUntil(() => !Meter.isChanneling, 1);
        Game.Step();
        AssertOver();

        // An answer from the other player's machine that comes too late.
        Meter.progress = 0.5f;
        Meter.ChannelingTick();
        Meter.ChannelingExpire();
        // Neither late call may deal damage or touch the bar, which belongs to the next ability by
        // then.
        Assert.Equal((0, 0.5f), (hits, Meter.progress));
    }

    [Theory]
    [InlineData("AbilityScript_Default", 1), InlineData("AbilityScript_Channeling", 0)]
    public void One_that_can_not_tick_runs_out_at_once(string script, int steps)
    {
        // The first case has a step but a script that does not channel, the second the right
        // script but no step.
        Begin(Channel(script: script, steps: [.. Enumerable.Repeat(new ChannelingData.ChannelingStep(), steps)]));
        AssertOver();
        Assert.True(_duel.Battle.playerPortraits.isEnabled);
    }
}

/*
 * Lets the computer's AI play against a passive player and checks its choices, its timing and its
 * limits. A test first calls Begin, which builds the duel, sets the enemy's level and notes each
 * ability the enemy uses in _used. The AI stays held by the duel until LetItPlay releases it, so
 * health, meter or status effects can be arranged in between. Tests of chance behaviour run for
 * minutes of game time and check bounds or patterns instead of an exact course.
 */
using Figwick.Battle;

namespace Figwick.Game.Tests.Battle;

/// <summary>The computer against somebody who hardly ever acts.</summary>
public sealed class PlayerAITests : IDisposable
{
    const int Blow = 9201, OtherBlow = 9202, OnceOnly = 9203, Heal = 9204;

    readonly List<int> _used = [];
    /// <summary>
    /// Null until Begin has run; each test calls it first, and Dispose relies on it.
    /// </summary>
    Duel _duel;

    public void Dispose() => _duel.Dispose();

    void Begin(int level, int teamSize, params int[] abilities)
    {
        _duel = new(teamSize, [.. abilities.Select(Make)]);
        _duel.Battle.enemyParty.ForEach(figure => figure.level = level);
        _duel.Battle.enemyActionMeter.AbilityUsed += (_, _, ability) => _used.Add(ability.uid);
    }

    /// <summary>
    /// The heal is aimed at its own user. The other abilities are attacks, and OnceOnly alone puts
    /// the limit of one use into force.
    /// </summary>
    static AbilityData Make(int uid) => uid == Heal
        ? new() { uid = uid, type = AbilityType.Heal, targetCount = TargetCount.Self, targetType = TargetType.Friendly, animName = "cast" }
        : new() { uid = uid, animName = "attack", overrideAbilityUseLimit = uid == OnceOnly, abilityUseLimitOverride = 1 };

    /// <summary>
    /// Release needs the same object that holds the AI, here the duel. With 0 seconds this only
    /// sets the AI free.
    /// </summary>
    void LetItPlay(float seconds)
    {
        _duel.Battle.enemyActionMeter.GetComponent<PlayerAI>()!.Release(_duel);
        _duel.Game.Run(seconds);
    }

    /// <summary>
    /// The second number is the longest run allowed for the first ability, where 4 stands for four
    /// or more. An ability with a single use can't run longer than 1.
    /// </summary>
    [Theory]
    [InlineData(3, 3, Blow, OtherBlow)]
    [InlineData(3, 1, OnceOnly, Blow)]
    // Beginners' opponents, and those who have no choice, repeat themselves.
    [InlineData(2, 4, Blow, OtherBlow)]
    [InlineData(3, 4, Blow)]
    public void Varies_its_tricks(int level, int longestRun, params int[] abilities)
    {
        Begin(level, teamSize: 1, abilities);
        LetItPlay(600);
        // Counts uses of the first ability in a row and starts again at 0 when another comes
        // between: A, A, B, A gives 1, 2, 0, 1 and so a longest run of 2.
        int run = 0, longest = _used.Max(uid => run = uid == abilities[0] ? run + 1 : 0);
        Assert.Equal(longestRun, Math.Min(longest, 4));
    }

    /// <summary>A waffle covers the end of the bar, and with it the computer's other ability. It must not wait for that one.</summary>
    [Fact]
    public void Goes_on_with_what_a_covered_bar_leaves_it()
    {
        Begin(level: 3, teamSize: 1, Blow, OtherBlow);
        ActionMeter meter = _duel.Battle.enemyActionMeter;
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, new ActionMeterBlocker(meter, amount: 0.6f, duration: 0, null));
        LetItPlay(120);
        // The lower bound is what matters: an AI that kept waiting for the covered ability would
        // hardly get to six uses in two minutes.
        Assert.InRange(_used.Count, 6, 100);
    }

    [Theory]
    [InlineData(100, false), InlineData(70, true), InlineData(20, true)]
    public void Heals_only_who_is_hurt(int health, bool heals)
    {
        Begin(level: 3, teamSize: 1, Blow, Heal);
        _duel.Enemy.hitPoints = health;
        LetItPlay(180);
        Assert.Equal(heals, _used.Contains(Heal));
        // Whoever is unhurt must not stall over the useless heal but go on with the blow.
        Assert.True(_used.Count > 20);
    }

    [Fact]
    public void Sends_somebody_else_when_it_knows_no_other_trick()
    {
        Begin(level: 3, teamSize: 2, Blow);
        // One counter for each stay in front: a use raises the last counter and a change of figure
        // adds a new one. Three blows, a swap and two blows give 3 and 2. More than four counters
        // mean at least four swaps.
        List<int> uses = [0];
        _duel.Battle.enemyActionMeter.AbilityUsed += (_, _, _) => uses[^1]++;
        _duel.Battle.enemyPortraits.CharacterChanged += _ => uses.Add(0);
        LetItPlay(120);
        Assert.True(uses.Count > 4);
        Assert.All(uses, count => Assert.InRange(count, 0, 3));
    }

    [Fact]
    public void Answers_after_five_abilities_however_lazy_it_is()
    {
        Begin(level: 1, teamSize: 1, Blow);
        // The AI is still held during these five abilities, so its answer can only fall into the
        // short time after its release.
        for (int i = 0; i < 5; i++)
        {
            _duel.Press(1);
            _duel.FinishAbility();
            _duel.Game.Run(1.5f);
        }
        _duel.Battle.enemyActionMeter.progress = 0.5f;
        LetItPlay(0.6f);
        Assert.Equal([Blow], _used);
    }

    [Fact]
    public void Never_acts_while_the_player_holds_the_game()
    {
        Begin(level: 1, teamSize: 1, Blow);
        bool hasCheated = false;
        // Once set, the flag stays set, so a single use while time stands still is enough to fail.
        _duel.Battle.enemyActionMeter.AbilityUsed += (_, _, _) => hasCheated |= Time.Scale == 0;
        LetItPlay(0);
        // Free and held frames alternate, which gives the AI many chances to act just as the hold
        // begins. The count at the end proves that it did act at all.
        for (int i = 0; i < 1500; i++)
        {
            _duel.Game.Step();
            Time.Hold("player");
            _duel.Game.Step();
            Time.Release("player");
        }
        Assert.Equal((false, true), (hasCheated, _used.Count > 0));
    }

    [Fact]
    public void Dodges_once_or_twice_in_a_row_and_no_more()
    {
        Begin(level: 1, teamSize: 1, Blow);
        string blows = string.Concat(Enumerable.Range(0, 30).Select(_ =>
        {
            // The blow arrives marked as dodged, and DoDamage may take the mark away again. The
            // pattern wants a hit after one or two dodges; its tail allows for the thirty blows
            // ending amid dodges.
            var blow = new DamageResult(1, ImpactType.Normal, isKillingBlow: true) { isDodged = true };
            _duel.Enemy.DoDamage(blow);
            return blow.isDodged ? "dodged " : "hit ";
        }));
        Assert.Matches("^((dodged ){1,2}hit )+(dodged )*$", blows);
    }

    [Fact]
    public void Keeps_the_players_fingers_off_its_buttons()
    {
        Begin(level: 1, teamSize: 1, Blow);
        // A second hold keeps the AI from acting, so with a full meter only the tap could start an
        // ability and set waiting.
        _duel.Battle.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(new object());
        _duel.Battle.enemyActionMeter.progress = 1;
        _duel.Game.Run(0.3f);
        _duel.Game.Tap(_duel.Battle.enemyActionMeter.abilityButtons[0].buttonContainer.Position.AsVector2());
        Assert.False(_duel.Battle.waiting);
    }
}

/*
 * Tests what each rule does once the battle runs. Begin starts a duel of three against three under
 * one forced rule whose values the test chooses, so that times and amounts are known. The tests
 * then let time pass, use abilities or swap figures through the duel, and look at the meters,
 * parties and objects of the battle. Times are often checked shortly before and shortly after the
 * moment at which something must happen. Begin has to come first in each test, since the other
 * helpers all read the duel that it creates.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Battle;
using Figwick.Modes;

namespace Figwick.Game.Tests.Modes;

/// <summary>Each rule in a battle whose opponent doesn't act.</summary>
public sealed class RuleTests : IDisposable
{
    /// <summary>
    /// Set by Begin and not by a constructor, because the rule must be known before the battle is
    /// built.
    /// </summary>
    Duel _duel = null!;

    GameDriver Game => _duel.Game;
    BattleController Battle => _duel.Battle;
    ActionMeter Meter => _duel.Meter;
    ActionMeter EnemyMeter => Battle.enemyActionMeter;
    /// <summary>
    /// The cast holds only in a battle under the HotPotato rule. Null means that no potato has
    /// appeared yet, and one that was destroyed counts as false.
    /// </summary>
    static HotPotato? Potato => ((HotPotatoRule)ChallengeModeManager.instance.rule!).potato;
    static List<TofuPickup> Tofus => BattleObjectManager.instance.GetAllObjects<TofuPickup>();

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void Teeth_bite_both_sides_in_waves()
    {
        Begin(ChallengeModeType.ChatteringTeeth, new() { timer = 6, floatValue1 = 3, floatValue2 = 1, intValue1 = 4 });
        Game.RunUntil(() => SceneObject.FindComponents<CackrelTeeth>().Count == 2);
        Game.Run(5.5f);
        // Both start with 100 health and lose 12 in a wave, which is three times the 4 of
        // intValue1. The next 6 seconds, the length of the timer, hold exactly one more wave: 100
        // - 24 = 76.
        Assert.Equal((88, 88), (_duel.Figure.hitPoints, _duel.Enemy.hitPoints));
        Game.Run(6);
        Assert.Equal((76, 76), (_duel.Figure.hitPoints, _duel.Enemy.hitPoints));
    }

    [Fact]
    public void Tofu_comes_for_both_sides_but_not_while_the_battle_waits()
    {
        Begin(ChallengeModeType.CrazyTofu, new() { timer = 3 });
        // Holds the battle for 4 seconds, longer than the timer of 3. If the timer ran on
        // meanwhile, tofu would be there.
        Battle.ForceStartWaiting(useDisabledVisuals: true);
        Game.Run(4);
        Assert.Empty(Tofus);
        Battle.ForceEndWaiting();
        Game.RunUntil(() => Tofus.Count > 0, 3);
        // One piece comes for each side, the player's first and in the lower half of the screen,
        // where Y is below 0.
        Assert.Equal([(true, true), (false, false)], Tofus.Select(tofu => (tofu.isPlayerTofu, tofu.Object.Position.Y < 0)));
    }

    [Fact]
    public void Only_the_boss_is_fed()
    {
        Begin(ChallengeModeType.BossFight, new() { floatValue1 = 3 });
        Game.RunUntil(() => Tofus.Count > 0, 3);
        // Single also fails if the player gets a piece as well.
        Assert.False(Assert.Single(Tofus).isPlayerTofu);
    }

    [Fact]
    public void The_waffle_moves_after_each_use_and_spares_the_immune()
    {
        Begin(ChallengeModeType.Waffles, new());
        Game.Run(1.1f);
        Assert.Single(EnemyMeter.GetStatusEffects<AbilityBlocker>());
        // UseAbility presses a button that is lit, so never the covered one. After each use the
        // waffle must lie on another button than before.
        for (int use = 0; use < 5; use++)
        {
            AbilityButton covered = Covered();
            UseAbility();
            Assert.NotEqual(covered, Covered());
        }
        // The use during the immunity removes the waffle and brings no new one. Five seconds later
        // the immunity of 3 is over, yet the waffle stays away until the next ability is used.
        Add(Meter, new Immunity(Meter, 3, null));
        UseAbility();
        Game.Run(5);
        Assert.False(Meter.HasStatusEffect<AbilityBlocker>());
        UseAbility();
        Assert.False(Covered().canActivate);

        AbilityButton Covered() => Assert.Single(Meter.GetStatusEffects<AbilityBlocker>()).button!;
    }

    [Fact]
    public void No_waffle_covers_an_only_ability()
    {
        Begin(ChallengeModeType.Waffles, new(), abilities: 1);
        Game.Run(2);
        UseAbility();
        // With one ability a waffle would leave the player nothing to press.
        Assert.Empty(Meter.statusEffects);
    }

    [Fact]
    public void Both_dance_unless_cursed_or_facing_the_immune()
    {
        Begin(ChallengeModeType.DanceParty, new() { intValue1 = 3 });
        Assert.Equal((3, 3), Speeds());
        // The bonus of 6 is not added to the 3 of the dance; the speed stays at 3.
        Add(Meter, new ActionMeterSpeedModifier(Meter, bonus: 6, 9, null));
        Assert.Equal((3, 3), Speeds());

        // The curse and the other side's immunity both take the dance from the player. After 2
        // seconds the curse is gone but the immunity still holds, so the speed is 0; after about 3
        // it ends and the dance is back. The immune side itself dances all the time.
        Add(Meter, new ActionMeterSpeedModifier(Meter, bonus: -2, 1, null));
        Add(EnemyMeter, new Immunity(EnemyMeter, 3, null));
        Assert.Equal((-2, 3), Speeds());
        Game.Run(2);
        Assert.Equal((0, 3), Speeds());
        Game.Run(1);
        Assert.Equal((3, 3), Speeds());

        (int, int) Speeds()
        {
            // The rule needs a few frames to answer a new effect before the speeds are read.
            Game.Run(0.1f);
            return (Meter.fillSpeedBonus, EnemyMeter.fillSpeedBonus);
        }
    }

    [Fact]
    public void Only_the_used_ability_freezes()
    {
        Begin(ChallengeModeType.SkillChill, new() { floatValue1 = 4 });
        UseAbility();
        // Looks at 3.8 and then at 4.2 seconds, just before and after the 4 seconds of the freeze.
        // UseAbility takes the first lit button, so the frozen one is at index 0.
        Game.Run(3.8f);
        Assert.Equal([false, true, true], Meter.abilityButtons.Select(button => button.canActivate));
        Game.Run(0.4f);
        Assert.True(Meter.abilityButtons[0].canActivate);
    }

    [Fact]
    public void Each_ability_forces_a_swap_to_somebody_who_can_fight()
    {
        Begin(ChallengeModeType.FigFlipper, new());
        Battle.playerParty[1].hitPoints = 0;
        // Figure 1 has fallen, so the swaps can only go to and fro between 2 and 0.
        foreach (int next in (int[])[2, 0, 2])
        {
            UseAbility();
            Assert.Equal((Battle.playerParty[next], Battle.enemyParty[0]), (_duel.Figure, _duel.Enemy));
            // Swapping by hand is barred on both sides, and the lock is shown on those who aren't
            // fighting.
            Assert.False(Battle.playerPortraits.isEnabled || Battle.enemyPortraits.isEnabled);
            Assert.All(Battle.playerPortraits.portraits, one => Assert.Equal(one.character != _duel.Figure, one.lockSprite.Object.IsActive));
        }
        // Nobody else is left to swap to, so figure 2 has to stay in the fight.
        Battle.playerParty[0].hitPoints = 0;
        UseAbility();
        Assert.Equal(Battle.playerParty[2], _duel.Figure);
    }

    [Fact]
    public void The_stronger_class_is_buffed_and_nobody_swaps_while_the_number_counts_down()
    {
        // Gives the second place to a kind that is strong against the class Super, so that a swap
        // to it sets off the rule while the first figure doesn't.
        Begin(ChallengeModeType.KeepItClassy, new() { floatValue1 = 0.5f, floatValue2 = 4 }, prepare: battle =>
            battle.playerTeamOverride![1] = new(7, GameManager.instance.characterDatabase.characters
                .First(kind => AbilityScript.IsStrongAgainst(kind.characterClass, CharacterClass.Super))));
        Label timer = Battle.playerPortraitSwitcherTimer;
        Assert.Equal((true, false), (Battle.playerPortraits.isEnabled, timer.Object.IsActive));

        _duel.SwapTo(1);
        Character stronger = _duel.Figure;
        // The buff of 0.5 makes 1 into 1.5 for the stronger one alone, and the countdown starts at
        // the 4 of floatValue2.
        Assert.Equal((1.5f, 1, "4"), (stronger.attackModifier, _duel.Enemy.attackModifier, timer.Text));
        Game.Run(3.5f);
        // Half a second is left and the label says 1, so the number is rounded up. Swapping opens
        // again only when it is gone.
        Assert.Equal((false, false, "1"), (Battle.playerPortraits.isEnabled, Battle.enemyPortraits.isEnabled, timer.Text));
        Game.Run(0.6f);
        Assert.Equal((true, true, false), (Battle.playerPortraits.isEnabled, Battle.enemyPortraits.isEnabled, timer.Object.IsActive));

        // Takes the buff away by force. The rule puts it back about a second later, between 0.9
        // and 1.1, and then bars swapping again.
        stronger.RemoveAllStatusEffects();
        Game.Run(0.9f);
        Assert.Equal(1, stronger.attackModifier);
        Game.Run(0.2f);
        Assert.Equal((1.5f, false), (stronger.attackModifier, Battle.playerPortraits.isEnabled));

        _duel.SwapTo(0);
        // Swapping the stronger figure out takes its buff with it and leaves no countdown behind.
        Assert.Equal((1, true, false), (stronger.attackModifier, Battle.playerPortraits.isEnabled, timer.Object.IsActive));
    }

    [Fact]
    public void The_potato_blinks_ever_faster_and_fells_its_holder_after_twenty_seconds()
    {
        Begin(ChallengeModeType.HotPotato, new() { floatValue1 = 7, floatValue2 = 8 });
        // Keeps both bars from filling up, because a full bar would hand the potato on and change
        // its holder.
        Meter.maxScaleFactor = EnemyMeter.maxScaleFactor = 0.9f;
        Game.RunUntil(() => Potato is { isMoving: false });
        (HotPotato first, BattleSide holder, double lit) = (Potato!, Potato!.holder!, Time.Now);
        List<float> blinks = [];
        bool wasRed = false;
        Game.RunUntil(() =>
        {
            bool isRed = first.body.Color != Color.White;
            // Notes only the change from white to red, so a blink that lasts several frames is
            // counted once.
            if (isRed && !wasRed) blinks.Add((float)Time.Now);
            wasRed = isRed;
            return !first;
        }, 21);

        Assert.Equal(20, Time.Now - lit, 0.1);
        // The gap between two blinks turned upside down gives blinks per second: little more than
        // one at the start, and over four just before the end.
        Assert.InRange(1 / (blinks[2] - blinks[1]), 1, 1.35f);
        Assert.InRange(1 / (blinks[^1] - blinks[^2]), 4.1f, 4.5f);
        // The holder's party comes first in the list. Only its fighter falls; the two behind it
        // and the whole other side keep their 100.
        Assert.Equal([0, 100, 100, 100, 100, 100], holder.party.Concat(holder.other.party).Select(figure => figure.hitPoints));
        Game.RunUntil(() => Potato);
        // The next potato gets its time from the range between floatValue1 and floatValue2.
        Assert.InRange(Potato!.timeLeft, 7, 8);
    }

    [Fact]
    public void A_full_bar_passes_the_potato_and_its_fuse_rests_on_the_way_and_while_the_battle_waits()
    {
        Begin(ChallengeModeType.HotPotato, new());
        Game.RunUntil(() => Potato is { isMoving: false });
        (HotPotato potato, BattleSide first) = (Potato!, Potato!.holder!);
        // Fills the holder's bar by hand, which sends the potato off in the next frame.
        first.meter.progress = 1;
        Game.Step();
        // Read when the potato is already on its way. Neither the flight nor the 2 seconds of
        // waiting may take anything off it, though the potato still has to arrive at the end of
        // the other bar.
        float left = potato.timeLeft;
        Game.Run(0.3f);
        Battle.ForceStartWaiting(useDisabledVisuals: true);
        Game.Run(2);
        Assert.Equal((first.other, first.other.meter.barEnd.Position, left), (potato.holder, potato.Object.Position, potato.timeLeft));

        // Leaving the battle must take the potato along.
        _duel.GoHome();
        Assert.False(potato);
    }

    /// <summary>
    /// The definition is made up here, so the rule runs with the values of the test and not with
    /// those of the game's data. The abilities get made-up numbers from 9300 on, and prepare can
    /// change the battle after the rule has been set.
    /// </summary>
    void Begin(ChallengeModeType rule, ChallengeModeValues values, int abilities = 3, Action<BattleDefinition>? prepare = null)
    {
        _duel = new(teamSize: 3, Prepare, [.. Enumerable.Range(9300, abilities).Select(uid => new AbilityData { uid = uid })]);

        void Prepare(BattleDefinition battle)
        {
            ChallengeModeManager.PrepareForcedChallenge(new()
            {
                challengeModeType = rule, easyModeValues = values, challengeModeSprite = "rules/unknown", challengeModeNameKey = "OK",
            });
            prepare?.Invoke(battle);
        }
    }

    /// <summary>Uses the first ability that is lit, and waits for all that follows from it.</summary>
    void UseAbility()
    {
        // The bar takes no press while its last loss is still shown.
        Game.Run(1);
        // Buttons are pressed by a number that starts at 1, while FindIndex starts at 0.
        _duel.Press(1 + Meter.abilityButtons.FindIndex(button => button.canActivate));
        Assert.True(Battle.waiting);
        _duel.FinishAbility();
        // A rule may answer the ability with something that makes the battle wait again, such as a
        // forced swap. The frame between lets that begin, and the second call sees it through.
        Game.Step();
        _duel.FinishAbility();
    }

    static void Add(ActionMeter meter, StatusEffect effect) => StatusEffectManager.instance.AddActionMeterStatusEffect(meter, effect);
}

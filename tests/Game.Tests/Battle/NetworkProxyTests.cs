/*
 * Plays the part of the other player's machine in a duel and checks what its messages do to the
 * battle. The constructor replaces the enemy's local AI with PlayerAI_Network and fills the
 * enemy's meter, so each test starts with an enemy that is ready to act on a message. Tests send
 * messages through Happen, which prepares and plays them at once; most then let the game run
 * before they read hit points, meter or buttons. Expected numbers rest on Make, whose abilities
 * take 10 points at a factor of 1.
 */
using Figwick.Battle;
using Figwick.Versus;
using ActionType = Figwick.Versus.PV2NetPlayerAction.ActionType;

namespace Figwick.Game.Tests.Battle;

/// <summary>What arrives from the other player's machine.</summary>
public sealed class NetworkProxyTests : IDisposable
{
    const int Blow = 901, SlowBlow = 902, Beam = 903, SnackRocket = 101;

    /// <summary>
    /// SlowBlow has a cast time and Beam a channel speed, so they take the two paths on which one
    /// message isn't enough to do the damage.
    /// </summary>
    readonly Duel _duel = new(
        teamSize: 2, static battle => battle.enemyAccessoryUID = SnackRocket, Make(Blow), Make(SlowBlow, castTime: 1), Make(Beam, channelSpeed: 5));
    readonly PlayerAI_Network _proxy;

    public NetworkProxyTests()
    {
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        Meter.GetComponent<PlayerAI>()!.Destroy();
        _duel.Game.Step();
        _proxy = Meter.Object.AddComponent<PlayerAI_Network>();
        // A full meter lets the first ability be played; a test that wants another cast fills it
        // again.
        Meter.progress = 1;
    }

    ActionMeter Meter => _duel.Battle.enemyActionMeter;

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void A_cast_lands_only_with_its_second_message_and_by_that_ones_factor()
    {
        // The fourth argument is the damage factor. The 1 given here is not used in the end: the
        // closing message brings 1.5, so 10 points become 15 and 100 falls to 85.
        Happen(ActionType.BattleDecision, SlowBlow, true, 1f, 1f, 0f);
        _duel.Game.Run(3);
        Assert.Equal((true, 100), (Meter.isCasting, _duel.Figure.hitPoints));
        Happen(ActionType.CastFinished, SlowBlow, false, 1f, 1.5f, 0f);
        _duel.Game.Run(5);
        Assert.Equal((false, 85), (Meter.isCasting, _duel.Figure.hitPoints));

        // A hit may have broken off the cast that was to end: then none begins.
        Meter.progress = 1;
        Happen(ActionType.CastFinished, SlowBlow, false, 1f, 1f, 0f);
        _duel.Game.Run(5);
        Assert.Equal(85, _duel.Figure.hitPoints);
    }

    /// <summary>
    /// A negative factor and an unknown ability leave all 100 hit points. The enemy's own
    /// multiplier must read 1 in each case, so no factor stays behind on the figure.
    /// </summary>
    [Theory]
    [InlineData(Blow, 1, 90)]
    [InlineData(Blow, -1, 100), InlineData(7, 1, 100)]
    public void Only_a_sound_decision_is_played(int ability, float factor, int healthLeft)
    {
        Happen(ActionType.BattleDecision, ability, false, 1f, factor, 0f);
        _duel.Game.Run(3);
        Assert.Equal((healthLeft, 1), (_duel.Figure.hitPoints, _duel.Enemy.finalDamageMultiplier));
    }

    [Fact]
    public void A_hack_that_wears_off_while_a_blow_is_agreed_on_changes_only_that_blow()
    {
        Happen(ActionType.BattleDecision, Blow, false, 1f, 1.5f, 0f);
        _duel.Game.Run(3);
        Assert.Equal((85, 1), (_duel.Figure.hitPoints, _duel.Enemy.finalDamageMultiplier));

        Happen(ActionType.BattleDecision, Beam, false, 1f, 1f, 0f);
        _duel.Game.RunUntil(() => Meter.isChanneling);
        // Health is read once the channel runs, and no frame passes between the message and the
        // check. The tick must therefore strike within Happen itself, for 10 times 1.5.
        int health = _duel.Figure.hitPoints;
        Happen(ActionType.ChannelingTick, 1.5f);
        Assert.Equal((health - 15, 1), (_duel.Figure.hitPoints, _duel.Enemy.finalDamageMultiplier));
    }

    /// <summary>
    /// Place 7 lies outside a party of two and place 1 may hold a fallen figure; in both cases the
    /// figure at place 0 stays in front.
    /// </summary>
    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(1, true, 0)]
    [InlineData(7, false, 0)]
    public void A_swap_brings_in_the_figure_at_that_place_unless_it_has_fallen(int place, bool hasFallen, int inFront)
    {
        // Twins: only the place tells them apart.
        if (hasFallen) _duel.Battle.enemyParty[1].hitPoints = 0;
        Happen(ActionType.CharacterSwap, place);
        _duel.FinishAbility();
        Assert.Same(_duel.Battle.enemyParty[inFront], _duel.Enemy);
    }

    [Fact]
    public void A_tofu_works_on_the_other_players_figure()
    {
        // Half health leaves room for the 25 points to show.
        _duel.Enemy.hitPoints = 50;
        Happen(ActionType.TofuUsed, (int)TofuType.Tasty);
        _duel.Game.Run(1);
        Assert.Equal(75, _duel.Enemy.hitPoints);
    }

    /// <summary>Batteries drop for each player apart, so nobody can reckon the other one's charge.</summary>
    [Theory]
    [InlineData(42, true, 42), InlineData(1e9f, true, 45)]
    [InlineData(-1, false, 0), InlineData(float.NaN, false, 0)]
    public void An_accessory_begins_with_the_charge_that_its_owner_tells(float told, bool begins, float charge)
    {
        AccessoryBattleButton button = _duel.Battle.enemyAccessoryButton;
        // Emptied first, so that a charge found afterwards can only come from the message. Too
        // large a number is cut to 45, while a negative one or NaN doesn't start the accessory.
        button.UpdateChargeHealth(0);
        Happen(ActionType.AccessoryUsed, told);
        Assert.Equal((begins, charge), (button.isActivated, button.currentChargeHealth));
    }

    [Fact]
    public void The_rocket_serves_here_what_it_serves_on_the_other_players_screen()
    {
        Happen(ActionType.AccessoryUsed, 30f);
        _duel.FinishAbility();
        HashSet<string> served = [];
        for (int i = 0; i < 20; i++)
        {
            // The same number is agreed on before each tick, so twenty ticks must serve one and
            // the same thing. A draw from other dice would soon put a second name into the set.
            BattleDice.Agree(1);
            Happen(ActionType.AccessoryTick, 0);
            served.Add(BattleObjectManager.instance.battleObjects[^1].Name);
        }
        Assert.Single(served);
    }

    [Fact]
    public void When_the_computer_takes_over_a_waiting_cast_lands_and_its_buttons_stay_out_of_reach()
    {
        Happen(ActionType.BattleDecision, SlowBlow, true, 1f, 1f, 0f);
        _duel.Game.Run(3);
        _proxy.Destroy();
        // The new AI is held at once and starts nothing of its own. The 10 lost points thus belong
        // to the cast that was waiting.
        Meter.Object.AddComponent<PlayerAI>().Hold(this);
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Default;
        _duel.Game.Run(5);
        Assert.Equal((false, 90, false), (Meter.isCasting, _duel.Figure.hitPoints, Meter.abilityButtons[0].boxCollider2D.Enabled));
    }

    /// <summary>
    /// Adds a last argument of 3 to each message. When Prepare returns null nothing is played, and
    /// the test goes on to check the untouched battle.
    /// </summary>
    void Happen(ActionType type, params object[] arguments) => _proxy.Prepare(type, [.. arguments, 3])?.Invoke();

    /// <summary>
    /// The range from 10 to 10 takes chance out of the damage, which lets tests expect exact hit
    /// points. Only a channel speed above zero selects the channeling script.
    /// </summary>
    static AbilityData Make(int uid, float castTime = 0, float channelSpeed = 0) => new()
    {
        uid = uid, iconSprite = "abilities/bonk", animName = "cast", castTime = castTime, rangedIntValue1 = new(10, 10),
        targetCount = TargetCount.Single, targetType = TargetType.Enemy, scriptName = channelSpeed > 0 ? "AbilityScript_Channeling" : "",
        channelingData = new() { speed = channelSpeed, channelingSteps = [new() { valueModifier = 1, abilityEffectTickRate = 1 }] },
    };
}

/*
 * Tests a bomb that is placed on the opponent with one ability and set off with another, both from
 * the same button. Placing it turns the button into the detonation, whose number grows with time;
 * once the bomb is gone, the button places again. The placing ability names the detonation only by
 * its uid, so each test calls AddDetonation before the first use.
 */
using Figwick.Battle;
using Figwick.Core;

namespace Figwick.Game.Tests.Battle;

/// <summary>A bomb that grows from 10 to 30.</summary>
public sealed class RemoteBombTests : IDisposable
{
    const int Place = 9720, Detonate = 9721;

    /// <summary>
    /// The two abilities point at each other: intValue1 here holds the uid of the detonation, and
    /// intValue1 there holds the uid of this one.
    /// </summary>
    readonly Duel _duel = new(teamSize: 2, new AbilityData
    {
        uid = Place, type = AbilityType.StatusEffect, statusEffect = StatusEffectName.RemoteBomb, animName = "hot lob",
        scriptName = nameof(AbilityScript_RemoteBombPlace), targetCount = TargetCount.Single, targetType = TargetType.Enemy,
        intValue1 = Detonate, intValue2 = Place, stringValue1 = "Prefabs/FX/PirateBomb",
    });

    AbilityButton Button => _duel.Meter.abilityButtons[0];
    (int Ability, string Number) Shown => (Button.abilityData!.uid, Button.abilityButtonNumber.mainNumberText.Text);
    List<StatusEffect> Bombs => _duel.Battle.enemyActionMeter.statusEffects;

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// After about half of 4 seconds the damage is halfway from 10 to 30, so 20. After 6 seconds it
    /// stays at 30, and with a timeToMax of 0 it is 30 from the start.
    /// </summary>
    [Theory]
    [InlineData(4, 2.05f, 20), InlineData(4, 6, 30), InlineData(0, 0.5f, 30)]
    public void It_does_what_its_button_says_and_gives_the_button_back(float timeToMax, float waited, int damage)
    {
        AddDetonation(timeToMax);
        Use();
        // Pressing takes its time too.
        _duel.Game.Run(waited - 0.3f);
        _duel.Press(1);
        Assert.Equal((Detonate, $"{damage}"), Shown);
        _duel.FinishAbility();
        Assert.Equal((100 - damage, Place), (_duel.Enemy.hitPoints, Shown.Ability));
        Assert.Empty(Bombs);
    }

    [Fact]
    public void It_grows_while_its_caster_is_away_and_each_figure_has_its_own()
    {
        AddDetonation(timeToMax: 4);
        Use();
        _duel.SwapTo(1);
        Assert.Equal(Place, Shown.Ability);
        // Together with the swaps and the second placing, this brings the first bomb to about 2 of
        // its 4 seconds. It therefore shows 20 on its caster's return, while the fresh one shows
        // 10.
        _duel.Game.Run(1.75f);
        Use();
        Assert.Equal((Detonate, "10"), Shown);
        _duel.SwapTo(0);
        Assert.Equal((Detonate, "20"), Shown);
        Use();
        Assert.Same(_duel.Battle.playerParty[1], ((RemoteBomb)Bombs.Single()).CasterCharacter);
    }

    [Fact]
    public void It_goes_with_a_cleansing_and_with_its_caster()
    {
        AddDetonation(timeToMax: 4);
        Use();
        _duel.Battle.enemyActionMeter.RemoveAllStatusEffectsByType(StatusEffectType.Debuff, isCleanse: true);
        // The button gets a moment to change back. The next use then has to place a new bomb, not
        // set one off.
        _duel.Game.Run(0.3f);
        Assert.Equal(Place, Shown.Ability);
        Use();
        Assert.Single(Bombs);
        _duel.Figure.DoDamage(new(100, ImpactType.Normal, isKillingBlow: true));
        Assert.Empty(Bombs);
    }

    [Fact]
    public void Setting_off_a_bomb_that_is_not_there_hurts_nobody()
    {
        // Puts the detonation on the button by hand, with no bomb placed. Using it must leave the
        // opponent at 100 and bring the placing ability back.
        Button.Init(_duel.Figure, AddDetonation(timeToMax: 4));
        Use();
        Assert.Equal((100, Place), (_duel.Enemy.hitPoints, Shown.Ability));
    }

    [Fact]
    public void Setting_it_off_stands_in_the_slot_of_placing_it()
    {
        AbilityData detonation = AddDetonation(timeToMax: 4);
        // The text is the 10 of the detonation plus 3 times 1 for the attack, so 13.
        _duel.Figure.baseAttack = 3;
        Assert.Equal(30, _duel.Figure.GetAbilityPosition(detonation));
        // At 30 percent of the bar the attack counts once; at its left end it wouldn't count at all.
        Assert.Equal("13", VYGParseHelper.GetAbilityEffectText(detonation, _duel.Figure, slotPosition: -1));
    }

    static AbilityData AddDetonation(float timeToMax)
    {
        // Both ranges have equal ends, so no dice are involved: the damage starts at exactly 10
        // and ends at exactly 30.
        var detonation = new AbilityData
        {
            uid = Detonate, damageType = DamageType.RemoteBomb, scriptName = nameof(AbilityScript_RemoteBombDetonate),
            animName = "blow candle", targetCount = TargetCount.Single, targetType = TargetType.Enemy, intValue1 = Place,
            rangedIntValue1 = new(10, 10), rangedIntValue2 = new(30, 30), floatValue1 = timeToMax, effectDescription = "{0}",
            stringValue1 = "Prefabs/FX/OmniExplosion",
        };
        GameManager.instance.abilityDatabase.abilities.Add(detonation);
        return detonation;
    }

    void Use()
    {
        _duel.Press(1);
        _duel.FinishAbility();
    }
}

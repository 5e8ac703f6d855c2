using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class AbilityButtonTests : IDisposable
{
    Duel? _duel;

    public void Dispose() => _duel?.Dispose();

    /// <summary>The button for this ability, of a figure that has no other.</summary>
    AbilityButton Show(AbilityData ability, int teamSize = 1)
    {
        _duel = new(teamSize, ability);
        return _duel.Meter.abilityButtons[0];
    }

    static AbilityData Blow(int health = 0, int uses = -1) => new()
    {
        uid = 9000, targetCount = TargetCount.Single, targetType = TargetType.Enemy, healthCost = health, numUses = uses,
    };

    [Fact]
    public void Lights_up_exactly_at_its_place_unless_somebody_holds_it()
    {
        AbilityButton button = Show(Blow());
        (object waffle, object root) = (new(), new());
        button.Hold(waffle);
        button.Hold(root);
        _duel!.Meter.progress = 0.3f;
        button.Release(waffle);
        Assert.False(button.isActivated);
        button.Release(root);
        Assert.True(button.isActivated);
        _duel.Meter.progress = 0.2999f;
        Assert.False(button.isActivated);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Goes_dark_once_its_ability_is_used_up(bool isFree)
    {
        AbilityData ability = new()
        {
            uid = 9000, targetCount = TargetCount.Single, targetType = TargetType.Enemy, numUses = 1,
            shinyEffect = new() { effectType = AbilityShinyEffectType.NoBarCost },
        };
        AbilityButton button = Show(ability);
        _duel!.Figure.shinyRank = isFree ? 1 : 0;
        _duel.Press(1);
        _duel.FinishAbility();
        // A free ability leaves the bar full. So no change of the bar makes the button go dark: it must do so by itself.
        if (!isFree) _duel.Meter.progress = 1;
        Assert.Equal((1f, false), (_duel.Meter.progress, button.isActivated));
    }

    [Fact]
    public void Lit_just_after_it_was_read_about_it_is_large()
    {
        AbilityButton button = Show(Blow());
        button.isOnShow = true;
        _duel!.Game.Run(0.5f);
        button.isOnShow = false;
        _duel.Game.Step();
        _duel.Meter.progress = 0.3f;
        // The battle calls this, too, when the other side strikes.
        button.ShowColors();
        _duel.Game.Run(0.5f);
        Assert.Equal(button.activatedScale, button.buttonContainer.LocalScale);
    }

    [Theory]
    [InlineData(0.3f, 0, -1, false, true), InlineData(0.29f, 0, -1, false, false), InlineData(1, 0, -1, true, false)]
    [InlineData(1, 6, -1, false, true), InlineData(1, 7, -1, false, false), InlineData(1, 0, 0, false, false)]
    public void Answers_only_good_presses(float progress, int cost, int uses, bool isPaused, bool isPlayed)
    {
        Show(Blow(cost, uses));
        _duel!.Figure.hitPoints = 7;
        if (isPaused) _duel.Meter.Pause(this, useDisabledVisuals: true);
        _duel.Press(1, progress);
        Assert.Equal(isPlayed, _duel.Battle.waiting);
    }

    [Fact]
    public void A_long_press_tells_about_the_ability_instead()
    {
        AbilityButton button = Show(Blow());
        List<string> told = [];
        button.LongPressed += _ => told.Add("long");
        button.Pressed += _ => told.Add("short");
        // The battle opens no box for the long press. The press must count even while the game's time stands still.
        _duel!.Battle.ignoreLongPress = true;
        Time.Hold("test");
        _duel.Game.Press("PlayerMeter/Buttons/Button1/Touch");
        _duel.Game.Run(2);
        _duel.Game.Release();
        Assert.Equal(["long"], told);
        _duel.Game.Tap("PlayerMeter/Buttons/Button1/Touch");
        Assert.Equal(["long", "short"], told);
    }

    [Fact]
    public void Abilities_stand_in_the_players_order_and_leave_unlearnt_places_empty()
    {
        AbilityData[] abilities = [.. Enumerable.Range(1, 3).Select(number => new AbilityData { uid = 9000 + number })];
        _duel = new(1, abilities);
        _duel.Figure.SetNewAbilityOrder([abilities[2], abilities[1]]);
        _duel.Meter.character = _duel.Battle.playerCharacter;
        Assert.Equal([null, abilities[2], abilities[1]], _duel.Meter.abilityButtons.ConvertAll(button => button.abilityData));
        Assert.Equal([false, true, true], _duel.Meter.abilityButtons.ConvertAll(button => button.Object.IsActive));
    }

    [Theory]
    [InlineData(AbilityType.Attack, DamageType.Direct, 3, 10, "4 3 3"), InlineData(AbilityType.Attack, DamageType.MultiHit, 2, 10, "6 4")]
    [InlineData(AbilityType.Attack, DamageType.MultiHit, 2, 2, "2 0"), InlineData(AbilityType.Attack, DamageType.TossObject, 2, 10, "? ?")]
    [InlineData(AbilityType.Heal, DamageType.Direct, 3, 10, "5 4 1"), InlineData(AbilityType.Heal, DamageType.Direct, 3, 2, "1 1 1")]
    public void Shows_what_each_one_would_get(AbilityType type, DamageType damageType, int teamSize, int amount, string numbers)
    {
        AbilityButton button = Show(new()
        {
            uid = 9000, type = type, damageType = damageType, intValue2 = 3, rangedIntValue1 = new(amount, amount),
            targetCount = TargetCount.All, targetType = type == AbilityType.Heal ? TargetType.Friendly : TargetType.Enemy,
        }, teamSize);
        List<Character> party = _duel!.Battle.playerParty;
        foreach (Character figure in party) figure.hitPoints = 50;
        party[^1].hitPoints = 99;
        button.ForceUpdate();

        AbilityButtonNumber number = button.abilityButtonNumber;
        Label[] shown = [number.mainNumberText, number.leftNumberText, number.rightNumberText];
        Assert.Equal(numbers, string.Join(' ', shown.Where(text => text.Object.IsActive).Select(text => text.Text)));
    }

    [Theory, InlineData(AbilityType.Attack, "15", true), InlineData(AbilityType.StatusEffect, "10", false)]
    public void Fire_promises_more_only_where_it_adds_to_a_blow(AbilityType type, string number, bool isBurning)
    {
        AbilityButton button = Show(new()
        {
            uid = 9000, type = type, statusEffect = StatusEffectName.Poison, rangedIntValue1 = new(10, 10), targetType = TargetType.Enemy,
        });
        FirePickup.Kindle(_duel!.Meter, 5);
        button.ForceUpdate();
        Assert.Equal((number, isBurning), (button.abilityButtonNumber.mainNumberText.Text, button.buffFire.IsActive));
    }

    [Fact]
    public void Turns_over_only_while_that_is_still_wanted()
    {
        AbilityData old = Blow(), other = new() { uid = 9001 };
        AbilityButton button = Show(old);
        _duel!.Meter.progress = 1;
        button.SwapAbility(other, () => false);
        Assert.False(button.isActivated);
        _duel.Game.Run(0.3f);
        Assert.Equal((old, true), (button.abilityData, button.isActivated));
        button.SwapAbility(other, () => true);
        _duel.Game.Run(0.3f);
        Assert.Equal((other, true), (button.abilityData, button.isActivated));
    }
}

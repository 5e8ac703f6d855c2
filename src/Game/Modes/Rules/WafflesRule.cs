namespace Figwick.Modes;

/// <summary>A waffle covers one button of each side, and moves to another whenever that side uses an ability.</summary>
public sealed class WafflesRule : ChallengeRule
{
    const float RetryInterval = 1;

    /// <summary>The last that each meter got. One that is cleansed away stays away until the side's next ability.</summary>
    readonly Dictionary<ActionMeter, AbilityBlocker> _waffles = [];

    protected override void OnEnabled()
    {
        foreach (BattleSide side in sides) side.meter.AbilityUsed += HandleAbilityUsed;
        battle.CharacterSwappedIn += HandleSwappedIn;
    }

    protected override void OnDisabled()
    {
        foreach (BattleSide side in sides) side.meter.AbilityUsed -= HandleAbilityUsed;
        battle.CharacterSwappedIn -= HandleSwappedIn;
    }

    protected override void OnStart() => Repeat(_ => RetryInterval, _ => ServeFirstWaffles());

    void ServeFirstWaffles()
    {
        foreach (BattleSide side in sides)
            if (!_waffles.ContainsKey(side.meter)) Serve(side.meter);
    }

    // The new one lands while the old one still sticks, so that it must take another button.
    void HandleAbilityUsed(ActionMeter meter, Character figure, AbilityData ability)
    {
        AbilityBlocker? old = _waffles.GetValueOrDefault(meter);
        Serve(meter);
        old?.Remove();
    }

    void HandleSwappedIn(Character figure)
    {
        ActionMeter meter = battle.SideOf(figure).meter;
        if (!HasSpareButton(meter) && _waffles.Remove(meter, out AbilityBlocker? waffle)) waffle.Remove();
    }

    void Serve(ActionMeter meter)
    {
        if (meter.HasStatusEffect<Immunity>() || !HasSpareButton(meter)) return;
        var waffle = new AbilityBlocker(meter, duration: -1, AbilityBlocker.VisualType.Waffle, casterAccessory: null);
        _waffles[meter] = waffle;
        AddEffect(meter, waffle);
    }

    /// <summary>Nothing would ever move a waffle off a figure's only ability.</summary>
    static bool HasSpareButton(ActionMeter meter) => meter.abilityButtons.Count(button => button.Object.IsActive) > 1;
}

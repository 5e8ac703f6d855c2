/*
 * Swaps a side's figure at random after it uses an ability, and holds the portraits while enabled.
 * HandleAbilityUsed only notes the meter in _owingSwap; OnStep makes the swap once the battle is
 * free and the meter neither casts nor channels.
 */
namespace Figwick.Modes;

/// <summary>Nobody chooses who fights: after each ability, chance sends in another figure of that side.</summary>
public sealed class FigFlipperRule : ChallengeRule
{
    /// <summary>
    /// As a set, it owes one swap however many abilities were used before it.
    /// </summary>
    readonly HashSet<ActionMeter> _owingSwap = [];

    protected override void OnEnabled()
    {
        foreach (BattleSide side in sides)
        {
            side.meter.AbilityUsed += HandleAbilityUsed;
            // The portraits show locks instead.
            side.portraits.Hold(this, useDisabledVisuals: false);
        }
    }

    protected override void OnDisabled()
    {
        foreach (BattleSide side in sides)
        {
            side.meter.AbilityUsed -= HandleAbilityUsed;
            side.portraits.Release(this);
        }
    }

    protected override void OnStep()
    {
        if (Values is null) return;
        // Remove is tested last, so a debt stays noted until the swap can happen.
        foreach (BattleSide side in sides)
            if (IsBattleFree && side.meter is { isCasting: false, isChanneling: false } && _owingSwap.Remove(side.meter)) Flip(side);
    }

    void HandleAbilityUsed(ActionMeter meter, Character figure, AbilityData ability) => _owingSwap.Add(meter);

    static void Flip(BattleSide side)
    {
        List<Character> bench =
            side.party.FindAll(figure => figure != side.character.character && figure is { isDead: false, isKnockedOut: false });
        // If nobody is picked, the figure stays and the debt is already spent.
        if (bench.GetRandomItem() is { } next) side.portraits.SelectCharacter(next);
    }
}

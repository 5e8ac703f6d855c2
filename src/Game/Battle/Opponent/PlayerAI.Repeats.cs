/*
 * Limits runs of one ability: PressButton has Remember record each use, and DrawUsable asks
 * CanUseAbility before it settles on a button.
 */
namespace Figwick.Battle;

// Keeps the computer from repeating an ability too often, which is no fun to fight. Beginners' opponents may.
public partial class PlayerAI
{
    const int LastLevelOfBeginners = 2;

    AbilityData? _lastAbility;
    int _timesInARow;

    bool CanUseAbility(AbilityData ability)
    {
        // Checked first, so even beginners' opponents can't follow one transformation with a
        // different one.
        if (ability.type == AbilityType.Transformation && _lastAbility is { type: AbilityType.Transformation }) return false;
        return _figure!.level <= LastLevelOfBeginners || ability != _lastAbility || _timesInARow < MostInARow(ability);
    }

    static int MostInARow(AbilityData ability)
    {
        if (ability.overrideAbilityUseLimit) return ability.abilityUseLimitOverride;
        return ability.script.isOnceInARow ? 1 : Config.consecutiveAbilityUseLimit;
    }

    void Remember(AbilityData ability)
    {
        // With a limit of 2, two uses bring the count to 2, and 2 < 2 refuses a third.
        _timesInARow = ability == _lastAbility ? _timesInARow + 1 : 1;
        _lastAbility = ability;
    }

    bool HasNoOtherAbility() =>
        meter.abilityButtons.TrueForAll(button => button.abilityData is null || button.abilityData == _lastAbility);
}

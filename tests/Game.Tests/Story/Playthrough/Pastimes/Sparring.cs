using Figwick.Battle;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>
/// What is tried in a battle before it is won: the accessory each time, every trick of the one in front, and tofu until its lesson is done.
/// The opponent may strike a slow blow, too: so quick a victory would never let one come.
/// </summary>
sealed class Sparring(StoryPlayer hands)
{
    readonly HashSet<AbilityData> _shown = [];
    BattleController? _battle;
    bool _hasUsedAccessory, _hasBeenThreatened;

    /// <summary>False when there is nothing left to try.</summary>
    public bool TrySomething(BattleController battle)
    {
        if (battle != _battle) Begin(battle);
        ActionMeter meter = battle.playerActionMeter;
        if (meter.isCasting || meter.isChanneling) return true;
        _hasUsedAccessory |= battle.playerAccessoryButton.isActivated;
        if (!_hasUsedAccessory && hands.TryToUse(MissionTypeConfigBattle.TargetType.UseAccessory, battle)) return true;
        if (!Player.instance.HasTriggered("tutorialTofu")) return hands.TryToUse(MissionTypeConfigBattle.TargetType.UseTofu, battle);
        if (LetOpponentCast(battle.enemyActionMeter)) return true;
        if (meter.abilityButtons.Find(trick => trick.abilityData is { } data && _shown.Add(data)) is not { } next) return false;
        // Waiting for it would only take longer.
        meter.progress = 1;
        hands.Game.Run(0.2f);
        hands.TapIfThere(next.Object);
        return true;
    }

    /// <summary>Once in a battle.</summary>
    bool LetOpponentCast(ActionMeter meter)
    {
        if (meter.isCasting) return true;
        if (_hasBeenThreatened || meter.abilityButtons.Find(trick => trick.abilityData is { castTime: > 0 }) is not { } slow) return false;
        _hasBeenThreatened = true;
        meter.progress = 1;
        hands.Game.Run(0.2f);
        slow.Press();
        return true;
    }

    void Begin(BattleController battle)
    {
        (_battle, _hasUsedAccessory, _hasBeenThreatened) = (battle, false, false);
        _shown.Clear();
    }
}

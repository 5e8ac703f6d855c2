namespace Figwick.Modes;

/// <summary>
/// Changes how a battle plays. It is enabled at GO, a moment before the meters fill, and disabled when the battle ends or is left:
/// then it lets go of all that it holds. The effects that it has added go with all others.
/// </summary>
public abstract class ChallengeRule : Component
{
    protected ChallengeRule() => sides = [battle.playerSide, battle.enemySide];

    protected BattleController battle { get; } = BattleController.instance!;
    /// <summary>The player's first.</summary>
    protected BattleSide[] sides { get; }

    /// <summary>Without them, a rule does nothing by itself.</summary>
    protected static ChallengeModeValues? Values => ChallengeModeManager.currentModeValues;

    /// <summary>The fight is on, and no ability, accessory or swap plays.</summary>
    protected bool IsBattleFree => battle is { isBattleRunning: true, waiting: false };

    protected static void AddEffect(ActionMeter meter, StatusEffect effect) =>
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, effect);

    protected static Vector3 CenterOf(BattleSide side) => ChallengeModeManager.GetCenterPosition(side.character, side.camera);

    /// <summary>Acts again and again by game time, which also passes while the battle waits.</summary>
    protected void Repeat(Func<ChallengeModeValues, float> interval, Action<ChallengeModeValues> act)
    {
        StartRoutine(Loop());

        IEnumerator<Wait> Loop()
        {
            while (Values is { } values)
            {
                if (battle.isBattleRunning) act(values);
                yield return Wait.Seconds(interval(values));
            }
        }
    }
}

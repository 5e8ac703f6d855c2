namespace Figwick.Tutorial;

/// <summary>
/// The first battle in the street can't be lost, and every hit throws out a tofu. There is nothing to wait for, so the lesson counts as
/// done when it begins; its help lasts until the battle ends.
/// </summary>
public sealed class Tutorial_Battle_Part2() : BattleLesson("Battle Tutorial Part 2")
{
    /// <summary>The part of a figure's health from which down it gets help.</summary>
    const float LOW_HEALTH_THRESHOLD = 0.2f;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        battle.StartRoutine(Help(battle));
        yield break;
    }

    static IEnumerator<Wait> Help(BattleController battle)
    {
        using Loan help = new("Battle Tutorial Part 2");
        help.Set(() => battle.pauseScreen.showHomeButton, value => battle.pauseScreen.showHomeButton = value, false);
        help.SparePlayer(battle);
        help.OnEnd(BattleObjectManager.instance.ResetSpawnChances);
        BattleObjectManager.instance.spawnChanceTofu = 1;

        IDisposable? mercy = null;
        while (!battle.battleEnded)
        {
            if (!IsInNeed(battle))
            {
                mercy?.Dispose();
                mercy = null;
            }
            else mercy ??= help.StopOpponent(battle);
            yield return Wait.Frame;
        }
    }

    /// <summary>The last one who stands is almost down.</summary>
    static bool IsInNeed(BattleController battle) =>
        battle.numAliveInPlayerParty == 1
        && battle.playerParty.Exists(static figure => figure is { isDead: false, hitPointsRatio: <= LOW_HEALTH_THRESHOLD });
}

namespace Figwick.Tutorial;

/// <summary>The opponent gets a heavy blow ready. While there is still time for it, the player hears what helps.</summary>
public sealed class Tutorial_BattleFirstThreat() : BattleLesson("First Threat")
{
    /// <summary>The part of the cast without words, in which the player sees for themselves that something is going on.</summary>
    const float PartBefore = 0.2f;

    static ActionMeter Opponent => battle.enemyActionMeter;

    public override bool isGameStateValid => base.isGameStateValid && Opponent.isCasting;
    public override bool canGoOn => base.canGoOn && Opponent.isCasting;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        AbilityData cast = Opponent.castingAbility!;
        yield return Wait.Seconds(cast.castTime * PartBefore);
        // A blow that is on its way already may end the cast, and the lesson with it.
        yield return Wait.Until(static () => !battle.waiting);
        AbilityButton button = Opponent.GetAbilityButton(cast)!;
        using (loan.StopBattle())
        {
            yield return loan.Run(battle, Say("TUTORIAL_THREAT1", button));
            // Whoever clicks an ability has answered, and needs no more words.
            if (!battle.waiting) yield return loan.Run(battle, Say("TUTORIAL_THREAT2", button));
        }
    }
}

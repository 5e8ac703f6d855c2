namespace Figwick.Tutorial;

/// <summary>Some abilities need several presses, and light a lamp for each. That is said at the first one, on whichever side.</summary>
public sealed class Tutorial_BattleFirstLamp() : BattleLesson("First Lamp")
{
    public override bool isGameStateValid => base.isGameStateValid && !battle.waiting && FindLit() is not null;

    static AbilityButton? FindLit() => FindLit(battle.enemyActionMeter) ?? FindLit(meter);
    static AbilityButton? FindLit(ActionMeter meter) => meter.abilityButtons.Find(static button => button.hasLitLamp);

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        AbilityButton lit = FindLit()!;
        using (loan.StopBattle())
        using (loan.IgnoreShortPresses(meter))
        {
            yield return loan.Run(battle, Say("TUTORIAL_LAMP1", lit));
            yield return loan.Run(battle, Say("TUTORIAL_LAMP2", lit));
        }
    }
}

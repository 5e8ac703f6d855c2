namespace Figwick.Tutorial;

/// <summary>Some abilities take their time, and can be broken off meanwhile. That is said in the middle of the first one.</summary>
public sealed class Tutorial_BattleFirstCast() : BattleLesson("First Cast")
{
    public override bool isGameStateValid => base.isGameStateValid && meter.isCasting;
    public override bool canGoOn => base.canGoOn && (_isSaid || meter.isCasting);

    bool _isSaid;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        _isSaid = false;
        using IDisposable idle = loan.StopOpponent(battle);
        yield return Wait.Seconds(meter.castingAbility!.castTime / 2);
        using (loan.StopBattle())
        {
            yield return loan.Run(battle, Say("PURPLECHARGE", meter.fillCastSprite));
            yield return loan.Run(battle, Say("PURPLECHARGE2", meter.fillCastSprite));
        }
        _isSaid = true;
        yield return Wait.Until(() => !meter.isCasting);
    }
}

namespace Figwick.Modes;

/// <summary>Again and again a tofu rises from each side's figure.</summary>
public sealed class CrazyTofuRule : ChallengeRule
{
    protected override void OnStart() => Repeat(values => values.timer, _ => Serve());

    void Serve()
    {
        if (battle.waiting) return;
        foreach (BattleSide side in sides)
            BattleObjectManager.instance.SpawnTofuAt(CenterOf(side), side.isPlayer, direction: side.isPlayer ? 1 : -1);
    }
}

namespace Figwick.Modes;

/// <summary>The one opponent, whom the wheel has made strong before the battle, is fed with tofu all the time.</summary>
public sealed class BossFightRule : ChallengeRule
{
    protected override void OnStart() => Repeat(values => values.floatValue1, _ => Feed());

    void Feed() => BattleObjectManager.instance.SpawnTofuAt(CenterOf(battle.enemySide), isPlayerTofu: false);
}

namespace Figwick.Battle;

/// <summary>
/// For what surrounds whoever stands for a side (see <see cref="BattleCharacter.TakeAround"/>): it goes up and down with a flier.
/// </summary>
public sealed class Aura : Component
{
    protected override void OnLateStep()
    {
        if (BattleController.instance is not { } battle) return;
        bool isMirrored = Object.LocalScale.Z < 0;
        BattleCharacter figure = isMirrored ? battle.enemyCharacter : battle.playerCharacter;
        Object.LocalPosition = Object.LocalPosition with { Y = figure.altitude };
    }
}

namespace Figwick.Battle;

/// <summary>An arena has a sky of its own over each side, from the top of the screen to its foot.</summary>
public sealed class ArenaSky : Component
{
    public Color playerTop;
    public Color playerBottom;
    public Color enemyTop;
    public Color enemyBottom;

    /// <param name="towardsEnemy">From 0 for a camera that looks at the player's half to 1.</param>
    public void Paint(Camera camera, float towardsEnemy)
    {
        camera.Background = Color.Lerp(playerTop, enemyTop, towardsEnemy);
        camera.SkyBottom = Color.Lerp(playerBottom, enemyBottom, towardsEnemy);
    }

    protected override void OnStart()
    {
        if (BattleController.instance is { } battle) battle.playerBattleCamera.sky = battle.enemyBattleCamera.sky = this;
    }
}

namespace Figwick.Battle;

/// <summary>An arena has a sky of its own over each side, from the top of the screen to its foot.</summary>
public sealed class ArenaSky : Component
{
    public Color playerTop;
    public Color playerBottom;
    public Color enemyTop;
    public Color enemyBottom;

    protected override void OnStart()
    {
        if (BattleController.instance is not { } battle) return;
        Paint(battle.playerBattleCamera.camera, playerTop, playerBottom);
        Paint(battle.enemyBattleCamera.camera, enemyTop, enemyBottom);
    }

    static void Paint(Camera camera, Color top, Color bottom) => (camera.Background, camera.SkyBottom) = (top, bottom);
}

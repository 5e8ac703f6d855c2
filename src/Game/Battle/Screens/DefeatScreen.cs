namespace Figwick.Battle;

/// <summary>Leads home, or into the same battle again. It needs only to be shown.</summary>
public sealed class DefeatScreen : Component
{
    /// <summary>Comfort for whoever has lost, or what the winner says.</summary>
    public Label words;

    protected override void OnEnabled() => words.Key = BattleController.battleDefinition!.enemyVictoryKey;

    public void HandleOnHomeClick()
    {
        BattleDefinition.CallOff();
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    public void HandleOnRetryClick()
    {
        // It was taken away with the lost battle.
        TeamStatBonusDatabase bonuses = GameManager.instance.teamStatBonusDatabase;
        BattleController.battleDefinition!.SetPlayerBonus(bonuses.GetBonusResult(Player.instance.activeTeam));
        LoadingScreenCover.ReloadActiveScene(showLoadingScreen: true);
    }
}

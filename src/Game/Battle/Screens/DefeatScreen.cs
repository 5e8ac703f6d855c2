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
        // The lost battle has taken the team's bonus away at its end.
        TeamStatBonusDatabase bonuses = GameManager.instance.teamStatBonusDatabase;
        BattleController.battleDefinition!.SetPlayerBonus(bonuses.GetBonusResult(Player.instance.activeTeam));
        LoadingScreenCover.ReloadActiveScene(showLoadingScreen: true);
    }
}

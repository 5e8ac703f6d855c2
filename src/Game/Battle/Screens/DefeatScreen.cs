namespace Figwick.Battle;

/// <summary>Leads home, or into the same battle again. It needs only to be shown.</summary>
public sealed class DefeatScreen : Component
{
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

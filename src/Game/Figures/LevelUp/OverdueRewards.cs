namespace Figwick.Figures;

/// <summary>Offers the level rewards that the player has left unchosen, as by closing the window after a victory.</summary>
public sealed class OverdueRewards : Component
{
    public LevelUpScreen levelUpScreen;

    protected override void OnStart() => StartRoutine(Offer());

    IEnumerator<Wait> Offer()
    {
        yield return Wait.Until(CityController.instance!.IsStreetFree);
        levelUpScreen.OfferDueRewards(Player.instance.activeParty);
    }
}

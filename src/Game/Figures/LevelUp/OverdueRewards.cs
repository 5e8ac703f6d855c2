namespace Figwick.Figures;

/// <summary>Offers the level rewards that the player has left unchosen, as by closing the window after a victory.</summary>
public sealed class OverdueRewards : Component
{
    public LevelUpScreen levelUpScreen;

    protected override void OnStart() => StartRoutine(Offer());

    IEnumerator<Wait> Offer()
    {
        // A film that is due goes on from the talk before it, and nothing may come between.
        yield return Wait.Until(static () => CityController.instance!.IsStreetFree() && !CityFilm.isAny);
        levelUpScreen.OfferDueRewards(Player.instance.activeParty);
    }
}

namespace Figwick.Figures;

/// <summary>Offers the level rewards that the player has left unchosen, as by closing the window after a victory.</summary>
public sealed class OverdueRewards : Component
{
    public LevelUpScreen levelUpScreen;

    protected override void OnStart() => StartRoutine(Offer());

    IEnumerator<Wait> Offer()
    {
        // A film that is due goes on from the talk before it, and nothing may come between.
        // On the map they would lie under its notes.
        yield return Wait.Until(static () => CityController.instance!.IsStreetFree() && !CityView.IsMapShown && !CityFilm.isAny);
        levelUpScreen.OfferDueRewards(Player.instance.activeParty);
    }
}

/*
 * Opens the shop as a coroutine. Open stocks the racks, shows the change, settles a pending news
 * flash and lets time pass; once the loading screen allows it, it reports tickets and greets.
 * ResolveNewsFlash starts the free gift and the discount bubble as routines of their own, so Open
 * doesn't wait for them. They all read newsFlashUID, which must stay set until the flash is
 * completed.
 */
namespace Figwick.Economy;

// What happens as the player comes in: the shop gives what a news flash has promised, time passes, and the hero says something.
public sealed partial class ShopController
{
    const int SecondsOfAVisit = 20;

    IEnumerator<Wait> Open()
    {
        SetupShopInventory();
        ShowChange();
        yield return Wait.EndOfFrame;
        // GetFreeFigureToReveal leaves -1 here once the gift is taken; 0 is a valid number.
        if (newsFlashUID >= 0 && !isBlinkbuyShop) ResolveNewsFlash();
        if (!fromRetry) Player.instance.IncreaseCurrentTime(SecondsOfAVisit);

        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        if (isBlinkbuyShop) ReportTickets();
        if (!fromRetry) Greet();
        // Cleared last, since both the passing of time and the greeting depend on it.
        fromRetry = false;
    }

    void ResolveNewsFlash()
    {
        Player player = Player.instance;
        if (player.GetNewsFlashData(newsFlashUID) is not { } record
            || GameManager.instance.communicatorDatabase.GetNewsFlash(newsFlashUID) is not { } flash)
        {
            Log.Info("Skipping News Flash...");
            return;
        }

        Log.Info($"Resolving News Flash.... {flash.newsFlashType}");
        switch (flash.newsFlashType)
        {
            // Once completed, a flash that isn't repeatable matches no case and gives nothing.
            case NewsFlashType.FreeFigure when flash.repeatable || !record.completed:
                freeFigureToReveal = true;
                StartRoutine(StartFreeReveal());
                break;
            case NewsFlashType.Discount:
                discount = flash.shopDiscountAmount;
                player.CompleteNewsFlash(newsFlashUID);
                StartRoutine(ShowDiscountPopUp());
                break;
            case NewsFlashType.GrandOpening or NewsFlashType.NewShipment:
                player.CompleteNewsFlash(newsFlashUID);
                break;
        }
    }

    IEnumerator<Wait> ShowDiscountPopUp()
    {
        yield return Wait.Seconds(1);
        SceneObject bubble = Build("Prefabs/GUI/Discount_PopUp_Shop", Till.AnchorUpperCenter)!;
        bubble.SetLocalPlace(new(0, -100, 10), Quaternion.Identity, new(0.7f, 0.7f, 1));
        TutorialPopUp popUp = bubble.GetComponent<TutorialPopUp>()!;
        popUp.text.Text = string.Format(Texts.Get("ALL_FIGS_DISCOUNT"), discount);
        popUp.PlayIntro();

        yield return Wait.Frame;
        yield return Wait.Until(() => Pointer.Pressed || Pointer.Released);
        yield return Wait.Frame;
        popUp.PlayOutro();
    }

    static IEnumerator<Wait> StartFreeReveal()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        // Noted only now: a player who closes the game behind the loading screen hasn't had the gift.
        Player.instance.CompleteNewsFlash(newsFlashUID);
        // Comes after the completion: once GetFreeFigureToReveal has run, newsFlashUID is -1 and
        // no longer names the flash.
        Till.RevealFreeFigure();
    }

    /// <summary>A mission for tickets wants them all brought to the shop in one sale.</summary>
    static void ReportTickets()
    {
        Player player = Player.instance;
        // FindAll makes a new list, so an update that changes activeMissions can't disturb this
        // loop. For a mission that needs 10, 12 tickets are reported as 10, and 9 not at all.
        foreach (MissionData record in player.activeMissions.FindAll(record => record is { active: true, completed: false }))
            if (GameManager.instance.communicatorDatabase.GetMission(record.uid) is { targetMsg: FlashSaleController.TicketMessage } mission
                && player.currencyTickets >= mission.amountNeeded)
                CommunicatorManager.instance.UpdateMission(record, mission.amountNeeded);
    }

    static void Greet()
    {
        // Without a tutorial the comparison gives false, so the hero does greet.
        bool isInLesson = CoreGameTutorial.instance?.currentStep.ToString().Contains("ShopTutorial") == true;
        if (!isInLesson) CityCharacter.Lines?.storeEnterClipSet.SayRandom();
    }
}

namespace Figwick.City;

/// <summary>Sells sleep: by day until nightfall, by night until the morning. Content binds its door to <see cref="EnterHotel"/>.</summary>
public sealed class CityHotel : Component
{
    /// <summary>Seconds for the box to leave before anything else happens.</summary>
    const float BoxTime = 0.5f;
    const float WarningTime = 1.5f, RestTime = 3;

    /// <summary>From the player's yes until a while after the stay. It takes no guests meanwhile.</summary>
    public bool isResting { get; private set; }

    static int Cost => GameManager.instance.gameSettings.hotelCost;

    public void EnterHotel()
    {
        if (isResting || Communicator.instance is not { } clock) return;
        CityController.instance!.cityCharacter.StopMove();
        GameUI.instance!.hotelDialogBox?.ShowDialogBox(
            Texts.Get(clock.isDayTime ? "SKIPTO_NIGHT" : "SKIPTO_DAY"), StartRest, null, Player.instance.currency >= Cost, StartRestDenied);
    }

    void StartRest() => StartRoutine(Rest(Communicator.instance!));

    void StartRestDenied() => CityController.instance!.DisplayNotEnoughLooseChange(BoxTime, WarningTime);

    IEnumerator<Wait> Rest(Communicator clock)
    {
        isResting = true;
        // The city's clock goes on while the box closes. If the day or the night that the guest wanted to skip ends by itself, nothing is
        // sold.
        (bool isNap, int day) = (clock.isDayTime, clock.currentDay);
        yield return Wait.Seconds(BoxTime);
        if (clock.isDayTime == isNap && clock.currentDay == day)
        {
            clock.SkipTo(morning: !isNap);
            GameUI.instance!.walletGUI.AddToWallet(-Cost);
            // Time and price are saved together. Otherwise the next save would hold the price, but not the time that was bought.
            clock.SaveDayAndTime(save: true);
        }
        yield return Wait.Seconds(RestTime);
        isResting = false;
    }
}

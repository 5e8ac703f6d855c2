namespace Figwick.Tutorial;

// What lessons take in a city. Each thing goes back to the city that it was taken from, also when the player is elsewhere by then.
public sealed partial class Loan
{
    /// <summary>Whether a lesson may take the city now: the player walks the streets, and what it may point at is to be seen.</summary>
    public static bool IsCityFree =>
        CityController.instance?.IsStreetFree() == true && !CityView.IsMapShown
        && GameUI.instance is { showingCinemaBars: false, vorlanTowerButton.IsActive: true };

    /// <summary>The hero stands, the clock stops, the map stays shut, and nothing is left to press but what the lesson allows.</summary>
    public IDisposable LockCity()
    {
        var city = new Loan(lesson);
        city.StopHero();
        city.StopCityClock();
        city.StopCityGestures();
        city.HideCityHud();
        city.Hide(Communicator.instance?.Object);
        city.StopPausing();
        return OnEnd(city.Dispose);
    }

    /// <summary>As <see cref="LockCity"/>, but for the device's arrows and its way to the versus hall.</summary>
    public void LockCityButCommunicator(Communicator device)
    {
        StopHero();
        StopCityClock();
        StopCityGestures();
        HideCityHud();
        GameUI hud = GameUI.instance!;
        Hide(hud.magnifyingGlass, hud.vorlanTowerButton, hud.wallet);
        SceneObject[] parts = [device.dayNight, device.mail, device.missions, device.antenna.Object];
        Disable(parts.Select(static part => part.GetComponent<InterfaceItem>()));
        StopPausing();
    }

    /// <summary>Neither clicks nor drags move him.</summary>
    public IDisposable StopHero()
    {
        CityCharacter hero = CityController.instance!.cityCharacter;
        var hold = new object();
        hero.HoldInput(hold);
        hero.StopMove();
        return OnEnd(() => hero.ReleaseInput(hold));
    }

    /// <summary>No night falls meanwhile.</summary>
    public IDisposable StopCityClock()
    {
        Communicator? device = Communicator.instance;
        var hold = new object();
        device?.HoldClock(hold);
        return OnEnd(() => device?.ReleaseClock(hold));
    }

    /// <summary>The map opens only by what the lesson does itself, and takes neither drags nor marks.</summary>
    public IDisposable StopCityGestures()
    {
        CityController city = CityController.instance!;
        CameraPinchZoomer zoomer = city.pinchZoomer;
        var hold = new object();
        city.HoldManualWayPoint(hold);
        zoomer.HoldZoom(hold);
        zoomer.HoldPan(hold);
        IDisposable magnifier = Disable(GameUI.instance?.magnifyingGlass.GetComponent<Collider>());
        return OnEnd(() =>
        {
            magnifier.Dispose();
            zoomer.ReleaseZoom(hold);
            zoomer.ReleasePan(hold);
            city.ReleaseManualWayPoint(hold);
        });
    }

    /// <summary>
    /// The party's bar, the pause button and the landmarks' icons. The communicator, the tower's and the map's button stay.
    /// </summary>
    public IDisposable HideCityHud()
    {
        GameUI hud = GameUI.instance!;
        hud.HideMySquad();
        hud.HideAllLandmarksBut(null);
        IDisposable pause = Hide(hud.pauseButton);
        return OnEnd(() =>
        {
            pause.Dispose();
            if (!hud) return;
            hud.ShowMySquad();
            hud.ShowAllLandmarks();
        });
    }
}

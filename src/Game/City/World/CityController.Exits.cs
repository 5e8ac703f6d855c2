namespace Figwick.City;

// The ways out of the scene. Each saves where and when the player left, and is taken once.
public sealed partial class CityController
{
    /// <summary>Seconds of the city's clock that pass while the player is elsewhere.</summary>
    const int TimeAway = 20;

    public SceneObject? vorlanTowerObj;

    /// <summary>Raised once, while the city is still whole.</summary>
    public event Action? OnExitCityScene;

    public bool exitingCityScene { get; private set; }

    public override bool isLeaving => exitingCityScene || startingBattle;
    public override bool showsRequests => Communicator.instance is { } device && !device.MVKCityMenuActive();
    public override bool canBeLeft =>
        GameUI.instance is { showingCinemaBars: false } && !CityFilm.isShown && !MissionRewards.areShown
        && !FlashSaleController.IsOnOrNear && !CityView.IsQuestionShown;

    /// <summary>Prepares the city for its end. Whoever loads the next scene themselves calls this first.</summary>
    public void ExitCityScene()
    {
        if (exitingCityScene) return;
        exitingCityScene = true;
        // Never released, since the hero goes with the scene.
        cityCharacter.HoldInput(this);
        OnExitCityScene?.Invoke();
    }

    public void HandleOnVorlanTowerDownPathToTower()
    {
        if (pinchZoomer.isZoomedOut || !vorlanTowerObj || !CanPlayerInteract()) return;
        vorlanTowerObj.GetComponent<Animator>()?.Play(CityBuilding.TapState, 0);
        if (GetNearestPathNodeToPosition(vorlanTowerObj.Position) is { } door)
            cityCharacter.MoveToInteractiveNode(door, HandleOnVorlanTowerDown);
    }

    public void HandleOnVorlanTowerDown()
    {
        if (isLeaving) return;
        RecordWhereabouts();
        Communicator.instance?.ResolveActiveNewsFlash();
        LeaveFor(VorlanTowerController.SceneName);
    }

    void HandleExitCityEvent(ExitCityEvent evt)
    {
        if (isLeaving) return;
        cityCharacter.StopMove();
        LeaveForAWhile();
        if (evt.startAtNodeNamed != "") startFromNodeNamed = evt.startAtNodeNamed;
        startFacingRight = evt.startFacingRight;
        LeaveFor(evt.destSceneName);
        // Saved before the journey has been seen: it may have been a free one, which isn't offered again if the game ends on the way.
        if (!CityScenes.Contains(evt.destSceneName)) return;
        RecordTripTo(evt.destSceneName);
        Player.instance.Save();
    }

    void HandleStartTournamentEvent(StartTournamentEvent evt)
    {
        if (isLeaving || evt.tournament is null) return;
        LeaveForAWhile();
        LeaveForTournament(evt.tournament);
    }

    /// <summary>Starts a tournament whatever party the player has, and without saving where the hero is.</summary>
    public void LeaveForTournament(TournamentDefinition tournament, bool isDebug = false)
    {
        if (isLeaving) return;
        TournamentController.initDefinition = tournament;
        TournamentController.isDebugTournament = isDebug;
        LeaveFor("Tournament");
    }

    void HandleEnterShopEvent(EnterShopEvent evt)
    {
        if (isLeaving) return;
        if (evt.shopDef is not { } shop)
        {
            Log.Warning("There is no shop to enter: its definition is missing");
            return;
        }
        if (shop.shopType == ShopType.BlinkbuyShop)
        {
            if (FlashSaleController.instance is not { IsShopOpen: true } sale) return;
            sale.EndFlashSale(enteredStore: true);
        }
        RecordWhereabouts();
        // News about this very shop goes on inside it.
        NewsFlash? news = Communicator.instance?.activeNewsFlash;
        ShopController.Prepare(shop, evt.shopInventory, news?.targetShopUID == shop.uid ? news.uid : -1);
        if (ShopController.newsFlashUID < 0) Communicator.instance?.ResolveActiveNewsFlash();
        LeaveFor(ShopController.SceneName);
    }

    protected override void PutAway()
    {
        cityCharacter.StopMove();
        RecordWhereabouts();
        Communicator.instance?.ResolveActiveNewsFlash();
        ExitCityScene();
    }

    /// <summary>Saves the place and the clock.</summary>
    void RecordWhereabouts()
    {
        RecordPosition();
        if (Communicator.instance is { } communicator) communicator.SaveDayAndTime(save: true);
        else Player.instance.Save();
    }

    void LeaveForAWhile()
    {
        RecordWhereabouts();
        Communicator.instance?.ResolveActiveNewsFlash();
        Player.instance.IncreaseCurrentTime(TimeAway);
    }

    void LeaveFor(string scene, bool showCover = true)
    {
        ExitCityScene();
        LoadingScreenCover.LoadScene(scene, showCover);
    }
}

namespace Figwick.Economy;

// From the player's yes to GO: the title, a look at where the tickets lie, and 3, 2, 1.
public sealed partial class FlashSaleController
{
    const float MapDistance = 225, HuntDistance = 20;
    const float PauseBeforeTitle = 0.5f, WayToCentre = 0.5f, SecondsPerNumber = 1.05f;
    const float PauseBeforeIcons = 0.65f, CascadeTime = 1, PauseAfterIcons = 2;

    BattleCountdown? _battleCountdown;

    /// <summary>What the camera looks at while the tickets are shown.</summary>
    public Vector3 mapCentre = new(3.6f, 0, -11.5f);

    /// <summary>Does nothing while another one is under way.</summary>
    public void StartFlashSale()
    {
        if (IsOnOrNear || FailureObjActive) return;
        hasBoughtFlashSale = false;
        // A failure's routines may still be running, and would get in the way.
        StopAllRoutines();
        RestoreCameraPace();
        StartRoutine(IntroSequence());
    }

    IEnumerator<Wait> IntroSequence()
    {
        IntroSequenceActive = true;
        _headBackMessagePlayed = false;
        Hero.StopMove();
        Hero.HoldInput(this);
        GUICamera.instance!.anchorUpperLeft.SetActive(false);
        // The offer's box brings the interface back as it closes. Only then can the interface be put away for the sale.
        yield return Wait.EndOfFrame;

        ClearStage();
        yield return Wait.Seconds(PauseBeforeTitle);
        yield return StartRoutine(ShowBanner(flashSaleTitle));

        City.PlayMusic(flashSaleMusic, crossFade: false);
        ShowMap();
        PlacePickups();
        yield return StartRoutine(CascadeLandmarkIcons());
        yield return StartRoutine(CountToStart());
        DiveToHero();
    }

    void ClearStage()
    {
        City.StopMusic();
        PlaySound("logointro");
        Hud.pauseScreen.SetTitleButtonAllowed(false);
        Zoomer.HoldZoom(this);
        GUICamera.instance!.anchorUpperRight.SetActive(false);
        ShowCityButtons(false);
        Hud.HideMySquad();
        Hud.mySquadGO.SetActive(false);
        Communicator.instance?.SetCommunicatorShown(false, animate: true);
    }

    void ShowMap()
    {
        City.zoomType = ZoomType.FlashSale;
        SlowCameraDown();
        Zoomer.ZoomOut(MapDistance, playSFX: true);
        City.cameraHolder.MoveTo(mapCentre, WayToCentre).Ease(Ease.Linear);
        Zoomer.panGesture.Enabled = false;
    }

    IEnumerator<Wait> CascadeLandmarkIcons()
    {
        List<Landmark> landmarks =
            [.. _ticketObjs.Select(ticket => ticket.GetComponentBelow<Landmark>()!).OrderBy(one => one.Object.Position.X)];
        foreach (Landmark landmark in landmarks)
        {
            landmark.ResetLandmarkIcon();
            landmark.icon!.Object.SetActive(false);
        }
        yield return Wait.Seconds(PauseBeforeIcons);
        PlaySound("ticketsappear");
        // Each icon has its own due time: equal waits would each end up to a frame late, and add up to too much.
        double due = Time.Now;
        foreach (SceneObject icon in landmarks.Select(landmark => landmark.icon!.Object))
        {
            icon.SetActive(true);
            due += CascadeTime / landmarks.Count;
            yield return Wait.Until(() => Time.Now >= due);
        }
        yield return Wait.Seconds(PauseAfterIcons);
    }

    IEnumerator<Wait> CountToStart()
    {
        if (Communicator.instance is { } communicator)
        {
            communicator.SetCommunicatorShown(true, animate: true);
            communicator.ShowFlashSaleTimer(Settings.duration);
            communicator.StartFlashSale();
        }
        Hud.ShowMySquad();
        SceneObject countdown = ObjectPool.GetObjectFromResourceBelow(
            "Prefabs/GUI/Battle/Battle_CountDown", GUICamera.instance!.anchorMiddleCenter, _beforeIcons)!;
        _battleCountdown = countdown.GetComponent<BattleCountdown>()!;
        _battleCountdown.allowBonusTapping = false;
        for (int number = 3; number > 0; number--)
        {
            PlaySound("countdown");
            _battleCountdown.ShowNumber(number);
            yield return Wait.Seconds(SecondsPerNumber);
        }
    }

    void DiveToHero()
    {
        GUICamera.instance!.anchorUpperLeft.SetActive(true);
        GUICamera.instance.anchorUpperRight.SetActive(true);
        Hud.walletGUI.Show(force: false, resetDisplayTimer: false);
        Zoomer.panGesture.Enabled = true;
        RestoreCameraPace();
        Zoomer.ZoomIn(HuntDistance, playSFX: true);
        Zoomer.CamReachedTargetPos += HandleCameraZoomIn_StartGame;
    }

    void RemoveStartCountdown()
    {
        _battleCountdown!.allowBonusTapping = true;
        ObjectPool.PoolObject(_battleCountdown.Object);
        _battleCountdown = null;
    }
}

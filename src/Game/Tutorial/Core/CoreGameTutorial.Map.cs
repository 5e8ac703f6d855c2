namespace Figwick.Tutorial;

// The map, in two lessons: the way to the second shop, and later a look at the rest.
public sealed partial class CoreGameTutorial
{
    const string FirstMapKey = "GAME_PLAYED_FIRSTMAP_TUTORIAL";
    /// <summary>For the camera's way to a place.</summary>
    const float PanTime = 0.6f;
    static readonly Vector3 _abovePin = new(0, 20, 0), _aboveChosenPin = new(0, 56, 0), _aboveMapButton = new(0, 9, 0);

    /// <summary>Where the ways to the other cities are, and whom or what the next mission is about.</summary>
    public SceneObject? tutorialDuskeronLandmark, tutorialSolandriaLandmark, tutorialMissionNPC;

    /// <summary>Teaches the map, once. Then the shop's icon leads there, and the shop ends the step.</summary>
    IEnumerator<Wait> SecondShopTutorialCity()
    {
        yield return Wait.EndOfFrame;
        Hud.ShowOnlyMapButton();
        ShowOnlyLandmark(tutorialShopBuilding2);
        Hud.EnableAllLandmarksTunnels();
        // The player's own mark would be hidden with the other landmarks. The map's lesson forbids it too, but may have been given before.
        City.HoldManualWayPoint(this);
        if (SaveUtility.GetInt(FirstMapKey) == 1 || IconOf(tutorialShopBuilding2) is not { } icon) yield break;
        Device.HoldClock(this);
        using Loan loan = new("second shop");
        yield return loan.Run(this, FirstMapTutorial(icon));
    }

    IEnumerator<Wait> FirstMapTutorial(LandmarkIcon shop)
    {
        yield return Wait.Until(static () => !City.isTalking && !Device.MissionScrollerActive());
        using (Loan loan = new("first map"))
        {
            LockCity(loan);
            IDisposable away = PutDeviceAway(loan);
            yield return loan.Run(this, TurnMap("CITY_TUTORIAL_1"));
            Hud.DisableAllLandmarks();
            yield return City.cameraHolder.MoveTo(tutorialShopBuilding2!.Position, PanTime);
            yield return loan.Run(this, PointOut("TUTORIAL_FIRSTMAP_1", shop.Object, _aboveChosenPin));
            yield return loan.Run(this, MarkOnMap(shop, "TUTORIAL_FIRSTMAP_2"));
            yield return loan.Run(this, TurnMap("TUTORIAL_FIRSTMAP_3"));
            ShowOnlyLandmark(tutorialShopBuilding2);
            yield return Wait.Seconds(PanTime);
            away.Dispose();
            yield return loan.Run(this, Explain("TUTORIAL_FIRSTMAP_4", shop.Object, _abovePin));
        }
        SaveUtility.SetInt(FirstMapKey, 1);
    }

    IEnumerator<Wait> CityTutorialViewMap()
    {
        yield return Wait.Until(static () => LoadingScreenCover.outroFinished && !City.isTalking);
        yield return City.StartRoutine(City.PlayPV2Dialogue("CONVO_TUTORIAL_SECONDSHOP"));
        yield return Wait.Until(static () => !City.isTalking && !Device.MissionScrollerActive());
        using (Loan loan = new("map"))
        {
            LockCity(loan);
            SetAllowed(Hud.vorlanTowerButton, false);
            loan.OnEnd(Hud, static () => SetAllowed(Hud.vorlanTowerButton, true));
            PutDeviceAway(loan);
            yield return loan.Run(this, TurnMap("CITY_TUTORIAL_2"));
            Hud.DisableAllLandmarks();
            foreach ((SceneObject? place, string textKey, bool hasArrow) in Sights())
            {
                if (!place) continue;
                yield return City.cameraHolder.MoveTo(place.Position, PanTime);
                // What has no icon is where the waypoint stands, as the next mission leads there.
                SceneObject sign = (IconOf(place) ?? City.wayPointIcon)?.Object ?? place;
                yield return loan.Run(this, hasArrow ? PointOut(textKey, sign, _abovePin) : Explain(textKey, sign, _abovePin));
            }
            City.pinchZoomer.ZoomIn();
        }
        CompleteSteps(Step.CityTutorialViewMapStart, Step.CityTutorialAfterMap);
        SetTutorial(Step.CityTutorialAfterMap);
    }

    /// <summary>A mission's "Show me" turns the map, too, and would take the camera from the lesson.</summary>
    static IDisposable PutDeviceAway(Loan loan)
    {
        Device.SetCommunicatorShown(false, animate: true);
        return loan.OnEnd(Device, static () => Device.SetCommunicatorShown(true, animate: true));
    }

    /// <summary>Points at the map's button until the player has opened the map, or closed it.</summary>
    static IEnumerator<Wait> TurnMap(string textKey)
    {
        using Loan loan = new("map button");
        SceneObject button = Hud.magnifyingGlass;
        Collider touch = button.GetComponent<Collider>()!;
        loan.Set(() => touch.Enabled, isOn => touch.Enabled = isOn, true);
        // From the left, since the view may end below the button.
        loan.HangHand(button, turn: 90).PlayArrowBounce();
        Say(loan, textKey, button, _aboveMapButton);
        bool wasShown = CityView.IsMapShown;
        yield return Wait.Until(() => CityView.IsMapShown != wasShown);
    }

    (SceneObject? Place, string TextKey, bool HasArrow)[] Sights() =>
    [
        (tutorialDuskeronLandmark, "TUTORIAL_MAP_IMPORTANT", true), (tutorialSolandriaLandmark, "TUTORIAL_MAP_IMPORTANT_2", true),
        (tutorialShopBuilding, "CITY_TUTORIAL_3", false), (tutorialMissionNPC, "CITY_TUTORIAL_4", false),
    ];

    /// <summary>Explains a place on the map, while an arrow points up at its icon.</summary>
    IEnumerator<Wait> PointOut(string textKey, SceneObject icon, Vector3 offset)
    {
        using Loan loan = new("place on the map");
        loan.HangHand(icon, turn: 180).PlayArrowBounce();
        yield return loan.Run(this, Explain(textKey, icon, offset));
    }

    static IEnumerator<Wait> MarkOnMap(LandmarkIcon icon, string textKey)
    {
        using Loan loan = new("map mark");
        // A mission's hint may have marked it, and a click would take the mark away.
        icon.Unchoose();
        loan.Set(() => icon.takesTaps, takes => icon.takesTaps = takes, true);
        // The hand points at the icon, since the shop itself, which is seen there too, takes no clicks.
        loan.TapAt(icon.Object);
        Say(loan, textKey, icon.Object, _abovePin);
        yield return Wait.Until(() => icon.isSelectedLandmarkWayPoint);
    }

    static LandmarkIcon? IconOf(SceneObject? place) => place?.GetComponentBelow<Landmark>()?.icon;
}

namespace Figwick.Tutorial;

// The streets of the first hour. They are bare but for what the player is to find next; which doors are open then is content's matter.
public sealed partial class CoreGameTutorial
{
    const string SecondBattleTrigger = "SecondBattleTutorial";
    /// <summary>Seconds in which the hand is seen at least.</summary>
    const float ShortestLook = 1.5f;

    static readonly Vector3 _aboveDoor = new(0, 0.78f, -0.3f);

    // The doors of the first two shops.
    public SceneObject? tutorialShopBuilding, tutorialShopBuilding2;

    static CityController City => CityController.instance!;
    static CityCharacter Hero => City.cityCharacter;
    static GameUI Hud => GameUI.instance!;
    static Communicator Device => Communicator.instance!;

    /// <summary>The friend who has the first battle with the player.</summary>
    static NPCDefinition FirstOpponent => GameManager.instance.npcDatabase.GetNPCDefByType(
        CityCharacter.characterType == CityCharacterType.Dovrel ? CharacterName.Pelmot : CharacterName.Dovrel)!;

    /// <summary>Waits until the player has set out, in whatever way. Whoever did so before the hand was there has passed, too.</summary>
    IEnumerator<Wait> SwipeMoveTutorial()
    {
        yield return Wait.Until(static () => LoadingScreenCover.outroFinished && City is { initialized: true, isTalking: false });
        ClearStreet(tutorialShopBuilding);
        using (Loan loan = new("first walk"))
        {
            loan.TakeHand().PlaySwipeHandSide();
            yield return Wait.Seconds(ShortestLook);
            yield return Wait.Until(static () => Hero.IsMoving || Hero.CurrentNode != City.cityStartPathNode);
        }
        CompleteStep(Step.FirstSwipe);
        SetTutorial(Step.FindFirstShop);
    }

    /// <summary>Shows the way until the player enters the shop, which ends the scene.</summary>
    IEnumerator<Wait> FindShopTutorial()
    {
        // The end of a talk would bring the device back.
        yield return Wait.Until(static () => !City.isTalking);
        ClearStreet(tutorialShopBuilding);
        using Loan loan = new("first shop");
        TapInStreet(loan, tutorialShopBuilding!, _aboveDoor);
        yield return Wait.Until(static () => false);
    }

    /// <summary>
    /// Leaves the street to the friend with the first battle. Whoever comes back as the winner has done this step; whoever has lost finds
    /// the friend there again.
    /// </summary>
    IEnumerator<Wait> CityBattleNPCTutorial()
    {
        Log.Info("City Battle Tutorial, 1");
        yield return Wait.Until(static () => !City.isTalking);
        CityCharacter.FirstTimeCheck();
        if (Player.HasDefeatedNPC(FirstOpponent.guid))
        {
            CompleteStep(Step.CityBattleNPC);
            SetTutorial(Step.CityBattleNPCPart2);
            yield break;
        }
        ClearStreet(City.GetActiveNPCEntity(FirstOpponent.guid)?.cityNPC?.Object);
        Player.SetTrigger(SecondBattleTrigger);
    }

    IEnumerator<Wait> CityBattleNPCTutorialPart2()
    {
        Log.Info("Core Game Tutorial, City Battle NPC Tutorial Part 2");
        yield return Wait.EndOfFrame;
        Hud.HideAllButCommunicator();
        ShowOnlyLandmark(tutorialShopBuilding2);
        yield return City.StartRoutine(City.PlayPV2Dialogue("CONVO_TUTORIAL_AFTERFIRSTBATTLE"));
        CompleteStep(Step.CityBattleNPCPart2);
        SetTutorial(Step.ShopTutorial2Start);
    }

    /// <summary>Stops the clock and hides all but one landmark, for the rest of the visit.</summary>
    void ClearStreet(SceneObject? landmark)
    {
        Device.HoldClock(this);
        Hud.HideAll(animate: true);
        ShowOnlyLandmark(landmark);
    }

    /// <summary>In the street its icon stays in sight, however far the player strays. The map also shows where the hero is.</summary>
    static void ShowOnlyLandmark(SceneObject? place)
    {
        Hud.HideAllLandmarksBut(place);
        Hud.EnableLandmarkOfHero();
        if (place?.GetComponent<Landmark>() is not { } landmark) return;
        landmark.zoomedInSettings.hideAtMinScale = false;
        landmark.UpdateZoomSettings();
    }
}

namespace Figwick.Tutorial;

// The streets of the first hour: they are bare, and a click is answered only by the person or the shop whose turn it is.
public sealed partial class CoreGameTutorial
{
    const string SecondBattleTrigger = "SecondBattleTutorial";
    /// <summary>Seconds in which the hand is seen at least.</summary>
    const float ShortestLook = 1.5f;

    const float CallTime = 2.5f, TimeBetweenCalls = 7, CallScale = 0.7f;

    static readonly Vector3 _aboveDoor = new(0, 0.78f, -0.3f);
    static readonly Vector3 _onPerson = new(0, 0.43f, -0.3f);
    static readonly Vector3 _aboveStar = new(0, 0.72f, 0);

    // The doors of the first two shops.
    public SceneObject? tutorialShopBuilding, tutorialShopBuilding2;

    static CityController City => CityController.instance!;
    static CityCharacter Hero => City.cityCharacter;
    static GameUI Hud => GameUI.instance!;
    static Communicator Device => Communicator.instance!;

    /// <summary>The friend who has the first battle with the player.</summary>
    static NPCDefinition FirstOpponent => GameManager.instance.npcDatabase.GetNPCDefByType(
        CityCharacter.characterType == CityCharacterType.Dovrel ? CharacterName.Pelmot : CharacterName.Dovrel)!;

    /// <summary>Whether somebody or something in the street may answer a tap now. None stands for all that is no entity.</summary>
    public bool MayAnswer(CityEntity? tapped)
    {
        if (IsFirstShoppingDone || !cityScene) return true;
        return tapped && GetPreviousTutorialStep() switch
        {
            <= Step.ShopTutorialPart8 => tapped.Object == tutorialShopBuilding,
            Step.CityBattleNPC => tapped is CityEntityNPC person && person.npcGuid == FirstOpponent.guid,
            _ => tapped.Object == tutorialShopBuilding2,
        };
    }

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
        yield return Wait.EndOfFrame;
        ClearStreet(tutorialShopBuilding);
        using Loan loan = new("first shop");
        TapInStreet(loan, tutorialShopBuilding!, _aboveDoor);
        yield return Wait.Until(static () => false);
    }

    /// <summary>
    /// Has the player challenged to a first battle. Whoever comes back as the winner has done this step; whoever has lost is challenged
    /// again.
    /// </summary>
    IEnumerator<Wait> CityBattleNPCTutorial()
    {
        yield return Wait.EndOfFrame;
        CityCharacter.FirstTimeCheck();
        if (Player.HasDefeatedNPC(FirstOpponent.guid))
        {
            CompleteStep(Step.CityBattleNPC);
            SetTutorial(Step.CityBattleNPCPart2);
            yield break;
        }
        Player.SetTrigger(SecondBattleTrigger);
        while (true)
        {
            CityNPCNew? friend = City.GetActiveNPCEntity(FirstOpponent.guid)?.cityNPC;
            ClearStreet(friend?.Object);
            friend?.landmark?.UpdateSpriteIcon($"hero_{FirstOpponent.characterType}");
            using (Loan loan = new("first battle"))
            {
                if (friend)
                {
                    TapInStreet(loan, friend.Object, _onPerson);
                    loan.Run(this, Beckon(friend));
                }
                // After each talk the street gets its interface back, and the lesson begins anew.
                yield return Wait.Until(static () => City.isTalking);
            }
            yield return Wait.Until(static () => !City.isTalking);
        }
    }

    /// <summary>Waves and calls until the player comes.</summary>
    static IEnumerator<Wait> Beckon(CityNPCNew friend)
    {
        while (true)
        {
            // Rewards may still be shown.
            yield return Wait.Until(static () => GUICamera.instance is { IsActiveAndEnabled: true });
            friend.Face(Hero.Object, FirstOpponent);
            friend.Wave();
            WXAudioManager.PlaySound(FirstOpponent.cityIdleSFX[0], group: WXAudioManager.VOICEOVER_GROUP);
            TutorialPopUp.SayInStreet(Texts.Get("FRIEND_CALLS", Sheets.Tutorials), friend.Object, _aboveStar, CallTime, CallScale);
            yield return Wait.Seconds(TimeBetweenCalls);
        }
    }

    IEnumerator<Wait> CityBattleNPCTutorialPart2()
    {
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

    /// <summary>It stays in sight however far the player strays.</summary>
    static void ShowOnlyLandmark(SceneObject? landmark)
    {
        Hud.HideAllLandmarksBut(landmark);
        landmark?.GetComponent<Landmark>()?.Insist(true);
    }
}

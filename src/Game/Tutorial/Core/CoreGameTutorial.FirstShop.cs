namespace Figwick.Tutorial;

// The first shop: the player digs for the hero's own figure, which costs nothing. Who leaves in the middle begins it anew.
public sealed partial class CoreGameTutorial
{
    const int LastRackOfFirstShop = 2;
    const float CloseUpTime = 1;
    static readonly Vector3 _closeUp = new(-1.223f, -1.111f, -10);
    /// <summary>In front of the racks, where Mr. Tobbin says to drag.</summary>
    static readonly Vector3 _floor = new(0, -165, 0);
    static readonly Vector3 _aboveBox = new(0, 0.4f, 0);

    static ShopController Shop => ShopController.instance!;
    static ShopUI Till => ShopUI.instance!;

    ShopToyBox? TargetBox => Shop.allToyBoxes.Find(box => box && box.charDef?.characterName == shopCharacterNameTarget);

    IEnumerator<Wait> ShopSwipeTutorial()
    {
        if (TargetBox is not { } target)
        {
            currentStep = Step.None;
            yield break;
        }
        Till.homeButton.SetActive(false);
        Till.retryButton.SetActive(false);
        yield return Shop.StartRoutine(Shop.PlayPV2Dialogue("CONVO_TUTORIAL_FIRSTSHOP"));

        using Loan loan = new("first figure");
        TutorialHand hand = loan.TakeHand();
        currentStep = Step.ShopTutorialPart2;
        hand.Object.Position = _floor;
        hand.PlaySwipeHandSide();
        yield return loan.Run(this, SeeRacks());
        hand.HideAllAnimators();

        currentStep = Step.ShopTutorialPart3;
        yield return Shop.StartRoutine(Shop.PlayPV2Dialogue("CONVO_TUTORIAL_FIRSTSHOP_ENDPAN"));

        currentStep = Step.ShopTutorialPart4;
        HangUpHero(target);
        TutorialPopUp popUp = ShowShopPopUp(loan, "TUTORIAL_FIND_FIRST_FIGURE", target.charDef!.displayName);
        popUp.PointAt(TutorialPopUp.TailType.BottomLeft, target.Object, ShopCart.instance!.camera, _aboveBox);
        Routine digging = loan.Run(this, ShowDigging(hand, target));
        yield return Wait.Until(() => currentStep == Step.ShopTutorialPart6);

        digging.Stop();
        popUp.PlayOutro();
        yield return loan.Run(this, AskForTarget(hand, target));
        yield return Wait.Until(() => currentStep == Step.ShopTutorialPart8);

        yield return Shop.StartRoutine(Shop.PlayPV2Dialogue("CONVO_TUTORIAL_FIRSTSHOP_02"));
        Player.playerStats.numFiguresPurchased++;
        CompleteSteps(Step.ShopTutorialPart1, Step.ShopTutorialPart8);
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    /// <summary>Waits until the player has let go of the last rack.</summary>
    static IEnumerator<Wait> SeeRacks()
    {
        yield return Wait.Until(static () => Shop.CurrentRack > 0);
        CityCharacter.Lines?.storeTutorialFirstSwipeClipSet.SayRandom();
        yield return Wait.Until(static () => Shop.CurrentRack == LastRackOfFirstShop && !Pointer.Held);
    }

    /// <summary>The last box of the pile gets the hero's own figure. It can't be taken before the others have gone.</summary>
    void HangUpHero(ShopToyBox target)
    {
        int heroFigure = CityCharacter.HeroFigures[CityCharacter.characterType];
        CharacterDefinition hero = GameManager.instance.characterDatabase.GetCharacter(heroFigure)!;
        target.UpdateBoxForCharacter(hero);
        target.figureData.cost = 0;
        target.GetComponent<Collider>()!.Enabled = false;
        shopCharacterNameTarget = hero.characterName;
    }

    /// <summary>
    /// Shows how boxes are flicked off the pile, to both sides by turns, or the way back to the pile. Another box that is held close is put
    /// back before, since a swipe would only turn that.
    /// </summary>
    static IEnumerator<Wait> ShowDigging(TutorialHand hand, ShopToyBox target)
    {
        for (int side = 1; ; side = -side)
        {
            while (Shop.heldBox is { } held)
            {
                hand.Object.LocalScale = Vector3.One;
                hand.Object.Position = PlaceInView(held);
                hand.PlayTapHand();
                yield return Wait.Frame;
            }
            bool isThere = IsThere();
            hand.Object.LocalScale = new(isThere ? side : 1, 1, 1);
            if (isThere) hand.PlaySwipeHandFigureShop();
            else hand.PlaySwipeHandSide();
            hand.swipeHandAnimator.Apply();
            while (hand.swipeHandAnimator.NormalizedTime < 1 && isThere == IsThere() && !Shop.heldBox)
            {
                // The racks may still be rolling.
                hand.Object.Position = isThere ? PlaceInView(target) : _floor;
                yield return Wait.Frame;
            }
        }

        bool IsThere() => Shop.CurrentRack == target.hangerRack;
    }

    IEnumerator<Wait> AskForTarget(TutorialHand hand, ShopToyBox target)
    {
        SceneObject camera = ShopCart.instance!.camera.Object;
        hand.HideAllAnimators();
        Till.ShowCinemaBars(CloseUpTime);
        Shop.MoveCartToRack(target.hangerRack);
        yield return camera.MoveLocalTo(_closeUp, CloseUpTime);

        target.GetComponent<Collider>()!.Enabled = true;
        hand.Object.LocalScale = Vector3.One;
        hand.Object.Position = PlaceInView(target);
        hand.PlayTapHand();
        yield return Wait.Until(() => currentStep != Step.ShopTutorialPart6);

        hand.HideAllAnimators();
        Till.HideCinemaBars(CloseUpTime);
        camera.MoveLocalTo(ShopCart.instance.mainCameraPostion.LocalPosition, CloseUpTime);
    }

    /// <summary>Where the interface's camera shows the middle of a box.</summary>
    static Vector3 PlaceInView(ShopToyBox box)
    {
        Vector3 middle = box.Object.Position - Vector3.UnitY;
        return CameraUtility.GetWorldPositionInCamera(middle, ShopCart.instance!.camera, GUICamera.instance!.camera) with { Z = 0 };
    }

    static TutorialPopUp ShowShopPopUp(Loan loan, string textKey, params object[] arguments)
    {
        SceneObject shown = Resources.Load<SceneObject>("Prefabs/GUI/Tutorial/Tutorial_PopUp_Shop")!.Copy(Till.AnchorUpperCenter);
        loan.OnEnd(() => shown.Destroy());
        shown.SetLocalPlace(new(0, -100, 10), Quaternion.Identity, new(0.7f, 0.7f, 1));
        TutorialPopUp popUp = shown.GetComponent<TutorialPopUp>()!;
        popUp.text.Text = Texts.Get(textKey, Sheets.Tutorials, arguments);
        popUp.PlayIntro();
        return popUp;
    }
}

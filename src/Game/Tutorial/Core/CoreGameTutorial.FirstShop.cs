namespace Figwick.Tutorial;

// The first shop: the player digs for the hero's own figure, which costs nothing. Who leaves in the middle begins it anew.
public sealed partial class CoreGameTutorial
{
    const int LastRackOfFirstShop = 2;
    const float CloseUpTime = 1;
    static readonly Vector3 _closeUp = new(-1.223f, -1.111f, -10);
    /// <summary>Where the hand lets go when it shows how a box is flicked to either side.</summary>
    static readonly Vector3 _flickToRight = new(45, -20, 0), _flickToLeft = new(-45, 75, 0);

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
        hand.Object.LocalScale = new(-1, 1, 1);
        hand.PlaySwipeHandFigureShop();
        yield return loan.Run(this, SeeRacks());
        hand.HideAllAnimators();

        currentStep = Step.ShopTutorialPart3;
        yield return Shop.StartRoutine(Shop.PlayPV2Dialogue("CONVO_TUTORIAL_FIRSTSHOP_ENDPAN"));

        currentStep = Step.ShopTutorialPart4;
        HangUpHero(target);
        TutorialPopUp popUp = ShowShopPopUp(loan, "TUTORIAL_FIND_FIRST_FIGURE", target.charDef!.displayName);
        yield return loan.Run(this, ShowFlicks(hand));
        hand.HideAllAnimators();
        yield return Wait.Until(() => currentStep == Step.ShopTutorialPart6);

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

    /// <summary>To both sides by turns, until the player has tossed a box.</summary>
    IEnumerator<Wait> ShowFlicks(TutorialHand hand)
    {
        for (int side = 1; currentStep == Step.ShopTutorialPart4; side = -side)
        {
            hand.Object.Position = side > 0 ? _flickToRight : _flickToLeft;
            hand.Object.LocalScale = new(side, 1, 1);
            hand.PlaySwipeHandFigureShop();
            hand.swipeHandAnimator.Apply();
            yield return Wait.Until(() => currentStep != Step.ShopTutorialPart4 || hand.swipeHandAnimator.NormalizedTime >= 1);
        }
    }

    IEnumerator<Wait> AskForTarget(TutorialHand hand, ShopToyBox target)
    {
        SceneObject camera = ShopCart.instance!.camera.Object;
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

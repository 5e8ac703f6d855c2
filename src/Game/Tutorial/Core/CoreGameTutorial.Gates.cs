namespace Figwick.Tutorial;

// What shop and city ask before they let the player do something, and what they report. Figures go by their kinds' characterName.
public sealed partial class CoreGameTutorial
{
    /// <summary>The figure that the first shop's lesson is after, once it hangs there.</summary>
    public string shopCharacterNameTarget { get; private set; } = "Radical Pelmot";
    /// <summary>The figure that hangs before the target.</summary>
    public string shopCharacterNameAboveTarget { get; private set; } = "Zizzet";
    /// <summary>The figure that hangs before those two.</summary>
    public string shopCharacterNameAboveTop { get; private set; } = "Ocellan";
    public bool hasTossedTop { get; private set; }

    // For the time that a lesson looks at a box.
    public bool preventToyboxShelfReturn { get; private set; }
    public bool preventBuyButton { get; private set; }
    public bool preventMoveToCart { get; private set; }

    public bool PreventShopShelfMovement() => currentStep
        is Step.ShopTutorialPart1 or Step.ShopTutorialPart3 or Step.ShopTutorialPart6 or Step.ShopTutorialPart8
        or (>= Step.ShopTutorial2Start and <= Step.ShopTutorial2PlaceInCart) or Step.ShopTutorial2Finished;

    public bool PreventShopToyBoxInitialTouch() =>
        currentStep is Step.ShopTutorialPart1 or Step.ShopTutorialPart2 or Step.ShopTutorial2Start;

    public bool PreventShopToyBoxTouch() => PreventShopToyBoxInitialTouch()
        || currentStep is Step.ShopTutorialPart3 or Step.ShopTutorialPart4 or Step.ShopTutorialPart8;

    /// <param name="characterName">None for a box that holds no figure.</param>
    public bool PreventShopToyBoxTouchOn(string? characterName) => currentStep switch
    {
        Step.ShopTutorialPart5 => characterName == shopCharacterNameTarget,
        Step.ShopTutorialPart6 => characterName != shopCharacterNameTarget,
        _ => false,
    };

    public bool PreventShopToyBoxMovement() => PreventShopToyBoxInitialTouch()
        || currentStep is Step.ShopTutorialPart3 or Step.ShopTutorialPart6 or Step.ShopTutorialPart8;

    public bool PreventShopToyBoxToss() => currentStep
        is Step.ShopTutorialPart1 or Step.ShopTutorialPart2 or Step.ShopTutorialPart3
        or Step.ShopTutorialPart6 or Step.ShopTutorialPart7 or Step.ShopTutorialPart8;

    public bool PreventToyBoxTossed(string characterName) => currentStep == Step.ShopTutorialPart5
        && (characterName == shopCharacterNameTarget || characterName == shopCharacterNameAboveTarget && !hasTossedTop);

    public bool PreventShopToyBoxMoveBackToHanger() => preventToyboxShelfReturn || IsTurningBox;
    public bool PreventShopToyBoxMoveToCart() => preventMoveToCart || IsTurningBox || currentStep == Step.ShopTutorialPart5;

    public bool preventBuyButtonDisplay() => preventBuyButton || IsTurningBox
        || currentStep is Step.ShopTutorialPart5 or Step.ShopTutorial2ChooseNextFigure;

    bool IsTurningBox => currentStep is Step.ShopTutorial2SwipeToFront or Step.ShopTutorial2SwipeToBack;

    /// <summary>
    /// Whether the lesson has the tapped box bought and revealed at once. To be asked once for a tap, since the lesson goes on with it.
    /// </summary>
    public bool CheckToyBoxTouched(string characterName)
    {
        if (currentStep == Step.ShopTutorial2ChooseNextFigure) currentStep = Step.ShopTutorial2SwipeToBack;
        if (currentStep != Step.ShopTutorialPart6 || characterName != shopCharacterNameTarget) return false;
        LockAllToyBoxes();
        currentStep = Step.ShopTutorialPart7;
        return true;
    }

    /// <summary>The shop calls it for each box that is tossed, even if it then refuses the toss.</summary>
    public void CheckToyBoxTossed(string characterName)
    {
        if (currentStep == Step.ShopTutorialPart4) currentStep = Step.ShopTutorialPart5;
        if (currentStep != Step.ShopTutorialPart5) return;
        hasTossedTop |= characterName == shopCharacterNameAboveTop;
        if (hasTossedTop && characterName == shopCharacterNameAboveTarget) currentStep = Step.ShopTutorialPart6;
    }

    /// <summary>A box has fallen out of the shop.</summary>
    public void NotifyHideToyBox(CharacterDefinition? charDef)
    {
        if (currentStep != Step.ShopTutorialPart5 || charDef is null) return;
        hasTossedTop |= charDef.characterName == shopCharacterNameAboveTop;
        if (charDef.characterName == shopCharacterNameAboveTarget) currentStep = Step.ShopTutorialPart6;
    }

    /// <summary>Whether the lesson takes over after this reveal, in place of the checkout. To be asked once for a reveal.</summary>
    public bool CheckRevealButtonNext()
    {
        if (currentStep != Step.ShopTutorialPart7) return false;
        currentStep = Step.ShopTutorialPart8;
        return true;
    }

    public void CheckOutButtonPressed()
    {
        if (currentStep != Step.ShopTutorial2CheckOut) return;
        CompleteSecondShop();
        currentStep = Step.ShopTutorial2Finished;
    }

    /// <summary>Side missions mustn't lure the player out of the first hour.</summary>
    public bool CheckShouldShowMissionIndicators() => IsFirstShoppingDone;

    /// <summary>The streets stay bare until the first shopping is done.</summary>
    public bool CheckShouldAllowCoinSpawn() => IsFirstShoppingDone;

    static bool IsFirstShoppingDone => Player.instance.HasMissionCompleted(FirstShoppingMission);

    static void LockAllToyBoxes()
    {
        foreach (ShopToyBox box in ShopController.instance!.allToyBoxes.Where(box => box && box.toyType == ToyType.Figure))
            box.DestroyHingeJoint(makeKinematic: true, destroyJoint: true);
    }
}

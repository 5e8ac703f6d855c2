/*
 * Turns clicks and selections into calls of ShowPage, and holds the set-ups that the page table
 * runs. Handlers pass the chosen figure, kind or accessory to the target page; set-ups then place
 * the toy and the viewer's camera, either at once through PutToy or gliding through BorrowToy and
 * GlideToy. Some branch on CurPage, which still names the page being left. ConnectPages subscribes
 * the handlers, so a second call would make them run twice for each event.
 */
namespace Figwick.Collection;

// What leads from page to page, and where each of them wants the toy and its camera.
public sealed partial class VorlanTowerController
{
    static readonly Vector3 _libraryTilt = new(352, 0, 0);

    /// <summary>How the toy stood on the figure's page, before another page borrowed it.</summary>
    Vector3 prevModelRotation;

    SceneObject Turntable => modelViewer.Object;
    SceneObject Eye => modelViewerCamera.Object;

    public void HandleCharacterSelected(Character figure)
    {
        // When the figure's page is already open, as after a pick in the squad bar, ShowPage does
        // nothing and this call alone swaps the figure.
        characterView.Init(figure, characterSelect.pageController.masterListCharacters, Player.instance);
        ShowPage(CHARACTER_VIEW);
    }

    public void HandleCharacterDefinitionSelected(CharacterDefinition kind)
    {
        theLibraryCharacterView.Init(kind);
        ShowPage(THE_LIBRARY_CHARACTER_VIEW);
    }

    public void HandleAccessorySelected(AccessoryItemDefinition accessory)
    {
        // Comes first, so the page is active when it is filled. If it is already open, only Init
        // has an effect.
        ShowPage(ACCESSORIES_VIEW);
        accessoriesView.Init(accessory, AccessorySelect.ShownInTower(Player.instance), Player.instance);
    }

    public void HandleOnViewInLibraryClick()
    {
        Log.Info("Open this character in library");
        Character figure = characterView.character!;
        theLibraryCharacterView.Init(figure.characterDefinition, TheLibraryCharacterView.ViewType.FromCharacterView, figure.uid);
        ShowPage(THE_LIBRARY_CHARACTER_VIEW);
    }

    public void HandleModChipButtonClick()
    {
        if (characterView.character is { modChipUnlocked: true }) ShowPage(MOD_CHIP_SCREEN);
    }

    public void HandleCombineScreenClick()
    {
        Log.Info("Open the Combine GUI for this character");
        ShowPage(COMBINE_SCREEN);
    }

    void ConnectPages()
    {
        mySquad.Init(Player.instance);
        mySquad.CharacterSelected += HandleCharacterSelected;
        characterSelect.pageController.CharacterSelected += HandleCharacterSelected;
        characterView.CharacterChanged += HandleCharacterChanged;
        characterView.viewInLibraryButton.Clicked += _ => HandleOnViewInLibraryClick();
        characterView.modChipButton.uiItem.Clicked += _ => HandleModChipButtonClick();
        characterView.modChipSlot.uiItem.Clicked += _ => HandleModChipButtonClick();
        theLibrary.pageController.CharacterDefinitionSelected += HandleCharacterDefinitionSelected;
        accessorySelect.accessoryPageController.AccessorySelected += HandleAccessorySelected;
        accessoryEquipBar.AccessorySelected += HandleAccessorySelected;
    }

    void HandleCharacterChanged(Character? figure)
    {
        figure?.isViewed = true;
        // Both pages work on the figure of the figure's page, so they follow each change, also to
        // null.
        combineScreen.character = modChipScreen.character = figure;
    }

    void OpenTopMenu() => WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_firstbuttonsappear");

    void OpenCharacterSelect()
    {
        characterView.Init(null, null, null);
        characterSelect.Init(Player.instance);
    }

    void OpenCharacterView()
    {
        Vector3 place = new(-0.82f, 0.115f, 1.15f), eyePlace = new(0, 0, -3.5f);
        // These pages can have borrowed the toy, so it glides back to the noted rotation; from any
        // other page it is put in place at once.
        if (CurPage is MOD_CHIP_SCREEN or THE_LIBRARY_CHARACTER_VIEW or COMBINE_SCREEN)
        {
            // The toy turns by itself again only after the glide, or the two would work against
            // each other.
            GlideToy(place, prevModelRotation).OnDone(() => modelViewer.autoRotate = true);
            // Must follow GlideToy, which kills the camera's tweens and would end this one too.
            Eye.MoveTo(eyePlace, MoveTime).Ease(Ease.OutSine);
            characterView.MoveFigureToCharViewPos();
            return;
        }
        PutToy(place, Vector3.Zero);
        modelViewer.autoRotate = true;
        Eye.Position = eyePlace;
    }

    void OpenLibrary() => theLibrary.Init(Player.instance);

    void OpenLibraryCharacterView()
    {
        if (CurPage != CHARACTER_VIEW)
        {
            PutToyOnShow();
            return;
        }
        BorrowToy(Vector3.Zero, _libraryTilt);
        // The camera places itself once enabled, so that waits until this glide is over.
        Eye.MoveTo(new(0, -0.6f, -4.18f), MoveTime).Ease(Ease.OutSine).OnDone(() => modelViewerCamera.Enabled = true);
        characterView.MoveFigureToLibraryPos();
    }

    void OpenAwardsView()
    {
        PutToyOnShow();
        awardsView.Init(AwardsView.LatestWin);
    }

    void OpenCombineScreen()
    {
        const float Depth = 3.93f;
        combineScreen.Init(Player.instance);
        Camera pageCamera = CameraUtility.GetCameraRenderingObject(combineScreen.feedButton.Object)!;
        // The target and the toy are seen by different cameras. The target's place becomes a
        // pixel, and the viewer camera's ray through that pixel is followed to the plane z = 3.93,
        // where the toy appears to stand on the target.
        Vector3 pixel = pageCamera.WorldToScreen(combineScreen.modelTargetPosition.Position);
        Ray ray = modelViewerCamera.camera.ScreenRay(new(pixel.X, pixel.Y));
        BorrowToy(ray.At(ray.DistanceTo(new Plane(-Vector3.UnitZ, Depth))), new(339, 0, 0));
    }

    void OpenModChipScreen()
    {
        modChipScreen.Init(Player.instance, characterView.character);
        BorrowToy(new(0, 0.75f, 1.15f), new(90, 0, 0));
    }

    void OpenAccessorySelect()
    {
        accessorySelect.Init(Player.instance);
        accessoryEquipBar.Init(Player.instance);
    }

    void OpenAccessoriesView()
    {
        accessoryEquipBar.Init(Player.instance);
        PutToy(Vector3.Zero, Vector3.Zero);
        modelViewer.autoRotate = true;
        Eye.Position = new(0, -0.7f, -3.5f);
    }

    /// <summary>Puts the toy in the middle, with a camera that finds its own place.</summary>
    void PutToyOnShow()
    {
        PutToy(Vector3.Zero, _libraryTilt);
        modelViewerCamera.Enabled = true;
    }

    void PutToy(Vector3 place, Vector3 turn)
    {
        // A glide still running would carry the toy away from the place set here.
        StopModelTweens();
        Turntable.LocalPosition = place;
        Turntable.LocalEuler = turn;
    }

    /// <summary>Moves the toy to where another page wants it. The figure's page gets it back as it stood.</summary>
    void BorrowToy(Vector3 place, Vector3 turn)
    {
        // Noted only when leaving the figure's page: a toy turned to 120 degrees there glides back
        // to 120 after a visit to the chip page.
        if (CurPage == CHARACTER_VIEW) prevModelRotation = Turntable.LocalEuler;
        modelViewer.autoRotate = false;
        GlideToy(place, turn);
    }

    Tween GlideToy(Vector3 place, Vector3 turn)
    {
        StopModelTweens();
        Turntable.MoveLocalTo(place, MoveTime).Ease(Ease.OutSine);
        // Both tweens take MoveTime, so an action hung on this one runs when the whole glide is
        // over.
        return Turntable.RotateLocalTo(turn, MoveTime).Ease(Ease.OutSine);
    }

    /// <summary>Completes all glides, so that the next page doesn't note a pose from the middle of one as the pose to return to.</summary>
    void FinishModelTweens()
    {
        Tween.Complete(Turntable);
        Tween.Complete(Eye);
    }

    /// <summary>
    /// Leaves toy and camera where they are at that moment, while FinishModelTweens takes them to
    /// the end of their glides.
    /// </summary>
    void StopModelTweens()
    {
        Tween.Kill(Turntable);
        Tween.Kill(Eye);
    }
}

namespace Figwick.Collection;

// The toy on the turntable, and its colours.
public sealed partial class CharacterView
{
    bool _hasHeroSpoken;

    public ModelViewer modelViewer;
    public ModelViewerCamera modelViewerCamera;
    /// <summary>Drags on it turn the toy.</summary>
    public InterfaceItem toyArea;
    public InterfaceItem repaintButton;
    public SpriteRenderer repaintButtonSprite;
    public CharacterViewRepaintWindow repaintWindow;
    /// <summary>Makes way for the repaint window.</summary>
    public SceneObject characterInfoGroup;

    /// <summary>The toy on the turntable, while it stands for this page's figure.</summary>
    public ShopFigureModel? shopFigure => character is not null && modelViewer.toy?.character == character ? modelViewer.toy : null;

    public void MoveFigureToLibraryPos() => MoveFigure(TheLibraryCharacterView.ToyPlace);
    public void MoveFigureToCharViewPos() => MoveFigure(ModelViewer.ToyPlace);

    public void ShowFigure()
    {
        if (shopFigure) return;
        modelViewer.ShowToy(character!.characterDefinition, character);
        AdmireOnce(character.characterDefinition.characterRarity);
    }

    public void RemoveFigure()
    {
        if (shopFigure) modelViewer.RemoveToy();
    }

    void MoveFigure(Vector3 place)
    {
        if (!shopFigure) return;
        Tween.Kill(shopFigure.Object);
        shopFigure.Object.MoveLocalTo(place, SlideTime).Ease(Ease.OutSine);
    }

    void SetUpViewer()
    {
        modelViewer.xSpeed = 150;
        modelViewer.ySpeed = 0;
        modelViewer.useHitArea = true;
        modelViewer.hitArea = toyArea;
        modelViewerCamera.Enabled = false;
        modelViewerCamera.Object.LocalRotation = Quaternion.Identity;
    }

    // The hero admires one figure a visit: a remark on each would be a chore.
    void AdmireOnce(CharacterRarity rarity)
    {
        if (_hasHeroSpoken) return;
        _hasHeroSpoken = true;
        CityCharacterVOSet? hero = CityCharacter.Lines;
        (rarity == CharacterRarity.Tier5Gold ? hero?.towerFigsRareClipSet : hero?.towerFigsClipSet)?.SayRandom();
    }

    void WireRepaintWindow()
    {
        repaintButton.Clicked += _ => ShowRepaintWindow(!repaintWindow.Object.IsActive);
        repaintWindow.closeButton.Clicked += _ => ShowRepaintWindow(false);
        repaintWindow.ColorSelected += button => PutOn(button.id);
    }

    void ShowRepaintWindow(bool isShown)
    {
        repaintWindow.Object.SetActive(isShown);
        characterInfoGroup.SetActive(!isShown);
    }

    void ShowColors(Character figure)
    {
        repaintWindow.Init(figure);
        bool hasAll = figure.repaintColorsUnlocked.Count >= figure.characterDefinition.repaintSlots.Count;
        repaintButtonSprite.SpriteName = hasAll ? "menu_characterselect_button_repaint_golden" : "menu_characterselect_button_repaint";
    }

    void PutOn(int colorID)
    {
        if (colorID != RepaintColorButton.NoColor && !player!.HasPurchasedRepaintColor(character!, colorID))
        {
            if (!player.HasFreeRepaint(colorID)) return;
            player.AddToRepaintColorsPurchased(character!, colorID);
            player.SpendFreeRepaintSlot(colorID);
        }
        player!.SetRepaintColorPreference(character!, colorID);
        shopFigure?.Repaint();
        ShowColors(character!);
    }
}

/*
 * Explains an ability or the accessory in a box beside its button. Both long-press handlers go
 * through Darken, which stops time and lifts what is explained before the darkness, and
 * CloseInfoBox undoes that for either kind. _spotlit marks a box as open, and _infoBox tells which
 * kind it is. While abilities are explained, pressing another button moves the same box there.
 */
namespace Figwick.Battle;

// A long press asks what a button does. The battle stands still in the dark meanwhile, and a tap on the darkness goes back to it.
public sealed partial class BattleController
{
    const string InfoBoxHold = "infoBox", TooltipSound = "Audio/SFX/sfx_menus_tooltips";
    const float Darkness = 0.6f, DarkeningTime = 0.2f;
    /// <summary>How far what is explained stands before the darkness.</summary>
    const float SpotlightDepth = 5;

    AbilityInfoBox? _infoBox;
    AccessoryInfoBox? _accessoryInfoBox;
    AbilityButton? _selectedButton;
    /// <summary>What stands before the darkness, and where it belongs.</summary>
    (SceneObject Object, Vector3 Home)? _spotlit;

    public bool isViewingAbilityDescriptions => _spotlit is not null;

    /// <summary>
    /// An open box blocks a second one, because Darken would overwrite the place to return to.
    /// </summary>
    bool MayExplain => !isViewingAbilityDescriptions && !ignoreLongPress && !battleEnded && PauseManager.instance is not { isPaused: true };

    void HandleLongPressed(AbilityButton button)
    {
        if (!MayExplain) return;
        Darken(playerActionMeter.buttonContainer);
        playerActionMeter.isEnabled = false;
        foreach (AbilityButton each in playerActionMeter.abilityButtons)
        {
            each.Pressed += Explain;
            each.isOnShow = true;
        }
        _infoBox = ObjectPool.GetObjectFromResource<AbilityInfoBox>("Prefabs/GUI/Battle/AbilityInfoBoxBattle")!;
        Explain(button);
        AbilityTooltipOpened?.Invoke();
    }

    void Explain(AbilityButton button)
    {
        // Null at the first call after opening, since CloseAbilityBox clears it. Later it is the
        // button explained before, which can be pressed again from now on.
        _selectedButton?.boxCollider2D.Enabled = true;
        _selectedButton = button;
        button.boxCollider2D.Enabled = false;
        _infoBox!.Init(button.abilityData, button.character);
        // Not on the part of the button that grows, or the box would grow with it, out of the window.
        PlaceBox(_infoBox.Object, button.Object, button.buttonContainer.LocalPosition + new Vector3(0, 0, 2));
    }

    void CloseAbilityBox()
    {
        // Reverses HandleLongPressed. Each Explain added there has to come off here, or presses in
        // the fight would go on calling it with no box.
        playerActionMeter.isEnabled = true;
        foreach (AbilityButton button in playerActionMeter.abilityButtons)
        {
            button.Pressed -= Explain;
            button.isOnShow = false;
        }
        _selectedButton!.boxCollider2D.Enabled = true;
        _infoBox!.Init(null, null);
        AbilityTooltipClosed?.Invoke();
        ObjectPool.PoolObject(_infoBox.Object);
        _selectedButton = null;
        _infoBox = null;
    }

    void HandleAccessoryLongPressed()
    {
        if (!MayExplain) return;
        Darken(playerAccessoryButton.Object);
        playerAccessoryButton.touchCollider?.Enabled = false;
        _accessoryInfoBox = ObjectPool.GetObjectFromResource<AccessoryInfoBox>("Prefabs/GUI/Battle/AccessoryInfoBox")!;
        _accessoryInfoBox.Init(playerAccessoryButton.itemDef);
        PlaceBox(_accessoryInfoBox.Object, playerAccessoryButton.Object, new(0, 0, 3));
    }

    void CloseAccessoryBox()
    {
        playerAccessoryButton.touchCollider?.Enabled = true;
        ObjectPool.PoolObject(_accessoryInfoBox!.Object);
        _accessoryInfoBox = null;
    }

    static void PlaceBox(SceneObject box, SceneObject explained, Vector3 place)
    {
        // As a child of what is explained, the box stands before the darkness together with it.
        box.SetParent(explained);
        box.SetLocalPlace(place, Quaternion.Identity, Vector3.One);
        WXAudioManager.PlaySound(TooltipSound);
    }

    void Darken(SceneObject spotlit)
    {
        StopTime(InfoBoxHold);
        Duck(InfoBoxHold);
        blackFade.FadeTo(Darkness, DarkeningTime);
        blackFade.uiItem!.Pressed += HandleOnBlackFadeDown;
        // Home is noted before the next line moves the object. Only its depth changes: with the
        // darkness at 20 it goes to 15.
        _spotlit = (spotlit, spotlit.LocalPosition);
        spotlit.Position = spotlit.Position with { Z = blackFade.Object.Position.Z - SpotlightDepth };
    }

    void HandleOnBlackFadeDown(InterfaceItem _) => CloseInfoBox();

    void CloseInfoBox()
    {
        // Does nothing without an open box, so EndBattle can call it at any time.
        if (_spotlit is not var (spotlit, home)) return;
        // Cleared before ResumeTime, which leaves the slow motion paused as long as
        // isViewingAbilityDescriptions is true.
        _spotlit = null;
        spotlit.LocalPosition = home;
        blackFade.uiItem!.Pressed -= HandleOnBlackFadeDown;
        blackFade.FadeTo(0, DarkeningTime);
        ResumeTime(InfoBoxHold);
        Unduck(InfoBoxHold);
        if (_infoBox) CloseAbilityBox();
        else CloseAccessoryBox();
    }
}

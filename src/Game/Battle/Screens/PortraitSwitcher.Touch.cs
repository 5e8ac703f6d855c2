using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

// A tap opens the wheel before a darkened battle that stands still, a second one chooses. Nothing is dragged.
public sealed partial class PortraitSwitcher
{
    const string TimeHold = "wheel";
    const float PopTime = 0.05f, PoppedScale = 1.25f, FadeStrength = 0.5f;
    /// <summary>Before the darkness.</summary>
    const int OpenDepth = -100;

    /// <summary>The scene's "BlackFade", if not set.</summary>
    [AllowNull] public SimpleSpriteFader blackFade;
    /// <summary>Seconds that it takes to open and to close.</summary>
    public float selectModeActivateDuration = 0.25f;

    Vector3 _origin;
    bool _isDown;
    Portrait? _possibleSelection;
    Tween? _opening;

    /// <summary>Closes the wheel without a choice, if it is open.</summary>
    public void Close()
    {
        if (IsSelectMode) ExitSelectMode();
    }

    public void ExitSelectMode()
    {
        bool wasOpen = IsSelectMode;
        blackFade.FadeTo(0, selectModeActivateDuration, () => Object.LocalPosition = _origin);
        MoveTo(0);
        if (wasOpen) SelectModeExited?.Invoke();
        IsSelectMode = false;
        AllowChoice(false);
        Time.Release(TimeHold);
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_characterselector_switchchars");
    }

    void ListenTo(InterfaceItem? item, bool on)
    {
        if (!item) return;
        item.Pressed -= HandleDown;
        item.Released -= HandleReleased;
        if (!on) return;
        item.Pressed += HandleDown;
        item.Released += HandleReleased;
    }

    void HandleDown(InterfaceItem item)
    {
        bool isBatteryInHand = BattleController.instance is { batteryGUI.isUsingBattery: true };
        if (!isEnabled || characters.Count < 2 && !isBatteryInHand) return;
        if (!IsSelectMode) Pop(selectedPortrait!, PoppedScale);
        _isDown = true;
        Object.LocalPosition = Object.LocalPosition with { Z = blackFade.Object.LocalPosition.Z + OpenDepth };
        blackFade.FadeTo(FadeStrength, selectModeActivateDuration);
        Time.Hold(TimeHold);
        _possibleSelection = portraits.Find(portrait => portrait.uiItem == item);
    }

    void HandleReleased(InterfaceItem _)
    {
        if (!isEnabled || !_isDown) return;
        _isDown = false;
        Portrait before = selectedPortrait!;
        BatteryGUI? batteries = BattleController.instance?.batteryGUI;
        bool heals = batteries is { isUsingBattery: true } && !Pointer.Cancelled;
        if (heals || Pointer.Cancelled) ExitSelectMode();
        else if (IsSelectMode) ChoosePressed();
        else Open();
        Pop(before, 1);
        Pop(selectedPortrait!, 1);
        if (heals) batteries!.UseBatteryHeal();
    }

    /// <summary>
    /// Something takes the wheel away from under the finger: what it points to counts as chosen, unless it is the battle that has begun
    /// to play something else.
    /// </summary>
    void FinishPress()
    {
        IsSelectMode = true;
        HandleReleased(uiItem!);
    }

    void ChoosePressed()
    {
        // Whoever can't fight isn't chosen, nor is anybody once something else plays: the wheel turns back.
        if (_possibleSelection is { character: { isDead: false, isKnockedOut: false } } && BattleController.instance is { waiting: false })
            SelectIndex(portraits.IndexOf(_possibleSelection));
        else SelectCharacter(selectedCharacter!);
        _possibleSelection = null;
        // A new figure's entrance has closed it already.
        Close();
    }

    void Open()
    {
        MoveTo(1);
        IsSelectMode = true;
        AllowChoice(true);
        SelectModeEntered?.Invoke();
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_characterselector_open");
    }

    void AllowChoice(bool allowed)
    {
        blackFade.uiItem!.Clicked -= HandleFadeClicked;
        if (allowed) blackFade.uiItem.Clicked += HandleFadeClicked;
        // The wheel's own touch area lies over the portraits.
        uiItem?.GetComponent<Collider>()?.Enabled = !allowed;
        foreach (Portrait portrait in portraits)
        {
            portrait.uiItemCollider.Enabled = allowed;
            ListenTo(portrait.uiItem, allowed);
        }
    }

    void HandleFadeClicked(InterfaceItem _)
    {
        if (allowExit) ExitSelectMode();
    }

    void MoveTo(float end)
    {
        _opening?.Kill();
        _opening = Tween.To(() => Openness, value => Openness = value, end, selectModeActivateDuration)
            .Ease(Ease.InOutSine).RealTime().Of(this);
    }

    static void Pop(Portrait portrait, float scale) =>
        portrait.contentHolder.ScaleTo(new Vector3(scale, scale, 1), PopTime).Ease(Ease.OutSine).RealTime();
}

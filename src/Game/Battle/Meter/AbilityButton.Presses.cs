namespace Figwick.Battle;

public sealed partial class AbilityButton
{
    bool _isDown, _isLongPress;
    float _downTime;

    /// <summary>Short presses don't count, unless the player is looking through the abilities. Long ones always do.</summary>
    [NotContent]
    public bool ignorePress { get; set; }

    /// <summary>Large and bright, whatever the bar says, while the player looks through the abilities.</summary>
    [NotContent]
    public bool isOnShow
    {
        get;
        set
        {
            field = value;
            ShowColors();
            _lighting = buttonContainer.ScaleTo(RestScale, LightTime).Ease(Ease.OutBack).RealTime();
        }
    }

    /// <summary>For those who press without a pointer, such as the computer's player.</summary>
    public void Press() => Pressed?.Invoke(this);

    // A long press stops the game, and must be told from a short one even then: it counts in real time.
    void WatchForLongPress()
    {
        if (!_isDown || _isLongPress) return;
        _downTime += Time.RealDelta;
        if (_downTime < GameManager.instance.gameSettings.buttonLongPressTime) return;
        _isLongPress = true;
        LongPressed?.Invoke(this);
    }

    void HandleDown(InterfaceItem _)
    {
        _isDown = true;
        _isLongPress = false;
        _downTime = 0;
    }

    void HandleReleased(InterfaceItem _)
    {
        bool isPress = _isDown && !_isLongPress && !Pointer.Cancelled;
        _isDown = false;
        if (isPress && (!ignorePress || isOnShow)) Press();
    }
}

namespace Figwick.Battle;

public sealed partial class AbilityButton
{
    bool _isDown, _isLongPress;
    float _downTime;

    /// <summary>Only long presses count, and short ones while the player looks through the abilities.</summary>
    [NotContent]
    public bool ignorePress { get; set; }

    /// <summary>The part of a long press for which a finger has rested on it by now.</summary>
    public float heldPart => _isDown ? Math.Min(1, _downTime / GameManager.instance.gameSettings.buttonLongPressTime) : 0;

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
        if (_isDown && !_isLongPress && (!ignorePress || isOnShow) && !Pointer.Cancelled) Press();
        _isDown = false;
    }
}

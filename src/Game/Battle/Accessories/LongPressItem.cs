namespace Figwick.Battle;

/// <summary>Tells a tap on its object's <see cref="InterfaceItem"/> from a finger that stays there.</summary>
public sealed class LongPressItem : Component
{
    public event Action? Tapped;
    /// <summary>A finger has stayed. Raised once for each touch, before the finger lifts; no tap follows.</summary>
    public event Action? LongPressed;

    InterfaceItem _item;
    float _downTime;
    bool _isLongPress;

    protected override void OnCreated()
    {
        _item = GetComponent<InterfaceItem>()!;
        _item.Pressed += _ =>
        {
            _downTime = 0;
            _isLongPress = false;
        };
        _item.Clicked += _ =>
        {
            if (!_isLongPress) Tapped?.Invoke();
        };
    }

    protected override void OnEnabled() => _item.Enabled = true;
    protected override void OnDisabled() => _item.Enabled = false;

    protected override void OnStep()
    {
        if (!_item.IsPressed || _isLongPress) return;
        _downTime += Time.Delta;
        if (_downTime < GameManager.instance.gameSettings.buttonLongPressTime) return;
        _isLongPress = true;
        LongPressed?.Invoke();
    }
}

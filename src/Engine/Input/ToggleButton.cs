namespace Figwick.Engine;

/// <summary>An interface item that is on or off; each click changes it, unless it belongs to a <see cref="ToggleGroup"/>.</summary>
public sealed class ToggleButton : Component
{
    bool _isOn;

    /// <summary>A click has changed it; code that sets it isn't told.</summary>
    public event Action<ToggleButton>? Toggled;

    /// <summary>Shown while it is on, and while it is off.</summary>
    public SceneObject? OnLook { get; set; }
    public SceneObject? OffLook { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            if (IsCreated) Show();
        }
    }

    internal ToggleGroup? Group { get; set; }

    protected internal override void OnCreated()
    {
        Show();
        if (GetComponent<InterfaceItem>() is { } item) item.Clicked += _ => Toggle();
        else Log.Error("A toggle button needs an interface item on its object", this);
    }

    void Show()
    {
        OnLook?.SetActive(_isOn);
        OffLook?.SetActive(!_isOn);
    }

    void Toggle()
    {
        if (Group)
        {
            Group.Select(this);
            return;
        }
        IsOn = !IsOn;
        Toggled?.Invoke(this);
    }
}

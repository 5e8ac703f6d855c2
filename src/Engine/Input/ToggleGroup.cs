namespace Figwick.Engine;

/// <summary>Toggle buttons of which one is on: tabs, page dots.</summary>
public sealed class ToggleGroup : Component
{
    int _index;

    /// <summary>Another button is on now, through a click or through code.</summary>
    public event Action<ToggleGroup>? Changed;
    /// <summary>An operation that is called at each change.</summary>
    [OperationName(typeof(ToggleGroup))] public string? Change { get; set; }

    public List<ToggleButton> Buttons { get; init; } = [];

    /// <summary>The one that is on; a number without a button leaves all of them off.</summary>
    public int Index
    {
        get => _index;
        set
        {
            if (value == _index) return;
            _index = value;
            if (!IsCreated) return;
            Show();
            if (Changed is not null) Lifecycle.Guard(this, Changed);
            if (!string.IsNullOrEmpty(Change)) Operation.Call(Object, Change, this);
        }
    }

    /// <summary>Puts other buttons in place of the present ones; the index stays.</summary>
    public void SetButtons(IEnumerable<ToggleButton> buttons)
    {
        foreach (ToggleButton old in Buttons) old.Group = null;
        ToggleButton[] present = [.. buttons];
        Buttons.Clear();
        Buttons.AddRange(present);
        Show();
    }

    protected internal override void OnCreated() => Show();

    internal void Select(ToggleButton button) => Index = Buttons.IndexOf(button);

    void Show()
    {
        for (int i = 0; i < Buttons.Count; i++)
        {
            Buttons[i].Group = this;
            Buttons[i].IsOn = i == _index;
        }
    }
}

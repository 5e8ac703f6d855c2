namespace Figwick.Engine;

/// <summary>Which clicks an item takes while they follow each other within half a second.</summary>
public enum QuickClicks
{
    /// <summary>All clicks on the item, but not the second half of a double click that began on something else.</summary>
    Own,
    /// <summary>Every click: the player is meant to click quickly.</summary>
    All,
    /// <summary>Only the first click: a second one would undo it, or mean something else.</summary>
    First,
}

/// <summary>
/// What a player can press: a button, a grid, a figure. The colliders of its object are its surface. Each event comes with
/// the item, and each can be told to an operation that content names, such as "PopupDialog.Confirm".
/// </summary>
public sealed class InterfaceItem : Component
{
    public event Action<InterfaceItem>? Pressed;
    /// <summary>The pointer has left it while it is pressed.</summary>
    public event Action<InterfaceItem>? Left;
    /// <summary>The press has ended, wherever the pointer is now, and even if the item has been disabled since.</summary>
    public event Action<InterfaceItem>? Released;
    /// <summary>Released on the item, which is still enabled; comes after <see cref="Released"/>.</summary>
    public event Action<InterfaceItem>? Clicked;

    [OperationName(typeof(InterfaceItem))] public string? Press { get; set; }
    [OperationName(typeof(InterfaceItem))] public string? Leave { get; set; }
    [OperationName(typeof(InterfaceItem))] public string? Release { get; set; }
    [OperationName(typeof(InterfaceItem))] public string? Click { get; set; }

    public QuickClicks QuickClicks { get; set; }

    /// <summary>Gets the same presses and releases: the grid below a tile.</summary>
    public InterfaceItem? ParentItem { get; set; }

    public bool IsPressed => World.Current.Items.IsPressed(this);

    /// <summary>The one that the pointer holds now.</summary>
    public static InterfaceItem? PressedNow => World.Current.Items.Pressed;

    /// <summary>A tap on its middle would press it: it is switched on and in view, and nothing lies over it.</summary>
    public bool IsInReach => IsActiveAndEnabled && GetComponent<Collider>() is { } surface && ItemDispatcher.IsInReach(surface);

    /// <summary>
    /// Tells of a press, a release and a click, as a tap would, even while the item is hidden, switched off or covered. A press that the
    /// pointer holds ends without a click.
    /// </summary>
    public void SimulateClick()
    {
        LetGo();
        RaisePressed();
        RaiseReleased();
        RaiseClicked();
    }

    /// <summary>Ends its press without a click; its parent stays pressed.</summary>
    public void LetGo() => World.Current.Items.LetGo(this);

    /// <summary>Whether anything can happen when the item is pressed. Many items only keep presses from what lies below them.</summary>
    internal bool IsListenedTo => (Pressed ?? Released ?? Clicked) is not null
        || !string.IsNullOrEmpty(Press) || !string.IsNullOrEmpty(Release) || !string.IsNullOrEmpty(Click);

    internal void RaisePressed() => Tell(Pressed, Press);
    internal void RaiseLeft() => Tell(Left, Leave);
    internal void RaiseReleased() => Tell(Released, Release);
    internal void RaiseClicked() => Tell(Clicked, Click);

    void Tell(Action<InterfaceItem>? handlers, string? operation)
    {
        if (handlers is not null) Lifecycle.Guard(this, handlers);
        if (!string.IsNullOrEmpty(operation)) Operation.Call(Object, operation, this);
    }
}

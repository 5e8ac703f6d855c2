namespace Figwick.Story;

/// <summary>A pop-up of the communicator. It grows upwards with what it holds, as far as the screen allows; the rest scrolls.</summary>
public sealed class CommunicatorWindow : Component
{
    float _contentLength, _fittedRoom;
    double _restsUntil;

    /// <summary>Begins with the state that slides the window in.</summary>
    public Animator animator;
    public string outroState = "";
    public SlicedSprite frame;
    /// <summary>Stands at the upper edge of the scrolling part, and carries the heading.</summary>
    public SceneObject top;
    public ScrollArea scroller;
    /// <summary>The frame's height below and above the scrolling part.</summary>
    public float footRoom, headRoom;
    /// <summary>How much of the screen's height isn't for the scrolling part.</summary>
    public float screenMargin = 230;
    /// <summary>Lies over all but the close button while the window takes no clicks.</summary>
    public SceneObject? shield;

    /// <summary>Open, and not on its way out.</summary>
    public bool isOpen => Object.ActiveInHierarchy && !animator.IsName(outroState);
    public bool isSeen => isOpen || Object.ActiveInHierarchy && animator.NormalizedTime < 0.9f;

    float Room => Screen.InterfaceHeight - screenMargin;

    /// <param name="rest">Seconds in which it takes no clicks.</param>
    public void Open(float rest = 0)
    {
        _restsUntil = Time.RealNow + rest;
        shield?.SetActive(rest > 0);
        Object.SetActive(false);
        Object.SetActive(true);
    }

    public void Close()
    {
        if (isOpen) animator.Play(outroState);
    }

    public void Fit(float contentLength)
    {
        _contentLength = contentLength;
        _fittedRoom = Room;
        float height = Math.Min(contentLength, Room);
        scroller.VisibleLength = height;
        top.LocalPosition = top.LocalPosition with { Y = footRoom + height };
        frame.Height = footRoom + height + headRoom;
        scroller.Bar!.Length = height;
        scroller.ContentLength = contentLength;
    }

    protected override void OnStep()
    {
        // The player may have made the game's window lower, which would put the close button out of reach.
        if (Room != _fittedRoom) Fit(_contentLength);
        shield?.SetActive(Time.RealNow < _restsUntil);
        if (animator.IsName(outroState) && animator.NormalizedTime > 0.96f) Object.SetActive(false);
    }
}

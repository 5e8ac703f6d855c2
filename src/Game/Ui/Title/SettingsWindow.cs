namespace Figwick.Ui;

/// <summary>
/// A page of the settings. It places its rows below each other and is as high as they need; those that a low screen has no room for scroll.
/// </summary>
public sealed class SettingsWindow : Component
{
    /// <summary>From the window's edges to its rows.</summary>
    const float HeadRoom = 33, FootRoom = 17;
    /// <summary>How far the ribbon hangs below the upper edge.</summary>
    const float RibbonDepth = 6;
    /// <summary>What the window leaves of the screen's height to its ribbon and to the back button.</summary>
    const float ScreenMargin = 80;

    float _fittedScreen;

    public SlicedSprite frame;
    public SceneObject ribbon;
    /// <summary>A row is as high as the first sliced sprite in it.</summary>
    public ScrollArea list;
    /// <summary>Between two rows.</summary>
    public float gap = 2;

    protected override void OnLateStep()
    {
        if (Screen.InterfaceHeight != _fittedScreen) Fit();
    }

    void Fit()
    {
        _fittedScreen = Screen.InterfaceHeight;
        float length = PlaceRows(), height = Math.Min(length, _fittedScreen - ScreenMargin - HeadRoom - FootRoom);
        frame.Height = HeadRoom + height + FootRoom;
        list.VisibleLength = list.Bar!.Length = height;
        list.ContentLength = length;
        MoveTo(ribbon, frame.Height / 2 - RibbonDepth);
        MoveTo(list.Object, frame.Height / 2 - HeadRoom);
    }

    /// <summary>Gives the length of all rows together.</summary>
    float PlaceRows()
    {
        float length = 0;
        foreach (SceneObject row in list.Content.Children)
        {
            if (!row.IsActive) continue;
            if (length > 0) length += gap;
            // The legal pages' buttons are off while the achievements cover the page, but keep their place.
            float height = row.GetComponentBelow<SlicedSprite>(inactiveToo: true)!.Height;
            MoveTo(row, -length - height / 2);
            length += height;
        }
        return length;
    }

    static void MoveTo(SceneObject part, float y) => part.LocalPosition = part.LocalPosition with { Y = y };
}

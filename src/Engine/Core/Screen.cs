namespace Figwick.Engine;

/// <summary>The picture without its letterbox.</summary>
sealed class ScreenSize(int width, int height)
{
    internal int Width { get; private set; } = width;
    internal int Height { get; private set; } = height;
    internal bool IsLandscape { get; set; }
    internal event Action? Changed;

    internal void Resize(int width, int height)
    {
        if (width == Width && height == Height) return;
        Width = width;
        Height = height;
        Changed?.Invoke();
    }
}

/// <summary>The size of the game's picture, and how the interface fits into it.</summary>
public static class Screen
{
    /// <summary>The interface is this many units wide in every window; taller windows show more height.</summary>
    public const float InterfaceWidth = 320;

    public static int Width => World.Current.Screen.Width;
    public static int Height => World.Current.Screen.Height;
    /// <summary>The window is wider than high, though the picture in it never is.</summary>
    public static bool IsLandscape => World.Current.Screen.IsLandscape;
    /// <summary>Pixels of one interface unit.</summary>
    public static float Scale => Width / InterfaceWidth;
    public static float InterfaceHeight => Height / Scale;
    /// <summary>Dots an inch, as if the window were a phone 2.5 inches wide: drags are measured in inches.</summary>
    public static float Density => 129 * Scale;

    public static event Action? Changed
    {
        add => World.Current.Screen.Changed += value;
        remove => World.Current.Screen.Changed -= value;
    }
}

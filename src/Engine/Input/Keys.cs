namespace Figwick.Engine;

/// <summary>Keys by their place on an English keyboard, numbered as the window's library counts them.</summary>
public enum Key
{
    Space = 32, Comma = 44, Minus, Period, Slash,
    D0 = 48, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    Equals = 61,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    LeftBracket = 91, Backslash, RightBracket,
    /// <summary>Also the back key: it leaves a screen as a phone's does.</summary>
    Escape = 256,
    Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up, PageUp, PageDown, Home, End,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift = 340, LeftControl, LeftAlt, RightShift = 344, RightControl, RightAlt,
}

public static class Keys
{
    static InputState Input => World.Current.Input;

    /// <summary>Went down in this frame.</summary>
    public static bool Pressed(Key key) => Input.IsPressed(key);
    public static bool Held(Key key) => Input.IsHeld(key);
    /// <summary>Like <see cref="Pressed"/>, for cheats: only a developer's run answers.</summary>
    public static bool CheatPressed(Key key) => World.Current.Settings.AllowsCheats && Pressed(key);
    /// <summary>The text typed in this frame.</summary>
    public static string Typed => Input.Typed;
}

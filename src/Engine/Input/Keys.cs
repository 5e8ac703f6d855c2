namespace Figwick.Engine;

/// <summary>Keys by their place on an English keyboard, numbered as keyboards and the window's library count them.</summary>
public enum Key
{
    A = 4, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D1 = 30, D2, D3, D4, D5, D6, D7, D8, D9, D0,
    Enter = 40,
    /// <summary>Also the back key: it leaves a screen as a phone's does.</summary>
    Escape,
    Backspace, Tab, Space, Minus, Equals, LeftBracket, RightBracket, Backslash,
    Comma = 54, Period, Slash,
    F1 = 58, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Insert = 73, Home, PageUp, Delete, End, PageDown, Right, Left, Down, Up,
    Keypad1 = 89, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9, Keypad0,
    LeftControl = 224, LeftShift, LeftAlt, RightControl = 228, RightShift, RightAlt,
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

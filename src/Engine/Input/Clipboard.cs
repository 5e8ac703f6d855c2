namespace Figwick.Engine;

/// <summary>Takes texts to other programs, and brings theirs.</summary>
public static class Clipboard
{
    static readonly WorldValue<string> _text = new(static () => "");

    /// <summary>Without a window it is the game's alone.</summary>
    public static string Text
    {
        get => World.Current.ClipboardSource?.Invoke() ?? _text.Value;
        set
        {
            _text.Value = value;
            World.Current.ClipboardOwner?.Invoke(value);
        }
    }
}

namespace Figwick.Engine;

/// <summary>Takes texts to other programs.</summary>
public static class Clipboard
{
    static readonly WorldValue<string> _text = new(static () => "");

    /// <summary>What the game has put there last.</summary>
    public static string Text
    {
        get => _text.Value;
        set
        {
            _text.Value = value;
            World.Current.ClipboardOwner?.Invoke(value);
        }
    }
}

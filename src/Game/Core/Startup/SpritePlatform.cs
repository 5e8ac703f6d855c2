namespace Figwick.Core;

/// <summary>How fine the pictures are that the game asks for by name. The start-up chooses it by the size of the window.</summary>
public static class SpritePlatform
{
    static readonly WorldValue<string> _current = new(() => "1x");

    /// <summary>"1x", "2x" or "4x".</summary>
    public static string Current { get => _current.Value; set => _current.Value = value; }
}

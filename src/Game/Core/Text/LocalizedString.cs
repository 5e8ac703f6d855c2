namespace Figwick.Core;

/// <summary>A text that content names by key, with the words to show where there is no key.</summary>
public sealed class LocalizedString
{
    public string text { get; init; } = "";
    public string key { get; init; } = "";

    /// <summary>The key's text in the player's language; without a key the text as it stands.</summary>
    public string Translate(string sheets = Texts.InterfaceSheets) => Translate(key, text, sheets);

    /// <summary>For records that keep key and text in fields of their own.</summary>
    public static string Translate(string key, string text, string sheets = Texts.InterfaceSheets) =>
        key == "" ? text : Texts.Get(key, sheets);

    /// <summary>What to look up: the key, or without one the text itself.</summary>
    public override string ToString() => key == "" ? text : key;
}

namespace Figwick.Engine;

/// <summary>A web page that comes with the game.</summary>
public sealed class HtmlFile : Resource
{
    HtmlFile(string text) => Text = text;

    public string Text { get; }

    internal static HtmlFile? Load(string file) => File.Exists(file) ? new(File.ReadAllText(file)) : null;
}

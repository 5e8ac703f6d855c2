namespace Figwick.Engine;

/// <summary>
/// The first text of a run takes a fifth of a second: typefaces are read, layout and painting compiled. That happens on
/// another thread while the window opens, so that the first scene need not wait for it.
/// </summary>
static class FirstText
{
    static Task? _prepared;

    // The folder is sought on that thread as well: a world may run without any content, and mustn't fail for it.
    internal static void Prepare(WorldSettings settings) => _prepared ??= Background.Run(() =>
    {
        string contentFolder = settings.ContentFolder;
        string folder = Path.Combine(contentFolder, "Fonts");
        if (!Directory.Exists(folder)) return;
        var font = new Font(contentFolder) { Files = [.. Directory.GetFiles(folder, "*.?tf").Select(Path.GetFileName)!] };
        var layout = new TextLayout(MarkedText.Split("<size=20>A</size>1"), font, 16, null, 0, 1.2f, 0.5f);
        using var picture = new TextPicture();
        picture.Paint(layout, new TextStyle(), LetterStyles.Normal, Color.White, int.MaxValue, 1);
    });
}

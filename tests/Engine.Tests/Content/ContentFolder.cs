/*
 * Writes the given files into a temporary folder, opens a World over it, and on Dispose closes
 * that World before the folder is deleted.
 */
namespace Figwick.Engine.Tests;

/// <summary>A world of its own over a few files written by the test.</summary>
sealed class ContentFolder : IDisposable
{
    readonly string _root = Directory.CreateTempSubdirectory("figwick").FullName;

    public ContentFolder(params (string Path, string Text)[] files)
    {
        Directory.CreateDirectory(Path.Combine(_root, "content", "Scenes"));
        foreach ((string path, string text) in files) Write(path, text);
        World = new World(Settings);
    }

    public World World { get; }

    /// <summary>
    /// Each read builds new settings over the same folders, so a test can open a second World on
    /// the same data. Game names this assembly, where content finds classes such as Lamp and Panel.
    /// </summary>
    public WorldSettings Settings => new()
    {
        ContentFolder = Path.Combine(_root, "content"),
        DataFolder = Path.Combine(_root, "data"),
        Game = [typeof(ContentFolder).Assembly],
    };

    /// <summary>
    /// Warnings and lesser lines are left out, so a test that expects no errors still allows them.
    /// </summary>
    public IEnumerable<string> Errors => World.LogLines.Where(line => line.Level >= LogLevel.Error).Select(line => line.Text);

    public void Write(string path, string text)
    {
        string file = Path.Combine(_root, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(_root, recursive: true);
    }
}

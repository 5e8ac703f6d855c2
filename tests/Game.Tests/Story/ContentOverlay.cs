namespace Figwick.Game.Tests.Story;

/// <summary>A copy of the real content, with the files of a folder beside this file laid over it.</summary>
sealed class ContentOverlay : IDisposable
{
    /// <param name="without">Folders of the real content that are left out.</param>
    public ContentOverlay(string name, params string[] without)
    {
        string real = new WorldSettings().ContentFolder;
        Copy(real);
        foreach (string folder in without) Directory.Delete(Path.Combine(Folder, folder), recursive: true);
        OwnFiles = Copy(Path.Combine(real, "../tests/Game.Tests/Story", name));
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("figwick").FullName;
    public string[] OwnFiles { get; }

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    string[] Copy(string source)
    {
        string[] files =
            [.. Directory.GetFiles(source, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(source, file).Replace('\\', '/'))];
        foreach (string file in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(Folder, file))!);
            File.Copy(Path.Combine(source, file), Path.Combine(Folder, file), overwrite: true);
        }
        return files;
    }
}

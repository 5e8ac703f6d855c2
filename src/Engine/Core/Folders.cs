namespace Figwick.Engine;

public static class Folders
{
    /// <summary>The nearest "content" folder at or above the program: the checkout's while developing, else the one beside it.</summary>
    public static string FindContent()
    {
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            string content = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "Scenes"))) return content;
        }
        throw new DirectoryNotFoundException("The game's \"content\" folder is missing");
    }

    public static string UserData() =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Figwick");
}

using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Figwick.Engine;

public static class Folders
{
    /// <summary>Where saves and the like of the running game go.</summary>
    public static string Data => World.Current.Settings.DataFolder;

    /// <summary>
    /// The nearest "content" folder at or above the program: the checkout's while developing, else the one beside it. A program
    /// that was built outside the checkout is told by FIGWICK_CONTENT.
    /// </summary>
    internal static string FindContent()
    {
        if (Environment.GetEnvironmentVariable("FIGWICK_CONTENT") is { Length: > 0 } named)
            return IsContent(named) ? named : throw new StartFailure($"The game's content isn't in {named}, which FIGWICK_CONTENT names.");
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            string content = Path.Combine(at.FullName, "content");
            if (IsContent(content)) return content;
        }
        throw new StartFailure(
            "The game's folder \"content\" is neither beside nor above the program, and FIGWICK_CONTENT names no other.");

        static bool IsContent(string folder) => Directory.Exists(Path.Combine(folder, "Fonts"));
    }

    internal static string UserData()
    {
        const Environment.SpecialFolder OwnFiles = Environment.SpecialFolder.LocalApplicationData;
        return Path.Combine(Environment.GetFolderPath(OwnFiles, Environment.SpecialFolderOption.DoNotVerify), "Figwick");
    }

    /// <summary>
    /// Makes the data folder, and keeps other copies of the game out of it until the result is disposed. The system holds the
    /// lock, not the file, so it ends with the process however that ends. None where nothing can be written, or overwritten.
    /// </summary>
    /// <exception cref="StartFailure"/>
    public static IDisposable? Claim(string folder)
    {
        string lockFile = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            return File.Open(lockFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(lockFile))
        {
            const string Reason = "The game is running already, and two copies would overwrite each other's saves.";
            throw new StartFailure(Reason) { IsRunningAlready = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Directory.Exists(folder) ? null : throw new StartFailure($"The game can't make its folder for saves, {folder}.");
        }
    }

    /// <summary>Whatever happens meanwhile, the file holds either all of the old or all of the new.</summary>
    public static void ReplaceFile(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string half = path + ".new";
        using (FileStream file = File.Create(half))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(half, path, overwrite: true);
    }

    /// <summary>The folder's new and renamed files are on the disk when the call returns, where the system can promise that.</summary>
    public static void Flush(string folder)
    {
        // Only these systems can open a folder, and .NET itself opens none.
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsMacOS()) return;
        using var handle = new SafeFileHandle(OpenForReading(folder, 0), ownsHandle: true);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    [DllImport("libc", EntryPoint = "open")]
    static extern int OpenForReading(string path, int flags);
}

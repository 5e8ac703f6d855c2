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
    public static string FindContent()
    {
        if (Environment.GetEnvironmentVariable("FIGWICK_CONTENT") is { Length: > 0 } named) return named;
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            string content = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "Fonts"))) return content;
        }
        throw new DirectoryNotFoundException(
            "The game's folder \"content\" is neither beside nor above the program, and FIGWICK_CONTENT names no other");
    }

    public static string UserData()
    {
        const Environment.SpecialFolder OwnFiles = Environment.SpecialFolder.LocalApplicationData;
        return Path.Combine(Environment.GetFolderPath(OwnFiles, Environment.SpecialFolderOption.Create), "Figwick");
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

    /// <summary>Its new and renamed files are on the disk when the call returns, where the system can promise that.</summary>
    public static void Flush(string folder)
    {
        // Only some systems open folders, and .NET opens none.
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsMacOS()) return;
        using var handle = new SafeFileHandle(OpenForReading(folder, 0), ownsHandle: true);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    [DllImport("libc", EntryPoint = "open")]
    static extern int OpenForReading(string path, int flags);
}

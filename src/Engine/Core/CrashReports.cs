using System.Globalization;

namespace Figwick.Engine;

public sealed record CrashReport(DateTime Time, string Text);

/// <summary>A file in the data folder for each run that an exception has ended. They are sent nowhere.</summary>
public static class CrashReports
{
    const string FileName = "'crash-'yyyyMMdd'-'HHmmss'-'fff'.txt'";

    /// <summary>Oldest first.</summary>
    public static List<CrashReport> All => [.. ReadAll(FolderIn(Folders.Data)).OrderBy(static report => report.Time)];

    /// <summary>From now on, an exception that ends the process leaves a report, on whatever thread it is.</summary>
    public static void KeepIn(string dataFolder) =>
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Write(dataFolder, new(DateTime.Now, $"{crash.ExceptionObject}"));

    public static void Write(string dataFolder, CrashReport report)
    {
        try
        {
            string folder = Directory.CreateDirectory(FolderIn(dataFolder)).FullName;
            File.WriteAllText(Path.Combine(folder, report.Time.ToString(FileName, CultureInfo.InvariantCulture)), report.Text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The crash report can't be written: {error.Message}");
        }
    }

    static string FolderIn(string dataFolder) => Path.Combine(dataFolder, "crashes");

    static IEnumerable<CrashReport> ReadAll(string folder)
    {
        if (!Directory.Exists(folder)) yield break;
        foreach (string file in Directory.GetFiles(folder))
            if (DateTime.TryParseExact(Path.GetFileName(file), FileName, CultureInfo.InvariantCulture, default, out DateTime time))
                yield return new(time, File.ReadAllText(file));
    }
}

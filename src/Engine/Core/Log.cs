namespace Figwick.Engine;

public enum LogLevel { Info, Warning, Error, Exception }

public readonly record struct LogLine(LogLevel Level, string Text, string? About)
{
    public override string ToString() => About is null ? $"{Level}: {Text}" : $"{Level}: {Text} ({About})";
}

/// <summary>What the game says about itself. Errors always reach the console. The running world keeps all lines, for tests.</summary>
public static class Log
{
    const int MostLines = 5000;
    /// <summary>Real seconds for which the console isn't told of the same error again: most come back in each frame.</summary>
    const double QuietTime = 10;

    static readonly WorldValue<Dictionary<LogLine, double>> _quietUntil = new(() => []);

    public static event Action<LogLine>? Written
    {
        add => World.Current.LogWritten += value;
        remove => World.Current.LogWritten -= value;
    }

    public static IReadOnlyList<LogLine> Lines => World.Current.LogLines;

    public static void Info(string text, Destroyable? about = null) => Write(LogLevel.Info, text, about);
    public static void Warning(string text, Destroyable? about = null) => Write(LogLevel.Warning, text, about);
    public static void Error(string text, Destroyable? about = null) => Write(LogLevel.Error, text, about);
    public static void Exception(Exception error, Destroyable? about = null) => Write(LogLevel.Exception, error.ToString(), about);

    static void Write(LogLevel level, string text, Destroyable? about)
    {
        var line = new LogLine(level, text, PathOf(about));
        World? world = World.CurrentOrNone;
        if (level >= LogLevel.Error)
        {
            if (world is null || NoteIfNews(line)) Tell(Console.Error, line);
        }
        else if (world is null || world.EchoesLog) Tell(Console.Out, line);
        if (world is null) return;
        if (world.LogLines.Count >= MostLines) world.LogLines.RemoveRange(0, MostLines / 2);
        world.LogLines.Add(line);
        world.RaiseLogWritten(line);
    }

    static void Tell(TextWriter console, LogLine line)
    {
        try
        {
            console.WriteLine(line);
        }
        catch (IOException)
        {
            // Its terminal has been closed.
        }
    }

    static bool NoteIfNews(LogLine error)
    {
        Dictionary<LogLine, double> quietUntil = _quietUntil.Value;
        if (Time.RealNow < quietUntil.GetValueOrDefault(error)) return false;
        if (quietUntil.Count >= MostLines) quietUntil.Clear();
        quietUntil[error] = Time.RealNow + QuietTime;
        return true;
    }

    static string? PathOf(Destroyable? about) => about switch
    {
        SceneObject o => o.Path,
        Component c => $"{c.Object?.Path}:{c.GetType().Name}",
        _ => null,
    };
}

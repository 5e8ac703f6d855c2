namespace Figwick.Engine;

public enum LogLevel { Info, Warning, Error, Exception }

public readonly record struct LogLine(LogLevel Level, string Text, string? About)
{
    public override string ToString() => About is null ? $"{Level}: {Text}" : $"{Level}: {Text} ({About})";
}

/// <summary>What the game says about itself. The running world keeps the lines, so that tests can read them.</summary>
public static class Log
{
    const int MostLines = 5000;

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
        if (world is null || world.EchoesLog || level == LogLevel.Exception)
            (level >= LogLevel.Error ? Console.Error : Console.Out).WriteLine(line);
        if (world is null) return;
        if (world.LogLines.Count >= MostLines) world.LogLines.RemoveRange(0, MostLines / 2);
        world.LogLines.Add(line);
        world.RaiseLogWritten(line);
    }

    static string? PathOf(Destroyable? about) => about switch
    {
        SceneObject o => o.Path,
        Component c => $"{c.Object?.Path}:{c.GetType().Name}",
        _ => null,
    };
}

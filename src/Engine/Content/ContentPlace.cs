namespace Figwick.Engine;

/// <summary>Where an author wrote something.</summary>
/// <param name="File">Below content/, with its ending.</param>
public readonly record struct ContentPlace(string File, int Line)
{
    /// <summary>Logs a mistake in authored content. All that it doesn't concern still loads.</summary>
    public void Report(string mistake) => Log.Error($"{this}: {mistake}");

    public override string ToString() => $"{File}({Line})";
}

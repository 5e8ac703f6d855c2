namespace Figwick.Engine;

/// <summary>Where an author wrote something.</summary>
/// <param name="File">Below content/, with its ending.</param>
public readonly record struct ContentPlace(string File, int Line)
{
    /// <summary>A mistake in authored content, which costs what it concerns and no more.</summary>
    public void Report(string mistake) => Log.Error($"{this}: {mistake}");

    public override string ToString() => $"{File}({Line})";
}

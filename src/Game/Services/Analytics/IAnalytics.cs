namespace Figwick.Services;

/// <summary>What the game would tell whoever counts its players: that it runs, and that it rests. It has no other events.</summary>
public interface IAnalytics
{
    const string Version = "1.0.0";

    void Start(IReadOnlyDictionary<string, string> context);
    void Resume(IReadOnlyDictionary<string, string> context);
    void Pause();
}

/// <summary>The one that the game comes with: it tells nobody.</summary>
sealed class NoAnalytics : IAnalytics
{
    public void Start(IReadOnlyDictionary<string, string> context) { }
    public void Resume(IReadOnlyDictionary<string, string> context) { }
    public void Pause() { }
}

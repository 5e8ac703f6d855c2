namespace Figwick.City;

/// <summary>A little film that plays in the streets. Content starts it; the next one waits until it is over.</summary>
public abstract class CityScriptedSequence : Component
{
    static readonly WorldValue<List<CityScriptedSequence>> _activeSequences = new(static () => []);

    /// <summary>One waits for its turn, or plays.</summary>
    public static bool scriptedSequenceActive => _activeSequences.Value.Count > 0;

    public void StartSequence() { }

    protected abstract IEnumerator<Wait> Play();
}

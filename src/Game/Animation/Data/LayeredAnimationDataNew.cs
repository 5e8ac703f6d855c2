namespace Figwick.Animation;

/// <summary>All that one document holds.</summary>
public sealed class LayeredAnimationDataNew
{
    public LayeredCompositionNew composition = new();
    public readonly List<LayeredCompositionNew> usedCompositions = [];
    public float duration;
    public int totalFrames;
    public float frameDuration;

    public void AddComposition(LayeredCompositionNew comp) => usedCompositions.Add(comp);

    /// <summary>Among the nested ones only.</summary>
    public LayeredCompositionNew? GetCompositionById(int id) => usedCompositions.Find(comp => comp.id == id);
}

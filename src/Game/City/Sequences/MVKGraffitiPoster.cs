namespace Figwick.City;

/// <summary>Posters that get sprayed, one at a time.</summary>
public sealed class MVKGraffitiPoster : Component
{
    public AudioClip spraySFX;
    public List<PosterGroup> posters = [];

    /// <param name="refresh">It had been sprayed before this scene began, so there is nothing to hear.</param>
    public void EnableGraffiti(bool refresh) { }

    public sealed class PosterGroup
    {
        public SceneObject cleanPoster { get; init; }
        public SceneObject graffitiPoster { get; init; }
    }
}

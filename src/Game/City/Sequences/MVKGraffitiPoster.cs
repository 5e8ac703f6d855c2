namespace Figwick.City;

/// <summary>Posters that somebody sprays, one at a time.</summary>
public sealed class MVKGraffitiPoster : Component
{
    PosterGroup? _active;

    public AudioClip spraySFX;
    public List<PosterGroup> posters = [];

    /// <param name="refresh">It was sprayed before the scene began: there is nothing to hear.</param>
    public void EnableGraffiti(bool refresh)
    {
        Log.Info("Enable Graffiti...", this);
        if (_active is null) return;
        _active.cleanPoster.SetActive(false);
        _active.graffitiPoster.SetActive(true);
        if (!refresh) WXAudioManager.PlaySound(spraySFX);
    }

    protected override void OnCreated() => _active = posters.Find(static poster => poster.cleanPoster.ActiveInHierarchy);

    public sealed class PosterGroup
    {
        public SceneObject cleanPoster { get; init; }
        public SceneObject graffitiPoster { get; init; }
    }
}

namespace Figwick.City;

/// <summary>
/// Hides the city while the hero or the camera goes somewhere else in one cut. It takes every tap for as long as it is there, so whoever
/// makes one says <c>using</c>.
/// </summary>
public sealed class TravelCover(string prefab) : IDisposable
{
    public const string Bars = "Prefabs/GUI/LoadingScreenDummy", Whale = "Prefabs/GUI/LoadingScreenWhale";
    /// <summary>After this part of the opening animation the cover has left the screen.</summary>
    const float OutOfSight = 0.9f;

    readonly SceneObject _cover = Resources.Load<SceneObject>(prefab)!.Copy();

    Animator Animator => _cover.GetComponentBelow<Animator>()!;

    public Wait UntilClosed() => Wait.ForAnimationFinished(Animator, "intro");
    public Wait Open() => Wait.ForState(Animator, "outro", OutOfSight);

    public void Dispose() => _cover.Destroy();
}

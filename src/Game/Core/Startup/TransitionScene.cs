/*
 * When the scene starts, a routine looks up the pair of scenes that LoadingScreenCover names,
 * releases the sprite collections listed for that pair, waits for the end of the frame and has
 * Resources drop what is unused. Only then does it raise isDone. Nothing here lowers that flag
 * again, so it stays true until a caller sets it to false.
 */
namespace Figwick.Core;

/// <summary>The empty place between two scenes, where the memory of the one is given back before the next is loaded.</summary>
public sealed class TransitionScene : Component
{
    static readonly WorldValue<bool> _isDone = new();

    public TransitionSceneData[] transitionData = [];

    public static bool isDone { get => _isDone.Value; set => _isDone.Value = value; }

    protected override void OnStart() => StartRoutine(Unload());

    IEnumerator<Wait> Unload()
    {
        (string? from, string? to) = (LoadingScreenCover.prevScene, LoadingScreenCover.nextScene);
        // The first entry that matches both names wins; without one, the general cleanup and the
        // flag still follow.
        if (Array.Find(transitionData, data => data.prevScene == from && data.nextScene == to) is { } transition)
        {
            Log.Info($"Transition from {from} to {to}");
            foreach (SpriteCollection collection in transition.spriteCollectionToUnload) collection.Release();
        }
        yield return Wait.EndOfFrame;
        yield return Resources.ReleaseUnused();
        isDone = true;
    }

    public sealed class TransitionSceneData
    {
        public string prevScene { get; init; } = "";
        public string nextScene { get; init; } = "";
        public SpriteCollection[] spriteCollectionToUnload { get; init; } = [];
    }
}

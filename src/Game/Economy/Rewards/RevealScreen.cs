namespace Figwick.Economy;

/// <summary>
/// A screen from the pool that shows prizes one after the other, in any scene. It stands far off, before a camera of its own.
/// Only one of its kind is open at a time: what is offered meanwhile, or while it closes, is shown next.
/// </summary>
public abstract class RevealScreen<TScreen, TPrize> : Component, IPoolable where TScreen : RevealScreen<TScreen, TPrize>
{
    static readonly Living<TScreen> _instance = new();

    /// <summary>The open one. Callers wait until there is none.</summary>
    public static TScreen? Instance => _instance.Value;

    protected List<TPrize> rewardQueue { get; } = [];

    public void ResetObject() => _instance.Value = null;

    protected static void Offer(string prefabPath, float x, IEnumerable<TPrize> prizes)
    {
        if (Instance is { } open)
        {
            Log.Info($"An instance of {typeof(TScreen).Name} is already open, so adding the reward to the queue");
            open.AddToQueue(prizes);
        }
        else if (ObjectPool.GetObjectFromResource<TScreen>(prefabPath, new(x, 0, 0)) is { } screen)
        {
            _instance.Value = screen;
            screen.AddToQueue(prizes);
            screen.StartRoutine(screen.Run());
        }
    }

    protected virtual void AddToQueue(IEnumerable<TPrize> prizes) => rewardQueue.AddRange(prizes);

    protected virtual IEnumerator<Wait> Open()
    {
        yield break;
    }

    protected abstract IEnumerator<Wait> Reveal(TPrize prize);
    protected abstract IEnumerator<Wait> Close();

    IEnumerator<Wait> Run()
    {
        do
        {
            yield return StartRoutine(Open());
            while (rewardQueue.Count > 0) yield return StartRoutine(Reveal(rewardQueue.Shift()!));
            yield return StartRoutine(Close());
        }
        while (rewardQueue.Count > 0);
        // At once: until the end of the frame somebody could still add to a queue that nobody reads.
        ObjectPool.PoolObject(Object, instant: true);
    }
}

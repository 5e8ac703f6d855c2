/*
 * Place draws a boost from the pool and gives it its type, patrol and sprite. While enabled, the
 * boost listens for FlashSaleStarted, so a patrol stands still through the introduction and only
 * then begins Walk. PlayerCollected tells the hero the type, ends the walk and plays an animation,
 * after which the object goes back to the pool.
 */
namespace Figwick.Economy;

/// <summary>Lies in the streets during a flash sale, or patrols them, and makes the hero faster or slower for a while.</summary>
public sealed class FlashSaleBoostPickup : CityPickup
{
    public enum BoostType { Normal, Negative }

    Routine? _walk;

    public Animator animator;
    public SpriteRenderer sprite;

    public BoostType boostType { get; private set; }
    /// <summary>None for one that stays where it is.</summary>
    public Patrol? patrol { get; private set; }

    public static SceneObject Place(PathNode node, BoostType type, Patrol? patrol = null)
    {
        var boost = ObjectPool.GetObjectFromResource<FlashSaleBoostPickup>("Prefabs/FlashSale/FlashSale_Boost", node.Object.Position)!;
        // A pooled object may carry values from its last use, so each is set anew; a null patrol
        // clears an old one.
        boost.boostType = type;
        boost.patrol = patrol;
        boost.sprite.SpriteName = type == BoostType.Normal ? "gui_flashsale_boost" : "gui_flashsale_reverseboost";
        return boost.Object;
    }

    protected override void OnStart() => Object.GetComponentBelow<TransformLink>()!.LinkTo = CityController.instance!.cameraHolder;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        FlashSaleController.instance?.FlashSaleStarted += StartPatrol;
    }

    /// <summary>
    /// Without this, a boost reused from the pool would be subscribed twice and start two walks.
    /// </summary>
    protected override void OnDisabled() => FlashSaleController.instance?.FlashSaleStarted -= StartPatrol;

    protected override void PlayerCollected()
    {
        bool isFaster = boostType == BoostType.Normal;
        WXAudioManager.PlaySound(isFaster ? "Audio/SFX/sfx_flashsale_speedboost" : "Audio/SFX/sfx_flashsale_slowdown");
        CityController.instance!.cityCharacter.CollectedFlashSaleBoost(boostType);
        _walk?.Stop();
        StartRoutine(WaitForAnimationEnd(isFaster ? "FlashSale_Boost_Select" : "FlashSale_Boost_Select_negative"));
    }

    void StartPatrol()
    {
        // Off the path, Stops would begin at index -1, and a backward step would make that -2,
        // outside the array.
        if (patrol is { isOnPath: false }) Log.Error("Spawn Node not on Patrol Path! Stopping patrol.", this);
        else if (patrol is { path.Length: > 1 }) _walk = StartRoutine(Walk(patrol));
    }

    // A routine, because that ends by itself when the boost goes back to the pool.
    IEnumerator<Wait> Walk(Patrol way)
    {
        foreach (PathNode next in way.Stops())
        {
            Vector3 from = Object.Position, to = next.Object.Position;
            float seconds = Vector3.Distance(from, to) / way.speed, gone = 0;
            // Waiting before the test gives even a leg of zero length one frame; Stops never ends,
            // so nodes in one place would otherwise hang the game.
            do
            {
                yield return Wait.Frame;
                gone += Time.Delta;
                // At speed 2, a leg of 6 units takes 3 seconds; the last step lands exactly on the
                // node.
                Object.Position = gone < seconds ? Vector3.Lerp(from, to, gone / seconds) : to;
            }
            while (gone < seconds);
        }
    }

    IEnumerator<Wait> WaitForAnimationEnd(string state)
    {
        yield return Wait.ForState(animator, state, upTo: 0.99f);
        ObjectPool.PoolObject(Object);
    }
}

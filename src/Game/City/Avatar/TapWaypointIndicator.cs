/*
 * Init ties the mark to a hero and a node, and each late step then checks his way. Once he arrives
 * or turns elsewhere, the outro plays, and its closing event hands the object back to the pool.
 */
namespace Figwick.City;

/// <summary>Marks where a tap has sent the hero, until he is there or goes elsewhere.</summary>
public sealed class TapWaypointIndicator : Component
{
    const float ArrivalDistance = 0.4f;

    /// <summary>Whom it waits for; none once it is closing.</summary>
    CityCharacter? _cityCharacter;
    PathNode _targetNode;

    [MustSend("outroComplete", "tap_circle_outro")] public Animator animator;

    public void Init(CityCharacter newCityCharacter, PathNode newTargetNode)
    {
        _cityCharacter = newCityCharacter;
        _targetNode = newTargetNode;
        Object.Position = newTargetNode.Object.Position;
        CityController.instance?.viewDeobstructer?.AddTarget(Object);
    }

    public void HandleAnimationEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Text == "outroComplete") ObjectPool.PoolObject(Object);
    }

    protected override void OnLateStep()
    {
        CityCharacter? hero = _cityCharacter;
        if (!hero) return;
        // The target becomes his CurrentNode as soon as he starts the last step towards it, so the
        // distance must confirm that he is there.
        bool hasArrived = hero.CurrentNode == _targetNode && Vector3.Distance(hero.Object.Position, Object.Position) <= ArrivalDistance;
        if (hero.IsNodeOnPath(_targetNode) && !hasArrived) return;
        // Cleared first, so that later frames return early and don't restart the outro.
        _cityCharacter = null;
        animator.CrossFadePart("tap_circle_outro", 0.1f);
    }

    protected override void OnDisabled() => CityController.instance?.viewDeobstructer?.RemoveTarget(Object);
}

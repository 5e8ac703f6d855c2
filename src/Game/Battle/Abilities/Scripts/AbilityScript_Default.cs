/*
 * Turns the words of animation events into battle actions. HandleEventTriggered takes the caster's
 * events, where "hit" runs the overridable Hit and other words shake the camera, show reactions or
 * add objects, while events of the extras only switch a child on or off. Added objects are kept in
 * one list, from which CleanUp gives them back to the pool.
 */
namespace Figwick.Battle;

/// <summary>Plays the caster's animation, and lets the ability work when that says "hit".</summary>
public class AbilityScript_Default : AbilityScript
{
    readonly List<SceneObject> _addedObjects = [];

    protected virtual bool ShowsHitsInFlight => false;

    public override void CleanUp()
    {
        base.CleanUp();
        // The newest first, since it may be a child of an older one.
        for (int i = _addedObjects.Count - 1; i >= 0; i--) ObjectPool.PoolObject(_addedObjects[i]);
        _addedObjects.Clear();
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        (string what, string argument) = Split(evt);
        switch (what)
        {
            case "hit":
                Hit();
                if (argument == "shake") ShakeCamera(evt.Number);
                break;
            case "shake": ShakeCamera(evt.Number); break;
            case "addObject": Add(argument == "" ? caster.TakeBeside(evt.Template) : caster.TakeBeside(argument)); break;
            case "addObjectTo": AddTo(caster.Object.FindDescendant(argument), evt.Template); break;
            case "playHit" when ShowsHits: target.PlayHit(); break;
            case "playSmallHit" when ShowsHits: target.PlaySmallHit(); break;
        }
    }

    /// <summary>What the ability does at "hit".</summary>
    protected virtual void Hit() => ProcessAbility();

    protected override void HandleExtrasEventTriggered(AnimationEvent evt)
    {
        (string what, string child) = Split(evt);
        if (what is "enable" or "disable") FindExtra(child)?.SetActive(what == "enable");
    }

    /// <summary>
    /// A target with Flight shows no reaction unless a subclass turns ShowsHitsInFlight on. Only
    /// the two reaction words ask for this, so Hit runs either way.
    /// </summary>
    bool ShowsHits => ShowsHitsInFlight || !target.character!.HasStatusEffect<Flight>();

    void Add(SceneObject? added)
    {
        if (added is not null) _addedObjects.Add(added);
    }

    void AddTo(SceneObject? child, SceneObject? template)
    {
        // The child is checked first, so nothing is taken from the pool that would have no parent
        // and be missing from the list.
        if (child is null || ObjectPool.GetObject(template) is not { } added) return;
        added.SetParent(child);
        added.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        _addedObjects.Add(added);
    }
}

namespace Figwick.Engine;

/// <summary>A shape that taps and rays can hit.</summary>
public abstract class Collider : Component
{
    protected internal override void OnCreated() => World.Current.Colliders.Add(this);
}

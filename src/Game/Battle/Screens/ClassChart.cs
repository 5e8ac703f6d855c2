namespace Figwick.Battle;

/// <summary>Tells which class beats which. The pool lends it to whoever wants to show it.</summary>
public sealed class ClassChart : Component
{
    public void HandleOnCloseClick() => ObjectPool.PoolObject(Object);
}

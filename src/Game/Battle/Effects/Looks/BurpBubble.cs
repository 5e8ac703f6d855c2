namespace Figwick.Battle;

/// <summary>What is seen of a <see cref="ProtectionBubble"/>.</summary>
public sealed class BurpBubble : Component, IPoolable
{
    public Animator animator;
    /// <summary>Shrinks as time runs out.</summary>
    public SceneObject scaleGroup;
    /// <summary>What flies about when it pops.</summary>
    public SceneObject shreds;

    public void Wobble() => animator.Play("hit", 0);

    public void Pop()
    {
        ObjectPool.GetObject(shreds, scaleGroup.Position);
        ObjectPool.PoolObject(Object);
    }

    public void ResetObject() => scaleGroup.LocalScale = Vector3.One;
}

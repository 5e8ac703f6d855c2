namespace Figwick.Battle;

/// <summary>What is seen of a <see cref="ProtectionBubble"/>.</summary>
public sealed class BurpBubble : Component, IPoolable
{
    public Animator animator;
    /// <summary>Shrinks as time runs out.</summary>
    public SceneObject scaleGroup;

    public void Pop()
    {
        animator.Play("spawn", 0);
        ObjectPool.PoolObject(Object);
    }

    public void ResetObject() => scaleGroup.LocalScale = Vector3.One;
}

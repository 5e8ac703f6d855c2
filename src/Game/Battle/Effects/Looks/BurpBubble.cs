namespace Figwick.Battle;

/// <summary>What is seen of a <see cref="ProtectionBubble"/>.</summary>
public sealed class BurpBubble : Component, IPoolable
{
    /// <summary>Shrinks as time runs out.</summary>
    public SceneObject scaleGroup;

    public void ResetObject() => scaleGroup.LocalScale = Vector3.One;
}

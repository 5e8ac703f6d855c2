namespace Figwick.Battle;

/// <summary>Its animation carries a <see cref="TossObject"/> across the arena, from the moment that it wakes up.</summary>
public sealed class ObjectTosser : Component
{
    public SceneObject objectContainer;
}

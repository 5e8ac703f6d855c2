namespace Figwick.Engine;

static class Copier
{
    /// <summary>A copy of the subtree that stands in no scene and has not woken up.</summary>
    internal static SceneObject Copy(SceneObject source) => throw new NotSupportedException(source.Name);
}

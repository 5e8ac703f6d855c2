namespace Figwick.Engine;

/// <summary>A component that makes objects out of a short description, or moves those of others, while its scene is loaded.</summary>
public interface ISceneBuilder
{
    /// <summary>All that was written is there and filled in, and nothing has woken up. What is made below it sleeps too.</summary>
    /// <param name="withScenery">False where nobody looks, as in most tests: what is only seen may be left out.</param>
    void Build(IReadOnlyList<SceneObject> scene, bool withScenery);
}

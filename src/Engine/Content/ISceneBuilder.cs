namespace Figwick.Engine;

/// <summary>A component that makes objects out of a short description, or moves those of others, while its scene is loaded.</summary>
public interface ISceneBuilder
{
    /// <summary>
    /// Called when all that the files describe is there and filled in, but nothing has woken up yet. What the builder makes sleeps too.
    /// </summary>
    /// <param name="withScenery">False where nobody looks, as in most tests: what is only seen may be left out.</param>
    void Build(IReadOnlyList<SceneObject> scene, bool withScenery);
}

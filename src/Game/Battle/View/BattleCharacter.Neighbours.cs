namespace Figwick.Battle;

// What figures bring into the arena: it appears where they stand, and looks their way.
public sealed partial class BattleCharacter
{
    /// <summary>None when there is no such prefab.</summary>
    public SceneObject? TakeBeside(string path) => Mirror(ObjectPool.GetObjectFromResource(path, model.Position));
    public SceneObject? TakeBeside(SceneObject? template) => Mirror(ObjectPool.GetObject(template, model.Position));
    public T? TakeBeside<T>(string path) where T : Component => TakeBeside(path)?.GetComponent<T>();

    /// <summary>
    /// Called by animations that bring things into the arena without the help of a script. The event names the prefab, which must go back
    /// to the pool by itself.
    /// </summary>
    public void ShowBeside(AnimationEvent evt) => TakeBeside(evt.Template);

    /// <summary>For a prefab that is laid out like the figure's own, from the middle of the arena.</summary>
    public SceneObject? TakeAround(string path) => Mirror(ObjectPool.GetObjectFromResource(path));

    SceneObject? Mirror(SceneObject? taken)
    {
        taken?.LocalScale = Object.LocalScale;
        return taken;
    }
}

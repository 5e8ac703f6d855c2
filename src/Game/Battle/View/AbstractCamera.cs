namespace Figwick.Battle;

/// <summary>Shows another world behind a shot, in place of the arena.</summary>
public sealed class AbstractCamera : Component
{
    static readonly WorldValue<AbstractCamera?> _instance = new();

    public static AbstractCamera? instance => _instance.Value;

    /// <param name="background">A prefab.</param>
    public void Show(SceneObject background) { }
    public void Hide() { }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnDestroyed()
    {
        if (instance == this) _instance.Value = null;
    }
}

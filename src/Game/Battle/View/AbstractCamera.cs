namespace Figwick.Battle;

/// <summary>Shows another world behind a shot, in place of the arena.</summary>
public sealed class AbstractCamera : Component
{
    static readonly Living<AbstractCamera> _instance = new();

    public static AbstractCamera? instance => _instance.Value;

    /// <param name="background">A prefab.</param>
    public void Show(SceneObject background) { }
    public void Hide() { }

    protected override void OnCreated() => _instance.Value = this;
}

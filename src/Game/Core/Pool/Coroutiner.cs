namespace Figwick.Core;

/// <summary>Runs the routines of objects that may go to sleep before they are through.</summary>
public sealed class Coroutiner : Component
{
    static readonly Living<Coroutiner> _instance = new();

    public static Coroutiner instance =>
        _instance.Value ??= new SceneObject("Coroutiner").AddComponent<Coroutiner>();

    protected override void OnCreated() => Object.KeepAcrossScenes();
}

namespace Figwick.Spare;

/// <summary>Keeps its object when the scene changes.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreated() => Object.KeepAcrossScenes();
}

namespace Figwick.Ui;

/// <summary>Its object exists only in a developer's run.</summary>
public sealed class DebugEditorOnly : Component
{
    protected override void OnCreated()
    {
        if (!World.Current.Settings.AllowsCheats) Object.Destroy();
    }
}

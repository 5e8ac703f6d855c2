namespace Figwick.Engine;

/// <summary>Shows the layers of its mask, from where its object stands and looks.</summary>
public sealed partial class Camera : Component
{
    protected internal override void OnCreated() => World.Current.Cameras.Add(this);
}

namespace Figwick.Core;

/// <param name="startAtNodeNamed">Where the next city begins; empty for its own start.</param>
public sealed class ExitCityEvent(string destSceneName, string startAtNodeNamed, bool startFacingRight) : GameEvent
{
    public string destSceneName { get; } = destSceneName;
    public string startAtNodeNamed { get; } = startAtNodeNamed;
    public bool startFacingRight { get; } = startFacingRight;
}

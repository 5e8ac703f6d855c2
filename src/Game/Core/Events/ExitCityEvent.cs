namespace Figwick.Core;

/// <param name="startAtNodeNamed">Where the next city begins; empty for its own start.</param>
/// <param name="film">The film that shows the journey, by its name in Videos; empty for none.</param>
public sealed class ExitCityEvent(string destSceneName, string startAtNodeNamed, bool startFacingRight, string film = "") : GameEvent
{
    public string destSceneName { get; } = destSceneName;
    public string startAtNodeNamed { get; } = startAtNodeNamed;
    public bool startFacingRight { get; } = startFacingRight;
    public string film { get; } = film;
}

namespace Figwick.Core;

/// <param name="startAtNodeNamed">Where the next city begins; empty for its own start.</param>
/// <param name="film">What is seen of the way, by the name of a film in Videos; empty for nothing.</param>
public sealed class ExitCityEvent(string destSceneName, string startAtNodeNamed, bool startFacingRight, string film = "") : GameEvent
{
    public string destSceneName { get; } = destSceneName;
    public string startAtNodeNamed { get; } = startAtNodeNamed;
    public bool startFacingRight { get; } = startFacingRight;
    public string film { get; } = film;
}

namespace Figwick.Battle;

/// <summary>
/// The computer's hand on a meter. It plays whichever side its meter belongs to, with nothing but the controls that a player
/// has.
/// </summary>
public partial class PlayerAI : Component
{
    /// <summary>While it is off, it neither decides nor does its time run.</summary>
    [NotContent]
    public bool isEnabled { get; set; } = true;
}

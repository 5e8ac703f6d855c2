namespace Figwick.Battle;

/// <summary>How fast the chosen team is, against how strong.</summary>
public sealed class BarSpeedGUI : Component
{
    /// <summary>From 0 to 10; -1 without a team.</summary>
    [NotContent]
    public int speedLevel { get; set; } = -1;
}

namespace Figwick.Modes;

public enum TournamentTofuType { SingleHeal, TeamHeal, Revive, Spicy }

/// <summary>How likely a kind of tofu is in a box, and how strong. Both ends of the range can be drawn.</summary>
public sealed class TournamentTofuData
{
    public int weight { get; init; } = 50;
    public int minValue { get; init; } = 5;
    public int maxValue { get; init; } = 10;
}

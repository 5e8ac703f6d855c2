namespace Figwick.Versus;

/// <summary>One of the two in a room.</summary>
public sealed class PV2NetPlayer
{
    public event Action? Ready { add { } remove { } }

    public string PlayerName { get; init; } = "";
    public string PortraitSpriteName { get; init; } = "";
    public int SkillRating { get; init; }
    public int Rank { get; init; }
    /// <summary>The figures chosen for the battle; empty until they are.</summary>
    public List<Character> Team { get; init; } = [];
    public int AccessoryUid { get; init; } = -1;

    /// <summary>Decides what must be decided once.</summary>
    public bool IsMasterClient { get; init; }
    public bool IsPlayingAction { get; init; }
    public bool battleReady { get; init; }
    public bool battleLoaded { get; init; }
}

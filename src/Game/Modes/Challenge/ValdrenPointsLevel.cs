using static Figwick.Modes.ValdrenPointsLevelUpRewardType;

namespace Figwick.Modes;

public enum ValdrenPointsLevelUpRewardType { None, Figure, Modchip, Coins }

/// <summary>The ranks of the challenge mode.</summary>
public sealed class ValdrenPointsLevel : Resource
{
    public List<ValdrenPointsLevelData> levels { get; init; } = [];
}

/// <summary>Neighbouring levels of the challenge mode that are alike.</summary>
public sealed class ValdrenPointsLevelData
{
    // The first level and the last.
    public int low { get; init; }
    public int high { get; init; }
    /// <summary>Points that fill the meter once.</summary>
    public int amount { get; init; } = 10;
    /// <summary>A new rank begins here.</summary>
    public bool newRank { get; init; }
    public string? rankNameKey { get; init; }
    public string? rankBadgeSprite { get; init; }
    public List<ValdrenPointsLevelReward> rewards { get; init; } = [];
    public Conversation? conversation { get; init; }
}

public sealed class ValdrenPointsLevelReward
{
    public ValdrenPointsLevelUpRewardType rewardType { get; init; }
    public CharacterRewardData characterReward { get; init; } = new();
    [ReadBy(Modchip), NameOf(Named.Chip)] public int modchipUID { get; init; } = -1;
    [ReadBy(Coins)] public int coins { get; init; }
}

using static Figwick.Versus.MorvaskPortraitUnlock.UnlockCondition;

namespace Figwick.Versus;

/// <summary>What versus battles are worth, and what the player can be called and look like there.</summary>
public sealed class MorvaskSettings : Resource
{
    const string NumberPlate = "portrait_numberplate_";

    public int coinRewardWin { get; init; }
    public int coinRewardLoss { get; init; }
    public int winXP { get; init; }
    public int lossXP { get; init; }
    /// <summary>On top, for beating a person.</summary>
    public int humanWinXP { get; init; }
    public int winStreakXP { get; init; }
    public int maxWinStreak { get; init; }
    public int winSkillRating { get; init; }
    public int lossSkillRating { get; init; }
    public int minSkillRating { get; init; }
    public int maxSkillRating { get; init; } = 5000;
    /// <summary>How likely each stat is to grow when a figure of the computer's rises a level.</summary>
    public StatWeights cpuStatDecisionWeights { get; init; }
    /// <summary>How many times more a figure of the computer's gets the last level's reward if it can't rise any further.</summary>
    public int overLevel { get; init; }
    public List<MorvaskTriggeredConvo> conversations { get; init; } = [];
    public List<MorvaskPortraitUnlock> portraitUnlocks { get; init; } = [];
    public List<MorvaskBorderUnlock> borderUnlocks { get; init; } = [];
    // A name has one of each.
    public List<string> namePart1Options { get; init; } = [];
    public List<string> namePart2Options { get; init; } = [];
    public List<string> namePart3Options { get; init; } = [];

    public string GetRandomPortraitSprite() => portraitUnlocks.GetRandomItem()!.portraitSprite;

    public string GenerateRandomPlayerName() =>
        $"{namePart1Options.GetRandomItem()}{namePart2Options.GetRandomItem()}{namePart3Options.GetRandomItem()}";

    public bool CanMakeName(string name) => namePart1Options.Exists(first => name.StartsWith(first, StringComparison.Ordinal)
        && namePart2Options.Exists(second => name.AsSpan(first.Length).StartsWith(second)
            && namePart3Options.Contains(name[(first.Length + second.Length)..])));

    /// <summary>What surrounds a portrait at that versus level.</summary>
    public string GetBorderSpriteForRank(int rank)
    {
        List<MorvaskBorderUnlock> rising = [.. borderUnlocks.OrderBy(static border => border.level)];
        return (rising.FindLast(border => border.level <= rank) ?? rising.FirstOrDefault())?.borderSprite ?? "";
    }

    public string GetNumberPlateSpriteForRank(int rank)
    {
        string border = GetBorderSpriteForRank(rank);
        // The finest gold has a plate of its own.
        return NumberPlate + (new[] { "gold05", "gold", "silver" }.FirstOrDefault(border.Contains) ?? "bronze");
    }
}

/// <summary>Heard once, as soon as the player has that versus level.</summary>
public sealed class MorvaskTriggeredConvo
{
    public Conversation convo { get; init; }
    public int requiredPvpRank { get; init; }
    /// <summary>Under this number saves remember it.</summary>
    public int id { get; init; }
}

public sealed class MorvaskPortraitUnlock
{
    /// <summary>Saves and other players know the portrait by this name.</summary>
    public string portraitSprite { get; init; } = "";
    public UnlockCondition unlockCondition { get; init; }
    [ReadBy(Gold, LevelAndGold)] public int goldCost { get; init; }
    [ReadBy(Level, LevelAndGold)] public int requiredLevel { get; init; }

    public enum UnlockCondition { None, Gold, Level, LevelAndGold }
}

public sealed class MorvaskBorderUnlock
{
    public string borderSprite { get; init; } = "";
    /// <summary>The versus level from which it is worn.</summary>
    public int level { get; init; }
}

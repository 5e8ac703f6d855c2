namespace Figwick.Versus;

/// <summary>The emotes on offer, the lowest of the shelf first, and how many of them an opponent has to bear.</summary>
public sealed class EmoteDatabase : Resource
{
    /// <summary>So many emotes in a row shut the shelf for a while.</summary>
    public int maxSpamUses { get; init; } = 4;
    /// <summary>Seconds without an emote after which one of them is forgiven.</summary>
    public float spamDelay { get; init; } = 5;
    public List<EmoteDefinition> emoteDefinitions { get; init; } = [];

    public EmoteDefinition? Find(EmoteType type) => emoteDefinitions.Find(definition => definition.emote == type);
}

public sealed class EmoteDefinition
{
    [Key(HasAll = true)] public EmoteType emote { get; init; }
    [Needed] public string spriteName { get; init; } = "";
    [Needed] public string sfxPath { get; init; } = "";
    /// <summary>What the picture does in its bubble; empty for nothing.</summary>
    [StateName] public string bubbleAnimation { get; init; } = "";
}

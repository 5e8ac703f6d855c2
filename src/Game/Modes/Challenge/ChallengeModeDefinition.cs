namespace Figwick.Modes;

/// <summary>A rule that changes how a battle is played.</summary>
public sealed class ChallengeModeDefinition
{
    /// <summary>Tournaments name the rule by it, and so does the save.</summary>
    public int uid { get; init; } = -1;
    [Key(HasAll = true)] public ChallengeModeType challengeModeType { get; init; }
    /// <summary>The wheel knows the rule by its icon, so no two may share one.</summary>
    [Needed] public string challengeModeSprite { get; init; } = "";
    [Needed] public string challengeModeNameKey { get; init; } = "";
    [Needed] public string challengeModeDescriptionKey { get; init; } = "";
    /// <summary>The wheel may offer it.</summary>
    public bool isAvailable { get; init; }
    /// <summary>After the wheel has stopped on this rule, so many further spins do without it.</summary>
    public int minChallengesBetween { get; init; } = 1;
    /// <summary>Behind the hub's hard door.</summary>
    public ChallengeModeValues hardModeValues { get; init; } = new();
    /// <summary>Everywhere else.</summary>
    public ChallengeModeValues easyModeValues { get; init; } = new();

    public Sprite icon => Sprite.Parse(challengeModeSprite);
}

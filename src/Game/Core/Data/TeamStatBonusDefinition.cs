namespace Figwick.Core;

/// <summary>Figures that belong together, and what it is worth to field them together.</summary>
public sealed class TeamStatBonusDefinition
{
    public int uid { get; init; } = -1;
    public string teamName { get; init; } = "";
    public string teamNameKey { get; init; } = "";
    public string teamBackingSpriteName { get; init; } = "";
    [NameOf(Named.Figure)] public List<int> characterUIDS { get; init; } = [];
    public CharacterStatType statType { get; init; }
    /// <summary>For two of them.</summary>
    public int statBonus1 { get; init; } = 2;
    /// <summary>For three or more.</summary>
    public int statBonus2 { get; init; } = 5;
    public Color fontFaceColor { get; init; } = Color.White;
    public Color fontOutlineColor { get; init; } = Color.Black;
    /// <summary>Decides between bonuses that equally many figures earn.</summary>
    public int priority { get; init; }
}

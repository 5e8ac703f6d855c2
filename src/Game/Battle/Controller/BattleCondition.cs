namespace Figwick.Battle;

/// <summary>
/// What a team must be like. Most kinds count figures and compare the count with <see cref="intValue1"/>. Saved with daily
/// missions: the fields in this order, under these names.
/// </summary>
public sealed class BattleCondition
{
    ConditionType _conditionType;
    int _intValue1;
    int _intValue2;
    string? _stringValue1;
    Comparison _comparison1;
    Comparison _comparison2;
    IsOrNot _isOrNot1;

    public ConditionType conditionType { get => _conditionType; set => _conditionType = value; }
    /// <summary>The count, or the accessory's uid.</summary>
    public int intValue1 { get => _intValue1; set => _intValue1 = value; }
    /// <summary>What each figure is measured by: kind, level, shiny rank or class.</summary>
    public int intValue2 { get => _intValue2; set => _intValue2 = value; }
    public string? stringValue1 { get => _stringValue1; set => _stringValue1 = value; }
    public Comparison comparison1 { get => _comparison1; set => _comparison1 = value; }
    /// <summary>Between a figure's level or rank and <see cref="intValue2"/>.</summary>
    public Comparison comparison2 { get => _comparison2; set => _comparison2 = value; }
    public IsOrNot isOrNot1 { get => _isOrNot1; set => _isOrNot1 = value; }

    /// <param name="battle">None as long as the player can't have chosen an accessory. A condition about accessories then counts as
    /// met.</param>
    public bool IsMet(List<Character> figures, BattleDefinition? battle) => conditionType switch
    {
        ConditionType.Accessory when battle is null => true,
        ConditionType.Accessory => isOrNot1 == IsOrNot.Is ? battle.accessoryUID == intValue1 : battle.accessoryUID != intValue1,
        ConditionType.TeamSize => ComparisonUtil.IsComparisonValid(Player.instance.activeTeam.Count, comparison1, intValue1),
        _ => ComparisonUtil.IsComparisonValid(figures.Count(IsMetBy), comparison1, intValue1),
    };

    /// <summary>Whether a figure counts. Where figures make no difference, each does.</summary>
    public bool IsMetBy(Character figure) => conditionType switch
    {
        ConditionType.FigureName => figure.characterDefinition.uid == intValue2,
        ConditionType.FigureTags => figure.characterDefinition.tags.Contains(stringValue1 ?? ""),
        ConditionType.FigureLevel => ComparisonUtil.IsComparisonValid(figure.level, comparison2, intValue2),
        ConditionType.FigureShinyRank => ComparisonUtil.IsComparisonValid(figure.shinyRank, comparison2, intValue2),
        ConditionType.FigureClass => (int)figure.characterClass == intValue2,
        ConditionType.FigureRepainted => figure.repaintColorID > 0,
        _ => true,
    };

    public BattleCondition Copy() => (BattleCondition)MemberwiseClone();

    public enum ConditionType
    {
        FigureName, FigureTags, FigureLevel, FigureShinyRank, Accessory, TeamSize, FigureClass, FigureRepainted,
    }
}

namespace Figwick.City;

public enum NPCBattleConditionType { MinLevel, GoldAbility, Character, IsVillainFigure, Is80sFigure, CharacterType }

/// <summary>What a figure must be like for somebody in the city to fight it.</summary>
public sealed class NPCBattleCondition
{
    public NPCBattleConditionType type { get; init; }
    /// <summary>The least level or shiny rank.</summary>
    public int amount { get; init; }
    /// <summary>The figure that it must be.</summary>
    [NameOf(Named.Figure)] public int uid { get; init; } = -1;
    public string tag { get; init; } = "";

    public NPCBattleCondition() { }

    public NPCBattleCondition(NPCBattleConditionType type, int amount, int uid, string tag)
    {
        this.type = type;
        this.amount = amount;
        this.uid = uid;
        this.tag = tag;
    }

    public bool IsMetBy(Character character) => type switch
    {
        NPCBattleConditionType.MinLevel => character.level >= amount,
        NPCBattleConditionType.GoldAbility => character.shinyRank >= amount,
        NPCBattleConditionType.Character => GameManager.instance.characterDatabase.GetCharacter(uid) is { } wanted
            && character.characterDefinition.characterName.Contains(wanted.characterName, StringComparison.OrdinalIgnoreCase),
        NPCBattleConditionType.IsVillainFigure => character.characterDefinition.isVillainFigure,
        NPCBattleConditionType.Is80sFigure => character.characterDefinition.is80sFigure,
        _ => false,
    };
}

namespace Figwick.Modes;

public enum TournamentRoundType { Battle, Tofu }

/// <summary>A rung of a tournament's ladder: a battle, or a box of tofu.</summary>
public sealed class TournamentRound
{
    public TournamentRoundType type { get; init; }
    /// <summary>The uid of the opponent among the people of the cities.</summary>
    [NameOf(Named.Person)] public int opponentNPCIndex { get; init; }
    public List<TournamentRoundFigureData> figures { get; init; } = [];
    public int xpReward { get; init; }
    /// <summary>0 pays what every battle does.</summary>
    public int coinReward { get; init; }
    /// <summary>The battle has a rule, which is drawn from those below. The rule decides on coins and experience as well.</summary>
    public bool challengesOn { get; init; }
    /// <summary>The uids of the rules of which one is drawn.</summary>
    [NameOf(Named.Rule)] public List<int> challengesIncluded { get; init; } = [];
    public Conversation? preBattleConversation { get; init; }
    /// <summary>Empty for the music of all tournament battles.</summary>
    public string battleThemePath { get; init; } = "";
    public PlayerAIType playerAIType { get; init; }
    [NameOf(Named.Accessory)] public int accessoryUID { get; init; } = -1;
    /// <summary>A row for each <see cref="TournamentTofuType"/>, in their order. Kinds beyond the last row aren't drawn.</summary>
    public List<TournamentTofuData> tofuData { get; init; } = [];

    public NPCDefinition? opponent => GameManager.instance.npcDatabase.GetNPCDef(opponentNPCIndex);
    public List<ChallengeModeDefinition?> possibleRules =>
        challengesOn ? GameManager.instance.challengeModeDatabase.GetItems(challengesIncluded) : [];

    public List<Character> MakeTeam() =>
        [.. figures.Select((figure, place) => new Character(place, figure.WithStats(SeedFor(figure, place))))];

    /// <summary>None when the table has nothing to offer.</summary>
    public (TournamentTofuType type, int amount)? DrawTofu(bool mayRevive)
    {
        if (OfferedTofu(mayRevive).PickByWeight(row => row.weight) is not { } drawn) return null;
        return (KindOf(drawn), Random.Range(drawn.minValue, drawn.maxValue + 1));
    }

    internal List<TournamentTofuData> OfferedTofu(bool mayRevive) =>
        tofuData.FindAll(row => row.weight > 0 && (mayRevive || KindOf(row) != TournamentTofuType.Revive));

    TournamentTofuType KindOf(TournamentTofuData row) => (TournamentTofuType)tofuData.IndexOf(row);

    int SeedFor(TournamentRoundFigureData figure, int place) =>
        ((opponentNPCIndex * 8 + place) * 256 + figure.characterUID) * 32 + figure.level;
}

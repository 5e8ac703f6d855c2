namespace Figwick.City;

public sealed class CityEntityStateNPC : CityEntityState
{
    /// <summary>Another look than the usual one.</summary>
    public string prefabPathOverride { get; init; } = "";
    /// <summary>Begins whenever the state is entered, and so at each load of the scene: let a later state follow it.</summary>
    public Conversation? immediateConversation { get; init; }
    public Conversation? mainConversation { get; init; }
    /// <summary>
    /// Said when the menu opens in which the player chooses what to do. The main conversation waits there for its button.
    /// </summary>
    public Conversation? greetingConversation { get; init; }
    public Conversation? preBattleConversation { get; init; }
    public Conversation? defeatedConversation { get; init; }
    public BattleConfiguration battleConfig { get; init; } = new();
    public BattleRequirements battleRequirements { get; init; } = new();
    public NPCSpawnGroupConfig npcSpawnGroupConfig { get; init; } = new();

    public bool hasFigures => battleConfig.figures.Length > 0;

    /// <summary>What the player's party must be like for a battle.</summary>
    public sealed class BattleRequirements
    {
        public NPCBattleCondition[] conditions { get; init; } = [];
        /// <summary>Figures that fall short may not take part in the battle either.</summary>
        public bool extendIntoBattle { get; init; }
        /// <summary>What a party hears that falls short.</summary>
        public Conversation? conversation { get; init; }

        public bool useRequirements => conditions.Length > 0;
    }

    /// <summary>Keeps somebody where one spawn group has them, whichever group is out.</summary>
    public sealed class NPCSpawnGroupConfig
    {
        public int spawnGroupOverrideIndex { get; init; } = -1;

        public bool overrideSpawnManager => spawnGroupOverrideIndex >= 0;
    }
}

namespace Figwick.City;

public sealed class CityEntityStateBuilding : CityEntityState
{
    public CityBuildingOverrideSettings overrideSettings { get; init; } = new();
    public CityEntityInteractConfig interactConfig { get; init; } = new();

    /// <summary>What isn't written stays as the building itself has it.</summary>
    public sealed class CityBuildingOverrideSettings
    {
        public bool? isOpenOverride { get; init; }
        public CityShopSign.State? signStateOverride { get; init; }
    }
}

public enum CityEntityInteractType { None, StartConversation, OpenShop, LoadScene, EngineEvent, StartTournament, Teleport }

/// <summary>What happens when the hero comes to a door. Each type reads only its own fields.</summary>
public sealed class CityEntityInteractConfig
{
    public CityEntityInteractType type { get; init; }
    public Conversation? conversation { get; init; }
    [NameOf(Named.Shop)] public int shopUID { get; init; }
    public ShopInventory? shopInventoryOverride { get; init; }
    public string sceneName { get; init; } = "";
    /// <summary>Where the hero stands in that scene.</summary>
    public string pathNodeName { get; init; } = "";
    public Call[] engineEvent { get; init; } = [];
    public TournamentDefinition? tournament { get; init; }
    /// <summary>Where a teleport leads.</summary>
    public PathNode? pathNode { get; init; }
    public string teleportSound { get; init; } = "";
}

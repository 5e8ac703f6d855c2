using static Figwick.City.CityEntityInteractType;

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
    [ReadBy(StartConversation)] public Conversation? conversation { get; init; }
    [ReadBy(OpenShop), NameOf(Named.Shop)] public int shopUID { get; init; } = -1;
    [ReadBy(OpenShop, IsOptional = true)] public ShopInventory? shopInventoryOverride { get; init; }
    [ReadBy(LoadScene)] public string sceneName { get; init; } = "";
    /// <summary>Where the hero stands in that scene.</summary>
    [ReadBy(LoadScene, IsOptional = true)] public string pathNodeName { get; init; } = "";
    [ReadBy(EngineEvent)] public Call[] engineEvent { get; init; } = [];
    [ReadBy(StartTournament)] public TournamentDefinition? tournament { get; init; }
    /// <summary>Where a teleport leads.</summary>
    [ReadBy(Teleport)] public PathNode? pathNode { get; init; }
    [ReadBy(Teleport, IsOptional = true)] public string teleportSound { get; init; } = "";
}

namespace Figwick.Economy;

/// <summary>Holds a city's <see cref="FlashSaleSetup"/>s, and lays one of them out for each sale.</summary>
public sealed class FlashSaleSetupManager : Component
{
    static readonly Living<FlashSaleSetupManager> _instance = new();

    public static FlashSaleSetupManager? instance => _instance.Value;

    public List<FlashSaleSetup> AllSetups => field ??= Object.GetComponentsBelow<FlashSaleSetup>(inactiveToo: true);

    /// <summary>Adds what it places to the lists. False when there is no setup that the hero can reach all of.</summary>
    public bool CreateRandomSaleSetup(List<SceneObject> boostObjs, List<SceneObject> ticketObjs)
    {
        HashSet<PathNode> reachable = [.. CityController.instance!.cityCharacter.GetReachableNodes()];
        List<FlashSaleSetup> candidates =
            AllSetups.FindAll(setup => setup.FlashSaleObjs.TrueForAll(one => reachable.Contains(one.spawnNode)));
        if (candidates.GetRandomItem() is not { } chosen) return false;
        foreach (FlashSaleSetupObj one in chosen.FlashSaleObjs) (one is BoostSetupObj ? boostObjs : ticketObjs).Add(one.Place());
        return true;
    }

    protected override void OnCreated() => _instance.Value = this;
}

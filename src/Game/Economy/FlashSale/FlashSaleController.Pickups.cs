namespace Figwick.Economy;

// What lies in the streets: one of the city's setups, or else whatever chance strews.
public sealed partial class FlashSaleController
{
    /// <summary>Nothing is strewn this near to the hero.</summary>
    const float Clearance = 2;

    readonly List<SceneObject> _ticketObjs = [], _boostObjs = [];

    void PlacePickups()
    {
        bool hasSetup = !Settings.useRandomItemSetups
            && FlashSaleSetupManager.instance?.CreateRandomSaleSetup(_boostObjs, _ticketObjs) == true;
        if (!hasSetup) SetUpFlashSaleObjs();
    }

    void SetUpFlashSaleObjs()
    {
        List<FlashSaleTicketsToAddOnMission> extras =
            Settings.ticketsToAddOnMission.FindAll(row => Player.instance.HasMissionCompleted(row.missionUID));
        int tickets = Settings.numTicketsOnMap + extras.Sum(row => row.ticketsToAdd);
        int boosts = Settings.numBoostsOnMap + extras.Sum(row => row.boostsToAdd);
        List<PathNode> free =
            Hero.GetReachableNodes().FindAll(node => Vector3.Distance(node.Object.Position, Hero.Object.Position) > Clearance);

        Log.Info($"Creating {tickets} tickets for Flash Sale");
        foreach (PathNode node in PickFrom(free, tickets)) _ticketObjs.Add(FlashSaleTicketPickup.Place(node));
        Log.Info($"Creating {boosts} boosts for Flash Sale");
        foreach (PathNode node in PickFrom(free, boosts))
            _boostObjs.Add(FlashSaleBoostPickup.Place(node, (FlashSaleBoostPickup.BoostType)Random.Range(0, 2)));
    }

    /// <summary>Takes so many random nodes out of the list; fewer, if it runs out.</summary>
    static IEnumerable<PathNode> PickFrom(List<PathNode> nodes, int count)
    {
        for (; count > 0 && nodes.GetRandomItem() is { } node; count--)
        {
            nodes.Remove(node);
            yield return node;
        }
    }

    void RemovePickups()
    {
        // What was picked up may be back in the pool already.
        foreach (SceneObject pickup in _ticketObjs.Concat(_boostObjs).Where(one => one.IsActive)) ObjectPool.PoolObject(pickup);
        _ticketObjs.Clear();
        _boostObjs.Clear();
    }
}

namespace Figwick.Economy;

/// <summary>One way to lay out a flash sale: the tickets and boosts on and below its object. It is a plan, and is never seen.</summary>
public sealed class FlashSaleSetup : Component
{
    public List<FlashSaleSetupObj> FlashSaleObjs => field ??= Object.GetComponentsBelow<FlashSaleSetupObj>(inactiveToo: true);
}

public abstract class FlashSaleSetupObj : Component
{
    public PathNode spawnNode;

    /// <summary>Puts its pick-up into the street.</summary>
    public abstract SceneObject Place();
}

public sealed class TicketSetupObj : FlashSaleSetupObj
{
    public override SceneObject Place() => FlashSaleTicketPickup.Place(spawnNode);
}

public sealed class BoostSetupObj : FlashSaleSetupObj
{
    public bool isNegativeBoost;
    /// <summary>It goes straight from node to node, so a street's bends belong here too. Empty for a boost that stays put.</summary>
    public PathNode[] patrolPath = [];
    public bool startMovingTowardStartNode;
    /// <summary>That of the sale's settings, if not set.</summary>
    public float? patrolSpeed;
    public PatrolLoopType patrolLoopType;

    public bool shouldPatrol => patrolPath.Length > 0;

    public override SceneObject Place()
    {
        FlashSaleSettings settings = GameManager.instance.flashSaleSettings;
        float speed = patrolSpeed ?? (isNegativeBoost ? settings.negativeBoostPatrolSpeed : settings.normalBoostPatrolSpeed);
        return FlashSaleBoostPickup.Place(
            spawnNode, isNegativeBoost ? FlashSaleBoostPickup.BoostType.Negative : FlashSaleBoostPickup.BoostType.Normal,
            shouldPatrol ? new(patrolPath, spawnNode, startMovingTowardStartNode, patrolLoopType, speed) : null);
    }
}

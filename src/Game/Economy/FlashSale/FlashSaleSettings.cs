namespace Figwick.Economy;

/// <summary>How a flash sale is tuned. Times are seconds, speeds are units a second.</summary>
public sealed class FlashSaleSettings : Resource
{
    public float duration { get; init; }
    /// <summary>In coins.</summary>
    public int entryFee { get; init; }

    // The most that are strewn where no setup says otherwise.
    public int numTicketsOnMap { get; init; }
    public int numBoostsOnMap { get; init; }

    // The hero's pace.
    public float moveSpeedBase { get; init; }
    public float moveSpeedBoost { get; init; }
    public float moveSpeedSlowDown { get; init; }

    public float boostDuration { get; init; }
    public float slowDownDuration { get; init; }

    public bool allowExtraTimeOnTicketPickup { get; init; }
    public float timeAddedOnTicketPickup { get; init; }

    // For patrols that have no speed of their own.
    public float normalBoostPatrolSpeed { get; init; }
    public float negativeBoostPatrolSpeed { get; init; }

    /// <summary>Pick-ups are strewn by chance, and the city's setups are left unused.</summary>
    public bool useRandomItemSetups { get; init; }
    public List<FlashSaleTicketsToAddOnMission> ticketsToAddOnMission { get; init; } = [];
}

/// <summary>So many more tickets and boosts are strewn once a mission is completed.</summary>
public sealed class FlashSaleTicketsToAddOnMission
{
    [NameOf(Named.Mission)] public int missionUID { get; init; }
    public int ticketsToAdd { get; init; }
    public int boostsToAdd { get; init; }
}

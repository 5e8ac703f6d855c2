/*
 * Hands listeners the `CityEntityBuilding` it was raised with.
 */
namespace Figwick.Core;

public sealed class BuildingEntityInteractEvent(CityEntityBuilding buildingEntity) : GameEvent
{
    public CityEntityBuilding buildingEntity { get; } = buildingEntity;
}

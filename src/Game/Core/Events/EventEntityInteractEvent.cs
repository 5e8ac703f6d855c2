/*
 * Hands listeners the `CityEntityEvent` it was raised with.
 */
namespace Figwick.Core;

public sealed class EventEntityInteractEvent(CityEntityEvent eventEntity) : GameEvent
{
    public CityEntityEvent eventEntity { get; } = eventEntity;
}

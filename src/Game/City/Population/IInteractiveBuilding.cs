namespace Figwick.City;

/// <summary>A building that takes its own taps, without an entity.</summary>
public interface IInteractiveBuilding
{
    /// <summary>What a tap does.</summary>
    Action interactionFunction { get; }

    event Action<bool>? OpenStatusUpdated;
}

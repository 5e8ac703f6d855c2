namespace Figwick.City;

/// <summary>One of the heroes in the lift.</summary>
public sealed class CharacterElevatorAnimator
{
    public CityCharacterType characterType { get; init; }
    public InterfaceItem uiItem { get; init; }
    /// <summary>Has the clips "idle" and "idleRare".</summary>
    public LayeredControllerKit animator { get; init; }
    /// <summary>Said with the clip "idleRare".</summary>
    public AudioClip? clip { get; init; }
    public AudioClip[] characterSelectedClips { get; init; } = [];
}

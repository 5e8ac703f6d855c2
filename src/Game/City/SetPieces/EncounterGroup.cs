namespace Figwick.City;

/// <summary>Where the villain and the hero stand at one of their meetings.</summary>
public sealed class EncounterGroup : Component
{
    public SceneObject Grevane, Dovrel;
}

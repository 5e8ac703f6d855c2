namespace Figwick.Collection;

/// <summary>On the library's door while a mission asks for one of its pages: in the tower nothing else tells of that.</summary>
public sealed class LibraryErrandStar : Component
{
    public SceneObject star;

    protected override void OnEnabled() =>
        star.SetActive(Player.instance.HasActiveMissionOfSideType(MissionSideType.ViewFigureWiki));
}

namespace Figwick.City;

/// <summary>A tap on it sends the hero to its node, whose own settings say what is behind the door.</summary>
public sealed class Doorway : Component
{
    public PathNode node;

    public void WalkThere()
    {
        if (CityController.instance is not { pinchZoomer.isZoomedOut: false } city || !city.CanPlayerInteract()) return;
        GetComponent<Animator>()?.Play("ShopBuilding_AnimTap", 0);
        city.cityCharacter.MoveToInteractiveNode(node, onReachedDestination: null);
    }
}

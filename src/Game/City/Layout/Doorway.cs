namespace Figwick.City;

/// <summary>A tap on it sends the hero to its node, whose own settings say what is behind the door.</summary>
public sealed class Doorway : Component
{
    public PathNode node;

    public void WalkThere()
    {
        if (CityController.instance is not { pinchZoomer.isZoomedOut: false } city || !city.CanPlayerInteract()) return;
        CityBuilding.PlayTap(GetComponent<Animator>());
        CityCharacter hero = city.cityCharacter;
        // Who has just come out still stands on the doorstep, and has nowhere to walk.
        if (hero.CurrentNode == node && !hero.IsMoving) hero.LeaveCityBy(node);
        else hero.MoveToInteractiveNode(node, onReachedDestination: null);
    }
}

namespace Figwick.City;

/// <summary>What lies between the player and the streets.</summary>
public static class CityView
{
    /// <summary>A screen has the player's attention: what they do with the mouse isn't meant for the hero or the camera.</summary>
    public static bool IsCovered => CoversStreet.Any || IsQuestionShown || Time.Scale == 0;

    /// <summary>A screen that stays until the player has answered it, or has seen a reward. See <see cref="AwaitsAnswer"/>.</summary>
    public static bool IsQuestionShown => AwaitsAnswer.Any;

    /// <summary>A question or a reward that may have come unasked: the hero must neither walk on behind it nor leave by a door.</summary>
    public static bool IsAnswerAwaited => IsQuestionShown && !CityFilm.isShown;

    public static bool IsMapShown => CityController.instance is { pinchZoomer.isZoomedOut: true };
    public static bool IsTalkShown => DialogueTree.instance is { Object.ActiveInHierarchy: true };
    public static bool IsTitleShown => TitleScreenController.instance is { titleScreenActive: true };

    /// <summary>
    /// Also true for a collider that has gone since it was pressed, like the button of a box that it closed. Landmark icons don't count as
    /// buttons: they lie on the streets and on the map, and whoever presses one may mean what is below.
    /// </summary>
    public static bool IsButton(Collider? collider) =>
        collider is not null && LayerMask.Interface.Has(collider.Object.Layer) && !collider.GetComponent<LandmarkIcon>();

    /// <summary>Neither a button nor an icon: on the map a tap there means the place, whatever stands on it.</summary>
    public static bool IsPlace(Collider? tapped) => !IsButton(tapped) && tapped?.GetComponent<LandmarkIcon>() is null;

    /// <summary>The press that the pointer holds ends without a click on a house, a person or an icon. One on a button goes on.</summary>
    public static void LetGoOfStreet()
    {
        if (!IsButton(Pointer.PressedOn)) InterfaceItem.PressedNow?.LetGo();
    }
}

namespace Figwick.City;

/// <summary>Lets a puppet of the street grow dim at night.</summary>
public sealed class DayNightTintAEControllerKit : Component
{
    public LayeredControllerKit controller;

    protected override void OnEnabled() => DayNightCard.instance?.AddAnimationControllerToTint(controller);
    // The card that changes the colours may not have been there yet when this object was enabled.
    protected override void OnStart() => OnEnabled();
    protected override void OnDisabled() => DayNightCard.instance?.RemoveAnimationControllerToTint(controller);
}

namespace Figwick.City;

/// <summary>Lets a sprite of the street grow dim at night.</summary>
public sealed class DayNightTintSprite : Component
{
    public SpriteRenderer sprite;

    protected override void OnEnabled() => DayNightCard.instance?.AddSpriteToTint(sprite);
    // The card that changes the colours may not have been there yet when this object was enabled.
    protected override void OnStart() => OnEnabled();
    protected override void OnDisabled() => DayNightCard.instance?.RemoveSpriteToTint(sprite);
}

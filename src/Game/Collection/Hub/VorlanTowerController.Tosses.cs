namespace Figwick.Collection;

// A swipe upwards throws a figure out of the party, or an accessory off its bar.
public sealed partial class VorlanTowerController
{
    const float FlattestToss = 60, SteepestToss = 120, KillZone = -500;

    /// <summary>Units a second, for each inch of the swipe.</summary>
    public float speed = 5;
    public float lengthMultiplier = 0.75f;
    public float gravity = -0.5f;
    /// <summary>Degrees a frame, of what is thrown sideways.</summary>
    public float rotationSpeed = 1;

    void HandleSwipeOccurred(SwipeResult swipe)
    {
        Vector2 way = swipe.end2D - swipe.start2D;
        if (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) is < FlattestToss or > SteepestToss) return;
        // What the finger came down on, so that nothing is thrown from behind a pop-up.
        if (Pointer.Cancelled || Pointer.PressedOn is not { } pressed) return;
        Player player = Player.instance;
        if (pressed.GetComponent<MySquadSlot>() is { uiItem.Enabled: true, character: { } figure } && player.activeParty.Count > 1)
        {
            Toss(pressed.Object, swipe).GetComponent<MySquadSlot>()!.backingSprite.Object.SetActive(false);
            player.RemoveFromParty(figure);
        }
        else if (pressed.GetComponent<AccessorySlot>() is { uiItem.Enabled: true, accessoryItemDefinition: { } accessory })
        {
            Toss(pressed.Object, swipe);
            player.RemoveFromEquippedAccessories(accessory.uid);
        }
    }

    SceneObject Toss(SceneObject slot, SwipeResult swipe)
    {
        SceneObject copy = slot.Copy();
        copy.Position = slot.Position;
        copy.LocalScale = slot.LocalScale;
        copy.SetLayer(Layer.UI4, withDescendants: true);
        copy.GetComponent<FlatCollider>()!.Enabled = false;
        Vector2 velocity = swipe.direction2D * lengthMultiplier * speed * swipe.length;
        copy.AddComponent<TossAway>().Init(gravity, velocity.X, velocity.Y, rotationSpeed * swipe.direction.X, KillZone);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_unequipchar");
        return copy;
    }
}

namespace Figwick.Battle;

/// <summary>
/// Where things may lie that the player is to tap: inside the window, and clear of bars, portraits and buttons, so that a tap
/// that just misses costs nothing. Places are as the interface's camera sees them; their depth is left alone.
/// </summary>
public static class PickupField
{
    /// <summary>From a pick-up's middle to its edge.</summary>
    const float PickupReach = 26;
    // What the interface takes: a bar with its buttons along the upper and the lower edge, a wheel in two corners, and round buttons.
    const float BarHeight = 100, WheelWidth = 72, WheelHeight = 160, ButtonReach = 36;
    /// <summary>Between the middles of two pick-ups.</summary>
    const float Gap = 50;
    const float SearchStep = 4, PushSpeed = 5;

    /// <summary>The first free place on the way from there to the middle of the window.</summary>
    /// <param name="reach">From the middle of what is to lie there to its edge.</param>
    public static Vector3 Nearest(Vector3 wanted, float reach = PickupReach)
    {
        Vector2 limit = Limit(reach);
        Vector2 place = Vector2.Clamp(new(wanted.X, wanted.Y), -limit, limit);
        while (!IsFree(place, reach) && place.Length() > SearchStep) place -= SearchStep * Vector2.Normalize(place);
        return new(place, wanted.Z);
    }

    /// <summary>Takes a small step, along whatever is in the way.</summary>
    public static void Slide(SceneObject pickup, Vector2 step)
    {
        step += Push(pickup);
        foreach (Vector2 way in (ReadOnlySpan<Vector2>)[step, step with { Y = 0 }, step with { X = 0 }])
        {
            Vector2 place = pickup.Position.AsVector2() + way;
            if (!IsFree(place, PickupReach)) continue;
            pickup.Position = new(place, pickup.Position.Z);
            return;
        }
        // The window has shrunk, or a button has come.
        pickup.Position = Nearest(pickup.Position);
    }

    static Vector2 Corner => GUICamera.instance!.anchorUpperRight.Position.AsVector2();

    static Vector2 Limit(float reach) => Corner - new Vector2(reach, BarHeight + reach);

    /// <summary>Away from those that it overlaps. Without that, all would end up in a heap in one corner.</summary>
    static Vector2 Push(SceneObject pickup)
    {
        Vector2 push = Vector2.Zero;
        IReadOnlyList<SceneObject> all = BattleObjectManager.instance.battleObjects;
        for (int i = 0; i < all.Count; i++)
        {
            Vector2 away = (pickup.Position - all[i].Position).AsVector2();
            if (away.Length() is > 0 and < Gap) push += Gap * Vector2.Normalize(away) - away;
        }
        return push * Math.Min(1, PushSpeed * Time.Delta);
    }

    static bool IsFree(Vector2 place, float reach)
    {
        Vector2 limit = Limit(reach), wheel = Corner - new Vector2(WheelWidth + reach, WheelHeight + reach);
        if (Math.Abs(place.X) > limit.X || Math.Abs(place.Y) > limit.Y) return false;
        if (place.X > wheel.X && place.Y > wheel.Y || -place.X > wheel.X && -place.Y > wheel.Y) return false;
        BattleController battle = BattleController.instance!;
        return !Touches(battle.pauseButton) && !Touches(battle.batteryGUI)
            && !TouchesAccessory(battle.playerAccessoryButton) && !TouchesAccessory(battle.enemyAccessoryButton);

        bool Touches(Component button) => Vector2.Distance(button.Object.Position.AsVector2(), place) < ButtonReach + reach;
        bool TouchesAccessory(AccessoryBattleButton button) => button.isInitialized && Touches(button);
    }
}

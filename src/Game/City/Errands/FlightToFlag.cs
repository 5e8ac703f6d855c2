namespace Figwick.City;

/// <summary>Shows where a found thing goes: a copy of it flies over the interface to the missions' flag.</summary>
static class FlightToFlag
{
    const float FlightTime = 0.8f, PopTime = 0.1f;
    /// <summary>Before all else in the interface, with room for a model's depth.</summary>
    const float Depth = -150;

    /// <param name="scale">From the street's units to those of the interface.</param>
    /// <param name="popScale">How large it swells when it arrives.</param>
    /// <returns>The copy; none outside a city.</returns>
    public static SceneObject? Start(SceneObject found, float scale, float popScale)
    {
        if (CityController.instance is not { pinchZoomer.thisCamera: var street } || GameUI.instance is not { } hud) return null;
        Vector3 goal = hud.missionFlagIcon.Position with { Z = Depth };
        Vector3 start = hud.missionRevealCamera.ScreenToWorld(street.WorldToScreen(found.Position)) with { Z = Depth };
        SceneObject copy = found.Copy();
        copy.GetComponent<TransformLink>()?.Enabled = false;
        foreach (Collider collider in copy.GetComponentsBelow<Collider>()) collider.Enabled = false;
        // The interface's camera looks straight ahead, so the copy is turned as the street's camera saw the original.
        copy.SetLocalPlace(start, Quaternion.Inverse(street.Object.Rotation) * found.Rotation, new(scale));
        copy.SetLayer(Layer.UI, withDescendants: true);
        new Sequence()
            .Append(copy.MoveTo(goal, FlightTime).Ease(Ease.OutSine))
            .Append(copy.ScaleTo(popScale, PopTime))
            .AppendPause(PopTime)
            .Append(copy.ScaleTo(0, PopTime))
            .Of(copy).OnDone(() => copy.Destroy());
        return copy;
    }
}

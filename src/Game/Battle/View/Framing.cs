namespace Figwick.Battle;

/// <summary>Where on the screen a figure is to be seen, and from which direction. The camera's place follows from that.</summary>
public sealed class Framing
{
    /// <summary>How the camera is turned, in degrees: down, and to the right.</summary>
    public Vector3 turn;
    /// <summary>In units of the interface, from the middle of the screen.</summary>
    public float x;
    // From the foot of the screen: a part of its height, and units of the interface on top of that, since buttons and bars keep
    // their size in a low window.
    public Vector2 foot;
    public Vector2 head;

    /// <summary>Where the camera must stand for something of that height to fill the frame, as seen from its feet.</summary>
    public Vector3 PlaceFor(float height, float fieldOfView)
    {
        float slopePerUnit = 2 * MathF.Tan(fieldOfView / 2 * Maths.ToRadians) / Screen.InterfaceHeight;
        float pitch = turn.X * Maths.ToRadians;
        float away = height / (RiseTo(head) - RiseTo(foot)), above = -away * RiseTo(foot);
        float depth = away * MathF.Cos(pitch) + (above - height / 2) * MathF.Sin(pitch);
        var place = new Vector3(-x * slopePerUnit * depth, above, -away);
        return Vector3.Transform(place, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn.Y * Maths.ToRadians));

        float RiseTo(Vector2 level) => MathF.Tan(MathF.Atan(((level.X - 0.5f) * Screen.InterfaceHeight + level.Y) * slopePerUnit) - pitch);
    }
}

namespace Figwick.Engine;

/// <summary>What <see cref="MathF"/> and the vector types lack. Angles are degrees.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static float Repeat(float value, float length) => value - MathF.Floor(value / length) * length;

    /// <summary>The short way from one angle to another, from -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        float delta = Repeat(to - from, 360);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>Turns about z first, then x, then y.</summary>
    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    /// <summary>The angles that <see cref="FromEuler"/> takes, each from 0 up to 360.</summary>
    internal static Vector3 ToEuler(Quaternion q)
    {
        float sinX = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // Straight up or down y and z turn about the same axis: all of it is read as y.
            x = MathF.CopySign(90, sinX);
            y = 2 * MathF.Atan2(q.Y, q.W) * ToDegrees;
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX) * ToDegrees;
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) * ToDegrees;
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) * ToDegrees;
        }
        return new(Turn(x), Turn(y), Turn(z));

        static float Turn(float angle)
        {
            float turned = Repeat(angle, 360);
            return turned >= 359.9999f ? 0 : turned;
        }
    }

    /// <summary>
    /// Approaches a goal that may move, without overshoot. The caller keeps <paramref name="velocity"/> from call to call.
    /// </summary>
    public static float SmoothDamp(float current, float goal, ref float velocity, float smoothTime, float delta)
    {
        var v = new Vector3(velocity, 0, 0);
        float result = SmoothDamp(new Vector3(current, 0, 0), new Vector3(goal, 0, 0), ref v, smoothTime, delta).X;
        velocity = v.X;
        return result;
    }

    /// <inheritdoc cref="SmoothDamp(float, float, ref float, float, float)"/>
    public static Vector3 SmoothDamp(Vector3 current, Vector3 goal, ref Vector3 velocity, float smoothTime, float delta)
    {
        if (delta <= 0) return current;
        if (smoothTime <= 0)
        {
            velocity = Vector3.Zero;
            return goal;
        }
        float omega = 2 / smoothTime;
        float decay = MathF.Exp(-omega * delta);
        Vector3 offset = current - goal;
        Vector3 pull = (velocity + omega * offset) * delta;
        velocity = (velocity - omega * pull) * decay;
        Vector3 next = goal + (offset + pull) * decay;
        if (Vector3.Dot(goal - current, next - goal) > 0)
        {
            next = goal;
            velocity = Vector3.Zero;
        }
        return next;
    }
}

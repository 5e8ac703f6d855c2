/*
 * Each overload pairs the caller's getter and setter with the blend for their type; the base
 * constructor then adds the tween to the current world's runner, so no start call is needed. The
 * getter is first read once any delay is over, and not at all if From gave a start.
 */
namespace Figwick.Engine;

// Makes tweens from any getter and setter. Objects have short forms: panel.MoveLocalTo(…).
public abstract partial class Tween
{
    /// <summary>
    /// No target is set here, so destroying an object ends the tween only if Of has named it.
    /// </summary>
    public static Tween<float> To(Func<float> get, Action<float> set, float end, float seconds) =>
        new(Blends.Float, get, set, end, seconds);
    public static Tween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        new(Blends.Vector2, get, set, end, seconds);
    public static Tween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        new(Blends.Vector3, get, set, end, seconds);
    public static Tween<Color> To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        new(Blends.Color, get, set, end, seconds);
    /// <summary>
    /// With zero seconds and no delay, the first step sets the end value, even while game time
    /// stands still.
    /// </summary>
    public static Tween<Rect> To(Func<Rect> get, Action<Rect> set, Rect end, float seconds) =>
        new(Blends.Rect, get, set, end, seconds);
    /// <summary>Turns the short way round.</summary>
    public static Tween<Quaternion> To(Func<Quaternion> get, Action<Quaternion> set, Quaternion end, float seconds) =>
        new(Blends.Turn, get, set, end, seconds);
}

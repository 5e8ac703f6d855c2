namespace Figwick.Engine;

/// <summary>
/// Moves, turns and scales objects: <c>panel.MoveLocalXTo(0, 0.3f)</c>. All can be killed by the object. "Local" is seen from
/// the parent; <see cref="Tween{T}.Relative"/> makes the end a way to go.
/// </summary>
public static class ObjectTweens
{
    extension(SceneObject o)
    {
        public Tween<Vector3> MoveTo(Vector3 end, float seconds) => Tween.To(() => o.Position, v => o.Position = v, end, seconds).Of(o);
        public Tween<float> MoveXTo(float end, float seconds) => Tween.To(() => o.Position.X, v => o.Position = o.Position with { X = v }, end, seconds).Of(o);
        public Tween<float> MoveYTo(float end, float seconds) => Tween.To(() => o.Position.Y, v => o.Position = o.Position with { Y = v }, end, seconds).Of(o);
        public Tween<float> MoveZTo(float end, float seconds) => Tween.To(() => o.Position.Z, v => o.Position = o.Position with { Z = v }, end, seconds).Of(o);

        public Tween<Vector3> MoveLocalTo(Vector3 end, float seconds) => Tween.To(() => o.LocalPosition, v => o.LocalPosition = v, end, seconds).Of(o);
        public Tween<float> MoveLocalXTo(float end, float seconds) => Tween.To(() => o.LocalPosition.X, v => o.LocalPosition = o.LocalPosition with { X = v }, end, seconds).Of(o);
        public Tween<float> MoveLocalYTo(float end, float seconds) => Tween.To(() => o.LocalPosition.Y, v => o.LocalPosition = o.LocalPosition with { Y = v }, end, seconds).Of(o);
        public Tween<float> MoveLocalZTo(float end, float seconds) => Tween.To(() => o.LocalPosition.Z, v => o.LocalPosition = o.LocalPosition with { Z = v }, end, seconds).Of(o);

        /// <summary>To angles in degrees, the short way round.</summary>
        public Tween<Quaternion> RotateTo(Vector3 end, float seconds) => Tween.To(() => o.Rotation, v => o.Rotation = v, Maths.FromEuler(end), seconds).Of(o);
        /// <inheritdoc cref="RotateTo"/>
        public Tween<Quaternion> RotateLocalTo(Vector3 end, float seconds) => Tween.To(() => o.LocalRotation, v => o.LocalRotation = v, Maths.FromEuler(end), seconds).Of(o);
        public Tween<float> RotateXTo(float end, float seconds) => Angle(() => o.Euler.X, v => o.Euler = o.Euler with { X = v }, end, seconds).Of(o);
        public Tween<float> RotateYTo(float end, float seconds) => Angle(() => o.Euler.Y, v => o.Euler = o.Euler with { Y = v }, end, seconds).Of(o);
        public Tween<float> RotateZTo(float end, float seconds) => Angle(() => o.Euler.Z, v => o.Euler = o.Euler with { Z = v }, end, seconds).Of(o);
        public Tween<float> RotateLocalXTo(float end, float seconds) => Angle(() => o.LocalEuler.X, v => o.LocalEuler = o.LocalEuler with { X = v }, end, seconds).Of(o);
        public Tween<float> RotateLocalYTo(float end, float seconds) => Angle(() => o.LocalEuler.Y, v => o.LocalEuler = o.LocalEuler with { Y = v }, end, seconds).Of(o);
        public Tween<float> RotateLocalZTo(float end, float seconds) => Angle(() => o.LocalEuler.Z, v => o.LocalEuler = o.LocalEuler with { Z = v }, end, seconds).Of(o);

        /// <summary>To angles in degrees, through every full turn on the way: 900 is two and a half turns.</summary>
        public Tween<Vector3> SpinTo(Vector3 end, float seconds) => Tween.To(() => o.Euler, v => o.Euler = v, end, seconds).Of(o);
        /// <inheritdoc cref="SpinTo"/>
        public Tween<Vector3> SpinLocalTo(Vector3 end, float seconds) => Tween.To(() => o.LocalEuler, v => o.LocalEuler = v, end, seconds).Of(o);

        public Tween<Vector3> ScaleTo(Vector3 end, float seconds) => Tween.To(() => o.LocalScale, v => o.LocalScale = v, end, seconds).Of(o);
        public Tween<Vector3> ScaleTo(float end, float seconds) => o.ScaleTo(new Vector3(end), seconds);
        public Tween<float> ScaleXTo(float end, float seconds) => Tween.To(() => o.LocalScale.X, v => o.LocalScale = o.LocalScale with { X = v }, end, seconds).Of(o);
        public Tween<float> ScaleYTo(float end, float seconds) => Tween.To(() => o.LocalScale.Y, v => o.LocalScale = o.LocalScale with { Y = v }, end, seconds).Of(o);
        public Tween<float> ScaleZTo(float end, float seconds) => Tween.To(() => o.LocalScale.Z, v => o.LocalScale = o.LocalScale with { Z = v }, end, seconds).Of(o);

        /// <summary>
        /// Swings out and back, <paramref name="vibrato"/> times a second. Elasticity from 0 to 1 says how far it swings
        /// beyond the rest on the way back.
        /// </summary>
        public Tween PunchPosition(Vector3 size, float seconds, float vibrato = 10, float elasticity = 1) =>
            new Punch(() => o.LocalPosition, v => o.LocalPosition = v, size, seconds, vibrato, elasticity).Of(o);
        /// <inheritdoc cref="PunchPosition"/>
        public Tween PunchRotation(Vector3 size, float seconds, float vibrato = 10, float elasticity = 1) =>
            new Punch(() => o.LocalEuler, v => o.LocalEuler = v, size, seconds, vibrato, elasticity).Of(o);
        /// <inheritdoc cref="PunchPosition"/>
        public Tween PunchScale(Vector3 size, float seconds, float vibrato = 10, float elasticity = 1) =>
            new Punch(() => o.LocalScale, v => o.LocalScale = v, size, seconds, vibrato, elasticity).Of(o);

        /// <summary>
        /// Jerks from side to side, <paramref name="vibrato"/> times a second and by at most <paramref name="strength"/> on each
        /// axis. Randomness, in degrees, says how much the directions differ: at 0 it only goes to and fro.
        /// </summary>
        public Tween ShakePosition(float seconds, Vector3 strength, float vibrato = 10, float randomness = 90, bool fadeOut = true) =>
            new Shake(() => o.LocalPosition, v => o.LocalPosition = v, strength, seconds, vibrato, randomness, fadeOut).Of(o);
        /// <inheritdoc cref="ShakePosition"/>
        public Tween ShakeRotation(float seconds, Vector3 strength, float vibrato = 10, float randomness = 90, bool fadeOut = true) =>
            new Shake(() => o.LocalEuler, v => o.LocalEuler = v, strength, seconds, vibrato, randomness, fadeOut).Of(o);
    }

    static Tween<float> Angle(Func<float> get, Action<float> set, float end, float seconds) => new(Blends.Angle, get, set, end, seconds);
}

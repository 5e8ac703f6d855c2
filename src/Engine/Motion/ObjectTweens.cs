namespace Figwick.Engine;

/// <summary>
/// Moves, turns and scales objects: <c>panel.MoveLocalXTo(0, 0.3f)</c>. All can be killed by the object. "Local" is seen from
/// the parent; <see cref="Tween{T}.Relative"/> makes the end a way to go.
/// </summary>
public static class ObjectTweens
{
    static readonly Property _position = new(static o => o.Position, static (o, v) => o.Position = v);
    static readonly Property _localPosition = new(static o => o.LocalPosition, static (o, v) => o.LocalPosition = v);
    static readonly Property _localAngles = new(static o => o.LocalEuler, static (o, v) => o.LocalEuler = v);
    static readonly Property _scale = new(static o => o.LocalScale, static (o, v) => o.LocalScale = v);

    extension(SceneObject o)
    {
        public Tween<Vector3> MoveTo(Vector3 end, float seconds) => _position.To(o, end, seconds);
        public Tween<float> MoveXTo(float end, float seconds) => _position.PartTo(o, 0, end, seconds);
        public Tween<float> MoveYTo(float end, float seconds) => _position.PartTo(o, 1, end, seconds);
        public Tween<float> MoveZTo(float end, float seconds) => _position.PartTo(o, 2, end, seconds);
        public Tween<Vector3> MoveLocalTo(Vector3 end, float seconds) => _localPosition.To(o, end, seconds);
        public Tween<float> MoveLocalXTo(float end, float seconds) => _localPosition.PartTo(o, 0, end, seconds);
        public Tween<float> MoveLocalYTo(float end, float seconds) => _localPosition.PartTo(o, 1, end, seconds);
        public Tween<float> MoveLocalZTo(float end, float seconds) => _localPosition.PartTo(o, 2, end, seconds);

        /// <summary>To angles in degrees, the short way round.</summary>
        public Tween<Quaternion> RotateTo(Vector3 end, float seconds) =>
            Tween.To(() => o.Rotation, v => o.Rotation = v, Maths.FromEuler(end), seconds).Of(o);
        /// <inheritdoc cref="RotateTo"/>
        public Tween<Quaternion> RotateLocalTo(Vector3 end, float seconds) =>
            Tween.To(() => o.LocalRotation, v => o.LocalRotation = v, Maths.FromEuler(end), seconds).Of(o);

        /// <summary>To angles in degrees, through every full turn on the way: 900 is two and a half turns.</summary>
        public Tween<Vector3> SpinLocalTo(Vector3 end, float seconds) => _localAngles.To(o, end, seconds);

        public Tween<Vector3> ScaleTo(Vector3 end, float seconds) => _scale.To(o, end, seconds);
        public Tween<Vector3> ScaleTo(float end, float seconds) => _scale.To(o, new(end), seconds);

        /// <summary>
        /// Swings out and back, <paramref name="vibrato"/> times a second. Elasticity from 0 to 1 says how far it swings
        /// beyond the rest on the way back.
        /// </summary>
        public Tween PunchScale(Vector3 size, float seconds, float vibrato = 10, float elasticity = 1) =>
            new Punch(o, _scale, size, seconds, vibrato, elasticity);

        /// <summary>
        /// Jerks from side to side, <paramref name="vibrato"/> times a second and by at most <paramref name="strength"/> on each
        /// axis. Randomness, in degrees, says how much the directions differ: at 0 it only goes to and fro.
        /// </summary>
        public Tween ShakePosition(float seconds, Vector3 strength, float vibrato = 10, float randomness = 90) =>
            new Shake(o, _localPosition, strength, seconds, vibrato, randomness);
        /// <inheritdoc cref="ShakePosition"/>
        public Tween ShakeRotation(float seconds, Vector3 strength, float vibrato = 10, float randomness = 90) =>
            new Shake(o, _localAngles, strength, seconds, vibrato, randomness);
    }

    /// <summary>What all objects have, to be moved as a whole or in one of its parts.</summary>
    internal sealed record Property(Func<SceneObject, Vector3> Get, Action<SceneObject, Vector3> Set)
    {
        internal Tween<Vector3> To(SceneObject o, Vector3 end, float seconds) => Tween.To(() => Get(o), v => Set(o, v), end, seconds).Of(o);

        internal Tween<float> PartTo(SceneObject o, int part, float end, float seconds)
        {
            return new Tween<float>(Blends.Float, () => Get(o)[part], Put, end, seconds).Of(o);

            void Put(float value)
            {
                Vector3 all = Get(o);
                all[part] = value;
                Set(o, all);
            }
        }
    }
}

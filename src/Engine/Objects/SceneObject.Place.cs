/*
 * Keeps an object's place relative to its parent as position, rotation and scale, and works out
 * the world matrix only when it is read. Local changes go through MarkMoved, which flags the
 * object and what is below it; the next read of ToWorld rebuilds the flagged matrix, and those of
 * flagged parents on the way. The setters of Position and Rotation convert into the parent's
 * space, then store through the local ones.
 */
namespace Figwick.Engine;

public sealed partial class SceneObject
{
    Vector3 _position, _scale = Vector3.One;
    Quaternion _rotation = Quaternion.Identity;
    Matrix4x4 _toWorld = Matrix4x4.Identity;
    bool _hasMoved = true;

    public Vector3 LocalPosition { get => _position; set { _position = value; MarkMoved(); } }
    public Quaternion LocalRotation { get => _rotation; set { _rotation = value; MarkMoved(); } }
    /// <summary>Negative parts mirror.</summary>
    public Vector3 LocalScale { get => _scale; set { _scale = value; MarkMoved(); } }
    /// <summary>Degrees, about z first, then x, then y.</summary>
    public Vector3 LocalEuler { get => Maths.ToEuler(_rotation); set => LocalRotation = Maths.FromEuler(value); }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Parent.FromWorld);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler { get => Maths.ToEuler(Rotation); set => Rotation = Maths.FromEuler(value); }

    /// <summary>The product of all scales from the root down.</summary>
    public Vector3 Scale => Parent is null ? _scale : Parent.Scale * _scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    /// <summary>Away from the viewer, for an object that is not turned.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            if (_hasMoved) UpdateToWorld();
            return ref _toWorld;
        }
    }

    /// <summary>
    /// A scale of 0 here or above leaves no inverse. The identity is returned then, and a child's
    /// Position setter stores the world value as its local one.
    /// </summary>
    public Matrix4x4 FromWorld => Matrix4x4.Invert(ToWorld, out Matrix4x4 inverse) ? inverse : Matrix4x4.Identity;

    public void SetLocalPlace(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        _position = position;
        _rotation = rotation;
        _scale = scale;
        MarkMoved();
    }

    void SetWorldPlace(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Vector3 above = Parent is null ? Vector3.One : Parent.Scale;
        // Needs no mark of its own, as the two setters below set it. A world scale of 6 under a
        // parent's 2 is stored as 3; under a parent's 0 it stays 6.
        _scale = new(Over(scale.X, above.X), Over(scale.Y, above.Y), Over(scale.Z, above.Z));
        Rotation = rotation;
        Position = position;

        static float Over(float a, float b) => b == 0 ? a : a / b;
    }

    internal Matrix4x4 ToParent
    {
        get
        {
            // Scaling the rows of the rotation makes the scale act first, along the object's own
            // axes.
            Matrix4x4 local = Matrix4x4.CreateFromQuaternion(_rotation);
            local.M11 *= _scale.X; local.M12 *= _scale.X; local.M13 *= _scale.X;
            local.M21 *= _scale.Y; local.M22 *= _scale.Y; local.M23 *= _scale.Y;
            local.M31 *= _scale.Z; local.M32 *= _scale.Z; local.M33 *= _scale.Z;
            local.Translation = _position;
            return local;
        }
    }

    void UpdateToWorld()
    {
        // The left matrix acts first, while in the quaternion product of Rotation the right factor
        // does. Reading Parent.ToWorld clears the parent's mark too, so no object is left unmarked
        // below a marked one, and MarkMoved may stop early.
        _toWorld = Parent is null ? ToParent : ToParent * Parent.ToWorld;
        _hasMoved = false;
    }

    // A moved object's descendants are marked too, so the walk can stop at the first one that is marked already.
    void MarkMoved()
    {
        if (_hasMoved) return;
        _hasMoved = true;
        foreach (SceneObject child in _children) child.MarkMoved();
    }
}

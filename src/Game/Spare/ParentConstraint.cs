namespace Figwick.Spare;

/// <summary>Follows another object as if it were its child, in some respects only.</summary>
public sealed class ParentConstraint : Component
{
    public SceneObject? parent;
    public bool constrainPosition;
    public Vector3 positionOffset;
    public bool constrainRotation;
    /// <summary>In degrees.</summary>
    public Vector3 rotationOffset;
    public bool constrainScale;
    /// <summary>Added, not multiplied.</summary>
    public Vector3 scaleOffset;

    protected override void OnLateStep()
    {
        if (!parent) return;
        if (constrainPosition) Object.Position = parent.Position + positionOffset;
        if (constrainRotation)
        {
            Object.Rotation = parent.Rotation;
            Object.LocalEuler += rotationOffset;
        }
        if (constrainScale) Object.LocalScale = parent.LocalScale + scaleOffset;
    }
}

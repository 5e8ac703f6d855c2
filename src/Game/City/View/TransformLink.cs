namespace Figwick.City;

/// <summary>
/// Turns its object like another one: the flat people of the city like the camera's rig, so that they are never seen edge on.
/// </summary>
public sealed class TransformLink() : InViewChecker(margin: 0.2f, farFactor: 4)
{
    public enum Space { Local, World }

    /// <summary>Seconds after the map has closed in which even those out of view turn, as the camera is passing many of them.</summary>
    const float ForcedTime = 3;

    TransformLinkHelper? _linkHelper;

    public bool linkRotation = true;
    public bool linkRotationX = true, linkRotationY = true, linkRotationZ = true;
    public Space rotationSpace;

    /// <summary>Turns out of view too.</summary>
    public bool ignoreDisable { get; set; }

    public SceneObject? LinkTo
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (Object is { ActiveInHierarchy: true }) Link();
        }
    }

    protected override void OnEnabled() => Link();

    protected override void OnLateStep()
    {
        if (_linkHelper ? _linkHelper.HasRotationChanged : ignoreDisable || IsWanted(ForcedTime)) CopyRotation();
    }

    void Link()
    {
        _linkHelper = LinkTo?.GetComponent<TransformLinkHelper>();
        CopyRotation();
    }

    void CopyRotation()
    {
        if (!linkRotation || !LinkTo) return;
        if (rotationSpace == Space.World) Object.Euler = Mix(Object.Euler, LinkTo.Euler);
        else Object.LocalEuler = Mix(Object.LocalEuler, LinkTo.LocalEuler);
    }

    Vector3 Mix(Vector3 own, Vector3 other) =>
        new(linkRotationX ? other.X : own.X, linkRotationY ? other.Y : own.Y, linkRotationZ ? other.Z : own.Z);
}

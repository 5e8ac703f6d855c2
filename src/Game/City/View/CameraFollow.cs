using System.Diagnostics.CodeAnalysis;

namespace Figwick.City;

/// <summary>Keeps the camera's rig with the hero, and its field of view at what the path asks for.</summary>
public sealed class CameraFollow : Component
{
    const string ApproachPreference = "CameraApproach";

    float _velocityFOV;

    /// <summary>The one below it, if not set.</summary>
    [AllowNull] public Camera camera;
    /// <summary>Without an object to follow, the rig stands still.</summary>
    public SceneObject? follow;
    /// <summary>Eases towards its goal instead of sticking to it.</summary>
    public bool approach;
    /// <summary>The rig's speed in a second, as a multiple of the way that remains to its goal.</summary>
    public float approachFactor = 8;
    /// <summary>From what is followed to the rig. If content sets the object to follow, this is measured when both are created.</summary>
    public Vector3 offset;

    public float targetFOV { get; set; } = 12;
    public float targetFOVSmoothTime { get; set; }

    /// <summary>For when the hero has been put somewhere: nobody wants to watch the camera catch up across the town.</summary>
    public void JumpToGoal()
    {
        if (follow && Enabled) Object.Position = follow.Position + offset;
    }

    protected override void OnCreated()
    {
        camera ??= Object.GetComponentBelow<Camera>()!;
        if (follow) offset = Object.Position - follow.Position;
    }

    protected override void OnStart()
    {
        if (Preferences.HasKey(ApproachPreference)) approach = Preferences.GetInt(ApproachPreference) == 1;
    }

    protected override void OnLateStep()
    {
        float part = approach ? Math.Min(1, Time.Delta * approachFactor) : 1;
        if (follow) Object.Position = Vector3.Lerp(Object.Position, follow.Position + offset, part);
        camera.FieldOfView = Maths.SmoothDamp(camera.FieldOfView, targetFOV, ref _velocityFOV, targetFOVSmoothTime, Time.Delta);
    }
}

namespace Figwick.Services;

/// <summary>Turns while something loads, also in a pause.</summary>
public sealed class LoaderRing : Component
{
    /// <summary>Degrees a second.</summary>
    const float Speed = -270;

    protected override void OnStep() => Object.LocalEuler += new Vector3(0, 0, Speed * Time.RealDelta);
}

namespace Figwick.Services;

/// <summary>The switch by which <see cref="OpenURL"/> goes to the staging server.</summary>
public sealed class IsStaging : Component
{
    public bool staging;

    public void toggleStaging() => staging = !staging;
}

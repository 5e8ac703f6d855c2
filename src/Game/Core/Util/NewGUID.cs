namespace Figwick.Core;

/// <summary>The name by which saves remember an object of a scene.</summary>
public sealed class NewGUID : Component
{
    [Needed] public string guid { get; init; } = "";
}

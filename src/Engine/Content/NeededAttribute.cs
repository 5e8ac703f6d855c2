namespace Figwick.Engine;

/// <summary>
/// On a value that content can't leave out: the <see cref="ContentCheck"/> tells where it is still empty or 0. References are needed
/// without it, unless they are declared with "?".
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NeededAttribute : Attribute;

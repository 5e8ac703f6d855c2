namespace Figwick.Engine;

/// <summary>
/// On a whole number, or a list of them, that stands for something with a name: saves and other machines know it by the number, content
/// writes the name.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class ByNameAttribute : Attribute
{
    /// <summary>Throws a <see cref="FormatException"/> when nothing has the name.</summary>
    public abstract int NumberOf(string name);
}

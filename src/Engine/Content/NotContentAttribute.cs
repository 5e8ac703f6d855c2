namespace Figwick.Engine;

/// <summary>
/// State that happens to be public and settable, and no content: content can't write it, and copies don't take it over.
/// On a class it holds for every member of that type.
/// </summary>
[AttributeUsage(
    AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface)]
public sealed class NotContentAttribute : Attribute;

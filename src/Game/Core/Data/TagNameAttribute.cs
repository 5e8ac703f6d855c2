/*
 * Compares a list of tags with the loaded `TagCollection`.
 */
namespace Figwick.Core;

/// <summary>Tags of figures or people, which "Data/Tags" lists.</summary>
public sealed class TagNameAttribute : ValueCheckAttribute
{
    /// <summary>
    /// Needs a `List&lt;string&gt;`. Only the first unknown tag is named; null means no mistake.
    /// </summary>
    public override string? Mistake(object value)
    {
        TagCollection known = GameManager.instance.tagCollection;
        return ((List<string>)value).Find(tag => !known.HasTag(tag)) is { } unknown
            ? $"there is no tag \"{unknown}\"{Nearest.Hint(unknown, known.tagItems.Select(item => item.tagName))}" : null;
    }
}

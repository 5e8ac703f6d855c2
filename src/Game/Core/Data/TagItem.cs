/*
 * Ties a tag's name to its singular and plural texts, as an entry of `TagCollection` or as the
 * shared `NULL`.
 */
namespace Figwick.Core;

public sealed class TagItem
{
    /// <summary>Stands for every tag that isn't in the table.</summary>
    public static readonly TagItem NULL = new("null", new() { text = "null" }, new() { text = "null" });

    public string tagName { get; init; } = "";
    public LocalizedString displayTextSingular { get; init; } = new();
    public LocalizedString displayTextPlural { get; init; } = new();

    /// <summary>
    /// Declared because the other constructor removes the implicit one; an initializer can then set
    /// the properties.
    /// </summary>
    public TagItem() { }

    public TagItem(string tagName, LocalizedString displayTextSingular, LocalizedString displayTextPlural)
    {
        this.tagName = tagName;
        this.displayTextSingular = displayTextSingular;
        this.displayTextPlural = displayTextPlural;
    }
}

/*
 * Looks tags up by their exact name, case included. `GetTagItem` answers an unknown tag with
 * `TagItem.NULL`, so `GetDisplayTextForTag` then shows "null" instead of failing.
 */
namespace Figwick.Core;

/// <summary>What figures can be tagged with, and how the tags read.</summary>
public sealed class TagCollection : Resource
{
    public List<TagItem> tagItems { get; init; } = [];

    public TagItem GetTagItem(string tagName) => tagItems.Find(item => item.tagName == tagName) ?? TagItem.NULL;

    public bool HasTag(string tagName) => tagItems.Exists(item => item.tagName == tagName);

    /// <summary>
    /// Needs at least one tag, as an empty list has no valid index.
    /// </summary>
    public TagItem GetRandomTagItem() => tagItems[Random.Range(0, tagItems.Count)];

    public string GetDisplayTextForTag(string tagName, bool isPlural)
    {
        TagItem item = GetTagItem(tagName);
        return (isPlural ? item.displayTextPlural : item.displayTextSingular).ToString();
    }
}

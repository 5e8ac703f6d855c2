namespace Figwick.Collection;

/// <summary>The portraits of a grid that slide together.</summary>
public sealed class Page<TPortrait>(SceneObject holder)
{
    public SceneObject Object { get; } = holder;
    /// <summary>Row after row; those beyond the list's end are inactive.</summary>
    public List<TPortrait> items { get; } = [];
    /// <summary>Which of the list's pages it shows at present.</summary>
    public int index { get; set; }
}

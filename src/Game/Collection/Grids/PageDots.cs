/*
 * Setting numDots lays the row out again around its middle. Dots are added when too few exist, and
 * surplus ones are hidden and kept for later.
 */
namespace Figwick.Collection;

/// <summary>A row of dots, one for each page of a grid.</summary>
public sealed class PageDots : Component
{
    const float DotWidth = 13;

    readonly List<ToggleButton> _dots = [];

    public ToggleGroup toggleGroup;
    public SceneObject dotPrefab;
    public float spacing = 25;
    /// <summary>Many dots move closer together, and then shrink, to stay within it.</summary>
    public float maxWidth = 220;

    [NotContent]
    public int numDots
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Rebuild();
        }
    }

    void Rebuild()
    {
        while (_dots.Count < numDots) _dots.Add(dotPrefab.Copy(Object).GetComponent<ToggleButton>()!);
        Object.SetLayer(Object.Layer, withDescendants: true);
        // With 11 dots the step is 220 / 11 = 20 at full size; with 22 it is 10, and the scale 10
        // / 13.
        float step = MathF.Min(spacing, maxWidth / numDots), scale = MathF.Min(1, step / DotWidth);
        for (int i = 0; i < _dots.Count; i++)
        {
            _dots[i].Object.SetActive(i < numDots);
            _dots[i].Object.SetLocalPlace(new(step * (i - (numDots - 1) / 2f), 0, 0), Quaternion.Identity, new(scale, scale, 1));
            // Dividing by the scale cancels the shrinking, so neighbouring tap areas meet without
            // overlapping.
            _dots[i].GetComponent<FlatCollider>()!.Size = new Vector2(step, spacing) / scale;
        }
        toggleGroup.SetButtons(_dots.Take(numDots));
    }
}

namespace Figwick.Collection;

/// <summary>The chest around a grid. It is as high as the window allows, and makes what lies in it smaller where that isn't enough.</summary>
public sealed class ToyChest : Component
{
    /// <summary>As high as the chest.</summary>
    public List<SlicedSprite> walls = [];
    /// <summary>They stand at its upper and lower edge, and between them in the middle.</summary>
    public SceneObject head, foot, contents;
    /// <summary>What it leaves free at the window's upper and lower edge.</summary>
    public float topMargin, bottomMargin;
    /// <summary>What the three would like to have.</summary>
    public float headHeight, footHeight, contentsHeight;
    /// <summary>Where it stands when there is room to spare: 0 at the bottom, 1 at the top.</summary>
    public float alignment = 0.5f;

    protected override void OnCreated() => Screen.Changed += Fit;
    protected override void OnEnabled() => Fit();
    protected override void OnDestroyed() => Screen.Changed -= Fit;

    void Fit()
    {
        float room = Screen.InterfaceHeight - topMargin - bottomMargin;
        float inside = MathF.Min(contentsHeight, room - headHeight - footHeight);
        float height = headHeight + inside + footHeight;
        float bottom = bottomMargin + (room - height) * alignment - Screen.InterfaceHeight / 2;

        Object.LocalPosition = Object.LocalPosition with { Y = bottom + height / 2 };
        foreach (SlicedSprite wall in walls) wall.Size = wall.Size with { Y = height };
        GetComponent<FlatCollider>()!.Size = new(Screen.InterfaceWidth, height);
        head.LocalPosition = head.LocalPosition with { Y = height / 2 };
        foot.LocalPosition = foot.LocalPosition with { Y = -height / 2 };
        contents.LocalPosition = contents.LocalPosition with { Y = (footHeight - headHeight) / 2 };
        contents.LocalScale = new(new Vector2(inside / contentsHeight), 1);
    }
}

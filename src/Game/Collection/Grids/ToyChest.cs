namespace Figwick.Collection;

/// <summary>
/// The chest around a grid. It is always as wide as the window; in a low one it shrinks with all that is in it and on it.
/// </summary>
public sealed class ToyChest : Component
{
    public SlicedSprite lining, leftSide, rightSide, rim, front;
    /// <summary>They stand at its upper and lower edge, and between them in the middle.</summary>
    public SceneObject head, foot, contents;
    public float headHeight, footHeight, contentsHeight;
    /// <summary>What it leaves free at the window's upper and lower edge.</summary>
    public float topMargin, bottomMargin;
    /// <summary>Where it stands when there is room to spare: 0 at the bottom, 1 at the top.</summary>
    public float alignment = 0.5f;

    float Height => headHeight + contentsHeight + footHeight;

    protected override void OnCreated()
    {
        lining.Size = lining.Size with { Y = Height };
        leftSide.Size = rightSide.Size = leftSide.Size with { Y = Height };
        head.LocalPosition = head.LocalPosition with { Y = Height / 2 };
        foot.LocalPosition = foot.LocalPosition with { Y = -Height / 2 };
        contents.LocalPosition = contents.LocalPosition with { Y = (footHeight - headHeight) / 2 };
        Fit();
        Screen.Changed += Fit;
    }

    protected override void OnDestroyed() => Screen.Changed -= Fit;

    void Fit()
    {
        float room = Screen.InterfaceHeight - topMargin - bottomMargin;
        float scale = MathF.Min(1, room / Height), shownHeight = Height * scale;
        float bottom = bottomMargin + (room - shownHeight) * alignment - Screen.InterfaceHeight / 2;
        Object.LocalPosition = Object.LocalPosition with { Y = bottom + shownHeight / 2 };
        Object.LocalScale = new(scale, scale, 1);

        float width = Screen.InterfaceWidth / scale;
        lining.Width = rim.Width = front.Width = width;
        leftSide.Object.LocalPosition = leftSide.Object.LocalPosition with { X = -width / 2 };
        rightSide.Object.LocalPosition = rightSide.Object.LocalPosition with { X = width / 2 };
        GetComponent<FlatCollider>()!.Size = new(width, Height);
    }
}

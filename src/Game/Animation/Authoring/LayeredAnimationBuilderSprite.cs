namespace Figwick.Animation;

/// <summary>A layer as the builder poses it: in pixels, with y upwards and degrees against the clock.</summary>
sealed class LayeredAnimationBuilderSprite(LayeredLayer posed)
{
    LayeredAnimationBuilderSprite? _parent;
    Vector3 _position, _childAnchor;
    float _angle;

    public LayeredLayer layer { get; } = posed;
    public List<LayeredFrame> recorded { get; } = [];

    float WholeAngle => _angle + (_parent?.WholeAngle ?? 0);
    Vector3 WholePosition => _parent?.PlaceOfChildAt(_position) ?? _position;

    public void AddChild(LayeredAnimationBuilderSprite newChild) => newChild._parent = this;

    /// <summary>While its layer isn't shown it keeps its last pose.</summary>
    public void GoToFrameForced(int frameIndex)
    {
        if (!layer.IsShownAt(frameIndex) || layer.GetFrame(frameIndex) is not { } frame) return;
        _position = frame.positionScene;
        _angle = -frame.rotation;
        _childAnchor = new(-frame.pivot.X, frame.pivot.Y, 0);
    }

    /// <summary>Notes the present pose as a frame that needs no parent.</summary>
    public void Record(int frameIndex)
    {
        if (layer.GetFrame(frameIndex) is not { } old) return;
        var frame = new LayeredFrame
        {
            positionScene = WholePosition, rotation = -Maths.Repeat(WholeAngle, 360),
            opacity = old.opacity, pivot = old.pivot, scale = old.scale, isVisible = old.isVisible, index = old.index,
        };
        frame.CompareToFrame(recorded.LastOrDefault());
        recorded.Add(frame);
    }

    Vector3 PlaceOfChildAt(Vector3 local) =>
        WholePosition + Vector3.Transform(_childAnchor + local, Matrix4x4.CreateRotationZ(WholeAngle * Maths.ToRadians));
}

namespace Figwick.Animation;

/// <summary>What a document calls the properties of a keyframe.</summary>
public static class LayeredPropertyType
{
    public const string POSITION = "Position", SCALE = "Scale", ROTATION = "Rotation", OPACITY = "Opacity", ANCHOR_POINT = "Anchor Point";
}

using System.Globalization;
using System.Xml.Linq;

namespace Figwick.Animation;

/// <summary>Reads what a compositing tool exports. Whatever is missing or no number ends it with a <see cref="FormatException"/>.</summary>
public static class LayeredDataParser
{
    const float Percent = 0.01f;

    public static LayeredAnimationDataNew ParseAnimationData(string data)
    {
        XElement root = Child(XDocument.Parse(data), "layered_animation_doc"), meta = Child(root, "meta");
        var result = new LayeredAnimationDataNew
        {
            frameDuration = GetFloat(meta, "frameDuration"),
            totalFrames = GetInt(meta, "totalFrames"),
            duration = GetFloat(meta, "duration"),
        };
        result.composition = ParseComposition(Child(root, "composition"), result.frameDuration);
        foreach (XElement nested in Child(root, "sub_items").Elements("composition"))
            result.AddComposition(ParseComposition(nested, result.frameDuration));
        return result;
    }

    /// <summary>All compositions of a document take their frame duration from its root.</summary>
    public static LayeredCompositionNew ParseComposition(XElement composition, float frameDuration)
    {
        var result = new LayeredCompositionNew
        {
            id = GetInt(composition, "id"),
            width = GetFloat(composition, "w"),
            height = GetFloat(composition, "h"),
            totalFrames = GetInt(Child(composition, "meta"), "totalFrames"),
            frameDuration = frameDuration,
        };
        foreach (XElement layer in composition.Elements("layer")) result.AddLayer(ParseLayer(layer, result));
        return result;
    }

    public static float GetFloat(XElement node, string name) => float.Parse(GetText(node, name), CultureInfo.InvariantCulture);
    public static int GetInt(XElement node, string name) => int.Parse(GetText(node, name), CultureInfo.InvariantCulture);

    static LayeredLayer ParseLayer(XElement node, LayeredCompositionNew composition)
    {
        var layer = new LayeredLayer
        {
            index = GetInt(node, "index"),
            parent = GetText(node, "parent") == "none" ? 0 : GetInt(node, "parent"),
            width = GetInt(node, "w"),
            height = GetInt(node, "h"),
            name = GetText(node, "name"),
            blending = GetText(node, "blending") switch
            {
                "NORMAL" => LayeredLayerBlendingType.NORMAL,
                "ADD" => LayeredLayerBlendingType.ADD,
                var other => throw new FormatException($"there is no blending \"{other}\""),
            },
        };
        string type = GetText(node, "type");
        if (type == "Composition") layer.id = GetInt(node, "id");
        else if (type == "Footage")
        {
            layer.type = LayeredLayerType.FOOTAGE;
            layer.source = GetText(node, "source");
        }
        layer.SetInOutTime(GetFloat(node, "inPoint"), GetFloat(node, "outPoint"), composition);
        foreach (XElement keyframe in node.Elements("keyframe"))
        {
            LayeredFrame frame = ParseFrame(keyframe);
            frame.CompareToFrame(layer.frames.LastOrDefault());
            layer.AddFrame(frame);
        }
        return layer;
    }

    static LayeredFrame ParseFrame(XElement keyframe)
    {
        var frame = new LayeredFrame { index = GetInt(keyframe, "frame") };
        foreach (XElement property in Child(keyframe, "source").Elements("property"))
        {
            switch (GetText(property, "name"))
            {
                case LayeredPropertyType.ANCHOR_POINT: frame.pivot = GetVector(property); break;
                case LayeredPropertyType.POSITION: frame.SetPosition(GetVector(property)); break;
                case LayeredPropertyType.SCALE: frame.scale = GetVector(property) * Percent; break;
                case LayeredPropertyType.ROTATION: frame.rotation = GetFloat(property, "val"); break;
                case LayeredPropertyType.OPACITY: frame.opacity = GetFloat(property, "val") * Percent; break;
            }
        }
        frame.DecideVisibility();
        return frame;
    }

    static Vector3 GetVector(XElement node) => new(GetFloat(node, "x"), GetFloat(node, "y"), GetFloat(node, "z"));

    static string GetText(XElement node, string name) =>
        node.Attribute(name)?.Value ?? throw new FormatException($"a \"{node.Name}\" lacks its \"{name}\"");

    static XElement Child(XContainer node, string name) => node.Element(name) ?? throw new FormatException($"a \"{name}\" is missing");
}

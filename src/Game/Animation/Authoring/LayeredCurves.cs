namespace Figwick.Animation;

/// <summary>
/// An animation written as curves on the slots of a rig: "at", "turn", "scale" and "opacity". It is baked into frames without
/// parents when it is first played, once for all who play it.
/// </summary>
public sealed class LayeredCurves : LayeredAnimation
{
    const float FrameRate = 30;

    static readonly string[] _properties = ["at", "turn", "scale", "opacity"];

    LayeredCompositionNew? _baked;

    public LayeredRig rig { get; init; }
    public SampledClip clip { get; init; } = new();
    /// <summary>Slots that lie on top of all others in this animation, the topmost first.</summary>
    public List<string> inFront { get; init; } = [];

    public override LayeredCompositionNew composition => _baked ??= Bake();

    LayeredCompositionNew Bake()
    {
        ReportUnknownNames();
        var baked = new LayeredCompositionNew
        {
            width = rig.size.X,
            height = rig.size.Y,
            frameDuration = 1 / FrameRate,
            totalFrames = Math.Max(1, (int)MathF.Round(clip.Length * FrameRate)),
        };
        List<LayeredSlot> slots = [.. rig.slots.OrderBy(slot => inFront.Contains(slot.name) ? inFront.IndexOf(slot.name) : inFront.Count)];
        foreach (LayeredSlot slot in slots)
        {
            var layer = new LayeredLayer
            {
                type = LayeredLayerType.FOOTAGE,
                name = slot.name,
                source = slot.name + ".svg",
                index = slots.IndexOf(slot) + 1,
                parent = slots.FindIndex(other => other.name == slot.parent) + 1,
            };
            layer.SetInOutTime(0, baked.duration, baked);
            for (int i = 0; i < baked.totalFrames; i++) layer.AddFrame(Sample(slot, i));
            baked.AddLayer(layer);
        }
        new LayeredAnimationBuilder().Init(baked);
        return baked;
    }

    LayeredFrame Sample(LayeredSlot slot, int index)
    {
        float time = index / FrameRate, side = rig.isMirrored ? -1 : 1;
        Vector4 at = clip.ValueAt(slot.name, "at", new(slot.at, 0, 0), time);
        Vector4 scale = clip.ValueAt(slot.name, "scale", Vector4.One, time);
        var frame = new LayeredFrame
        {
            index = index,
            scale = new(side * scale.X, scale.Y, 1),
            rotation = -side * clip.ValueAt(slot.name, "turn", new(slot.turn), time).X,
            opacity = clip.ValueAt(slot.name, "opacity", new(slot.opacity), time).X,
        };
        Vector2 origin = slot.parent == "" ? new(rig.size.X / 2, rig.size.Y) : Vector2.Zero;
        frame.SetPosition(new(origin.X + side * at.X, origin.Y - at.Y, 0));
        frame.DecideVisibility();
        return frame;
    }

    void ReportUnknownNames()
    {
        IEnumerable<string> named = [.. clip.Places.Select(static place => place.Object), .. inFront];
        foreach (string name in named.Except(rig.slots.Select(static slot => slot.name)))
            Log.Error($"The animation \"{Name}\" names \"{name}\", which is no slot of its rig");
        foreach (string property in clip.Places.Select(static place => place.Property).Except(_properties))
            Log.Error($"The animation \"{Name}\" moves \"{property}\"; a slot has {string.Join(", ", _properties)}");
    }
}

namespace Figwick.Engine;

/// <summary>
/// What one camera draws, in order: solid things first, by sorting order and the nearest first, as they hide what lies behind them;
/// then the flat ones by sorting layer and order, the farthest first. Of equals the older comes first.
/// </summary>
sealed class RenderQueue
{
    const int OrderBits = 16, DepthBits = 28, IndexBits = 17;

    ulong[] _keys = new ulong[256];
    Renderer[] _renderers = new Renderer[256];

    internal int Count { get; private set; }
    internal Renderer this[int index] => _renderers[index];

    internal void Fill(Camera camera, LiveList<Renderer> all)
    {
        int before = Count;
        Count = 0;
        Vector3 eye = camera.Object.Position, view = camera.Object.Forward;
        LayerMask mask = camera.Mask;
        Span<Vector4> planes = stackalloc Vector4[Camera.FrustumPlanes + camera.Cuts.Count];
        camera.FindFrustum(planes);
        for (int i = 0; i < all.Count; i++)
        {
            Renderer renderer = all[i];
            if (!renderer.Visible || !mask.Has(renderer.Object.Layer) || !renderer.IsActiveAndEnabled) continue;
            if (!renderer.MayShow(planes)) continue;
            Vector3 place = renderer.Object.ToWorld.Translation, there = place - eye;
            if (Plane.DotCoordinate(camera.Threshold, place) < 0) continue;
            Add(renderer, camera.SortsFromEye ? there.Length() : Vector3.Dot(there, view));
        }
        if (Count < before) Array.Clear(_renderers, Count, before - Count);
        Array.Sort(_keys, _renderers, 0, Count);
    }

    /// <summary>Moves the renderers that stand still into another queue, which must be empty. Both queues keep their order.</summary>
    internal void MoveResting(RenderQueue to)
    {
        int before = Count;
        Count = 0;
        if (to._renderers.Length < before) (to._renderers, to._keys) = (new Renderer[_renderers.Length], new ulong[_keys.Length]);
        for (int i = 0; i < before; i++)
        {
            RenderQueue next = _renderers[i].IsResting ? to : this;
            next._renderers[next.Count++] = _renderers[i];
        }
        Array.Clear(_renderers, Count, before - Count);
    }

    /// <summary>For when all is drawn: a queue that isn't filled again would keep a scene in memory that the player has left.</summary>
    internal void Clear()
    {
        Array.Clear(_renderers, 0, Count);
        Count = 0;
    }

    void Add(Renderer renderer, float distance)
    {
        if (Count == _keys.Length)
        {
            Array.Resize(ref _keys, Count * 2);
            Array.Resize(ref _renderers, Count * 2);
        }
        _keys[Count] = renderer.IsSolid ? Key(0, renderer.SortingOrder, distance)
            : Key(renderer.SortingLayer - SortingLayer.Background + 1, renderer.SortingOrder, -distance);
        _renderers[Count++] = renderer;
    }

    ulong Key(int layer, int order, float depth)
    {
        // Floats compare like whole numbers once the negative ones are turned round. The last bits are noise.
        uint bits = BitConverter.SingleToUInt32Bits(depth);
        bits = (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
        ulong key = (ulong)layer << OrderBits | (ushort)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue);
        return (key << DepthBits | bits >> 32 - DepthBits) << IndexBits | (uint)Count & (1u << IndexBits) - 1;
    }
}

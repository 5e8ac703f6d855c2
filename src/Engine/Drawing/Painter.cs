namespace Figwick.Engine;

/// <summary>
/// What renderers draw with, one camera after the other. Flat things are collected and sent in few large batches;
/// everything is seen from both sides. Colours are premultiplied, so alpha 0 with colour left adds light.
/// </summary>
sealed partial class Painter
{
    static readonly WorldValue<Painter?> _running = new();

    readonly FlatBatch _flat = new();
    readonly List<SpriteCollection> _dueSheets = [];
    readonly HashSet<SpriteCollection> _unseenSheets = [];
    readonly List<Texture> _replaced = [];

    internal Painter()
    {
        Solid = new(DrawSky);
        Gpu.ReleaseShaderCompiler();
        if (!Gpu.HasSamples) _still.WarmUp();
    }

    /// <summary>The window's; none while the game runs headless.</summary>
    internal static Painter? Running { get => _running.Value; set => _running.Value = value; }

    /// <summary>The camera whose picture is being drawn.</summary>
    internal Camera Camera { get; private set; } = null!;

    /// <summary>A rectangle of the local x-y plane, filled with a part of a texture (0 to 1, origin top left).</summary>
    internal void Quad(Texture texture, in Matrix4x4 toWorld, Rect local, Rect uv, Color color, Color flash = default) =>
        _flat.AddQuad(texture, toWorld, local, uv, color.Premultiplied, flash.Plain);

    /// <summary>The same with additive blending: it shines on what is behind it.</summary>
    internal void Glow(Texture texture, in Matrix4x4 toWorld, Rect local, Rect uv, Color color) =>
        _flat.AddQuad(texture, toWorld, local, uv, color.Premultiplied & 0xFFFFFF, 0);

    /// <summary>Any triangles; indices count from 0 within this call.</summary>
    internal void Triangles(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices) =>
        _flat.AddTriangles(texture, vertices, indices);

    /// <summary>Takes in the solid, shaded and outlined shapes of models.</summary>
    internal SolidBatch Solid { get; }

    /// <summary>
    /// Sends it to the graphics card as soon as it is drawn, while the scene is still hidden: a large sheet holds up the frame in which
    /// that happens.
    /// </summary>
    internal void SendAhead(SpriteCollection sheet) => _dueSheets.Add(sheet);

    /// <summary>
    /// For a sheet that the scene may show in a while. All of them at once would hold up its first picture, and fill the memory: so each
    /// is drawn when the one before it is ready.
    /// </summary>
    internal void PrepareLater(SpriteCollection sheet) => _unseenSheets.Add(sheet);

    /// <summary>For a change of scene: the next one has others.</summary>
    internal void ForgetUnseenSheets() => _unseenSheets.Clear();

    /// <summary>Releases it before the next picture, as this one may still need it. The garbage collector would take minutes.</summary>
    internal void ReleaseLater(Texture replaced) => _replaced.Add(replaced);

    /// <summary>Draws what has been collected so far, so that nothing drawn later can come before it.</summary>
    internal void SendAll()
    {
        _flat.Flush();
        Solid.Send();
    }

    void ReleaseReplaced()
    {
        foreach (Texture texture in _replaced) texture.Release();
        _replaced.Clear();
    }

    // Sends one sheet with each picture at most, as a scene may have dozens.
    void SendDueSheets()
    {
        while (_dueSheets.Count == 0 && _unseenSheets.Count > 0)
        {
            SpriteCollection next = _unseenSheets.First();
            _unseenSheets.Remove(next);
            next.Prepare();
        }
        for (int i = _dueSheets.Count - 1; i >= 0; i--)
        {
            SpriteCollection sheet = _dueSheets[i];
            if (sheet.IsBeingDrawn) continue;
            _dueSheets.RemoveAt(i);
            if (!sheet.IsDrawn) continue;
            Gpu.Ready(sheet.Texture);
            return;
        }
    }
}

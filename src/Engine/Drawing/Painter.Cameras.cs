using Raylib_cs;
using SkiaSharp;

namespace Figwick.Engine;

sealed partial class Painter
{
    /// <summary>
    /// Outlines of models are drawn in parts, between the flat things that stand among them. In a busy street that would be one part for
    /// each passer-by, and each takes time. So after this many, a part also takes in lines that are nearer by up to a fifth.
    /// </summary>
    const int ExactLineParts = 24;
    const float CoarseLinePart = 0.8f;

    /// <summary>Photographs use a framebuffer of their own. It is released after this many pictures without a new photograph.</summary>
    const int PicturesUntilDropped = 10;

    readonly RenderQueue _queue = new(), _resting = new();
    readonly StillPicture _still = new();
    DepthBuffer _depths = new();
    /// <summary>The last photograph's. Photographs come in rows, and making a framebuffer takes longer than drawing into it.</summary>
    Framebuffer? _spareFramebuffer;
    int _picturesSincePhotograph;
    Rect _target;
    ScrollArea? _window;
    bool _isAmidst, _isSkyDue;
    Dimming _dimming;

    /// <summary>The whole picture, into the rectangle (in pixels, from the bottom left) that the window keeps for it.</summary>
    internal void DrawWorld(World world, Rect target)
    {
        ReleaseReplaced();
        Gpu.DropUnused();
        SendDueSheets();
        _depths.BeginPicture();
        if (++_picturesSincePhotograph > PicturesUntilDropped) DropSpareFramebuffer();
        foreach (Camera camera in Camera.All) Draw(camera, world.Renderers, target, _queue);
        Finish();
    }

    /// <summary>
    /// Draws what a camera that belongs to no scene sees of some renderers, and returns it upside down. This may happen in the middle of
    /// another picture. Use the result before the next call, which writes over it.
    /// </summary>
    internal SKBitmap DrawApart(Camera camera, LiveList<Renderer> renderers)
    {
        (bool interrupts, Camera interrupted, Rect itsTarget, DepthBuffer itsDepths) = (_isAmidst, Camera, _target, _depths);
        (ScrollArea? itsWindow, float itsLight) = (_window, _flat.Light);
        if (interrupts)
        {
            SendAll();
            DrawSky();
        }
        _depths = new();
        Framebuffer framebuffer = TakeFramebuffer((int)camera.Pixels.Width, (int)camera.Pixels.Height);
        SKBitmap picture;
        framebuffer.Begin();
        try
        {
            Draw(camera, renderers, new(0, 0, camera.Pixels.Width, camera.Pixels.Height), new RenderQueue());
            picture = framebuffer.Read();
        }
        finally
        {
            framebuffer.End();
            KeepFramebuffer(framebuffer);
        }
        _isAmidst = interrupts;
        _depths = itsDepths;
        if (interrupts)
        {
            Aim(interrupted, itsTarget);
            ClipTo(itsWindow);
            _flat.Light = itsLight;
        }
        else Finish();
        return picture;
    }

    // The spare framebuffer is taken away while it is in use: a photographed box may show a portrait, which is photographed meanwhile and
    // needs another one.
    Framebuffer TakeFramebuffer(int width, int height)
    {
        if (_spareFramebuffer?.IsOfSize(width, height) is false) DropSpareFramebuffer();
        Framebuffer framebuffer = _spareFramebuffer ?? new(width, height);
        _spareFramebuffer = null;
        return framebuffer;
    }

    void KeepFramebuffer(Framebuffer framebuffer)
    {
        DropSpareFramebuffer();
        (_spareFramebuffer, _picturesSincePhotograph) = (framebuffer, 0);
    }

    void DropSpareFramebuffer()
    {
        _spareFramebuffer?.Dispose();
        _spareFramebuffer = null;
    }

    void Draw(Camera camera, LiveList<Renderer> renderers, Rect target, RenderQueue queue)
    {
        _isAmidst = true;
        queue.Fill(camera, renderers);
        Aim(camera, target);
        if (MayKeep(camera) && _still.CanServe(camera, queue, target)) DrawResting(camera, queue);
        else Clear(camera);
        Draw(queue);
        Gpu.Flush();
        _isAmidst = false;
    }

    void Draw(RenderQueue queue)
    {
        int next = 0;
        while (next < queue.Count && queue[next].IsSolid) DrawGuarded(queue[next++]);
        Solid.SendBodies();
        DrawSky();
        DrawFlats(queue, next);
        _flat.Flush();
    }

    /// <summary>
    /// Whether the picture of what stands still can be kept. With multisampling it can't: a copy has one depth for each pixel instead of
    /// several, and such a window has a graphics card, which needs no help.
    /// </summary>
    bool MayKeep(Camera camera) => camera.KeepsWhatRests && !Gpu.HasSamples && IsPlainAllOver(camera);

    /// <summary>Draws all that stands still, or shows the kept picture of it, and leaves only the rest in the queue.</summary>
    void DrawResting(Camera camera, RenderQueue queue)
    {
        queue.MoveResting(_resting);
        if (_still.IsKept)
        {
            _still.Show();
            _depths.TakeBack();
        }
        else
        {
            Clear(camera);
            Draw(_resting);
            _still.Keep(_target);
        }
        _resting.Clear();
        ClipTo(null);
        SetScissor(camera.KeptPixels);
    }

    void DrawFlat(Renderer renderer)
    {
        ClipTo(ScrollArea.Holding(renderer.Object));
        _flat.Light = LightOn(renderer);
        DrawGuarded(renderer);
    }

    /// <summary>How brightly the renderer is drawn: 1, or less when it is behind its camera's <see cref="Shade"/>.</summary>
    internal float LightOn(Renderer renderer) =>
        IsScenery(renderer) ? _dimming.Light : _dimming.LightAt(renderer.Object.Position);

    // The soft edges of lines are blended with what is there, so what lies behind a body comes before its lines.
    void DrawFlats(RenderQueue queue, int next)
    {
        int parts = 0;
        for (; next < queue.Count; next++)
        {
            Renderer flat = queue[next];
            if (Solid.HasOccluders && Solid.IsOccluded(flat.Bounds)) continue;
            if (!Solid.IsEmpty && !IsScenery(flat))
            {
                float depth = NearestDepth(flat);
                if (Solid.LineDepth > depth) DrawLines(++parts <= ExactLineParts ? depth : depth * CoarseLinePart);
            }
            DrawFlat(flat);
        }
        DrawLines(float.MinValue);
    }

    // Scenery is what lies in the background layer. Prints lie there too, but on bodies, where they hide the outlines. So they only count
    // as scenery when their order puts them behind everything.
    static bool IsScenery(Renderer renderer) =>
        renderer.SortingLayer == SortingLayer.Background && (renderer is not Print || renderer.SortingOrder < 0);

    // How near the flat thing comes: outlines farther away are drawn before it. Before a model of glass all of them are drawn, since one
    // sees those on both sides of its middle.
    float NearestDepth(Renderer flat) =>
        flat is Model ? float.MinValue : Solid.DepthsOf(flat.LocalBounds, flat.Object.ToWorld).Nearest;

    /// <summary>Draws the outlines of all bodies that reach deeper into the picture than this.</summary>
    void DrawLines(float depth)
    {
        if (Solid.IsEmpty) return;
        ClipTo(null);
        _flat.Flush();
        Solid.SendLines(depth);
    }

    void Aim(Camera camera, Rect target)
    {
        Camera = camera;
        _target = target;
        _window = null;
        _dimming = Shade.Of(camera);
        _flat.Light = 1;
        Solid.Begin(camera, _dimming, _depths);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rect pixels = camera.Pixels;
        Rlgl.Viewport((int)(target.X + pixels.X), (int)(target.Y + pixels.Y), Whole(pixels.Width), Whole(pixels.Height));
        // The viewport may reach beyond the picture, so that a camera can shift the middle of what it shows. What lies outside is cut off
        // here.
        SetScissor(camera.KeptPixels);
        Gpu.Cull(Faces.None);
        _flat.ViewProjection = camera.ViewProjection;
        _depths.StopWriting();
    }

    /// <summary>What is drawn next shows only in the window of that scroll area; with none, in all of the camera's part.</summary>
    void ClipTo(ScrollArea? window)
    {
        if (ReferenceEquals(window, _window)) return;
        _flat.Flush();
        _window = window;
        SetScissor(window is null ? Camera.KeptPixels : window.PixelsIn(Camera));
    }

    void SetScissor(Rect kept)
    {
        int left = Math.Max((int)kept.X, 0), bottom = Math.Max((int)kept.Y, 0);
        float right = MathF.Min(kept.Right, _target.Width), top = MathF.Min(kept.Top, _target.Height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)_target.X + left, (int)_target.Y + bottom, Math.Max(0, Whole(right) - left), Math.Max(0, Whole(top) - bottom));
    }

    static int Whole(float pixels) => (int)MathF.Ceiling(pixels);

    void Clear(Camera camera)
    {
        if (camera.Clears == Clearing.Nothing) return;
        _depths.BeginSpace();
        _depths.StopWriting();
        if (camera.Cuts.Count > 0) Cut(camera);
        if (IsPlainAllOver(camera)) ClearTo(Color.Lerp(Color.Black, camera.Background, _dimming.Light));
        else _isSkyDue = camera.Clears != Clearing.Depth;
    }

    bool IsPlainAllOver(Camera camera) =>
        camera is { Clears: Clearing.Color, Background.A: >= 1, Cuts.Count: 0 } && camera.KeptPixels.Size == _target.Size;

    // Without a graphics card this costs a fraction of drawing the same colour.
    static void ClearTo(Color color)
    {
        uint bytes = color.Plain;
        Rlgl.ClearColor((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), 0xFF);
        Rlgl.ClearScreenBuffers();
    }

    // After the bodies that cover most of it, but before their lines, whose edges are blended with what lies behind.
    void DrawSky()
    {
        if (!_isSkyDue) return;
        _isSkyDue = false;
        _depths.StopWriting();
        _flat.ViewProjection = Matrix4x4.Identity;
        _flat.Light = _dimming.Light;
        Sky.Draw(_flat, Camera);
        _flat.Flush();
        _flat.ViewProjection = Camera.ViewProjection;
    }

    void Cut(Camera camera)
    {
        _depths.Write();
        _flat.ViewProjection = Matrix4x4.Identity;
        Rlgl.ColorMask(false, false, false, false);
        foreach (PictureCut cut in camera.Cuts) CoverBeyond(cut.Line, camera.Pixels);
        _flat.Flush();
        Rlgl.ColorMask(true, true, true, true);
        _flat.ViewProjection = camera.ViewProjection;
        _depths.StopWriting();
    }

    // It writes the nearest depth that there is, and no colour: whatever the camera draws there lies behind it.
    void CoverBeyond((Vector2 Point, Vector2 Kept) line, Rect pixels)
    {
        float far = 2 * (pixels.Width + pixels.Height);
        Vector2 away = -line.Kept * far, along = new(away.Y, -away.X);
        (Vector2 from, Vector2 to) = (line.Point - along, line.Point + along);
        _flat.AddTriangles(Texture.White, [At(from), At(to), At(to + away), At(from + away)], [0, 1, 2, 0, 2, 3]);

        Vertex At(Vector2 pixel)
        {
            Vector2 place = (pixel - new Vector2(pixels.X, pixels.Y)) / pixels.Size * 2 - Vector2.One;
            return new(new(place, -1), default, 0, 0);
        }
    }

    // A picture that can't be drawn must not take the rest of the screen with it.
    void DrawGuarded(Renderer renderer)
    {
        try
        {
            renderer.Draw(this);
        }
        catch (Exception error)
        {
            Log.Exception(error, renderer);
        }
    }

    // Leaves the states that the window's own drawing expects.
    static void Finish()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
        Rlgl.DisableScissorTest();
        Gpu.Depth(tests: false, writes: true);
        Gpu.Cull(Faces.Back);
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}

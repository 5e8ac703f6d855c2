using Raylib_cs;

namespace Figwick.Engine;

sealed partial class Painter
{
    readonly RenderQueue _queue = new();

    /// <summary>The whole picture, into the rectangle (in pixels, from the bottom left) that the window keeps for it.</summary>
    internal void DrawWorld(World world, Rect target)
    {
        Gpu.DropUnused();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (Camera camera in Camera.All)
        {
            _queue.Fill(camera, world.Renderers);
            Begin(camera, target);
            int next = 0;
            while (next < _queue.Count && _queue[next].IsSolid) DrawGuarded(_queue[next++]);
            Solid.Send();
            while (next < _queue.Count) DrawGuarded(_queue[next++]);
            _flat.Flush();
        }
        Finish();
    }

    void Begin(Camera camera, Rect target)
    {
        Camera = camera;
        _flat.ViewProjection = ViewProjection = camera.ViewProjection;
        Solid.Begin(camera);
        Rect pixels = camera.Pixels;
        (int x, int y) = ((int)(target.X + pixels.X), (int)(target.Y + pixels.Y));
        (int width, int height) = ((int)MathF.Ceiling(pixels.Width), (int)MathF.Ceiling(pixels.Height));
        Rlgl.Viewport(x, y, width, height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
        Clear(camera);
        Gpu.Depth(tests: true, writes: false);
        Gpu.Cull(Faces.None);
    }

    void Clear(Camera camera)
    {
        if (camera.Clears == Clearing.Nothing) return;
        bool colorToo = camera.Clears != Clearing.Depth;
        uint color = camera.Background.Premultiplied;
        Gpu.Depth(tests: true, writes: true);
        Rlgl.ColorMask(colorToo, colorToo, colorToo, colorToo);
        Rlgl.ClearColor((byte)color, (byte)(color >> 8), (byte)(color >> 16), (byte)(color >> 24));
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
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

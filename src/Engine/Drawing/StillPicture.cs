using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// A cache for a camera's picture of all that rests, with its depths. What moves is drawn over it. Without a graphics card copying it
/// takes a fraction of drawing it again.
/// </summary>
sealed class StillPicture
{
    /// <summary>Keeping a picture takes time as well, which doesn't pay when the camera halts for less than this.</summary>
    const int FramesOfRest = 10;

    int _width, _height, _look, _sameFrames;
    uint _framebuffer, _colors;
    /// <summary>The driver can't copy the window's picture, perhaps because its depths have another format.</summary>
    bool _isRefused;

    /// <summary>Whether <see cref="Show"/> would show what <see cref="CanServe"/> was last asked for.</summary>
    internal bool IsKept { get; private set; }

    /// <summary>
    /// The driver compiles something for its first copies, which takes some frames: nobody sees that as the window opens. The size is no
    /// power of two, since the driver has other code for those, and windows hardly ever are.
    /// </summary>
    internal void WarmUp()
    {
        Keep(new(0, 0, 3, 3));
        Show();
        IsKept = false;
    }

    /// <summary>
    /// Whether all that stands still has looked the same for long enough to show a kept picture of it. It must be asked in each frame, with
    /// everything that is to be drawn.
    /// </summary>
    internal bool CanServe(Camera camera, RenderQueue queue, Rect target)
    {
        int look = HashCode.Combine(camera, camera.ViewProjection, camera.Pixels, camera.Background, target);
        for (int i = 0; i < queue.Count; i++)
            if (queue[i].HasRested()) look = HashCode.Combine(look, queue[i], queue[i].LastLook);
        _sameFrames = look == _look ? _sameFrames + 1 : 0;
        _look = look;
        bool rests = _sameFrames > FramesOfRest && !_isRefused;
        IsKept &= rests;
        return rests;
    }

    /// <summary>Takes a copy of what has just been drawn into the window.</summary>
    internal void Keep(Rect target)
    {
        uint window = Rlgl.GetActiveFramebuffer();
        Resize((int)target.Right, (int)target.Top);
        IsKept = Gpu.BlitFramebuffer(window, _framebuffer, _width, _height, withDepths: true);
        _isRefused = !IsKept;
        Rlgl.EnableFramebuffer(window);
    }

    /// <summary>Copies it into the window, over everything.</summary>
    internal void Show() => Gpu.BlitFramebuffer(_framebuffer, Rlgl.GetActiveFramebuffer(), _width, _height, withDepths: true);

    void Resize(int width, int height)
    {
        if ((width, height) == (_width, _height)) return;
        if (_framebuffer != 0) Framebuffer.Unload(_framebuffer, _colors);
        (_width, _height) = (width, height);
        (_framebuffer, _colors) = Framebuffer.Load(width, height, Gpu.LoadDepthRenderbuffer(width, height));
    }
}

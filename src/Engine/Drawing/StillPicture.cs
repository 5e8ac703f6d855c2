using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// A camera's picture of all that rests, with its depths. Without a graphics card copying it takes a fraction of drawing it again. What
/// moves is drawn over it.
/// </summary>
sealed class StillPicture
{
    /// <summary>To keep a picture takes a moment, too, which a short halt wouldn't give back.</summary>
    const int FramesOfRest = 10;

    int _width, _height, _look, _sameFrames;
    uint _frame, _colors;
    /// <summary>Some driver may have depths of another kind for its windows.</summary>
    bool _isRefused;

    /// <summary>Of what was asked for last.</summary>
    internal bool IsKept { get; private set; }

    /// <summary>
    /// A driver that has never copied takes some frames to learn it. As the window opens, nobody sees that. For sizes that are powers of
    /// two it learns something else.
    /// </summary>
    internal void WarmUp()
    {
        Keep(new(0, 0, 3, 3));
        Show();
        IsKept = false;
    }

    /// <summary>Asked in each frame, with what is to be drawn. True once the resting part of it has long looked the same.</summary>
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

    /// <summary>What has just been drawn into the window.</summary>
    internal void Keep(Rect target)
    {
        uint window = Rlgl.GetActiveFramebuffer();
        MakeFrame((int)target.Right, (int)target.Top);
        IsKept = Gpu.CopyFrame(window, _frame, _width, _height, withDepths: true);
        _isRefused = !IsKept;
        Rlgl.EnableFramebuffer(window);
    }

    /// <summary>Into the window, over everything.</summary>
    internal void Show() => Gpu.CopyFrame(_frame, Rlgl.GetActiveFramebuffer(), _width, _height, withDepths: true);

    void MakeFrame(int width, int height)
    {
        if ((width, height) == (_width, _height)) return;
        if (_frame != 0) OffScreenFrame.Unload(_frame, _colors);
        (_width, _height) = (width, height);
        (_frame, _colors) = OffScreenFrame.Load(width, height, Gpu.LoadFineDepths(width, height));
    }
}

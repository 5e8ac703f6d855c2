using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// Holds how far away each pixel is. Most cameras show only flat things, which don't need that. So the buffer isn't cleared before
/// something writes into it: without a graphics card, clearing takes as long as drawing the interface.
/// </summary>
sealed class DepthBuffer
{
    bool _isWritten, _isOthers;

    /// <summary>
    /// Whether what is drawn next must be compared with these depths, because they belong to the space that the camera shows.
    /// </summary>
    internal bool Tells => _isWritten && !_isOthers;

    /// <summary>Called at the start of a picture, when the depths have just been cleared together with the colours.</summary>
    internal void BeginPicture() => _isWritten = _isOthers = false;

    /// <summary>What is drawn from now on lies on top of everything before it, so the present depths no longer count.</summary>
    internal void BeginSpace() => _isOthers = _isWritten;

    /// <summary>Called when the depths of an earlier picture of this space have been copied back.</summary>
    internal void TakeBack()
    {
        _isWritten = true;
        _isOthers = false;
        StopWriting();
    }

    /// <summary>What is drawn from now on leaves its depths here, until <see cref="StopWriting"/>.</summary>
    internal void Write()
    {
        Gpu.Depth(tests: true, writes: true);
        if (_isOthers)
        {
            Rlgl.ColorMask(false, false, false, false);
            Rlgl.ClearScreenBuffers();
            Rlgl.ColorMask(true, true, true, true);
        }
        _isWritten = true;
        _isOthers = false;
    }

    internal void StopWriting() => Gpu.Depth(tests: Tells, writes: false);
}

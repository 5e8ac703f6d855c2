using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// How far away each pixel is. Most cameras show only flat things, which don't ask. So it is cleared no earlier than something
/// writes into it: without a graphics card that takes as long as drawing the interface.
/// </summary>
sealed class DepthBuffer
{
    bool _isWritten, _isOthers;

    /// <summary>Whether what a camera draws may lie behind something of its own space.</summary>
    internal bool Tells => _isWritten && !_isOthers;

    /// <summary>It has just been cleared together with the colours.</summary>
    internal void BeginPicture() => _isWritten = _isOthers = false;

    /// <summary>What is drawn from now on covers all that there is.</summary>
    internal void BeginSpace() => _isOthers = _isWritten;

    /// <summary>It holds the depths of an earlier picture of this space.</summary>
    internal void TakeBack()
    {
        _isWritten = true;
        _isOthers = false;
        StopWriting();
    }

    /// <summary>Until <see cref="StopWriting"/>.</summary>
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

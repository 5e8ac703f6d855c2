using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>
/// Without a graphics card, drawing takes and returns megabytes of memory in each frame. Unless the C library keeps them, half
/// of the frame goes into getting the same pages from the system again.
/// </summary>
static partial class NativeHeap
{
    const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3;

    internal static void KeepPages()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(TrimThreshold, 256 << 20);
            SetOption(TopPad, 64 << 20);
            // Frames take small pieces. Pictures take large ones, which would leave holes as wide as themselves, so each gets pages
            // of its own, and returns them.
            SetOption(MapThreshold, 1 << 20);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Only the GNU library has this habit, and this way out of it.
        }
    }

    /// <summary>
    /// Between scenes, though, the pages of pictures that are gone would add up to hundreds of megabytes, a few for each thread.
    /// </summary>
    internal static void ReturnPages()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Pictures are freed by their finalizers.
        GC.WaitForPendingFinalizers();
        try
        {
            Trim(0);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // As above.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

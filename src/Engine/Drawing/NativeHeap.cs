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
            SetOption(MapThreshold, 256 << 20);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Only the GNU library has this habit, and this way out of it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>
/// Without a graphics card, drawing takes and returns megabytes of memory in each frame. Unless the C library keeps them, half
/// of the frame goes into getting the same pages from the system again.
/// </summary>
public static partial class NativeHeap
{
    const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, MostHeaps = -8;

    /// <summary>
    /// Lets threads share the few heaps that there are, where each would have its own, and keep the pages that it once needed. Must
    /// be a program's first call: once there are more than a few, the library doesn't heed it.
    /// </summary>
    public static void Share() => Set((MostHeaps, 1));

    internal static void KeepPages() => Set(
        (TrimThreshold, 256 << 20),
        // Frames take small pieces. Pictures take large ones, which would leave holes as wide as themselves, so each gets pages of
        // its own, and returns them. That holds only while the heap has no room to spare for one.
        (TopPad, 2 << 20),
        (MapThreshold, 1 << 20));

    static void Set(params ReadOnlySpan<(int Option, int Value)> options)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            foreach ((int option, int value) in options) SetOption(option, value);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Only the GNU library has these habits, and this way out of them.
        }
    }

    /// <summary>
    /// Between scenes, though, the pages of pictures that are gone would add up to hundreds of megabytes, a few for each thread.
    /// </summary>
    internal static void ReturnPages()
    {
        if (!OperatingSystem.IsLinux()) return;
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

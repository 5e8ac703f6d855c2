using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>
/// The heap of the C library, which holds all pictures, and where no graphics card helps, all that drawing needs. Only the GNU library has
/// these settings; elsewhere nothing happens.
/// </summary>
public static partial class NativeHeap
{
    const string Library = "libc.so.6";
    /// <summary>By their names in malloc.h.</summary>
    const int TrimThreshold = -1, MmapThreshold = -3, ArenaMax = -8;

    static readonly bool _isGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _);

    /// <summary>Must be a program's first call: once there are several arenas, the library doesn't heed how many there may be.</summary>
    public static void SetUp()
    {
        if (!_isGnu) return;
        // Threads share one arena. With one for each, all would keep what they once needed: 30 MB in an hour of play.
        SetOption(ArenaMax, 1);
        // Each picture gets pages of its own, which go when it goes. In the arena, pictures would leave holes of 60 MB.
        SetOption(MmapThreshold, 1 << 20);
        // All else keeps its pages for the next frame. To get them from the system again would take a tenth of a frame's work.
        SetOption(TrimThreshold, 256 << 20);
    }

    /// <summary>Returns the pages that only the last scene has needed: 30 MB.</summary>
    internal static void Trim()
    {
        if (_isGnu) Trim(0);
    }

    [LibraryImport(Library, EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    [LibraryImport(Library, EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

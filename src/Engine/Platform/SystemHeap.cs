using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that the graphics driver and the drawing library take from the system.</summary>
static partial class SystemHeap
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostArenas = -8;
    const int SmallestLargeBlock = 1024 * 1024;

    /// <summary>PERF: the graphics driver takes and frees blocks in every frame. Without a reserve, the system clears them anew each time.</summary>
    const int Reserve = 4 * 1024 * 1024;

    /// <summary>
    /// Has large blocks go back to the system when they are freed. By itself, Linux's allocator learns to keep them, in ever more
    /// pieces and for each thread apart: after three matches it held 100 MB more than anybody used.
    /// </summary>
    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            _ = SetOption(MapThreshold, SmallestLargeBlock);
            _ = SetOption(TrimThreshold, Reserve);
            _ = SetOption(MostArenas, 2);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The memory that the process has from the system: its own, and what the graphics driver and the drawing library take.
/// </summary>
public static partial class SystemHeap
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostArenas = -8;
    const int SmallestLargeBlock = 1024 * 1024;

    /// <summary>
    /// PERF: the graphics driver takes and frees blocks in every frame. Without a reserve, the system clears them anew each time.
    /// </summary>
    const int Reserve = 4 * 1024 * 1024;

    /// <summary>
    /// Collects all garbage, and gives back what is free. It takes a moment, so call it where a loading panel covers the screen.
    /// </summary>
    public static void Tidy()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux())
            Try(static () => GiveBackFreeBlocks(0));
    }

    /// <summary>
    /// Has large blocks go back to the system when they are freed. By itself, Linux's allocator learns to keep them, in ever more
    /// pieces and for each thread apart: after three matches it held 100 MB more than anybody used.
    /// </summary>
    internal static void GiveBackLargeBlocks()
    {
        if (OperatingSystem.IsLinux())
            Try(static () => SetOption(MapThreshold, SmallestLargeBlock) + SetOption(TrimThreshold, Reserve) + SetOption(MostArenas, 2));
    }

    static void Try(Func<int> call)
    {
        try
        {
            call();
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int GiveBackFreeBlocks(nuint reserve);
}

using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Vertices, indices or instances kept on the graphics device.</summary>
sealed class GpuBuffer : IDisposable
{
    bool written;

    public uint Handle { get; } = Gpu.Gl.GenBuffer();

    /// <summary>Replaces the content. The driver gets a fresh store each time, so it never waits for an earlier draw.</summary>
    public unsafe void Write<T>(ReadOnlySpan<T> items) where T : unmanaged
    {
        // The copy target belongs to no vertex array, so writing indices disturbs none.
        Gpu.Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, Handle);
        var usage = written ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw;
        fixed (T* first = items)
            Gpu.Gl.BufferData(BufferTargetARB.CopyWriteBuffer, (nuint)(items.Length * sizeof(T)), first, usage);

        written = true;
    }

    public void Dispose()
    {
        if (Gpu.IsPresent)
            Gpu.Gl.DeleteBuffer(Handle);
    }
}

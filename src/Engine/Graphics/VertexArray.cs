using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One field of a vertex or an instance, as it lies in its buffer.</summary>
enum VertexField
{
    Float = 1,
    Float2,
    Float3,
    Float4,

    /// <summary>Four bytes that the shader reads as 0 to 1.</summary>
    Color,

    /// <summary>Four bytes that the shader reads as the floats 0 to 255.</summary>
    Bytes,
}

/// <summary>Tells the shaders which buffers their inputs come from.</summary>
sealed class VertexArray : IDisposable
{
    readonly uint handle = Gpu.Gl.GenVertexArray();

    public void Bind() => Gpu.Gl.BindVertexArray(handle);

    /// <summary>Feeds consecutive shader locations from a buffer whose records hold these fields without gaps.</summary>
    public unsafe void Attach(GpuBuffer buffer, int firstLocation, bool perInstance, params ReadOnlySpan<VertexField> fields)
    {
        var gl = Gpu.Gl;
        Bind();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Handle);

        var stride = 0u;
        foreach (var field in fields)
            stride += SizeOf(field);

        var location = (uint)firstLocation;
        var offset = 0u;
        foreach (var field in fields)
        {
            var floats = field <= VertexField.Float4;
            var type = floats ? VertexAttribPointerType.Float : VertexAttribPointerType.UnsignedByte;
            gl.EnableVertexAttribArray(location);
            gl.VertexAttribPointer(location, floats ? (int)field : 4, type, field == VertexField.Color, stride, (void*)offset);
            gl.VertexAttribDivisor(location, perInstance ? 1u : 0u);
            location++;
            offset += SizeOf(field);
        }
    }

    public void SetIndices(GpuBuffer buffer)
    {
        Bind();
        Gpu.Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, buffer.Handle);
    }

    public void Dispose()
    {
        if (Gpu.IsPresent)
            Gpu.Gl.DeleteVertexArray(handle);
    }

    static uint SizeOf(VertexField field) => field <= VertexField.Float4 ? (uint)field * sizeof(float) : 4;
}

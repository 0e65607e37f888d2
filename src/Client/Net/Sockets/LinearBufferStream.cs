namespace G.Network;

/// <summary>A queue of bytes in one fixed array, whose unread part is always in one piece.</summary>
public sealed class LinearBufferStream(int capacity)
{
    readonly byte[] buffer = new byte[capacity];
    int offsetR;
    int offsetW;

    public int Readable => offsetW - offsetR;

    /// <summary>Only the tail counts: what was read at the front comes back when the queue empties or is optimised.</summary>
    public int Writable => capacity - offsetW;

    public ArraySegment<byte> ReadableArraySegment => new(buffer, offsetR, Readable);

    public ArraySegment<byte> WritableArraySegment => new(buffer, offsetW, Writable);

    public void Write(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(WritableArraySegment);
        OnWrite(bytes.Length);
    }

    /// <summary>Takes in bytes that were put into <see cref="WritableArraySegment"/>.</summary>
    public void OnWrite(int count) => offsetW += count;

    public void OnRead(int count)
    {
        offsetR += count;
        if (Readable == 0)
            Reset();
    }

    /// <summary>Moves the unread bytes to the front, but only once half of the room is gone.</summary>
    public void Optimize()
    {
        if (Writable > capacity / 2)
            return;

        ReadableArraySegment.CopyTo(buffer);
        (offsetR, offsetW) = (0, Readable);
    }

    public void Reset() => (offsetR, offsetW) = (0, 0);
}

namespace G.Network;

/// <summary>A queue of bytes in one fixed array, whose unread part is always in one piece.</summary>
public sealed class LinearBufferStream(int capacity) : Stream
{
    readonly byte[] bytes = new byte[capacity];
    int offsetR;
    int offsetW;
    (int Read, int Write) savedOffsets;

    public int Capacity => bytes.Length;

    public int Readable => offsetW - offsetR;

    /// <summary>Only the tail counts: what was read at the front comes back when the queue empties or is optimised.</summary>
    public int Writable => Capacity - offsetW;

    public ArraySegment<byte> ReadableArraySegment => new(bytes, offsetR, Readable);

    public ArraySegment<byte> WritableArraySegment => new(bytes, offsetW, Writable);

    public override bool CanRead => true;

    public override bool CanWrite => true;

    public override bool CanSeek => false;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    public int Peek(byte[] buffer, int offset, int count)
    {
        ValidateBufferArguments(buffer, offset, count);
        var copied = Math.Min(Readable, count);
        ReadableArraySegment[..copied].CopyTo(buffer, offset);
        return copied;
    }

    /// <summary>Unlike <see cref="OnRead"/> it never rewinds, so that <see cref="Restore"/> finds the bytes again.</summary>
    public override int Read(byte[] buffer, int offset, int count)
    {
        var copied = Peek(buffer, offset, count);
        offsetR += copied;
        return copied;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        ValidateBufferArguments(buffer, offset, count);
        Write(buffer.AsSpan(offset, count));
    }

    /// <exception cref="ArgumentException">The bytes do not fit; none of them is written.</exception>
    public override void Write(ReadOnlySpan<byte> buffer)
    {
        buffer.CopyTo(WritableArraySegment);
        offsetW += buffer.Length;
    }

    /// <summary>Takes in bytes that were put into <see cref="WritableArraySegment"/>; false when there is no such room.</summary>
    public bool OnWrite(int count)
    {
        if (count > Writable)
            return false;

        offsetW += count;
        return true;
    }

    /// <summary>Gives up bytes that were taken from <see cref="ReadableArraySegment"/>; false when there are fewer.</summary>
    public bool OnRead(int count)
    {
        if (count > Readable)
            return false;

        offsetR += count;
        if (Readable == 0)
            Reset();

        return true;
    }

    /// <summary>Moves the unread bytes to the front, but only once half of the room is gone.</summary>
    public void Optimize()
    {
        if (Readable > 0 && Writable > Capacity / 2)
            return;

        ReadableArraySegment.CopyTo(bytes);
        (offsetR, offsetW) = (0, Readable);
    }

    public void Save() => savedOffsets = (offsetR, offsetW);

    public void Restore() => (offsetR, offsetW) = savedOffsets;

    public void Reset() => (offsetR, offsetW) = (0, 0);

    public override void Flush() => Reset();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();
}

namespace G.Util;

/// <summary>A stream over a byte array that counts in bits, the most significant bit of each byte first.</summary>
public sealed class BitStream(byte[] source) : Stream
{
    public BitStream(int byteCount) : this(new byte[byteCount])
    {
    }

    public byte[] Source { get; set; } = source;

    public override bool CanRead => true;
    public override bool CanSeek => true;
    public override bool CanWrite => true;
    public override long Length => Source.Length * 8L;
    public override long Position { get; set; }

    /// <summary>Skips <paramref name="offset"/> bits, then fills the buffer from its first bit.</summary>
    public override int Read(byte[] buffer, int offset, int count)
    {
        Position += offset;

        var read = 0;
        while (read < count && Position < Length)
            SetBit(buffer, read++, GetBit(Source, Position++));

        return read;
    }

    /// <summary>Writes the buffer's bits from bit <paramref name="offset"/> on; what does not fit is dropped.</summary>
    public override void Write(byte[] buffer, int offset, int count)
    {
        for (var i = 0; i < count && Position < Length; i++)
            SetBit(Source, Position++, GetBit(buffer, offset + i));
    }

    /// <summary>Reads so many bits as a number.</summary>
    public int ReadNumber(int bits)
    {
        var value = 0;
        for (var i = 0; i < bits; i++)
            value = (value << 1) | (GetBit(Source, Position++) ? 1 : 0);

        return value;
    }

    /// <summary>Writes the low bits of a number; what does not fit is dropped.</summary>
    public void WriteNumber(int value, int bits)
    {
        for (var i = bits - 1; i >= 0 && Position < Length; i--)
            SetBit(Source, Position++, ((value >> i) & 1) != 0);
    }

    public override long Seek(long offset, SeekOrigin origin) => Position = origin switch
    {
        SeekOrigin.Begin => offset,
        SeekOrigin.Current => Position + offset,
        SeekOrigin.End => Length + offset,
        _ => Position,
    };

    public override void Flush() => throw new NotImplementedException();

    public override void SetLength(long value) => throw new NotImplementedException();

    static int Mask(long bit) => 0x80 >> (int)(bit & 7);

    static bool GetBit(byte[] bytes, long bit) => (bytes[bit >> 3] & Mask(bit)) != 0;

    static void SetBit(byte[] bytes, long bit, bool on) =>
        bytes[bit >> 3] = (byte)(on ? bytes[bit >> 3] | Mask(bit) : bytes[bit >> 3] & ~Mask(bit));
}

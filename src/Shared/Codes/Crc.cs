/*
 * Computes a CRC-32 a byte at a time from a table of 256 precomputed remainders. The static
 * methods do it in one call; an instance takes data in portions through Update, in order, until
 * Reset starts anew.
 */
using System.Text;

namespace G.Util;

/// <summary>The standard CRC-32, by which a downloaded file is compared with the patch list.</summary>
public sealed class Crc
{
    const uint Polynomial = 0xEDB88320;

    static readonly uint[] Table = [.. Enumerable.Range(0, 256).Select(value => TableEntry((uint)value))];

    uint crc = uint.MaxValue;

    public static uint GetCRC(byte[] bytes) => GetCRC(bytes, bytes.Length);

    public static uint GetCRC(string text, Encoding encoding) => GetCRC(encoding.GetBytes(text));

    public static uint GetCRC(byte[] bytes, int length)
    {
        var sum = new Crc();
        sum.Update(bytes, length);
        return sum.GetCRC();
    }

    /// <summary>
    /// Leaves the running value alone, so more updates may follow. Without any input the result is
    /// 0.
    /// </summary>
    public uint GetCRC() => ~crc;

    public void Reset() => crc = uint.MaxValue;

    public void Update(byte[] bytes) => Update(bytes, bytes.Length);

    public void Update(byte[] bytes, int length)
    {
        foreach (var value in bytes.AsSpan(0, length))
            crc = Table[(byte)(crc ^ value)] ^ (crc >> 8);
    }

    static uint TableEntry(uint value)
    {
        // Value 128 shifts down to 1 in seven rounds, and the eighth turns it into the polynomial
        // itself.
        for (var bit = 0; bit < 8; bit++)
            value = (value >> 1) ^ ((value & 1) != 0 ? Polynomial : 0);

        return value;
    }
}

using System.Buffers.Binary;

namespace Tolvan;

// The player's number as the twelve letters that support and billing know.
public static partial class Account
{
    /// <summary>The code is shown in groups of so many letters.</summary>
    public const int PlayerCodeGroup = 4;

    /// <summary>Twelve letters hold 60 bits, so the top half of the last byte must be free; it is left unwritten.</summary>
    const int FreeBits = 4;

    const int FreeBitsMask = (1 << FreeBits) - 1;

    /// <param name="dash">The length of a group of letters; 0 for one group.</param>
    public static string SuidToString(long suid, int dash)
    {
        var bytes = new byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(bytes, suid);
        if (bytes[^1] > FreeBitsMask)
            throw new ArgumentException("Suid can't be minus.");

        bytes[^1] <<= FreeBits;
        return G.Util.Coupon.ToString(bytes, dash);
    }

    public static long StringToSuid(string text)
    {
        var bytes = G.Util.Coupon.FromString(text);
        if (bytes.Length != sizeof(long) || (bytes[^1] & FreeBitsMask) != 0)
            throw new ArgumentException("Account is wrong.");

        bytes[^1] >>= FreeBits;
        return BinaryPrimitives.ReadInt64LittleEndian(bytes);
    }
}

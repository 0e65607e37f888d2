using System.Buffers.Binary;

namespace G.Util;

/// <summary>Turns cipher keys and version numbers into text and back.</summary>
public static class ConvertEx
{
    const int KeyBytes = XXTea.KeyWords * sizeof(uint);
    const string WrongKeyLength = "Wrong Key Length";

    /// <exception cref="FormatException">The text is not Base62 or holds fewer than 16 bytes.</exception>
    public static uint[] ToKey(string keyText)
    {
        var bytes = Base62.FromBase62(keyText);
        if (bytes.Length < KeyBytes)
            throw new FormatException(WrongKeyLength);

        var key = new uint[XXTea.KeyWords];
        for (var i = 0; i < key.Length; i++)
            key[i] = BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(i * sizeof(uint)));

        return key;
    }

    /// <summary>The key text of four words: 22 to 26 characters.</summary>
    public static string ToBase62(uint[] key)
    {
        if (key.Length != XXTea.KeyWords)
            throw new ArgumentException(WrongKeyLength);

        var bytes = new byte[KeyBytes];
        for (var i = 0; i < key.Length; i++)
            BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(i * sizeof(uint)), key[i]);

        return Base62.ToBase62(bytes);
    }

    /// <summary>Reads a version leniently: blank pieces are 0 and pieces after the fourth are ignored.</summary>
    public static ushort[] ToVersion(string text) => new Version([.. StringEx.FromStringWithDot<ushort>(text, 0)]).ToArray();

    public static string FromVersion(ushort[]? parts) => StringEx.ToStringWithDot(parts);
}

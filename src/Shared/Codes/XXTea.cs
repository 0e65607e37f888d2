using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace G.Util;

/// <summary>The one cipher of the game: XXTEA over a length word, the data and zeros up to a whole word.</summary>
/// <remarks>The length word is the only integrity check, so a wrong key gives null nearly always and garbage rarely.</remarks>
public sealed class XXTea
{
    public const int KeyWords = 4;

    const uint DELTA = 0x9E3779B9;
    const int WordSize = sizeof(uint);

    uint[]? k;

    public XXTea() => SetKey();

    public XXTea(uint[] key) => SetKey(key);

    /// <summary>Bad key text leaves the cipher without a key: see <see cref="HasKey"/>.</summary>
    public XXTea(string? keyText) => SetKey(keyText);

    public uint[]? Key => k;

    /// <summary>Without a key, every enciphering and deciphering answers null.</summary>
    [MemberNotNullWhen(true, nameof(Key))]
    public bool HasKey => Key != null;

    public void SetKey()
    {
        var key = new uint[KeyWords];
        RandomNumberGenerator.Fill(MemoryMarshal.AsBytes(key.AsSpan()));
        k = key;
    }

    /// <summary>Takes the first four words; missing ones are 0.</summary>
    public void SetKey(uint[] words)
    {
        ArgumentNullException.ThrowIfNull(words);

        var key = new uint[KeyWords];
        Array.Copy(words, key, Math.Min(words.Length, KeyWords));
        k = key;
    }

    /// <summary>Takes a Base62 key text; the old key stays when the text is not one.</summary>
    public bool SetKey(string? keyText)
    {
        if (keyText == null)
            return false;

        try
        {
            k = ConvertEx.ToKey(keyText);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    public byte[]? Encrypt(byte[] data) => Encrypt(data, 0, data.Length);

    public byte[]? Encrypt(byte[]? data, int offset, int count)
    {
        if (k is not { } key || !Holds(data, offset, count))
            return null;

        var block = new byte[WordSize + WholeWords(count)];
        BinaryPrimitives.WriteInt32LittleEndian(block, count);
        data.AsSpan(offset, count).CopyTo(block.AsSpan(WordSize));

        var words = MemoryMarshal.Cast<byte, uint>(block.AsSpan());
        SwapOnBigEndian(words);
        Encipher(words, key);
        SwapOnBigEndian(words);
        return block;
    }

    public byte[]? Decrypt(byte[] data) => Decrypt(data, 0, data.Length);

    public byte[]? Decrypt(byte[]? data, int offset, int count)
    {
        if (k is not { } key || count == 0 || !Holds(data, offset, count))
            return null;

        var block = new byte[WholeWords(count)];
        data.AsSpan(offset, count).CopyTo(block);

        var words = MemoryMarshal.Cast<byte, uint>(block.AsSpan());
        SwapOnBigEndian(words);
        Decipher(words, key);
        SwapOnBigEndian(words);

        // The data must need every word behind the length word.
        long length = BinaryPrimitives.ReadUInt32LittleEndian(block);
        long room = block.Length - WordSize;
        return length <= room && length > room - WordSize ? block.AsSpan(WordSize, (int)length).ToArray() : null;
    }

    public byte[]? Encrypt(string text, Encoding encoding) => Encrypt(encoding.GetBytes(text));

    public string? Decrypt(byte[] data, Encoding encoding) => Decrypt(data, 0, data.Length, encoding);

    public string? Decrypt(byte[]? data, int offset, int count, Encoding encoding) =>
        Decrypt(data, offset, count) is { } plain ? encoding.GetString(plain) : null;

    /// <summary>Enciphers a text into Base64.</summary>
    public string? EncryptString(string? text) =>
        text != null && Encrypt(text, Encoding.UTF8) is { } block ? Convert.ToBase64String(block) : null;

    /// <exception cref="FormatException">The text is not Base64.</exception>
    public string? DecryptString(string? text) => text == null ? null : Decrypt(Convert.FromBase64String(text), Encoding.UTF8);

    internal static void Encipher(Span<uint> v, uint[] key)
    {
        if (v.Length < 2)
            return;

        var last = v.Length - 1;
        var z = v[last];
        var sum = 0u;
        for (var round = Rounds(v.Length); round > 0; round--)
        {
            sum += DELTA;
            for (var p = 0; p < last; p++)
                z = v[p] += Mix(v[p + 1], z, sum, p, key);

            z = v[last] += Mix(v[0], z, sum, last, key);
        }
    }

    static void Decipher(Span<uint> v, uint[] key)
    {
        if (v.Length < 2)
            return;

        var last = v.Length - 1;
        var y = v[0];
        for (var sum = Rounds(v.Length) * DELTA; sum != 0; sum -= DELTA)
        {
            for (var p = last; p > 0; p--)
                y = v[p] -= Mix(y, v[p - 1], sum, p, key);

            y = v[0] -= Mix(y, v[last], sum, 0, key);
        }
    }

    static uint Rounds(int words) => (uint)(6 + 52 / words);

    static uint Mix(uint y, uint z, uint sum, int p, uint[] key) =>
        (((z >> 5) ^ (y << 2)) + ((y >> 3) ^ (z << 4))) ^ ((sum ^ y) + (key[((uint)p ^ (sum >> 2)) & 3] ^ z));

    static bool Holds([NotNullWhen(true)] byte[]? data, int offset, int count) =>
        data != null && offset >= 0 && count >= 0 && count <= data.Length - offset;

    static int WholeWords(int bytes) => (bytes + WordSize - 1) / WordSize * WordSize;

    static void SwapOnBigEndian(Span<uint> words)
    {
        if (!BitConverter.IsLittleEndian)
            BinaryPrimitives.ReverseEndianness(words, words);
    }
}

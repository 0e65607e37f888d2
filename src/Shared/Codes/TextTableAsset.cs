/*
 * Packs a list of texts into one enciphered block and unpacks it again. Write builds the plain
 * bytes in memory and enciphers them as a whole; Read deciphers first, then consumes the bytes
 * from the front. Texts are told apart by position alone, so their order must be kept.
 */
using System.Buffers.Binary;
using System.Text;
using G.Util;

namespace Shared;

/// <summary>
/// The enciphered form of one language's texts: a count, then each text behind its length, both in 16 big-endian bits.
/// </summary>
public static class TextTableAsset
{
    public static string KeyText => Deployment.TextKeyText;

    public static byte[] Write(IReadOnlyList<string> texts)
    {
        var plain = new MemoryStream();
        WriteNumber(plain, texts.Count);
        foreach (var bytes in texts.Select(Encoding.UTF8.GetBytes))
        {
            // The length counts UTF-8 bytes, not characters.
            WriteNumber(plain, bytes.Length);
            plain.Write(bytes);
        }

        return new XXTea(KeyText).Encrypt(plain.ToArray()) ?? throw new InvalidOperationException("The text key is no key text.");
    }

    /// <exception cref="InvalidDataException">The asset cannot be deciphered or ends before its last text.</exception>
    public static string[] Read(byte[] asset)
    {
        ReadOnlySpan<byte> rest = new XXTea(KeyText).Decrypt(asset)
            ?? throw new InvalidDataException("The texts cannot be deciphered.");

        var texts = new string[ReadNumber(ref rest)];
        for (var i = 0; i < texts.Length; i++)
            texts[i] = Encoding.UTF8.GetString(Take(ref rest, ReadNumber(ref rest)));

        return texts;
    }

    static void WriteNumber(Stream stream, int number)
    {
        Span<byte> bytes = stackalloc byte[sizeof(ushort)];
        // A count or length above 65535 throws an OverflowException instead of wrapping round.
        BinaryPrimitives.WriteUInt16BigEndian(bytes, checked((ushort)number));
        stream.Write(bytes);
    }

    static int ReadNumber(ref ReadOnlySpan<byte> rest) => BinaryPrimitives.ReadUInt16BigEndian(Take(ref rest, sizeof(ushort)));

    static ReadOnlySpan<byte> Take(scoped ref ReadOnlySpan<byte> rest, int count)
    {
        if (rest.Length < count)
            throw new InvalidDataException("The texts are cut short.");

        var taken = rest[..count];
        // Advances the caller's span, which serves as the reading position.
        rest = rest[count..];
        return taken;
    }
}

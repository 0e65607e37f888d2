using System.IO.Compression;

namespace G.Util;

/// <summary>Gzip for streams and texts.</summary>
public static class GCompressor
{
    /// <summary>The platform's compressor writes nothing at all for no input, which other gzip readers refuse.</summary>
    static ReadOnlySpan<byte> EmptyMember => [0x1f, 0x8b, 8, 0, 0, 0, 0, 0, 0, 0xff, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>Closes the output.</summary>
    public static void Compress(Stream input, Stream output)
    {
        using var compressor = new GZipStream(output, CompressionMode.Compress);
        var first = input.ReadByte();
        if (first < 0)
        {
            output.Write(EmptyMember);
            return;
        }

        compressor.WriteByte((byte)first);
        input.CopyTo(compressor);
    }

    /// <summary>Closes the input.</summary>
    public static void Extract(Stream input, Stream output)
    {
        using var decompressor = new GZipStream(input, CompressionMode.Decompress);
        decompressor.CopyTo(output);
    }

    public static byte[] Compress(string text) => GZip.CompressString(text);

    public static string Extract(byte[] compressed) => GZip.ExtractString(compressed);
}

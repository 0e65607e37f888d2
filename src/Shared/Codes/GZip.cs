/*
 * Wraps gzip streams for callers that hold whole arrays or texts. The synchronous overloads funnel
 * into GCompressor through memory streams, while the asynchronous ones decompress on their own;
 * text is encoded as UTF-8 on the way in and decoded on the way out.
 */
using System.IO.Compression;
using System.Text;

namespace G.Util;

/// <summary>Gzip for byte arrays and UTF-8 texts.</summary>
public static class GZip
{
    public static byte[] Compress(byte[] bytes) => Compress(bytes, 0, bytes.Length);

    public static byte[] Compress(byte[] bytes, int offset, int length)
    {
        var output = new MemoryStream();
        GCompressor.Compress(new MemoryStream(bytes, offset, length), output);
        // GCompressor has closed the stream by now, which also flushed the gzip trailer into it;
        // ToArray still works on a closed MemoryStream.
        return output.ToArray();
    }

    public static byte[] Extract(byte[] compressed) => Extract(compressed, 0, compressed.Length);

    public static byte[] Extract(byte[] compressed, int offset, int length) => Extract(new MemoryStream(compressed, offset, length));

    /// <summary>
    /// Closes the given stream, as does ExtractAsync, so a caller cannot read on from it.
    /// </summary>
    public static byte[] Extract(Stream compressed)
    {
        var output = new MemoryStream();
        GCompressor.Extract(compressed, output);
        return output.ToArray();
    }

    public static async Task<byte[]> ExtractAsync(Stream compressed)
    {
        var output = new MemoryStream();
        await using var decompressor = new GZipStream(compressed, CompressionMode.Decompress);
        await decompressor.CopyToAsync(output);
        return output.ToArray();
    }

    public static byte[] CompressString(string text) => Compress(Encoding.UTF8.GetBytes(text));

    public static string ExtractString(byte[] compressed) => Encoding.UTF8.GetString(Extract(compressed));

    public static string ExtractString(Stream compressed) => Encoding.UTF8.GetString(Extract(compressed));

    public static async Task<string> ExtractStringAsync(Stream compressed) => Encoding.UTF8.GetString(await ExtractAsync(compressed));
}

using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using G.Util;

namespace Content;

/// <summary>Writes the patch folder that the local server offers: the files of server/patch and their enciphered list.</summary>
sealed class PatchPacker : IPackStep
{
    public void Pack(ContentFolder folder)
    {
        var source = folder.Source("server/patch");
        var list = new StringBuilder();
        foreach (var file in Directory.Exists(source) ? Directory.GetFiles(source).Order(StringComparer.Ordinal).ToArray() : [])
        {
            var name = Path.GetFileName(file);
            var bytes = File.ReadAllBytes(file);
            var hash = Convert.ToHexStringLower(MD5.HashData(bytes));
            list.Append($",{name},{name},{bytes.Length},{bytes.Length},{Calendar.First.Ticks},{Crc.GetCRC(bytes)},{hash}\n");
            folder.WritePacked($"Patch/{name}", bytes);
        }

        folder.WritePacked("Patch/Patch.bin", new XXTea(Deployment.KeyText).Encrypt(Deflate(list.ToString()))!);
    }

    static byte[] Deflate(string text)
    {
        using var packed = new MemoryStream();
        using (var deflater = new ZLibStream(packed, CompressionLevel.Optimal))
            deflater.Write(Encoding.UTF8.GetBytes(text));

        return packed.ToArray();
    }
}

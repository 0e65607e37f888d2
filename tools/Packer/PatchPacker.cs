/*
 * Gathers the patch files in memory, writes each under Patch/, and lists them in Patch.bin. Pack
 * reads server/patch, adds the bundles "base" and "textdata" made by Bundle, and takes sizes and
 * checksums from the very bytes it writes. Deflate then packs the list before it is enciphered.
 * Order, times and line ends are all fixed, so equal sources give an equal list.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using G.Util;

namespace Content;

/// <summary>
/// Writes the patch folder that the local server offers: the files of server/patch, two bundles, and their enciphered list.
/// </summary>
sealed class PatchPacker : IPackStep
{
    const string Manifest = """{ "Bundles": { "textdata": {} } }""";

    static readonly string[] BundledLanguages = [TextBook.English, "Korean"];

    public void Pack(ContentFolder folder)
    {
        var source = folder.Source("server/patch");
        // The folder may be missing; the two bundles are then the whole patch. Subfolders are not
        // searched.
        string[] files = Directory.Exists(source) ? Directory.GetFiles(source) : [];
        var texts = BundledLanguages.Select(language =>
            ($"{language}.tsv", File.ReadAllBytes(folder.Source($"texts/{language}/{TextBook.FrameworkSource}"))));
        (string Name, byte[] Bytes)[] offered =
        [
            .. files.Order(StringComparer.Ordinal).Select(file => (Path.GetFileName(file), File.ReadAllBytes(file))),
            ("base", Bundle([("AssetBundleManifest.json", Encoding.UTF8.GetBytes(Manifest))])),
            ("textdata", Bundle(texts)),
        ];

        var list = new StringBuilder();
        foreach (var (name, bytes) in offered)
        {
            var hash = Convert.ToHexStringLower(MD5.HashData(bytes));
            // Nothing is escaped, so a comma in a file name would shift the fields after it.
            list.Append($",{name},{name},{bytes.Length},{bytes.Length},{Calendar.First.Ticks},{Crc.GetCRC(bytes)},{hash}\n");
            folder.WritePacked($"Patch/{name}", bytes);
        }

        // Packed first, since enciphered bytes hardly shrink. A reader must decipher before it
        // inflates.
        folder.WritePacked("Patch/Patch.bin", new XXTea(Deployment.KeyText).Encrypt(Deflate(list.ToString()))!);
    }

    /// <summary>The same files always give the same bytes, or every build would be another patch.</summary>
    static byte[] Bundle(IEnumerable<(string Name, byte[] Content)> files)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in files)
            {
                var entry = archive.CreateEntry(name);
                // An entry otherwise takes the current time. It must be set before the entry is
                // opened.
                entry.LastWriteTime = Calendar.First;
                using var file = entry.Open();
                file.Write(content);
            }
        }

        // Read only after the archive is disposed, which is when the zip's directory is written.
        return packed.ToArray();
    }

    static byte[] Deflate(string text)
    {
        using var packed = new MemoryStream();
        // Writes the zlib form, with its header and checksum, not a bare deflate stream.
        using (var deflater = new ZLibStream(packed, CompressionLevel.Optimal))
            deflater.Write(Encoding.UTF8.GetBytes(text));

        return packed.ToArray();
    }
}

/*
 * Answers each request from an in-memory table of files, looked up by the exact path in the
 * request, and gives a 404 for the rest. Offer stores a file and returns its list line, but
 * publishes no list; the caller gathers such lines and passes them to List, which replaces the
 * previous one.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using G.Util;

namespace Staging;

/// <summary>A web server with the patch folder "base", whose files and list are put there by hand.</summary>
public sealed class PatchServer : IDisposable
{
    public const string NoHash = "00000000000000000000000000000000";

    const string Folder = "/Android/base";

    readonly PlainServer server;

    public PatchServer() =>
        server = new((path, _) => Files.TryGetValue(path, out var file) ? ScriptedServer.Http(file) : ScriptedServer.Http([], 404));

    public static uint[] ListKey { get; } = ConvertEx.ToKey(Deployment.KeyText);

    /// <summary>What is served, by path.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    public string Address => server.Address + "/";

    public static byte[] Zip(params (string Name, byte[] Content)[] members)
    {
        using var file = new MemoryStream();
        // The archive writes its directory when disposed, so the bytes are taken only after this
        // block.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in members)
            {
                using var member = archive.CreateEntry(name).Open();
                member.Write(content);
            }
        }

        return file.ToArray();
    }

    /// <summary>Puts a file on the server, and gives its line of the list.</summary>
    public string Offer(string relative, string name, byte[] installed, string? zipName = null, byte[]? fetched = null)
    {
        // Without separate fetched bytes, the installed ones are served as they are.
        Files[Path.Join(Folder, relative.Replace('\\', '/'), zipName ?? name)] = fetched ??= installed;
        // Size and CRC describe the installed content, the second size the download: 1000 bytes
        // zipped to 300 give "1000,300".
        return $"{relative},{name},{zipName ?? name},{installed.Length},{fetched.Length},0,{Crc.GetCRC(installed)},{NoHash}";
    }

    public void List(params string[] lines)
    {
        using var file = new MemoryStream();
        using (var text = new StreamWriter(new ZLibStream(file, CompressionMode.Compress)))
            text.Write(string.Join("\r\n", lines));

        // Compressed first, then encrypted; ToArray still works on the stream that the writer has
        // closed.
        Files[$"{Folder}/Patch.bin"] = new XXTea(ListKey).Encrypt(file.ToArray())!;
    }

    public void Dispose() => server.Dispose();
}

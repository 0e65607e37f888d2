using System.IO.Compression;
using G.Util;
using Tolvan;

namespace G.Network;

/// <summary>One file that a pass of the patcher installs.</summary>
public sealed class PatcherItem
{
    /// <exception cref="InvalidDataException">One of the names leads out of the folder.</exception>
    public PatcherItem(string targetFolder, string fileName, string zipName)
    {
        (TargetFolder, FileName, ZipName) = (targetFolder, fileName, zipName);
        (Target, Fetched) = (SafePath.Inside(targetFolder, fileName), SafePath.Inside(targetFolder, zipName));
    }

    public string TargetFolder { get; }

    public string FileName { get; }

    /// <summary>What is fetched: the file itself, or under another name an archive that holds it.</summary>
    public string ZipName { get; }

    public string Target { get; }

    /// <summary>Where the download goes.</summary>
    public string Fetched { get; }

    /// <summary>The server's folder of the fetched file, below the patch folder.</summary>
    public string Relative { get; init; } = "";

    /// <summary>Its query may be a secret.</summary>
    public required Uri URL { get; init; }

    public long FileSize { get; init; }

    public long ZipSize { get; init; }

    public DateTime LastWriteTime { get; init; }

    public uint CRC { get; init; }

    public bool HasCRC { get; init; }

    /// <summary>The version under which a bundle is cached; 0 for none.</summary>
    public UInt128 Hash128 { get; init; }

    public bool IsCompleted { get; set; }

    public long ReceivedSize { get; set; }

    public bool IsUpToDate =>
        new FileInfo(Target) is { Exists: true } file && file.Length == FileSize && (!HasCRC || Crc.GetCRC(Target) == CRC);

    /// <summary>The download service leaves the signature out of the addresses that it reports.</summary>
    public bool IsFetchedFrom(string url) =>
        URL.AbsoluteUri == url || URL.AbsoluteUri.StartsWith(url + "?token=", StringComparison.Ordinal);

    /// <summary>Checks what was fetched, and unpacks it if it is an archive. What fails the check is deleted.</summary>
    /// <exception cref="InvalidDataException">It is not what the list has promised.</exception>
    public void Install()
    {
        if (new FileInfo(Fetched).Length != ZipSize)
            Refuse(Fetched, "size");

        if (FileName != ZipName)
            Unpack();

        // Were it let through, every later pass would fetch it again.
        if (!IsUpToDate)
            Refuse(Target, "content");

        (IsCompleted, ReceivedSize) = (true, ZipSize);
    }

    static void Refuse(string file, string what)
    {
        StoredObject.DeleteFile(file);
        throw new InvalidDataException($"The download has the wrong {what}.");
    }

    void Unpack()
    {
        try
        {
            using var archive = ZipFile.OpenRead(Fetched);

            // All names are checked before the first file is written.
            var members = archive.Entries.Where(member => member.Name != "")
                .Select(member => (member, SafePath.Inside(TargetFolder, member.FullName))).ToList();
            foreach (var (member, path) in members)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                member.ExtractToFile(path, overwrite: true);
            }
        }
        finally
        {
            StoredObject.DeleteFile(Fetched);
        }
    }
}

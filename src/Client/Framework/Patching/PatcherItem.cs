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

    /// <summary>Its query may be a secret.</summary>
    public required Uri URL { get; init; }

    public long FileSize { get; init; }

    public long ZipSize { get; init; }

    public DateTime LastWriteTime { get; init; }

    public uint? CRC { get; init; }

    /// <summary>The version under which a bundle is cached; 0 for none.</summary>
    public UInt128 Hash128 { get; init; }

    public bool IsCompleted { get; set; }

    public long ReceivedSize { get; set; }

    public bool IsUpToDate => new FileInfo(Target) is { Exists: true } file && file.Length == FileSize && HasListedCrc;

    bool HasListedCrc => CRC is null || Crc.GetCRC(Target) == CRC;

    /// <summary>Checks what was fetched, and unpacks it if it is an archive. What fails the check is deleted.</summary>
    /// <exception cref="InvalidDataException">It is not what the list has promised.</exception>
    public void Install()
    {
        if (new FileInfo(Fetched).Length != ZipSize)
            Refuse(Fetched, "size");

        if (FileName != ZipName)
            Unpack();

        if (!HasListedCrc)
            Refuse(Target, "checksum");

        (IsCompleted, ReceivedSize) = (true, ZipSize);
    }

    static void Refuse(string file, string what)
    {
        File.Delete(file);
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
            File.Delete(Fetched);
        }
    }
}

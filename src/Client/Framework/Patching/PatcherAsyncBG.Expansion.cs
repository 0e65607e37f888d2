using System.Globalization;
using System.IO.Compression;
using Tolvan;

namespace G.Network;

// The expansion file: one archive of game data that the store keeps beside the program.
public sealed partial class PatcherAsyncBG
{
    /// <summary>The entry whose first line says for which build the archive was made.</summary>
    public const string IdentifierEntry = "build-id.txt";

    const string ExpansionFile = "obb";

    /// <exception cref="InvalidDataException">It is no archive, or has no identifier.</exception>
    public static string? GetObbGuidFromObbFile(string path)
    {
        using var archive = ZipFile.OpenRead(path);
        var entry = archive.GetEntry(IdentifierEntry) ?? throw new InvalidDataException("The archive has no identifier.");
        using var text = new StreamReader(entry.Open());
        return text.ReadLine();
    }

    /// <summary>Below 1 when this build has no expansion file.</summary>
    public long GetOBBFileSize() =>
        long.TryParse(client.GetSplitApplicationBinarySize(), CultureInfo.InvariantCulture, out var size) ? size : -1;

    /// <summary>Deletes a file that is damaged or another build's; without one it can test that one could be written.</summary>
    /// <returns>False when the place cannot be reached, which may be for want of a permission.</returns>
    public bool CheckOBBFilePermission(ref long obbsize, int versionCode, bool testFileCreate)
    {
        var (path, expected) = (client.GetOBBFilePath(versionCode), GetOBBFileSize());
        if (expected > 0)
            obbsize = expected;

        try
        {
            if (expected > 0 && File.Exists(path))
            {
                if (!IsThisBuilds(path, expected))
                    File.Delete(path);

                return true;
            }

            if (testFileCreate)
            {
                SafeFile.Write(path, [0]);
                File.Delete(path);
            }

            return testFileCreate;
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"The place of the expansion file cannot be reached: {failure.Message}");
            return false;
        }
    }

    /// <summary>Fetches the file unless it is there: from the given address, or else all that the store lists.</summary>
    public void DownloadOBB(OnOpenConfirmDialog? callback, int versionCode, string? obburl, long obbsize)
    {
        BeginPass(callback);
        CheckOBBFilePermission(ref obbsize, versionCode, testFileCreate: false);

        var path = client.GetOBBFilePath(versionCode);
        if (File.Exists(path))
        {
            Complete();
            return;
        }

        var name = Path.GetFileName(path);
        client.GetOBBDownloadInfo(ProjectSettings.base64EncodedPublicKey, obburl, listed =>
        {
            if (ItemsOf(obburl == null ? listed : [new(name, obbsize, obburl)]) is { } items
                && items.Exists(item => item.FileName == name))
            {
                Offer(items);
            }
            else
            {
                Fail(ExpansionFile, ServiceError);
            }
        });
    }

    bool IsThisBuilds(string path, long size)
    {
        try
        {
            return GetObbGuidFromObbFile(path) == client.GetObbGuid() && new FileInfo(path).Length == size;
        }
        catch (InvalidDataException failure)
        {
            Log.Warning($"The expansion file is damaged: {failure.Message}");
            return false;
        }
    }

    /// <summary>The last listed comes first; null when a name or an address will not do.</summary>
    List<PatcherItem>? ItemsOf(IEnumerable<BGWebClient.StoreFile> files)
    {
        try
        {
            return [.. files.Reverse().Select(file => new PatcherItem(client.GetWritableOBBDir(), file.Name, file.Name)
            {
                URL = new Uri(file.Address),
                FileSize = file.Size,
                ZipSize = file.Size,
                LastWriteTime = DateTime.UtcNow,
            })];
        }
        catch (Exception failure) when (failure is InvalidDataException or UriFormatException)
        {
            Log.Warning($"The store's list of expansion files is refused: {failure.Message}");
            return null;
        }
    }
}

/*
 * Turns the bytes of a fetched patch list into the items that a pass may install. Read deciphers
 * the whole file, inflates it as a zlib stream and hands line after line to ItemOf, which refuses
 * an address outside the patch folder, while the constructor of PatcherItem refuses names outside
 * the target folder. One bad line makes the whole call throw, so no partial list is returned.
 */
using System.Globalization;
using System.IO.Compression;
using G.Util;

namespace G.Network;

/// <summary>The list of a patch folder: lines of comma-separated fields, deflated and then enciphered.</summary>
static class PatchList
{
    const int FieldsWithoutCrc = 7;
    const int FieldsWithCrc = 8;

    /// <summary>Reads up to the first line that has another number of fields.</summary>
    /// <exception cref="InvalidDataException">It is damaged, or leads out of the patch folder or the target folder.</exception>
    public static List<PatcherItem> Read(byte[] file, uint[] key, Uri patchFolder, string targetFolder)
    {
        var deflated = new XXTea(key).Decrypt(file) ?? throw new InvalidDataException("It cannot be deciphered.");
        using var text = new StreamReader(new ZLibStream(new MemoryStream(deflated), CompressionMode.Decompress));

        List<PatcherItem> items = [];
        try
        {
            // A blank line splits into one field and so ends the list as the end of the text does.
            while (text.ReadLine()?.Split(',') is { Length: FieldsWithoutCrc or FieldsWithCrc } fields)
                items.Add(ItemOf(fields, patchFolder, targetFolder));
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            // UriFormatException is a FormatException, so a malformed address also arrives here.
            throw new InvalidDataException(failure.Message, failure);
        }

        return items;
    }

    static PatcherItem ItemOf(string[] fields, Uri patchFolder, string targetFolder)
    {
        var (relative, fileName, zipName) = (fields[0], fields[1], fields[2]);
        var address = new Uri(patchFolder, Path.Join(relative, zipName).Replace('\\', '/'));
        // Resolving can leave the base, through "../" or a complete address in the field, so the
        // resolved address is tested.
        if (!patchFolder.IsBaseOf(address))
            throw new InvalidDataException($"The address of \"{zipName}\" leads out of the patch folder.");

        // The hash is last in both forms, so index 6 is the CRC only among eight fields.
        var hasCrc = fields.Length == FieldsWithCrc;
        return new(targetFolder, fileName, zipName)
        {
            Relative = relative,
            URL = address,
            FileSize = Number(fields[3]),
            ZipSize = Number(fields[4]),
            LastWriteTime = new DateTime(Number(fields[5])),
            HasCRC = hasCrc,
            CRC = hasCrc ? checked((uint)Number(fields[6])) : 0,
            Hash128 = UInt128.Parse(fields[^1], NumberStyles.HexNumber, CultureInfo.InvariantCulture),
        };

        static long Number(string field) => long.Parse(field, CultureInfo.InvariantCulture);
    }
}

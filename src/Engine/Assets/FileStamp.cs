using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Tells whether what was made from some files, and kept, still fits them.</summary>
static class FileStamp
{
    /// <summary>Changes with the name, length or date of any of them; none is read.</summary>
    public static string Of(IEnumerable<string> paths)
    {
        var facts = new StringBuilder();
        foreach (var file in paths.Select(path => new FileInfo(path)))
            facts.Append($"|{file.Name}|{(file.Exists ? file.Length : 0)}|{file.LastWriteTimeUtc.Ticks}");

        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(facts.ToString())), 0, 8);
    }
}

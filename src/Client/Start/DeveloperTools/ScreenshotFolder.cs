using System.Globalization;

namespace Custom.Capture;

/// <summary>The folder of a developer's screenshots, which are numbered through each day.</summary>
public sealed class ScreenshotFolder(string folder)
{
    const string _extension = ".png";

    /// <summary>A run that passes midnight keeps its first day.</summary>
    static readonly string _fileToday = DateTime.Now.ToString("yyMMdd_", CultureInfo.InvariantCulture);

    /// <summary>Writes the pictures under the day's next number; several are counted in brackets behind it.</summary>
    /// <returns>The last path written, or null.</returns>
    public string? Export(IReadOnlyList<byte[]> pictures)
    {
        var numbers = Directory.CreateDirectory(folder).EnumerateFiles($"{_fileToday}*{_extension}").Select(NumberOf);
        var stem = Path.Join(folder, $"{_fileToday}{numbers.DefaultIfEmpty().Max() + 1}");

        string? path = null;
        foreach (var (index, png) in pictures.Index())
        {
            path = pictures.Count == 1 ? stem + _extension : $"{stem} ({index + 1}){_extension}";
            File.WriteAllBytes(path, png);
        }

        return path;
    }

    static int NumberOf(FileInfo file)
    {
        var digits = file.Name[_fileToday.Length..^_extension.Length].Split(' ')[0];
        return int.TryParse(digits, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}

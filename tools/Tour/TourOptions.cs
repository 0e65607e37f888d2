namespace Tour;

/// <summary>What the command line asks for.</summary>
sealed record TourOptions(string Folder, List<string> Names, int Width, int Height)
{
    public const string Usage = """
        usage: dotnet run -c Release --project tools/Tour -- OUT [--size WIDTHxHEIGHT] [NAME…]
               dotnet run -c Release --project tools/Tour -- --list
        Saves a picture of each stop, and a contact sheet, in the folder OUT. A NAME is a stop or a prefab; * stands for anything.
        """;

    /// <summary>Null when the command line makes no sense.</summary>
    public static TourOptions? Read(string[] arguments)
    {
        var words = arguments.ToList();
        var (width, height) = (Screen.DefaultWidth, Screen.DefaultHeight);
        if (words.IndexOf("--size") is >= 0 and var at)
        {
            if (words.ElementAtOrDefault(at + 1)?.Split('x') is not [var first, var second]
                || !int.TryParse(first, out width) || !int.TryParse(second, out height) || Math.Min(width, height) <= 0)
            {
                return null;
            }

            words.RemoveRange(at, 2);
        }

        return words.Count == 0 || words.Exists(word => word.StartsWith("--")) ? null : new(words[0], words[1..], width, height);
    }
}

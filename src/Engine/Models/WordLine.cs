using System.Globalization;

namespace Engine;

/// <summary>One line of a model, map or effect text, read word by word; its errors name the file and the line.</summary>
public sealed class WordLine
{
    readonly string[] words;
    readonly string file;
    readonly int number;
    int next;

    public WordLine(string text, string file, int number = 1)
    {
        this.file = file;
        this.number = number;
        words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        Indent = text.Length - text.TrimStart().Length;
    }

    public int Indent { get; }

    public bool HasMore => next < words.Length;

    /// <summary>The word that comes next, without taking it; empty at the end of the line.</summary>
    public string Peek => HasMore ? words[next] : "";

    public bool NumberFollows => TryNumber(Peek, out _);

    /// <summary>The lines of a text that hold any words; <c>#</c> starts a comment.</summary>
    public static IEnumerable<WordLine> Split(string text, string file) => text.Split('\n')
        .Select((line, index) => new WordLine(line.Split('#')[0], file, index + 1))
        .Where(line => line.HasMore);

    /// <summary>The same line, to be read again from its first word.</summary>
    public WordLine Anew() => new(string.Join(' ', words), file, number);

    /// <summary>One word, or several between single quotes.</summary>
    public string Name()
    {
        var name = Word();
        while (name.StartsWith('\'') && !name.EndsWith('\''))
            name += " " + Word();

        return name.Trim('\'');
    }

    public string Word() => HasMore ? words[next++] : throw Error("a word is missing at the end of the line");

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Take(string word)
    {
        if (Peek != word)
            return false;

        next++;
        return true;
    }

    /// <summary>Takes all words that are left.</summary>
    public string[] Rest()
    {
        var rest = words[next..];
        next = words.Length;
        return rest;
    }

    public float Number() => ToNumber(Word());

    public float NumberOr(float fallback) => NumberFollows ? Number() : fallback;

    public int Whole(int least = 0, int most = 100_000)
    {
        var word = Word();
        return int.TryParse(word, CultureInfo.InvariantCulture, out var value) && value >= least && value <= most
            ? value
            : throw Error($"'{word}' is not a whole number from {least} to {most}");
    }

    public Vector2 Pair() => new(Number(), Number());

    public Vector3 Triple() => new(Number(), Number(), Number());

    /// <summary>One number for all three axes, or one for each.</summary>
    public Vector3 Size()
    {
        var x = Number();
        return NumberFollows ? new Vector3(x, Number(), Number()) : new Vector3(x);
    }

    public T Choice<T>() where T : struct, Enum
    {
        var word = Word();
        return char.IsLetter(word[0]) && Enum.TryParse<T>(word, ignoreCase: true, out var choice)
            ? choice
            : throw Error($"'{word}' is none of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");
    }

    public float ToNumber(string word) => TryNumber(word, out var value) ? value : throw Error($"'{word}' is not a number");

    public void End()
    {
        if (HasMore)
            throw Unknown(Peek);
    }

    public ContentException Unknown(string word) => Error($"unknown word '{word}'");

    public ContentException Error(string what) => new(file, number, what);

    static bool TryNumber(string word, out float value) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
}

/*
 * Finds the clip files, splits them by clip and hands the clips out by name. Gather joins the
 * books into one table of lines, which ClipSet asks for through Source to read a clip for its
 * graph. Find instead reads a clip in a set of its own and keeps the result. Both tables stay
 * until a reset and are guarded by one lock.
 */
namespace Engine;

/// <summary>One file of clips, split into the lines of each and otherwise unread.</summary>
sealed class ClipBook : IAsset<ClipBook>
{
    public static IReadOnlyList<string> Extensions { get; } = [".clips"];

    /// <summary>Each clip's lines, its heading first.</summary>
    public List<(string Name, List<WordLine> Lines)> Clips { get; } = [];

    public static ClipBook Read(AssetFile file)
    {
        var book = new ClipBook();
        foreach (var line in WordLine.Split(file.ReadText(), file.FileName))
        {
            if (line.Take("clip"))
                book.Clips.Add((line.Name(), []));
            else if (book.Clips.Count == 0)
                throw line.Error("a file of clips begins with \"clip NAME\"");

            // The heading is added too, so a clip's list is never empty and its first line can be
            // blamed for errors.
            book.Clips[^1].Lines.Add(line);
        }

        return book;
    }
}

/// <summary>The clips of all files in <c>content/clips</c>, by name.</summary>
static class ClipShelf
{
    /// <summary>
    /// Find holds this while Sources takes it again; that works because the same thread may enter a
    /// Lock repeatedly.
    /// </summary>
    static readonly Lock Gate = new();
    static readonly Dictionary<string, Clip> Alone = [];
    static Dictionary<string, List<WordLine>>? sources;

    static ClipShelf() => Game.OnReset(Forget);

    public static IEnumerable<string> Names => Sources.Keys;

    static Dictionary<string, List<WordLine>> Sources
    {
        get
        {
            lock (Gate)
                return sources ??= Gather();
        }
    }

    public static List<WordLine>? Source(string name) => Sources.GetValueOrDefault(name);

    /// <summary>A clip that is played by itself, outside of any graph.</summary>
    public static Clip? Find(string name)
    {
        lock (Gate)
        {
            if (Alone.TryGetValue(name, out var known))
                return known;

            // A new set has no replaced words, so the clip is read as written, with channels that
            // no graph shares.
            if (Source(name) is [var heading, ..])
                return Alone[name] = new ClipSet().Get(name, heading);
        }

        Log.Once($"Missing clip: {name}");
        return null;
    }

    static Dictionary<string, List<WordLine>> Gather()
    {
        var all = new Dictionary<string, List<WordLine>>();
        foreach (var (name, lines) in Assets.LoadAll<ClipBook>("clips").SelectMany(book => book.Clips))
        {
            if (!all.TryAdd(name, lines))
                throw lines[0].Error($"there is a clip '{name}' already");
        }

        return all;
    }

    static void Forget()
    {
        lock (Gate)
        {
            sources = null;
            Alone.Clear();
        }
    }
}

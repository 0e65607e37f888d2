using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Turns the lines of a layout into a blueprint: puts in other prefabs, applies changes to their nodes, and makes copies.
/// </summary>
sealed partial class BlueprintReader
{
    /// <summary>The files and automatic layouts being read, outermost first.</summary>
    [ThreadStatic]
    static Stack<string>? open;

    static readonly string[] FlagWords = ["off", "on", "fill", "touch", "deaf"];

    IReadOnlyList<string> Paths => field ??= Prefab.Paths;

    public static Blueprint Read(string file, string text)
    {
        open ??= [];
        open.Push(file);
        try
        {
            return new BlueprintReader().ReadRoot(file, LayoutText.Read(file, text));
        }
        finally
        {
            open.Pop();
        }
    }

    [GeneratedRegex(@"^x(\d+)$")]
    private static partial Regex CopiesWord();

    // Several lines without indentation, as in a scene, get a root that is named after the file.
    Blueprint ReadRoot(string file, List<LayoutLine> lines)
    {
        if (lines is [var only])
            return ReadNode(only, isRoot: true);

        var root = new Blueprint(Path.GetFileNameWithoutExtension(file), new LayoutSource(file, 1));
        ReadBody(root, root, 0, lines);
        return lines.Count > 0 ? root : throw root.Source.Fault("the layout is empty");
    }

    Blueprint ReadNode(LayoutLine line, bool isRoot = false)
    {
        var words = new Queue<Word>(line.Words);
        var first = words.Dequeue();
        var kind = LayoutTypes.Kind(first.Text);
        var name = words.TryPeek(out var second) && IsNodeName(second, afterKind: kind is not null) ? words.Dequeue().Text : null;
        var frame = TakeFrame(words);

        var type = kind is null ? LayoutTypes.Component(first.Text) : null;
        var node = frame is { } from ? FromFrame(from) : kind is null ? FromPrefab(first, isOwnFile: isRoot) : null;
        if (node is null && type is not null && line.Below.TrueForAll(Continues) && !line.Words.Exists(GivesContent))
            node = AutomaticLayout(type, first);

        if (node is null && kind is null && type is null)
            throw first.Fault("this is no kind, no class, no prefab, and no node of the frame");

        // A file may name its root anything while it grows from a frame; elsewhere an unknown first word is a slip.
        if (frame is not null && kind is null && type is null && !isRoot)
            throw first.Fault("there is no such class");

        node ??= new Blueprint("", first.Source);
        node.Name = name?.Trim('\'') ?? type?.Name ?? Path.GetFileName(first.Text.Split('?')[0]);
        node.Source = first.Source;
        node.Kind = kind ?? node.Kind;
        if (type is not null)
            LayoutTypes.Include(node.Classes, type);

        Grow(node, [.. words], line.Below, isRoot);
        return node;
    }

    static bool IsNodeName(Word word, bool afterKind) =>
        word.Text[0] == '\''
        || (word.IsName && !CopiesWord().IsMatch(word.Text)
            && (afterKind || !(FlagWords.Contains(word.Text) || Pivots.Named(word.Text) is not null)));

    /// <summary>A class whose line has such a word is complete as it stands, and needs no layout of its own.</summary>
    static bool GivesContent(Word word) => word.IsText || word.Text.Contains('=');

    /// <summary>A line that only carries more words for the node above it.</summary>
    static bool Continues(LayoutLine line) =>
        line.Words[0] is { IsName: false, Text: not ['.', '/', ..] and not ['\'', ..] } word
            && !word.Text.Split('=')[0].Contains('?');

    static Word? TakeFrame(Queue<Word> words)
    {
        if (!words.TryPeek(out var colon) || colon.Text != ":")
            return null;

        words.Dequeue();
        return words.TryDequeue(out var frame) ? frame : throw colon.Fault("a prefab or a kind must follow");
    }

    Blueprint FromFrame(Word frame) => LayoutTypes.Kind(frame.Text) is { } kind
        ? new Blueprint("", frame.Source) { Kind = kind }
        : FromPrefab(frame, isOwnFile: false) ?? throw frame.Fault("there is no such prefab or kind");

    Blueprint? FromPrefab(Word word, bool isOwnFile)
    {
        if (LayoutValues.Checked(word, () => Prefab.Locate(word.Text, Paths)) is not { } path)
            return null;

        var file = Assets.Locate<Prefab>(path)!.FileName;
        if (!open!.Contains(file))
            return Assets.Load<Prefab>(path)!.Root.Copy();

        return isOwnFile && open.Peek() == file ? null : throw word.Fault("this prefab would contain itself");
    }

    static Blueprint? AutomaticLayout(Type type, Word word)
    {
        var name = $"the automatic layout of {type.Name}";
        if (open!.Contains(name) || Binding.AutomaticLayout(type) is not { } text)
            return null;

        Log.Once($"{word.Source.File}: {type.Name} has no layout yet, so its fields are stacked.");
        return Read(name, text);
    }

    /// <summary>Adds a line's words and children to a node that may have come from another prefab.</summary>
    void Grow(Blueprint node, List<Word> words, List<LayoutLine> body, bool keepsSlot)
    {
        var holder = node.SlotHolder;
        var slot = holder?.Slot ?? node.Children.Count;
        var before = (holder ?? node).Children.Count;
        holder?.Slot = null;

        // The size of what grows from a frame is the size of the part that holds the content, not of the screen around it.
        var sizes = words.TakeWhile(word => word.Text[0] is not ('+' or '~')).Where(Placement.IsSize).ToList();
        (holder ?? node).Words.AddRange(sizes);
        AddWords(node, words.Where(word => !sizes.Contains(word)));
        ReadBody(node, holder ?? node, slot, body);

        if (keepsSlot && holder is not null && node.SlotHolder is null)
            holder.Slot = slot + holder.Children.Count - before;
    }

    void ReadBody(Blueprint node, Blueprint holder, int slot, List<LayoutLine> body)
    {
        var inherited = node.Below().ToList();
        var after = holder.Children.Count - slot;

        foreach (var line in body)
        {
            var first = line.Words[0];
            if (Continues(line))
                AddWords(node, line.Below.Count == 0 ? line.Words : throw first.Fault("only a node can have lines below it"));
            else if (first.Text == "slot" && line.Words.Count == 1)
                holder.Slot = holder.Children.Count - after;
            else if (Inherited(first.Text, inherited) is { } changed)
                Change(changed, line);
            else
                holder.Children.InsertRange(Math.Max(0, holder.Children.Count - after), Copies(ReadNode(line)));
        }
    }

    /// <summary>The node of the frame that a name or a path leads to; one that is named like a kind is written "./label".</summary>
    static Blueprint? Inherited(string path, List<Blueprint> among)
    {
        if (LayoutTypes.Kind(path) is not null)
            return null;

        Blueprint? found = null;
        foreach (var name in path.Trim('\'').Split('/').Where(name => name != "."))
        {
            found = (found?.Below() ?? among).FirstOrDefault(node => node.Name == name);
            if (found is null)
                return null;
        }

        return found;
    }

    void Change(Blueprint node, LayoutLine line)
    {
        AddWords(node, line.Words.Skip(1));
        ReadBody(node, node, node.Children.Count, line.Below);
    }

    static void AddWords(Blueprint node, IEnumerable<Word> words)
    {
        var into = node.Words;
        foreach (var word in words)
        {
            if (word.Text[0] is '+' or '~')
                node.Parts.Add(new BlueprintPart(PartType(word), word, into = []));
            else if (CopiesWord().IsMatch(word.Text) || Placement.IsOne(word))
                node.Words.Add(word);
            else
                into.Add(word);
        }
    }

    static Type PartType(Word word) => word.Text[0] == '+'
        ? LayoutTypes.Component(word.Text[1..]) ?? throw word.Fault("there is no such component")
        : LayoutTypes.Tween(word.Text[1..]) ?? throw word.Fault($"the tweens are {string.Join(", ", LayoutTypes.TweenWords)}");

    /// <summary>In each copy {i} counts from 0 and {n} from 1, and <c>step=x,y</c> moves it on from the one before.</summary>
    static IEnumerable<Blueprint> Copies(Blueprint node)
    {
        if (node.Words.FindLastIndex(word => CopiesWord().IsMatch(word.Text)) is not (>= 0 and var at))
            return [node];

        var count = int.Parse(node.Words[at].Text.AsSpan(1), CultureInfo.InvariantCulture);
        node.Words.RemoveAt(at);

        return Enumerable.Range(0, count).Select(index =>
        {
            var copy = node.Copy(text => text.Replace("{i}", $"{index}").Replace("{n}", $"{index + 1}"));
            copy.CopyNumber = index;
            return copy;
        });
    }
}

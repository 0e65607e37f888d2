namespace Engine;

/// <summary>A component that a layout asks for, with the words that are meant for it first.</summary>
sealed record BlueprintPart(Type Type, Word Start, List<Word> Words);

/// <summary>One node of a layout after frames and copies have been worked in: all that is needed to build it again.</summary>
sealed class Blueprint(string name, LayoutSource source)
{
    public string Name { get; set; } = name;

    public LayoutSource Source { get; set; } = source;

    /// <summary>The components that its kind stands for.</summary>
    public IReadOnlyList<Type> Kind { get; set; } = [];

    /// <summary>The classes that its lines begin with. They are screens or cells: the names below them are theirs.</summary>
    public List<Type> Classes { get; private init; } = [];

    public List<Word> Words { get; private init; } = [];

    /// <summary>What <c>+Component</c> and <c>~tween</c> add.</summary>
    public List<BlueprintPart> Parts { get; private init; } = [];

    public List<Blueprint> Children { get; private init; } = [];

    /// <summary>The place among the children at which a layout that grows from this one puts its own.</summary>
    public int? Slot { get; set; }

    /// <summary>Which of the copies of its line it is, from 0.</summary>
    public int CopyNumber { get; set; }

    /// <summary>The node at or below this one that has the slot.</summary>
    public Blueprint? SlotHolder => Below().Prepend(this).FirstOrDefault(node => node.Slot is not null);

    public Blueprint Copy(Func<string, string>? reword = null)
    {
        reword ??= text => text;
        List<Word> Reworded(List<Word> words) => words.ConvertAll(word => word with { Text = reword(word.Text) });

        return new Blueprint(reword(Name), Source)
        {
            Kind = Kind,
            Slot = Slot,
            CopyNumber = CopyNumber,
            Classes = [.. Classes],
            Words = Reworded(Words),
            Parts = [.. Parts.Select(part => part with { Words = Reworded(part.Words) })],
            Children = [.. Children.Select(child => child.Copy(reword))],
        };
    }

    /// <summary>Everything below, the nearest first.</summary>
    public IEnumerable<Blueprint> Below()
    {
        var waiting = new Queue<Blueprint>(Children);
        while (waiting.TryDequeue(out var next))
        {
            yield return next;
            next.Children.ForEach(waiting.Enqueue);
        }
    }
}

namespace Engine;

/// <summary>What is wrong with the place of a text, and the path of its label.</summary>
/// <param name="IsByGrowth">True when the label has outgrown its surroundings, which some layouts mean it to do.</param>
public readonly record struct LabelFault(string Node, string Text, string Fault, bool IsByGrowth)
{
    public override string ToString() => $"{Node} \"{Text.ReplaceLineEndings(@"\n")}\" {Fault}";
}

/// <summary>Finds the labels whose text does not fit. It needs no window.</summary>
public static class LabelFit
{
    /// <summary>Below this share of its size, a text no longer reads like its neighbours.</summary>
    const float SmallestShare = 0.69f;

    /// <summary>Units by which two rectangles may meet without harm.</summary>
    const float Tolerance = 1;

    /// <param name="labels">Those that are seen together. What other players wrote is left out.</param>
    public static IEnumerable<LabelFault> Inspect(IEnumerable<Label> labels)
    {
        var own = labels.Where(label => label.Markup && !string.IsNullOrWhiteSpace(label.DrawnText)).ToList();
        return own.SelectMany(label => FaultsIn(label).Select(fault => Make(label, fault, isByGrowth: false)))
            .Concat(own.SelectMany(label => FaultsAround(label, own).Select(fault => Make(label, fault, isByGrowth: true))));
    }

    /// <summary>
    /// Those faults of a translation that its English text does not share. A label may have outgrown its place there, too.
    /// </summary>
    public static IEnumerable<LabelFault> Beyond(IReadOnlyList<LabelFault> english, IEnumerable<LabelFault> translated) =>
        translated.Where(fault => !english.Any(other => other with { Text = fault.IsByGrowth ? fault.Text : other.Text } == fault));

    static LabelFault Make(Label label, string fault, bool isByGrowth) => new(label.Node.ToString(), label.Text, fault, isByGrowth);

    static IEnumerable<string> FaultsIn(Label label)
    {
        if (label.LetterWithoutGlyph() is { } letter)
            yield return $"has no glyph for U+{(int)letter:X4}";
        if (label.IsCutShort)
            yield return "is cut short";
        else if (label.SplitsWord)
            yield return "splits a word";
        else if (label.DrawnFontSize < SmallestShare * label.FontSize)
            yield return $"is drawn at {label.DrawnFontSize / label.FontSize:0%} of its size";
    }

    static IEnumerable<string> FaultsAround(Label label, List<Label> all)
    {
        // What a clip hides can be scrolled to, or runs through like a ticker.
        if (label.GivenWidth is not null && label.Overflow is Overflow.Shrink or Overflow.Clip || label.Panel is { Clips: true })
            yield break;

        // A list gives its labels their places, and grows with them, only when it is next drawn.
        if (label.Node.Parent?.Get<Arranger>() is not null)
            yield break;

        var bounds = label.Bounds.Grown(-Tolerance);
        if (HolderOf(label) is { } holder && !Covers(holder.Bounds, bounds))
            yield return $"leaves its {holder.Node.Name}";
        if (!Covers(Ui.Rect, bounds))
            yield return "leaves the screen";

        foreach (var other in all.Where(other => other != label && other.Panel == label.Panel && bounds.Overlaps(other.Bounds)))
            yield return $"runs into {other.Node.Name}";
    }

    /// <summary>The nearest thing with a size of its own around the label, such as its button.</summary>
    static Widget? HolderOf(Label label)
    {
        for (var holder = label.Node.Parent?.Up<Widget>(); holder is not null; holder = holder.Node.Parent?.Up<Widget>())
        {
            if (!holder.IsMereGroup && holder.Size != Vector2.Zero)
                return holder;
        }

        return null;
    }

    static bool Covers(Rect outer, Rect inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);
}

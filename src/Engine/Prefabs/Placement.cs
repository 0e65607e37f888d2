/*
 * Collects placement words one at a time and turns them into a node's position and, where it has a
 * widget, its size, pivot and stretch. Take sorts each word by its form and stores the result in
 * fields, so every word has to be taken before Apply runs. Apply measures the parent's frame less
 * the margins, lets Shape settle the widget, and only then sets the position. Shape writes the
 * defaults it chooses back into the same fields, so a later Apply on this object starts from them.
 */
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Gathers the words that say where a node stands and how large it is, and then puts it there.</summary>
sealed partial class Placement
{
    static readonly Length Filling = new(1, 0);

    Vector3 place;
    Vector3 step;
    /// <summary>
    /// Source of the last place word; TakePivot compares it to tell whether a pivot name came after
    /// the place.
    /// </summary>
    LayoutSource? placedIn;
    Vector2? pivot;
    Vector2 edge = Pivots.Center;
    /// <summary>
    /// Null means not given or "auto"; Shape then picks filling or the widget's own given width.
    /// </summary>
    Length? width;
    Length? height;

    /// <summary>Left, top, right, bottom.</summary>
    Vector4 margins;

    /// <summary>Whether a word was given that only a widget can follow.</summary>
    public bool NeedsWidget => pivot is not null || width is not null || height is not null;

    public static bool IsSize(Word word) => SizeWord().IsMatch(word.Text) || word.Text is ['w' or 'h', '=', ..];

    /// <summary>Whether it is a word of placement, wherever on its line it stands.</summary>
    public static bool IsOne(Word word) =>
        IsSize(word) || PlaceWord().IsMatch(word.Text) || Pivots.Named(word.Text) is not null
        || word.Text.Split('=')[0] == "fill";

    /// <summary>Takes a word if it is one of placement. Later words hold over earlier ones.</summary>
    public bool Take(Word word)
    {
        // Splits at the first '=' only; a word without one becomes the key, with a null value.
        var (key, value) = word.Text.Split('=', 2) is [var before, var after] ? (before, after) : (word.Text, null);

        if (Pivots.Named(word.Text) is { } named)
            TakePivot(named, word);
        else if (PlaceWord().IsMatch(word.Text))
            (place, placedIn) = (LayoutValues.Read<Vector3>(word, word.Text), word.Source);
        else if (SizeWord().Match(word.Text) is { Success: true, Groups: var sides })
            (width, height) = (ReadLength(word, sides[1].Value), ReadLength(word, sides[2].Value));
        else if (key == "fill")
            (width, height, margins) = (Filling, Filling, value is null ? default : ReadMargins(word, value));
        else
            return value is not null && TakeValue(word, key, value);

        return true;
    }

    public void Apply(Node node, int copyNumber)
    {
        var frame = Widget.FrameIn(node.Parent);
        // Y grows upwards here: the bottom margin (W) raises the minimum and the top margin (Y)
        // lowers the maximum.
        var inner = Rect.Between(frame.Min + new Vector2(margins.X, margins.W), frame.Max - new Vector2(margins.Z, margins.Y));

        // Has to precede the position, because Shape may change the edge it is measured from.
        if (node.Get<Widget>() is { } widget)
            Shape(widget, inner.Size);

        // Copy 0 gets no step; with step 10,0,0 copy 3 stands 30 further along x.
        node.Position = new Vector3(inner.PointAt(edge), 0) + place + (step * copyNumber);
    }

    [GeneratedRegex(@"^-?[\d.]+(,-?[\d.]+){1,2}$")]
    private static partial Regex PlaceWord();

    [GeneratedRegex(@"^([\d.]+)x([\d.]+)$")]
    private static partial Regex SizeWord();

    /// <summary>
    /// "50%-10" gives share 50 and extra -10, which is 90 in a room of 200; "fill-20" has no share
    /// group and counts as 100%.
    /// </summary>
    [GeneratedRegex(@"^(?:fill|(?<share>[\d.]+)%)(?<extra>[+-][\d.]+)?$")]
    private static partial Regex StretchedLength();

    static Length? ReadLength(Word word, string text)
    {
        if (text == "auto")
            return null;

        if (StretchedLength().Match(text) is not { Success: true, Groups: var groups })
            return new Length(0, LayoutValues.Read<float>(word, text));

        return new Length(Number("share", 100) / 100, Number("extra", 0));

        float Number(string group, float otherwise) =>
            groups[group].Success ? LayoutValues.Read<float>(word, groups[group].Value) : otherwise;
    }

    static Vector4 ReadMargins(Word word, string text) => LayoutValues.Read<float[]>(word, text) switch
    {
        [var all] => new Vector4(all),
        [var sides, var ends] => new Vector4(sides, ends, sides, ends),
        [var left, var top, var right, var bottom] => new Vector4(left, top, right, bottom),
        _ => throw word.Fault("margins are one number, or sides,ends, or left,top,right,bottom"),
    };

    // Before the place on its line a pivot word also says what the place is measured from; behind it, it is only the pivot.
    void TakePivot(Vector2 named, Word word)
    {
        pivot = named;
        // "left 10,20" measures from the left, while "10,20 left" from one source changes the
        // pivot alone.
        if (placedIn != word.Source)
            edge = named;
    }

    bool TakeValue(Word word, string key, string value)
    {
        switch (key)
        {
            case "w":
                width = ReadLength(word, value);
                return true;
            case "h":
                height = ReadLength(word, value);
                return true;
            case "pivot":
                // Unlike a pivot name, this leaves the edge as it was.
                pivot = LayoutValues.Read<Vector2>(word, value);
                return true;
            case "step":
                step = LayoutValues.Read<Vector3>(word, value);
                return true;
            default:
                return false;
        }
    }

    void Shape(Widget widget, Vector2 room)
    {
        // An arranger directly under a scroll starts at the top or left unless a pivot was given;
        // this must come before the pivot is read below.
        if (pivot is null && widget is Arranger arranger && widget.Node.Parent?.Get<Scroll>() is not null)
            pivot = edge = arranger.Axis == Axis.Vertical ? Pivots.Top : Pivots.Left;

        // Read before the defaults are filled in, which would hide that no size was given;
        // subclasses of Widget don't count.
        widget.IsMereGroup = width is null && height is null && widget.GetType() == typeof(Widget);
        if (StretchesUnlessTold(widget))
            (width, height) = (width ?? Filling, height ?? Filling);

        var own = pivot ?? Pivots.Center;
        // On a filled axis the edge follows the pivot, so the widget covers its room. Only share 1
        // with 0 units equals Filling: "100%" does, "fill-20" doesn't.
        edge = new Vector2(width == Filling ? own.X : edge.X, height == Filling ? own.Y : edge.Y);

        widget.Edge = edge;
        widget.Stretch = new Vector2(width?.Share ?? 0, height?.Share ?? 0);
        widget.SetPivot(own);
        widget.SetSize(width?.In(room.X) ?? widget.GivenWidth, height?.In(room.Y) ?? widget.GivenHeight);
    }

    /// <summary>
    /// A bordered or tiled sprite stretches on its missing side only once the other is given.
    /// </summary>
    bool StretchesUnlessTold(Widget widget) => widget switch
    {
        Sprite sprite => (sprite.Border != default || sprite.Type == SpriteType.Tiled) && (width is not null || height is not null),
        Graphic or Arranger => false,
        _ => true,
    };

    /// <summary>A share of the parent's length plus so many units.</summary>
    readonly record struct Length(float Share, float Units)
    {
        public float In(float room) => (Share * room) + Units;
    }
}

/*
 * Turns parsed HTML into a flat list of blocks. Add walks the tree: text gathers in one shared
 * writer, and whatever begins or ends a block first calls EndParagraph, which empties the writer
 * into a paragraph. Indent, heading and bullet hold what the surrounding elements say about the
 * next paragraph. Table cells borrow the same writer, so it must be empty before a table is read.
 */
using System.Globalization;

namespace Engine;

/// <summary>A page that has been read: its elements, the blocks to draw, and the messages it declares. Made on a worker.</summary>
sealed class HtmlPage
{
    static readonly HashSet<string> BlockTags =
    [
        "p", "div", "section", "article", "header", "footer", "main", "nav", "form", "center", "pre", "blockquote",
        "ul", "ol", "li", "dl", "dt", "dd", "figure", "figcaption", "h1", "h2", "h3", "h4", "h5", "h6",
    ];

    readonly HtmlTextWriter text = new();
    int indent;
    int heading;
    string? bullet;

    public HtmlPage(string html, Uri? address)
    {
        Address = address;
        Root = Html.Read(html);
        Add(Root);
        // Text after the last block has nothing else to end it and would be lost.
        EndParagraph();

        // A missing or invalid time counts as 0, and messages with equal times keep the order of
        // the page.
        Messages =
        [
            .. Root.All()
                .Where(element => element.Tag == "meta" && element["name"] == "message")
                .Select(meta => new HtmlMessage(Number(meta["data-at"]) ?? 0, meta["content"] ?? ""))
                .OrderBy(message => message.At),
        ];
    }

    /// <summary>What the page's own addresses are relative to.</summary>
    public Uri? Address { get; }

    public HtmlElement Root { get; }

    public List<HtmlBlock> Blocks { get; } = [];

    public List<HtmlMessage> Messages { get; }

    /// <summary>The pictures that have arrived, by the address that the page gives them.</summary>
    public Dictionary<string, Texture> Pictures { get; } = [];

    /// <summary>
    /// Text that is no number, a negative one, NaN and infinity all give null; the invariant
    /// culture reads "2.5" alike on every machine.
    /// </summary>
    public static float? Number(string? text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) && number >= 0 ? number : null;

    public HtmlElement? Find(string id) => Root.All().FirstOrDefault(element => element["id"] == id);

    /// <summary>An address of the page made absolute; null when it is none.</summary>
    public Uri? Resolve(string link) =>
        Uri.TryCreate(Address, link, out var uri) || Uri.TryCreate(link, UriKind.Absolute, out uri) ? uri : null;

    void Add(HtmlElement element)
    {
        // Returning here leaves out everything below the element too.
        if (element["hidden"] is not null || element is { Tag: "input", Type: "hidden" })
            return;

        switch (element.Tag)
        {
            case "":
                text.Write(element);
                break;
            case "br":
                text.BreakLine();
                break;
            case "hr":
                AddBlock(new HtmlRule());
                break;
            case "img":
                AddBlock(new HtmlFigure(element, HtmlTextWriter.IsCentred(element)));
                break;
            case "input" or "textarea" or "select" or "button":
                AddBlock(new HtmlField(element));
                break;
            case "table":
                AddTable(element);
                break;
            case var tag when BlockTags.Contains(tag):
                AddContainer(element);
                break;
            // Other tags, the root among them, make no block of their own, so text in them runs on
            // in the same paragraph.
            default:
                element.Children.ForEach(Add);
                break;
        }
    }

    void AddContainer(HtmlElement element)
    {
        EndParagraph();
        var outer = (indent, heading);
        if (element.Tag is "ul" or "ol" or "blockquote" or "dd")
            indent++;
        // Matches tags of exactly two characters, so "h3" gives '3' - '0' = 3.
        if (element.Tag is ['h', >= '1' and <= '6' and var level])
            heading = level - '0';
        // Only the li children are counted, so other nodes between them, such as white space, do
        // not shift the numbers: the second item gets "2.".
        if (element is { Tag: "li", Parent: { } list })
            bullet = list.Tag == "ol" ? $"{list.Children.FindAll(item => item.Tag == "li").IndexOf(element) + 1}." : "•";

        element.Children.ForEach(Add);
        // Must come before the restore below, so that the last text still gets this element's
        // indent and heading.
        EndParagraph();
        (indent, heading) = outer;
    }

    void AddTable(HtmlElement table)
    {
        EndParagraph();
        // Rows of a table nested in a cell have that table as their closest and are left out here;
        // their text still lands in the outer cell. ToList reads each cell just once, though rows
        // is gone through several times.
        var rows = table.All()
            .Where(row => row.Tag == "tr" && row.Closest("table") == table)
            .Select(row => row.Children.FindAll(cell => cell.Tag is "td" or "th"))
            .Where(cells => cells.Count > 0)
            .Select(cells => (Texts: cells.ConvertAll(TextOf), IsHead: cells.TrueForAll(cell => cell.Tag == "th")))
            .ToList();

        // The root keeps a column of long sentences from squeezing one of numbers.
        var weights = new float[rows.Select(row => row.Texts.Count).DefaultIfEmpty().Max()];
        // With longest cells of 99 and 8 letters the weights are 10 and 3, so the shares are 10/13
        // and 3/13. The added 1 keeps an empty column from getting no width.
        foreach (var (column, cell) in rows.SelectMany(row => row.Texts.Index()))
            weights[column] = Math.Max(weights[column], MathF.Sqrt(cell.Length + 1));

        var total = weights.Sum();
        var shares = Array.ConvertAll(weights, weight => weight / total);
        foreach (var (texts, isHead) in rows)
            AddBlock(new HtmlRow(texts, shares, isHead));
    }

    HtmlText TextOf(HtmlElement cell)
    {
        foreach (var piece in cell.All())
        {
            // A block tag breaks the line only after some text, so a cell that opens with a
            // paragraph gets no blank first line; a br breaks it regardless.
            if (piece.Tag == "br" || BlockTags.Contains(piece.Tag) && !text.IsEmpty)
                text.BreakLine();
            else
                text.Write(piece);
        }

        return text.Take();
    }

    void AddBlock(HtmlBlock block)
    {
        EndParagraph();
        // Indent can only be set at creation, so a copy of the block is added, with its own type
        // kept.
        Blocks.Add(block with { Indent = indent });
    }

    void EndParagraph()
    {
        // Leaving early also keeps the bullet: in an li that opens with a p, it waits for the text
        // of the p.
        if (text.IsEmpty)
            return;

        Blocks.Add(new HtmlParagraph(text.Take(), heading, bullet) { Indent = indent });
        bullet = null;
    }
}

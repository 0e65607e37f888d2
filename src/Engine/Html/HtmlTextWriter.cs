using System.Text;

namespace Engine;

/// <summary>Gathers the running text of a page into a label's mark-up, folding blanks as a browser does.</summary>
sealed class HtmlTextWriter
{
    readonly StringBuilder markup = new();
    List<HtmlLink> links = [];
    int length;
    char last = '\n';
    bool centred;

    public bool IsEmpty => length == 0;

    /// <summary>Whether an element above asks for its content to be centred. Nothing else of a page's styles is read.</summary>
    public static bool IsCentred(HtmlElement? element) => element is not null
        && (element.Tag == "center" || element["align"] == "center"
            || element["style"]?.Replace(" ", "").Contains("text-align:center") == true || IsCentred(element.Parent));

    public void Write(HtmlElement piece)
    {
        var keepsBlanks = piece.Closest("pre") is not null;
        var text = new StringBuilder();
        foreach (var letter in piece.Text)
        {
            var isBlank = !keepsBlanks && letter is ' ' or '\t' or '\r' or '\n';
            if (!isBlank || last is not (' ' or '\n'))
                text.Append(last = isBlank ? ' ' : letter);
        }

        if (text.Length == 0)
            return;

        centred |= IsCentred(piece);
        var styled = Markup.Escape(text.ToString());
        if (piece.Closest("a") is { } link)
        {
            links.Add(new HtmlLink(length, length + text.Length, link));
            styled = $"[{UiColors.Jade.ToHex()}][u]{styled}[/u][-]";
        }
        else if (piece.Closest("u") is not null)
        {
            styled = $"[u]{styled}[/u]";
        }

        var isStressed = (piece.Closest("b") ?? piece.Closest("strong") ?? piece.Closest("em")) is not null;
        markup.Append(isStressed ? $"[{UiColors.Bone.ToHex()}][b]{styled}[/b][-]" : styled);
        length += text.Length;
    }

    public void BreakLine()
    {
        markup.Append(last = '\n');
        length++;
    }

    /// <summary>What was written since the last call.</summary>
    public HtmlText Take()
    {
        // The last line break of a paragraph only ends its line.
        if (markup.Length > 1 && markup[^1] == '\n')
            markup.Length--;

        var text = new HtmlText(markup.ToString(), length, links, centred);
        markup.Clear();
        (links, length, last, centred) = ([], 0, '\n', false);
        return text;
    }
}

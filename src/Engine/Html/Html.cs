using System.Net;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Reads HTML as pages are really written: tags may stay open or be closed out of turn, and nothing is an error.</summary>
static partial class Html
{
    /// <summary>Elements nested deeper are taken as siblings, so that no page can exhaust the stack.</summary>
    const int DeepestNesting = 48;

    static readonly HashSet<string> WithoutContent =
        ["area", "base", "br", "col", "hr", "img", "input", "link", "meta", "source", "wbr"];

    public static HtmlElement Read(string html)
    {
        List<HtmlElement> open = [new("html", null)];
        var at = 0;
        while (at < html.Length)
        {
            var token = Token().Match(html, at);
            AddText(open[^1], html[at..(token.Success ? token.Index : html.Length)]);
            if (!token.Success)
                break;

            at = token.Index + token.Length;
            var tag = token.Groups["tag"].Value.ToLowerInvariant();
            if (token.Groups["closing"].Success)
                Close(open, open.FindLastIndex(element => element.Tag == tag));
            else if (tag is "script" or "style" or "title")
                at = html.IndexOf($"</{tag}", at, StringComparison.OrdinalIgnoreCase) is >= 0 and var end ? end : html.Length;
            else if (tag != "")
                Open(open, tag, token.Groups["attributes"].Value);
        }

        return open[0];
    }

    static void Open(List<HtmlElement> open, string tag, string attributes)
    {
        Close(open, EndedBy(open, tag));

        var element = new HtmlElement(tag, open[^1]);
        foreach (Match attribute in Attribute().Matches(attributes))
            element.Attributes.TryAdd(attribute.Groups["name"].Value, WebUtility.HtmlDecode(attribute.Groups["value"].Value));

        open[^1].Children.Add(element);
        if (!WithoutContent.Contains(tag) && open.Count < DeepestNesting)
            open.Add(element);
    }

    /// <summary>The open element that a new one ends without being told, as a list's next item ends the last; else -1.</summary>
    static int EndedBy(List<HtmlElement> open, string tag)
    {
        (string[] Ends, string[] Within) rule = tag switch
        {
            "li" => (["li"], ["ul", "ol"]),
            "td" or "th" => (["td", "th"], ["tr", "table"]),
            "tr" => (["tr"], ["table"]),
            "option" => (["option"], ["select"]),
            "p" => (["p"], ["div", "li", "td"]),
            _ => ([], []),
        };

        var index = open.FindLastIndex(element => rule.Ends.Contains(element.Tag) || rule.Within.Contains(element.Tag));
        return index >= 0 && rule.Ends.Contains(open[index].Tag) ? index : -1;
    }

    static void Close(List<HtmlElement> open, int index)
    {
        if (index > 0)
            open.RemoveRange(index, open.Count - index);
    }

    static void AddText(HtmlElement parent, string text)
    {
        if (text != "")
            parent.Children.Add(new HtmlElement("", parent) { Text = WebUtility.HtmlDecode(text) });
    }

    // A comment or tag that never ends runs to the end of the page, so that no stretch of it is searched twice.
    [GeneratedRegex("""
        <!--.*?(-->|\z) | <[!?][^>]*>?
        | <(?<closing>/)? (?<tag>[a-zA-Z][\w:-]*) (?<attributes>(?> =\s*"[^"]*"? | =\s*'[^']*'? | [^>] )*) >?
        """, RegexOptions.Singleline | RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Token();

    [GeneratedRegex("""(?<name>[^\s=/"']+)(\s*=\s*("(?<value>[^"]*)"|'(?<value>[^']*)'|(?<value>\S*)))?""")]
    private static partial Regex Attribute();
}

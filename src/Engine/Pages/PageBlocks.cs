namespace Engine;

/// <summary>The letters of a text, counted without its tags, that belong to a link.</summary>
readonly record struct PageLink(int Start, int End, HtmlElement Element);

/// <summary>Running text of a page, as a label's mark-up.</summary>
sealed record PageText(string Markup, int Length, List<PageLink> Links, bool Centred);

/// <summary>A part of a page that takes its whole width; a page is a stack of them.</summary>
abstract record PageBlock
{
    /// <summary>How many lists or quotations it stands in.</summary>
    public int Indent { get; init; }
}

/// <param name="Heading">1 to 6 for a heading, else 0.</param>
/// <param name="Bullet">What stands before it as an item of a list.</param>
sealed record PageParagraph(PageText Text, int Heading, string? Bullet) : PageBlock;

sealed record PageRule : PageBlock;

sealed record PageFigure(HtmlElement Image, bool Centred) : PageBlock;

sealed record PageField(HtmlElement Element) : PageBlock;

/// <param name="Shares">The width of each column, as a share of the table's.</param>
sealed record PageRow(List<PageText> Cells, float[] Shares, bool IsHead) : PageBlock;

/// <summary>A text that a page posts so many seconds after it was loaded.</summary>
readonly record struct PageMessage(float At, string Text);

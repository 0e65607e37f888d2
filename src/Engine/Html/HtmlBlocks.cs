namespace Engine;

/// <summary>The letters of a text, counted without its tags, that belong to a link.</summary>
readonly record struct HtmlLink(int Start, int End, HtmlElement Element);

/// <summary>Running text of a page, as a label's mark-up.</summary>
sealed record HtmlText(string Markup, int Length, List<HtmlLink> Links, bool Centred);

/// <summary>A part of a page that takes its whole width; a page is a stack of them.</summary>
abstract record HtmlBlock
{
    /// <summary>How many lists or quotations it stands in.</summary>
    public int Indent { get; init; }
}

/// <param name="Heading">1 to 6 for a heading, else 0.</param>
/// <param name="Bullet">What stands before it as an item of a list.</param>
sealed record HtmlParagraph(HtmlText Text, int Heading, string? Bullet) : HtmlBlock;

sealed record HtmlRule : HtmlBlock;

sealed record HtmlFigure(HtmlElement Image, bool Centred) : HtmlBlock;

sealed record HtmlField(HtmlElement Element) : HtmlBlock;

/// <param name="Shares">The width of each column, as a share of the table's.</param>
sealed record HtmlRow(List<HtmlText> Cells, float[] Shares, bool IsHead) : HtmlBlock;

/// <summary>A text that a page posts so many seconds after it was loaded.</summary>
readonly record struct HtmlMessage(float At, string Text);

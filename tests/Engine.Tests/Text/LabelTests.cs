/*
 * Checks what a label makes of its text: markup, fonts, shrinking and line breaking, overflow, and
 * the order of letters in different scripts. Most tests build a label with Make, change a
 * property, and read the laid-out result back at once, without running a frame. LabelFit is tested
 * on top of that, as it inspects finished labels and reports those whose text does not fit. A few
 * tests go straight to Markup, Font or Scripts, where the rule can be seen without a label.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class LabelTests : GameTest
{
    const string Sentence = "The gate closes when the last hero has passed through it";

    /// <summary>
    /// Six or eight hex digits make a colour tag, and [-] closes one. Anything else in brackets,
    /// such as a name, a number, [GG0000] or a lone bracket, stays visible.
    /// </summary>
    [Theory]
    [InlineData("[FF0000]Miss", "Miss")]
    [InlineData("a[00FF00]b[0000FF80]c[-]d[-]e[-][b]f[/b]", "abcdef")]
    [InlineData("[4A23F4][Aldric][-] [12]", "[Aldric] [12]")]
    [InlineData("[GG0000]x[#F00000]y[", "[GG0000]x[#F00000]y[")]
    public void TagsAreReadAndOtherBracketsAreShown(string text, string shown) =>
        Assert.Equal(shown, Make(text).DrawnText);

    /// <summary>
    /// The name is put between literal brackets inside a coloured run, the place where an unescaped
    /// FF0000 or - would turn into a tag.
    /// </summary>
    [Theory]
    [InlineData("FF0000")]
    [InlineData("-")]
    [InlineData("[-][FF0000]x[b")]
    public void EscapedTextMakesNoTagEvenBetweenBrackets(string name)
    {
        Assert.Equal($"[{name}]", Make($"[4A23F4][{Markup.Escape(name)}][-]").DrawnText);

        // With markup switched off the same text needs no escaping.
        var literal = Make(name);
        literal.Markup = false;
        Assert.Equal(name, literal.DrawnText);
    }

    /// <summary>
    /// Each shown letter gets one style. [-] returns to the colour around it, so d is red again
    /// after the blue c, and e has no colour of its own.
    /// </summary>
    [Fact]
    public void ColoursNest()
    {
        List<LetterStyle> styles = [];
        Markup.Read("a[FF0000]b[0000FF]c[-]d[-]e", [], styles);
        Assert.Equal([null, Color.Red, Color.Blue, Color.Red, null], styles.Select(style => style.Color));
    }

    [Theory]
    [InlineData("Noto Sans", 1, 1)]
    [InlineData("Noto Serif", 0.9f, 0.99f)]
    public void AStandInForTheMainFontIsSetNarrowerWhenItIsWider(string family, float least, float most)
    {
        // The font manager looks among the installed fonts, so the result depends on both families
        // being present.
        var font = new Font(SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold), isMain: true);
        Assert.InRange(font.CutOf(Face.Strong).Width, least, most);
    }

    [Fact]
    public void ALabelWithoutASizeFollowsItsTextAtOnce()
    {
        var label = Make("Equip");
        var small = label.Size;
        Assert.InRange(small.X, 35, 65);

        label.FontSize *= 2;
        label.Face = Face.Bold;
        // Doubling the font size doubles the width exactly, so the change to Face.Bold must add
        // nothing to it.
        Assert.Equal(2 * small.X, label.Width, 0.01f);

        label.Text = "Equip\nEquip";
        // Twice the font size and two lines make four times the height.
        Assert.Equal(4 * small.Y, label.Height, 0.01f);
    }

    /// <summary>
    /// The share is taken of the sentence's width on one line at size 20. At 0.9 it shrinks to
    /// about 18 if only one line fits, but with room for two lines it breaks and keeps size 20. At
    /// 0.7 in a height of 24 no second line fits, so it shrinks to 14 or less.
    /// </summary>
    [Theory]
    [InlineData(1.0f, 30, 1, 20, 20)]
    [InlineData(0.9f, 30, 1, 17.9f, 18.1f)]
    [InlineData(0.6f, 50, 2, 20, 20)]
    [InlineData(0.9f, 200, 2, 20, 20)]
    [InlineData(0.7f, 24, 1, 12, 14.1f)]
    public void ATextTooWideShrinksALittleBeforeItBreaks(float share, float height, int lines, float least, float most)
    {
        var label = Make(Sentence);
        // The width read here is still that of the text; once a size is assigned the label no
        // longer follows it.
        label.Size = new Vector2(label.Width * share, height);

        Assert.Equal((lines, Sentence), (label.LineCount, label.DrawnText));
        Assert.InRange(label.DrawnFontSize, least, most);
        Assert.True(label.TextSize.X <= label.Width + 0.1f);
    }

    /// <summary>
    /// The three texts break in different ways: at blanks, inside a word that has none, and between
    /// Japanese characters.
    /// </summary>
    [Theory]
    [InlineData(Sentence)]
    [InlineData("Unpronounceablenicknamewithoutanyblankinit")]
    [InlineData("最後の英雄が通り抜けると、門は閉じます。最後の英雄が通り抜けると、門は閉じます。")]
    public void ATextGrowsDownwardsOrEndsInDots(string text)
    {
        var label = Make(text);
        (label.Size, label.Overflow) = (new Vector2(120, 24), Overflow.GrowDown);
        Assert.True(label.LineCount > 2);
        // Growing keeps the width and adds 24 for each line.
        Assert.Equal(new Vector2(120, label.LineCount * 24), label.Size);
        Assert.InRange(label.TextSize.X, 60, 120.1f);

        // Switching to Clip must also take back the grown height, down to the 24 assigned before.
        label.Overflow = Overflow.Clip;
        Assert.Equal((1, 24), (label.LineCount, label.Height));
        Assert.EndsWith("…", label.DrawnText);
        Assert.InRange(label.TextSize.X, 90, 120.1f);
    }

    [Theory]
    [InlineData("Equip", 100, null)]
    [InlineData("Upgrade to the highest level there is", 60, "is cut short")]
    [InlineData("Unpronounceable", 100, "is drawn at 65% of its size")]
    [InlineData("\uE123", 100, "has no glyph for U+E123")]
    public void ATextThatDoesNotFitIsFound(string text, float width, string? fault)
    {
        var label = Make(text);
        label.Size = new Vector2(width, 24);
        // Without a fault SingleOrDefault gives a default value whose Fault is null; a second
        // fault would make it throw.
        Assert.Equal(fault, LabelFit.Inspect([label]).SingleOrDefault().Fault);
    }

    /// <summary>
    /// The short text fits the 100 wide button and stays clear of the label at x = 60. The long one
    /// crosses the button's edge and meets that label, and the overlap is reported once from either
    /// side, which makes three faults.
    /// </summary>
    [Fact]
    public void ALabelThatGrowsOutOfItsButtonOrIntoAnotherIsFound()
    {
        var button = new Node("button").Add(new Sprite { Size = new Vector2(100, 40) });
        var (label, other) = (new Node("one", button.Node).Add(new Label { Text = "Take" }), Make("Next"));
        other.Node.Position = new Vector3(60, 0, 0);
        var english = LabelFit.Inspect([label, other]).ToList();
        Assert.Empty(english);

        label.Text = "Récupérer la récompense";
        var french = LabelFit.Inspect([label, other]).ToList();
        Assert.Equal(["leaves its button", "runs into label", "runs into one"], french.Select(fault => fault.Fault).Order());
        // Beyond keeps the faults that the first list does not have, so a list compared with
        // itself leaves nothing.
        Assert.Equal(3, LabelFit.Beyond(english, french).Count());
        Assert.Empty(LabelFit.Beyond(french, french));
    }

    [Theory]
    [InlineData("ทะเล\u200Bใหญ่ มาก", "ทะเล\u200B|ใหญ่ |มาก")]
    [InlineData("มาแล้วเหรอ", "มา|แล้ว|เหรอ")]
    [InlineData("「門」は々ーゃ・ヶ！", "「門」|は々ーゃ・ヶ！")]
    [InlineData("他说“开门”……吧？", "他|说|“开|门”……|吧？")]
    [InlineData("문을 열어라!", "문을 |열어라!")]
    [InlineData("Prêt\u00A0? «\u00A0Oui\u00A0»", "Prêt\u00A0? |«\u00A0Oui\u00A0»")]
    public void EachScriptHasItsPlacesForALineBreak(string text, string pieces)
    {
        var breaks = Enumerable.Range(1, text.Length - 1).Where(letter => Scripts.MayBreakBefore(text, letter));
        // Bars go in from the last place to the first, because an insertion shifts the indices
        // behind it.
        Assert.Equal(pieces, breaks.Reverse().Aggregate(text, (whole, letter) => whole.Insert(letter, "|")));
    }

    /// <summary>
    /// Walks over the label from left to right and collects the letter index found at each unit.
    /// Distinct works on indices, not characters, so both separators of 1٬234٬567 are kept. The
    /// invisible mark U+061C takes up no width and is not met.
    /// </summary>
    [Theory]
    [InlineData("باب 12", "12 باب")]
    [InlineData("2٫5 s", "2٫5 s")]
    [InlineData("1٬234٬567", "1٬234٬567")]
    [InlineData("\u061C-5٪", "-5٪")]
    public void ArabicRunsFromTheRightAndNumbersFromTheLeft(string text, string seen)
    {
        var label = Make(text);
        var letters = Enumerable.Range(0, (int)label.Width).Select(x => label.LetterAt(new Vector2(label.Rect.Left + x, 0)));
        Assert.Equal(seen, string.Concat(letters.Where(letter => letter >= 0).Distinct().Select(letter => text[letter])));
    }

    /// <summary>
    /// One code point has different shapes in different languages. The label's own language decides
    /// first, and a label without one follows Fonts.Language even when that changes after it was
    /// made.
    /// </summary>
    [Fact]
    public void SharedCharactersTakeTheFormOfTheLabelsLanguageOrElseTheGames()
    {
        var (japanese, plain) = (Make("直"), Make("直"));
        japanese.Language = "ja";
        Assert.NotSame(japanese.Glyphs[0].Font, plain.Glyphs[0].Font);

        Fonts.Language = "ja";
        Assert.Same(japanese.Glyphs[0].Font, plain.Glyphs[0].Font);
    }

    /// <summary>
    /// Gives no size, so the label takes on the size of its text until a test sets one.
    /// </summary>
    static Label Make(string text) => new Node("label").Add(new Label { Text = text });
}

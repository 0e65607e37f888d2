/*
 * Covers the way of game texts from tab-separated sources to packed tables, and the rules for
 * translations. `Write` puts source files below `texts/` in a temporary folder, `TextPacker` or
 * `TextRules` works on that folder, and `Packed` reads a finished table back as an array indexed
 * by tag number. One test looks at the project's own English texts and the `GameTextTag` enum
 * instead.
 */
namespace Content.Tests;

public sealed class TextTests : IDisposable
{
    readonly DirectoryInfo root = Directory.CreateTempSubdirectory();

    ContentFolder Folder => new(root.FullName);

    public void Dispose() => root.Delete(recursive: true);

    [Fact]
    public void ATextIsPackedAtItsTagsNumberAndGapsAreFilledFromEnglish()
    {
        // A line may give number, key and text, or just key and text, in which case the tag's
        // number is looked up by the key.
        Write("English/a.tsv", "# A comment", "909\tpopup_title_inform\tNotice", "2\tOkay\tOK", "box_name_1\tBig\\nBox");
        Write("Korean/b.tsv", "Okay\t확인");
        Write("English/framework.tsv", "32\tQuit\tQuit\\nnow");

        new TextPacker().Pack(Folder);

        var korean = Packed("GameText/Korean");
        Assert.Equal(("확인", "Notice", @"Big\nBox"), (korean[2], korean[909], korean[(int)GameTextTag.box_name_1]));
        Assert.Equal("OK", Packed("GameText/Thai")[2]);
        // The framework texts form a table of their own. There the written `\n` becomes a real
        // line break, while the game table above keeps the backslash and the letter. Korean has no
        // framework file, so its entry 32 is the English one.
        Assert.Equal((148, "Quit\nnow"), (Packed("Korean").Length, Packed("Korean")[32]));
    }

    [Fact]
    public void TheTagsHaveNoGapsAndEveryKeyIsOne()
    {
        var tags = Enum.GetValues<GameTextTag>();

        // Comparing with 0, 1, 2 and so on fails on a gap as well as on two tags that share a
        // number.
        Assert.Equal(Enumerable.Range(0, tags.Length), tags.Select(tag => (int)tag));
        Assert.Equal(4303, (int)GameTextTag.Max);
        Assert.Empty(TextBook.Game.ByKey(ContentFolder.OfProject, TextBook.English).Keys.Except(Enum.GetNames<GameTextTag>()));
    }

    [Theory]
    [InlineData("greeting\t{1:n0}, {0} {{2}}\u00A0! [FF0000]Oui[-]", null)]
    [InlineData("greeting\t{0} [FF0000]oui[-]", "(1): greeting has other placeholders than the English text")]
    [InlineData("greeting\t{0} {1} [FF0000]oui[-]", "(1): greeting has other placeholders than the English text")]
    [InlineData("greeting\t{0} {1", "(1): greeting is no valid format")]
    [InlineData("greeting\t{0} {1:n0} [FF0001]oui[-]", "(1): greeting has other tags than the English text")]
    [InlineData("greeting\t{0} {1:n0} [-]oui[FF0000]", "(1): greeting has other tags than the English text")]
    [InlineData("greeting\t{0} {1:n0}! [FF0000]oui[-]", "(1): greeting lacks a no-break space")]
    [InlineData("greeting\t{0} greets {1:n0} [FF0000]yes[-]", "(1): greeting repeats the English text")]
    [InlineData("farewell\tAdieu", "(1): farewell has no English text")]
    [InlineData("name\tBrimzel\nname\tBrimzel", "(2): name is given twice")]
    public void ATranslationMustFitItsEnglishText(string source, string? fault)
    {
        Write("English/a.tsv", "greeting\t{0} greets {1:n0} [FF0000]yes[-]", "name\tBrimzel");
        Write("French/a.tsv", source);
        var names = "English\t" + string.Join('\t', TextBook.Languages.Skip(1));
        // The row holds the English word and nine `=` columns. With it, the French `Brimzel` in
        // the last case is not reported as repeating the English.
        Write("glossary.tsv", names, "Brimzel" + string.Concat(Enumerable.Repeat("\t=", 9)));

        Assert.Equal(fault is null ? [] : [$"texts/French/a.tsv{fault}"], TextRules.Faults(Folder));
    }

    [Fact]
    public void ATextThatLanguagesLackIsNamedOnceWithAllOfThem()
    {
        Write("English/a.tsv", "yes\tYes", "no\tNo", "blank\t");
        Write("French/a.tsv", "yes\tOui");
        Write("Thai/a.tsv", "yes\tใช่");

        // `blank` has no English text either, so no translation is missed. The line named is that
        // of the English source.
        Assert.Equal(["texts/English/a.tsv(2): no has no text in French, Thai"], TextRules.Gaps(Folder, "French", "Thai"));
    }

    [Fact]
    public void AMalformedLineStopsThePackerAtItsPlace()
    {
        Write("English/a.tsv", "fine\tFine", "spaces instead of a tab");

        Assert.StartsWith("texts/English/a.tsv(2)", Assert.Throws<ContentException>(() => new TextPacker().Pack(Folder)).Message);
    }

    void Write(string path, params string[] lines)
    {
        var file = Folder.Source($"texts/{path}");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // A string that itself contains a line break becomes two lines, as the case with the
        // repeated `name` needs.
        File.WriteAllLines(file, lines);
    }

    string[] Packed(string path) => TextTableAsset.Read(File.ReadAllBytes(Folder.Packed(path)));
}

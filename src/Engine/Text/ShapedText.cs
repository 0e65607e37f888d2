/*
 * Makes glyphs whose measures are shares of the font size. Set reads the letters and their styles;
 * from there both it and Abridge go through Shape, which splits the text at line breaks, cuts each
 * paragraph into runs and sends these through HarfBuzz. Letters, styles and levels share one
 * index, and each glyph's Letter points into it. Set must come before Abridge, which works on the
 * stored letters, styles and language.
 */
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>One glyph of a text; advance and offset are shares of the font size, with y pointing down.</summary>
/// <param name="Letter">The index of the first letter that it stands for.</param>
/// <param name="Level">Its depth of direction, see <see cref="Scripts.FindLevels"/>.</param>
readonly record struct Glyph(Font Font, Face Face, ushort Id, int Letter, float Advance, Vector2 Offset, byte Level);

/// <summary>A text turned into glyphs, in reading order and at no particular size. It reuses its memory.</summary>
sealed class ShapedText
{
    /// <summary>
    /// Texts on one thread share it, so each run clears it first. ShapeRun creates it, because an
    /// initializer would run on one thread only.
    /// </summary>
    [ThreadStatic]
    static Buffer? buffer;

    readonly List<char> letters = [];
    readonly List<LetterStyle> styles = [];
    readonly List<byte> levels = [];
    readonly List<Glyph> glyphs = [];
    string language = "";

    /// <summary>
    /// A view into the list's own memory; take it again after Set or Abridge.
    /// </summary>
    public ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<LetterStyle> Styles => CollectionsMarshal.AsSpan(styles);

    public ReadOnlySpan<Glyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    public void Set(ReadOnlySpan<char> text, Face face, bool markup, bool capitals, string language)
    {
        this.language = language;
        ReadLetters(text, markup, capitals);
        Shape(face);
    }

    /// <summary>Keeps the first letters and ends the text with three dots, which take the place of a full stop.</summary>
    public void Abridge(int length, Face face)
    {
        // A high surrogate at the end would have lost its other half to the cut. "Wait. Now" kept
        // to 6 letters drops the blank and the full stop and becomes "Wait…".
        while (length > 0 && (Scripts.IsBlank(letters[length - 1]) || char.IsHighSurrogate(letters[length - 1]) || letters[length - 1] == '.'))
            length--;

        CollectionsMarshal.SetCount(letters, length + 1);
        CollectionsMarshal.SetCount(styles, length + 1);
        letters[length] = '…';
        styles[length] = styles[Math.Max(length - 1, 0)];
        Shape(face);
    }

    void Shape(Face face)
    {
        glyphs.Clear();
        CollectionsMarshal.SetCount(levels, letters.Count);
        for (var start = 0; start < letters.Count;)
        {
            var length = Letters[start..].IndexOf('\n');
            var end = length < 0 ? letters.Count : start + length;
            ShapeParagraph(start, end, face);
            // The break keeps a glyph without width, so its letter is still found among the
            // glyphs. FindLevels skips it, hence the fixed level 0.
            if (length >= 0)
                glyphs.Add(new Glyph(Fonts.Main, face, 0, end, 0, default, 0));
            start = end + 1;
        }
    }

    void ReadLetters(ReadOnlySpan<char> text, bool markup, bool capitals)
    {
        letters.Clear();
        styles.Clear();
        if (markup)
        {
            Markup.Read(text, letters, styles);
        }
        else
        {
            letters.AddRange(text);
            // SetCount can expose styles of an earlier text, so they are cleared.
            CollectionsMarshal.SetCount(styles, letters.Count);
            CollectionsMarshal.AsSpan(styles).Clear();
        }

        // Letters are swapped one for one, never removed, or the styles would no longer match
        // them.
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters))
        {
            if (letter != '\n' && char.IsControl(letter))
                letter = letter == '\t' ? ' ' : '\u200B';
            else if (capitals)
                letter = char.ToUpperInvariant(letter);
        }
    }

    /// <summary>Cuts a paragraph into runs of one font, weight and direction, which is what the shaper can take.</summary>
    void ShapeParagraph(int start, int end, Face face)
    {
        Scripts.FindLevels(Letters[start..end], CollectionsMarshal.AsSpan(levels)[start..end]);
        while (start < end)
        {
            var font = FontAt(start);
            var stop = start + 1;
            // An attached letter stays in the run whatever its font, level or weight, so marks and
            // surrogate pairs are not torn apart.
            while (stop < end && (Scripts.IsAttached(letters[stop])
                || FontAt(stop) == font && levels[stop] == levels[start] && styles[stop].Bold == styles[start].Bold))
            {
                stop++;
            }

            ShapeRun(start, stop, font, styles[start].Bold ? Bolder(face) : face);
            start = stop;
        }
    }

    void ShapeRun(int start, int end, Font font, Face face)
    {
        var level = levels[start];
        var backwards = level % 2 == 1;
        buffer ??= new Buffer();
        buffer.ClearContents();
        // Passing all letters with an offset makes each cluster an index into the whole text, as
        // Letter needs.
        buffer.AddUtf16(Letters, start, end - start);
        buffer.Direction = backwards ? Direction.RightToLeft : Direction.LeftToRight;
        // Fills in only what is still unset, so the direction must be set before.
        buffer.GuessSegmentProperties();
        font.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var scale = new Vector2(font.CutOf(face).Width, -1) / Font.UnitsPerSize;
        for (var n = 0; n < infos.Length; n++)
        {
            // HarfBuzz returns right-to-left runs in visual order; of three glyphs, the last is
            // read first to restore reading order.
            var i = backwards ? infos.Length - 1 - n : n;
            var offset = new Vector2(places[i].XOffset, places[i].YOffset) * scale;
            var advance = places[i].XAdvance * scale.X;
            glyphs.Add(new Glyph(font, face, (ushort)infos[i].Codepoint, (int)infos[i].Cluster, advance, offset, level));
        }
    }

    Font FontAt(int index)
    {
        Rune.DecodeFromUtf16(Letters[index..], out var rune, out _);
        return Fonts.For(rune.Value, language);
    }

    static Face Bolder(Face face) => face is Face.Body or Face.Strong ? Face.Strong : Face.ExtraBold;
}

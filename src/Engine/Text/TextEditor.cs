using System.Globalization;

namespace Engine;

/// <summary>A text with a caret and a selection, and what keys do to them. It moves by whole letters as a reader sees them.</summary>
sealed class TextEditor
{
    /// <summary>The end of the selection that stays while the caret moves.</summary>
    int anchor;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The most characters the text may have; 0 for any number.</summary>
    public int Limit { get; set; }

    public int SelectionStart => Math.Min(Caret, anchor);

    public int SelectionEnd => Math.Max(Caret, anchor);

    public string Selection => Text[SelectionStart..SelectionEnd];

    /// <summary>Where the letter before the caret begins.</summary>
    public int Previous => StringInfo.ParseCombiningCharacters(Text[..Caret]) is [.., var last] ? last : 0;

    /// <summary>Where the letter after the caret ends.</summary>
    public int Next => Caret + StringInfo.GetNextTextElementLength(Text, Caret);

    public void Replace(string text)
    {
        SelectAll();
        Insert(text);
    }

    /// <summary>Puts in as much as the limit allows, in place of the selection.</summary>
    public void Insert(string text)
    {
        var room = Limit > 0 ? Limit - (Text.Length - Selection.Length) : int.MaxValue;
        var taken = 0;
        while (taken < text.Length && taken + StringInfo.GetNextTextElementLength(text, taken) is var end && end <= room)
            taken = end;

        var start = SelectionStart;
        Text = Text[..start] + text[..taken] + Text[SelectionEnd..];
        MoveTo(start + taken);
    }

    /// <summary>Removes the selection, or without one what lies between the caret and an index.</summary>
    public void Erase(int upTo)
    {
        if (Caret == anchor)
            anchor = upTo;
        Insert("");
    }

    public void MoveTo(int index, bool selecting = false)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!selecting)
            anchor = Caret;
    }

    public void SelectAll() => (anchor, Caret) = (0, Text.Length);
}

using System.Globalization;

namespace Engine;

/// <summary>Keeps a label's <c>#tag</c> in the player's language, until code gives the label another text.</summary>
public sealed class TaggedText : Component
{
    string tag = "";
    string shown = "";

    static TaggedText() => Game.OnReset(() => Lookup = null);

    /// <summary>
    /// Gives the text of a tag, or null for an unknown one. Set it again when the language has changed: every label follows.
    /// </summary>
    public static Func<string, string?>? Lookup
    {
        get;
        set
        {
            field = value;
            foreach (var text in Scenes.FindAll<TaggedText>(hidden: true).Where(text => text.Label.Text == text.shown))
                text.Show(text.tag);
        }
    }

    Label Label => Node.Get<Label>()!;

    /// <summary>The text of a tag; the tag itself while there is none.</summary>
    internal static string Of(string tag)
    {
        if (Lookup?.Invoke(tag) is { } text)
            return text;

        if (Lookup is not null)
            Log.Once($"Missing text: #{tag}");

        return tag;
    }

    internal static string Of(string tag, string argument) => string.Format(CultureInfo.CurrentCulture, Of(tag), argument);

    internal void Show(string tag)
    {
        this.tag = tag;
        Label.Text = shown = Of(tag);
    }
}

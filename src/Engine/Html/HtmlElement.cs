namespace Engine;

/// <summary>An element of a page, or with an empty tag a piece of its text.</summary>
sealed class HtmlElement(string tag, HtmlElement? parent)
{
    public string Tag => tag;

    public HtmlElement? Parent => parent;

    public string Text { get; init; } = "";

    public Dictionary<string, string> Attributes { get; } = new(StringComparer.OrdinalIgnoreCase);

    public List<HtmlElement> Children { get; } = [];

    public string InnerText => string.Concat(All().Select(element => element.Text));

    /// <summary>What a field holds; for other elements, their text.</summary>
    public string Value
    {
        get => this["value"] ?? (tag == "select" ? Options.FirstOrDefault()?.Value ?? "" : InnerText.Trim());
        set => Attributes["value"] = value;
    }

    public IEnumerable<HtmlElement> Options => All().Where(element => element.Tag == "option");

    /// <summary>The kind of a field, in small letters.</summary>
    public string Type => this["type"]?.ToLowerInvariant() ?? (tag == "button" ? "submit" : "text");

    public string? this[string attribute] => Attributes.GetValueOrDefault(attribute);

    /// <summary>This element and all below it, in the order of the page.</summary>
    public IEnumerable<HtmlElement> All() => Children.SelectMany(child => child.All()).Prepend(this);

    /// <summary>This element or the nearest above it that has the tag.</summary>
    public HtmlElement? Closest(string wanted) => tag == wanted ? this : parent?.Closest(wanted);
}

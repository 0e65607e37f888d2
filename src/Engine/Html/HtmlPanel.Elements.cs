namespace Engine;

// What a script would do in a browser. An id that the page lacks is passed over.
public sealed partial class HtmlPanel
{
    const string MessageScheme = "message:";

    public bool Has(string id) => page?.Find(id) is not null;

    /// <summary>What a field holds, or another element's text; null for an unknown id.</summary>
    public string? GetValue(string id) => page?.Find(id)?.Value;

    public void SetValue(string id, string value) => SetAttribute(id, "value", value);

    public void SetLink(string id, string address) => SetAttribute(id, "href", address);

    public void SetReadOnly(string id) => SetAttribute(id, "readonly", "");

    public void Focus(string id)
    {
        if (page?.Find(id) is { } element)
            view?.BoxOf(element)?.Focus();
    }

    public void ScrollToTop() => scroll.ResetPosition();

    void SetAttribute(string id, string attribute, string value)
    {
        if (page?.Find(id) is not { } element)
            return;

        element.Attributes[attribute] = value;
        view?.Refresh(element);
    }

    void Activate(HtmlElement element)
    {
        if (element is { Tag: not "a", Type: "submit" } && element.Closest("form") is { } form)
            Submit(form);
        else if (element.Closest("a")?["href"] is { } link && !link.StartsWith('#'))
            Follow(link);
    }

    void Follow(string link)
    {
        if (link.StartsWith(MessageScheme, StringComparison.Ordinal))
            Message.Raise(link[MessageScheme.Length..]);
        else if (page?.Resolve(link) is { Scheme: "http" or "https" } address)
            Load(address.AbsoluteUri);
        else if (link.StartsWith("mailto:", StringComparison.OrdinalIgnoreCase))
            Device.Current.Open(link);
    }

    static string SentValue(HtmlElement field) => field.Type == "checkbox" ? field["value"] ?? "on" : field.Value;

    /// <summary>Sends the form's fields as the query of its address. Secret fields never go into an address.</summary>
    void Submit(HtmlElement form)
    {
        var action = form["action"] ?? "";
        var values = form.All()
            .Where(field => field.Tag is "input" or "textarea" or "select" && field["name"] is not null)
            .Where(field => field.Type != "password" && (field.Type != "checkbox" || field["checked"] is not null))
            .Select(field => $"{Uri.EscapeDataString(field["name"]!)}={Uri.EscapeDataString(SentValue(field))}");
        Follow($"{action}{(action.Contains('?') ? '&' : '?')}{string.Join('&', values)}");
    }
}

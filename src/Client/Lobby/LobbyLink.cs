namespace Client;

/// <summary>How one of the lobby's targets is opened.</summary>
/// <param name="Prefab">Its page or popup; empty for a target that the lobby does not host.</param>
public sealed record LobbyLink(string Prefab = "")
{
    /// <summary>A page's name in the top bar.</summary>
    public GameTextTag? Title { get; init; }

    /// <summary>How the screen is blocked while a popup prepares.</summary>
    public Waiting Busy { get; init; } = Waiting.Free;

    /// <summary>The guide's marks that the visit settles: when a page has opened, or a popup has closed.</summary>
    public eGuideHelperType[] Guides { get; init; } = [];

    /// <summary>Given to the screen in place of the caller's arguments.</summary>
    public object[]? Args { get; init; }

    public void CheckOutGuides() => Array.ForEach(Guides, ModelCenter.Guide.CheckOutGuideHelper);
}

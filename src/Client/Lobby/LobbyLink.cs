namespace Client;

/// <summary>How one of the lobby's targets is opened.</summary>
/// <param name="Prefab">Its page or popup; empty for a target that the lobby does not host.</param>
public sealed record LobbyLink(string Prefab = "")
{
    /// <summary>A page's name in the top bar.</summary>
    public GameTextTag? Title { get; init; }

    /// <summary>
    /// The name under which the lobby remembers a page, to open it again after a battle; None for those it does not return to.
    /// </summary>
    public eLobbyFrameWindow RememberedAs { get; init; }

    /// <summary>Whether a page that the lobby returns to is simply there, instead of coming in as usual.</summary>
    public bool ReturnsAtOnce { get; init; }

    /// <summary>How the screen is blocked while a popup prepares.</summary>
    public Waiting Busy { get; init; } = Waiting.Free;

    /// <summary>The guide's marks that the visit settles: when a page has opened, or a popup has closed.</summary>
    public eGuideHelperType[] Guides { get; init; } = [];

    /// <summary>Looks again at what the visit may have changed, before its marks are settled.</summary>
    public Action? Recheck { get; init; }

    /// <summary>Given to the screen in place of the caller's arguments.</summary>
    public object[]? Args { get; init; }

    public void SettleVisit()
    {
        Recheck?.Invoke();
        Array.ForEach(Guides, ModelCenter.Guide.CheckOutGuideHelper);
    }
}

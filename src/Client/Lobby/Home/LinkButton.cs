namespace Client;

/// <summary>A button of the home page that is there only while the lobby has its target.</summary>
public sealed class LinkButton : Component
{
    public LobbyTarget leadsTo;

    /// <summary>It also tells the player something, so that without its target it stays and only takes no tap.</summary>
    public bool informs;

    /// <summary>Whether the page has a use for it now.</summary>
    public bool Wanted
    {
        get;
        set
        {
            field = value;
            if (LobbySceneUIController.IsLive() && Node.Parent is { Shown: true })
                Refresh();
        }
    } = true;

    public void Refresh()
    {
        var hasTarget = LobbySceneUIController.Instance.Links.Has(leadsTo);
        Node.Active = Wanted && (hasTarget || informs);
        Node.Deaf = !hasTarget;
        Node.Parent?.Get<Arranger>()?.Reposition();
    }
}

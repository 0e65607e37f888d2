namespace Client;

/// <summary>The options, and the choice of a server.</summary>
static class OptionLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        // TODO(OptionWindow, ServerWindow)
    };
}

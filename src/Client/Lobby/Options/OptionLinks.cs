namespace Client;

/// <summary>The options, and the choice of a server.</summary>
static class OptionLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Option] = new("Prefabs/UI/Lobby/Options/OptionWindow") { Busy = Waiting.Dimmed },
        [LobbyTarget.Server] = new("Prefabs/UI/Lobby/Options/SelectServerPopup"),
    };
}

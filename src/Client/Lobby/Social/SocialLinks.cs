namespace Client;

/// <summary>Friends, and the chat.</summary>
static class SocialLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        // TODO(FriendsWindow, ChattingWindow)
    };
}

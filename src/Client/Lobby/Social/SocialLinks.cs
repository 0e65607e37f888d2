/*
 * Ties the chat and friends targets to links holding their prefab paths, plus the chat's busy
 * setting and the friends window's guide.
 */
namespace Client;

/// <summary>Friends, and the chat.</summary>
static class SocialLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Chatting] = new("Prefabs/UI/Lobby/Social/Chat/ChattingWindow") { Busy = Waiting.Dimmed },
        [LobbyTarget.Friends] = new("Prefabs/UI/Lobby/Social/Friends/FriendsWindow") { Guides = [eGuideHelperType.Friends] },
    };
}

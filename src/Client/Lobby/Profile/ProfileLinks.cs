/*
 * Maps two lobby targets to their prefabs; the player's own profile also sets a title, a
 * remembered window and a guide, while the popup for others gives its prefab alone.
 */
namespace Client;

/// <summary>The player's own profile, and that of others.</summary>
static class ProfileLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Profile] = new("Prefabs/UI/Lobby/Profile/ProfileWindow")
        {
            Title = GameTextTag.profile_title,
            RememberedAs = eLobbyFrameWindow.Profile,
            ReturnsAtOnce = true,
            Guides = [eGuideHelperType.UserLevel],
        },
        [LobbyTarget.UserInfo] = new("Prefabs/UI/Lobby/Profile/UserInfoPopup"),
    };
}

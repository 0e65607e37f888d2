/*
 * Ties the lobby targets of the home page to their prefabs. The row of the buff popup also names
 * how to wait, what to check again and which reminder belongs to it.
 */
namespace Client;

/// <summary>The home page and what opens over it.</summary>
static class HomeLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Home] = new("Prefabs/UI/Lobby/Home/HomeWindow") { RememberedAs = eLobbyFrameWindow.Home },
        [LobbyTarget.Banner] = new("Prefabs/UI/Lobby/Home/Banners/BannerPopup"),
        [LobbyTarget.GuideHelper] = new("Prefabs/UI/Lobby/Home/Guide/GuideHelperWindow"),
        [LobbyTarget.UserBuff] = new("Prefabs/UI/Lobby/Home/Buffs/UserBuffPopup")
        {
            Busy = Waiting.Dimmed,
            Recheck = () => ModelCenter.Guide.CheckDailyBonus(notify: true),
            Guides = [eGuideHelperType.UserBuff],
        },
    };
}

using Brimzel.Design;

namespace Client;

/// <summary>Which banners run now, and where they lead.</summary>
static class BannerLinks
{
    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    /// <summary>Without those that advertise what the lobby does not have.</summary>
    public static List<Banner> Running() => BannerData.Instance
        .GetAbiliableBanners(GameConfig.NowTime, $"{Option.Instance.ServerZone}")
        .FindAll(banner => TargetOf(banner) is var target && (target == LobbyTarget.None || Lobby.Links.Has(target)));

    /// <summary>A banner's picture; one that the atlas lacks is replaced by a view that suits them all.</summary>
    public static string PictureOf(string sprite) => SpriteAtlas.Has(sprite) ? sprite : "HomeWindow_BG_02";

    public static void Follow(Banner banner)
    {
        switch (TargetOf(banner))
        {
            case LobbyTarget.Notice:
                WebManager.Instance.RequestNotice(isOpenPopup: true);
                break;
            case LobbyTarget.EventPage:
                Lobby.GoEventPageWindow();
                break;
            case LobbyTarget.Awakening:
                Lobby.GoAwakeningWindow(0);
                break;
            case var page:
                Lobby.Go(page);
                break;
        }
    }

    /// <summary>Where a banner leads that the operator has published: out of the game, or to one of these menus.</summary>
    public static void Follow(eBannerGoToType type, string target, Dictionary<string, Action> menus)
    {
        if (type == eBannerGoToType.Url)
            Device.Current.Open(target);
        else if (menus.TryGetValue(target, out var open))
            open();
    }

    static LobbyTarget TargetOf(Banner banner) => (eBannerLinkedContents)banner.LinkedContents switch
    {
        eBannerLinkedContents.Notice => LobbyTarget.Notice,
        eBannerLinkedContents.EventPage => LobbyTarget.EventPage,
        eBannerLinkedContents.GachaBoardPage => LobbyTarget.GachaBoard,
        eBannerLinkedContents.MarblePage => LobbyTarget.Marble,
        eBannerLinkedContents.AwakeningPage => LobbyTarget.Awakening,
        _ => LobbyTarget.None,
    };
}

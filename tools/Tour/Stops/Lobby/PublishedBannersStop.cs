namespace Tour;

/// <summary>
/// The banners that the operator publishes: the popup in the middle of its three, and the panel on its way to the second.
/// </summary>
sealed class PublishedBannersStop : LobbyStop
{
    protected override void Visit()
    {
        var address = PlainServer.OfPictures.Address;
        ConfigManager.Instance.BannerPopupInfos =
            [.. Enumerable.Range(1, 3).Select(id => new BannerPopupInfo(id, "", "", "", address, 1, eBannerGoToType.Menu, "Shop"))];
        ConfigManager.Instance.BannerPanelInfos =
            [.. Enumerable.Range(1, 3).Select(id => new BannerPanelInfo(id, address, 1, eBannerGoToType.Menu, "Equipment"))];

        LobbySceneUIController.Instance.OpenBannerPopup(null, null, 1);
        stage.Await(() => Scenes.FindOne<BannerPopup>()?.image.Texture != null);
        Look("popup");
        LobbySceneUIController.Instance.BackPress();

        var panel = Prefab.Parse("panel frame depth=60\n  BannerPanel banners").Spawn().Down<BannerPanel>()!;
        stage.Await(() => panel.banners.All(banner => !banner.Node.Shown || banner.Texture != null));
        play.Seconds(2.2);
        Look("panel");
    }
}

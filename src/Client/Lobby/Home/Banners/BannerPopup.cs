using Images = LoadTextureFromCacheOrDownload;

/// <summary>The banners that the operator has published, one at a time, until the player has had enough for a day.</summary>
public sealed class BannerPopup : LobbyPopup
{
    /// <summary>What a banner can lead to. Any other name opens nothing.</summary>
    static readonly Dictionary<string, Action> Menus = new()
    {
        ["BattleStarEvent"] = () => Lobby.OpenBattleStarEventPopup(),
        ["OpeningMission"] = () => Lobby.GoOpeningMissionWindow(),
        ["Shop"] = () => Lobby.OpenShopPopup(eShopType.Common),
        ["Rank"] = () => Lobby.OpenRankingPopupWindow(),
        ["Dictionary"] = () => Lobby.GoDictionaryWindow(),
        ["Mail"] = () => Lobby.OpenMailWindow(),
        ["Battle"] = () => Lobby.GoBattleRoomWindow(),
        ["Challenge"] = () => Lobby.OpenChallengeWindow(),
        ["Quest"] = () => Lobby.OpenQuestPopupWindow(),
        ["Boost"] = () => Lobby.OpenUserBuffPopup(),
        ["Drone"] = () => Lobby.GoDroneWindow(),
        ["Equipment"] = () => Lobby.GoEquipmentWindow(),
    };

    public Picture image = null!;
    public Button leftArrow = null!;
    public Button rightArrow = null!;
    public Toggle checkBox = null!;

    int _selectIndex;

    static List<BannerPopupInfo> Banners => ConfigManager.Instance.BannerPopupInfos ?? [];

    /// <summary>Needs the index of the first banner; declines when there is none, or when the player has closed them for today.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var away = Utils.TimeSince(Option.Instance.CheckOutBannerPopup);
        var opens = args is [int, ..] && away.TotalDays >= 1 && Banners.Count > 0;
        if (opens)
            _selectIndex = Math.Clamp((int)args[0], 0, Banners.Count - 1);

        onFinished?.Invoke(opens);
    }

    public override void Close()
    {
        if (checkBox.IsOn)
            Option.Instance.CheckOutBannerPopup = GameConfig.NowTime.ToStoredText();

        base.Close();
    }

    public void OnClickArrow(int step)
    {
        _selectIndex = Math.Clamp(_selectIndex + step, 0, Banners.Count - 1);
        Redraw();
    }

    public void OnClickImage()
    {
        var banner = Banners[_selectIndex];
        Close();
        BannerLinks.Follow(banner.GoToType, banner.GoToTarget, Menus);
    }

    protected override void Redraw()
    {
        leftArrow.Node.Active = _selectIndex > 0;
        rightArrow.Node.Active = _selectIndex < Banners.Count - 1;

        var banner = Banners[_selectIndex];
        Images.Instance.GetTexture(banner.ImageURL, (_, texture) =>
        {
            if (IsAlive)
                image.Texture = texture;
        }, Images.eCacheType.BannerPopup, banner.Id, banner.ImageVersion);
    }
}

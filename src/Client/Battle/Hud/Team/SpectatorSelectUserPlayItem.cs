using Brimzel.Design;
using Tolvan;

/// <summary>An item slot of the followed hero, with the seconds until he can use it again.</summary>
public sealed class SpectatorSelectUserPlayItem : Component
{
    const float CoolingAlpha = 0.3f;

    public Sprite icon = null!;
    public Sprite loading = null!;
    public NumberLabel timeText = null!;

    PlayItem? _playItemData;

    /// <summary>Shows a hero's two slots; a list of any other length changes nothing.</summary>
    public static void Show(List<HeroObservePlayItem>? itemInfos, SpectatorSelectUserPlayItem first,
        SpectatorSelectUserPlayItem second)
    {
        if (itemInfos is not [var one, var other])
            return;

        first.UpdateUI(one);
        second.UpdateUI(other);
    }

    public void UpdateUI(HeroObservePlayItem itemInfo)
    {
        if (itemInfo.PlayItemId != _playItemData?.Id)
            Take(itemInfo.PlayItemId > 0 ? PlayItemData.Instance.GetData(itemInfo.PlayItemId) : null);

        var remaining = (itemInfo.AbleTime - GameConfig.NowTime).TotalSeconds;
        var isCooling = _playItemData != null && remaining >= 0;
        timeText.Node.Active = isCooling;
        (loading.Fill, icon.Alpha) = isCooling ? (0, CoolingAlpha) : (1, 1);
        if (isCooling)
            timeText.Value = (int)remaining + 1;
    }

    void Take(PlayItem? row)
    {
        _playItemData = row;
        icon.Node.Active = loading.Node.Active = row != null;
        if (row != null)
            icon.SetPlayItemIcon(row);
    }
}

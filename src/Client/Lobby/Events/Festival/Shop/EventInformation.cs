/*
 * Shows the festival's two periods, the day's count of monster rewards and the way to the shop.
 * Redraw looks up each running event row anew and has a text or a value for the case that none
 * runs. It has the player's daily counters check their date, and at the end starts a loop that
 * hides the shop button once the shop's event no longer runs.
 */
using static GameTextManager;

/// <summary>When the festival's coins are given out, how many monsters still pay today, and where else there are some.</summary>
public sealed class EventInformation : FestivalPanel
{
    const string DateForm = "M.d";
    const float ShopCheckSeconds = 5;

    /// <summary>Each coin has its festival, and this one's is the monsters'.</summary>
    const int MonsterCoin = 6;

    public Node defaultBGGroup = null!;
    public Node christmasBGGroup = null!;
    public Label eventDateScheduleLabel = null!;
    public Label eventPageScheduleLabel = null!;
    public Bar progressbar = null!;
    public Label currentCountLabel = null!;
    public LinkButton shopButton = null!;

    public void OnClickDailyChallengeButton() => Lobby.OpenChallengeWindow(OnPopupClose);

    public void OnClickBattleStarEventButton() => Lobby.OpenBattleStarEventPopup(onClose: () => OnPopupClose(null));

    protected override void Redraw()
    {
        var page = FestivalPage.Running(eEventContentChangeType.EventPage);
        var date = FestivalPage.Running(eEventContentChangeType.EventDate);
        // Without a running page the default background shows. With one, coin 6 also gives the
        // default, and a different coin gives the Christmas background.
        christmasBGGroup.Active = page is not null and not { ReferenceValue2: MonsterCoin };
        defaultBGGroup.Active = !christmasBGGroup.Active;
        eventPageScheduleLabel.Text = PeriodOf(page, DateForm);
        eventDateScheduleLabel.Text = date is null ? GetText(GameTextTag.event_collectDate_end) : PeriodOf(date, DateForm);

        var kills = ModelCenter.Player.EventChangeMonsterKillRewardInfo;
        // The date check comes before the count is read, so the label and the bar both show the
        // count as the check leaves it.
        kills.CheckLimitDate(GameConfig.NowTime);
        var most = FestivalPage.Running(eEventContentChangeType.KillEventMonster)?.ReferenceValue10;
        currentCountLabel.Text = most is null
            ? GetText(GameTextTag.event_collectDate_end)
            : $"{kills.MonsterKillRewardLimitGetCnt}/{most}";
        // 30 taken of 120 fill a quarter of the bar. Without a running row the limit is null, and
        // ShareOf then fills it wholly.
        progressbar.Value = ShareOf(kills.MonsterKillRewardLimitGetCnt, most);
        ModelCenter.Player.EventChangeGetInGameBoxBonusInfo.CheckLimitDate(GameConfig.NowTime);
        Run(CheckShopButtonActiveState(), nameof(CheckShopButtonActiveState));
    }

    IEnumerator<Wait> CheckShopButtonActiveState()
    {
        // The button is wanted from the start, but the condition is tested before the first wait,
        // so without a running shop event it is withdrawn at once.
        for (shopButton.Wanted = true; FestivalPage.Running(eEventContentChangeType.EventShop) != null;)
            yield return Wait.Seconds(ShopCheckSeconds);

        shopButton.Wanted = false;
    }
}

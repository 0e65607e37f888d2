/// <summary>Leads to the battle pass, and shows the stars to its next step and its time left, or the time to the next pass.</summary>
public sealed class BattleStarButton : Component
{
    public Sprite background = null!;
    public Sprite passIcon = null!;
    public Label progress = null!;
    public RemainingTime remainTime = null!;
    public Node giftGroup = null!;

    static PlayerModel Player => ModelCenter.Player;

    public void SetButton()
    {
        var season = ConfigManager.Instance.IsDeniedMenu(eLobbyMenu.BattleStarEvent)
            ? null
            : Player.currentBattleStarEventScheduleData;
        var isRunning = season?.ScheduledEndTime >= GameConfig.NowTime;
        var end = isRunning ? season!.ScheduledEndTime : Player.nextBattleStarEventScheduleData?.ScheduledStartTime;
        giftGroup.Active = season != null && Player.IsGetBattleStarReward();
        background.Node.Active = season != null && SpriteAtlas.Has(season.ButtonResourceName);
        if (background.Node.Active)
            background.SpriteName = season!.ButtonResourceName;

        passIcon.Node.Active = isRunning;
        passIcon.SpriteName = Player.BattleStarEventInfo?.IsBattlePass == true ? "Icon_PlayerPG" : "Icon_PlayerNomal";
        progress.Text = season == null ? "" : ProgressText();
        remainTime.Node.Active = season != null && end != null;
        remainTime.Show(() => end ?? default, null,
            left => left > TimeSpan.Zero ? left.ToStringBrimzel() : GameTextManager.GetText(GameTextTag.time_info_remain_2));
    }

    public void OnClick()
    {
        if (!LobbySceneUIController.Admits(eLobbyMenu.BattleStarEvent) || Player.currentBattleStarEventScheduleData is not { } season)
            return;

        if (season.ScheduledEndTime < GameConfig.NowTime && !Player.IsGetBattleStarReward())
            Notices.Toast(GameTextTag.battlestar_event_closed);
        else
            LobbySceneUIController.Instance.OpenBattleStarEventPopup();
    }

    protected override void OnShow()
    {
        Listen(Player.ChangeBattleStarInfo, SetButton);
        Listen(Player.OnBuyBattlePass, SetButton);
        Listen(Player.OnBuyBattlePass2, SetButton);
        Listen(Player.OnBuyBattlePassPackage, SetButton);
        SetButton();
    }

    static string ProgressText()
    {
        if (Player is not { battleStarEventRewardDataList: [_, ..] track, BattleStarEventInfo: { } info })
            return "";

        var step = Math.Min(track.Count - 1, info.RewardedStep);
        if (track[step].RewardBattleStarCondition < 1)
            step = Math.Min(track.Count - 1, step + 1);

        return $"{info.WinPoint:n0}/{track[step].RewardBattleStarCondition:n0}";
    }
}

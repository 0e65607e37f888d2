/// <summary>Leads to the battle pass, and shows the stars to its next step and its time left, or the time to the next pass.</summary>
public sealed class BattleStarButton : View
{
    public Sprite background = null!;
    public Sprite passIcon = null!;
    public Label progress = null!;
    public Node unlockGroup = null!;
    public RemainingTime remainTime = null!;
    public Node nextTimeGroup = null!;
    public RemainingTime nextTime = null!;
    public Node lockGroup = null!;
    public Node giftGroup = null!;

    public enum eBattleStarState
    {
        Enable,

        /// <summary>The pass is over, and the next has not begun.</summary>
        Disable,
        Lock,
    }

    protected override ISignal[] Signals =>
        [Player.ChangeBattleStarInfo, Player.OnBuyBattlePass, Player.OnBuyBattlePass2, Player.OnBuyBattlePassPackage];

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>
    /// Draws the whole button from the current season. If the menu is denied or there is no season,
    /// it stops after hiding the groups, and the labels keep their old text behind them.
    /// </summary>
    public void SetButton()
    {
        if (ConfigManager.Instance.IsDeniedMenu(eLobbyMenu.BattleStarEvent)
            || Player.currentBattleStarEventScheduleData is not { } season)
        {
            SetState(null);
            return;
        }

        // A name that the atlas does not have leaves the present background in place.
        if (SpriteAtlas.Has(season.ButtonResourceName))
            background.SpriteName = season.ButtonResourceName;

        // Without event info the comparison is false, which gives the icon of a player who has no
        // pass.
        passIcon.SpriteName = Player.BattleStarEventInfo?.IsBattlePass == true ? "Icon_PlayerPG" : "Icon_PlayerNomal";
        progress.Text = ProgressText();
        CountDown(remainTime, season.ScheduledEndTime);
        CountDown(nextTime, Player.nextBattleStarEventScheduleData?.ScheduledStartTime);
        // At the exact end time the pass still counts as running; OnClick draws the line in the
        // same way.
        SetState(season.ScheduledEndTime < GameConfig.NowTime ? eBattleStarState.Disable : eBattleStarState.Enable);
    }

    /// <param name="state">Null leaves only the bare button.</param>
    public void SetState(eBattleStarState? state)
    {
        unlockGroup.Active = state == eBattleStarState.Enable;
        nextTimeGroup.Active = state == eBattleStarState.Disable;
        lockGroup.Active = state == eBattleStarState.Lock;
        // Rewards that wait are marked after the pass has ended too, since OnClick still lets the
        // player in for them.
        giftGroup.Active = state != null && Player.IsGetBattleStarReward();
    }

    public void OnClick()
    {
        if (!LobbySceneUIController.Admits(eLobbyMenu.BattleStarEvent) || Player.currentBattleStarEventScheduleData is not { } season)
            return;

        // A pass that is over opens only while a reward waits to be collected; otherwise a toast
        // says that it is closed.
        if (season.ScheduledEndTime < GameConfig.NowTime && !Player.IsGetBattleStarReward())
            Popups.Toast(GameTextTag.battlestar_event_closed);
        else
            LobbySceneUIController.Instance.OpenBattleStarEventPopup();
    }

    protected override void Redraw() => SetButton();

    /// <summary>
    /// Without an end the label is hidden, and the default date is only there to give the function
    /// a value.
    /// </summary>
    static void CountDown(RemainingTime label, DateTime? end)
    {
        label.Node.Active = end != null;
        label.Show(() => end ?? default, text: Utils.ToStringBrimzel);
    }

    /// <summary>
    /// Empty when the track has no entries or there is no event info.
    /// </summary>
    static string ProgressText()
    {
        if (Player is not { battleStarEventRewardDataList: [_, ..] track, BattleStarEventInfo: { } info })
            return "";

        // RewardedStep serves as an index and is held at the last entry: with 30 entries, a step
        // of 30 gives index 29.
        var step = Math.Min(track.Count - 1, info.RewardedStep);
        // An entry that asks for no stars is no goal to show, so the next one is taken. With
        // conditions 0, 10, 25, a step of 0 and 4 stars, the text is 4/10.
        if (track[step].RewardBattleStarCondition < 1)
            step = Math.Min(track.Count - 1, step + 1);

        return $"{info.WinPoint:n0}/{track[step].RewardBattleStarCondition:n0}";
    }
}

/*
 * Draws the challenge card from the day's schedule and the number of plays already made, and
 * follows OnChangedGMChallengeMode. Redraw keeps two views of the day: today fills in the prize
 * even before the map tutorial is finished, while open stays null until then and governs
 * availability, the time left and the play counts.
 */
using Brimzel.Design;

/// <summary>The card of the day's challenge: its prize, the free plays left or the price of another, and the time left.</summary>
public sealed class ChallengeModeElement : BattleModeElement
{
    public Label remainCount = null!;
    public Node remainTimeGroup = null!;
    public RemainingTime remainTime = null!;
    public Node retryGroup = null!;
    public Label retryPrice = null!;

    public Signal onClickInfoButton { get; } = new();

    protected override ISignal[] Signals => [Player.OnChangedGMChallengeMode];

    protected override string LockReason =>
        Player.IsFinishedMapTutorial() ? base.LockReason : GameTextManager.GetText(GameTextTag.gamemode_after_lessons);

    static PlayerModel Player => ModelCenter.Player;

    public void OnClickInfoButton()
    {
        TakeCentre();
        onClickInfoButton.Raise();
    }

    protected override void Redraw()
    {
        var today = Player.GameModeChallengeSchedule;
        if (today != null)
            ShowPrize(today);

        var open = Player.IsFinishedMapTutorial() ? today : null;
        var played = Player.PlayerInfo.GMChallengeCnt;
        var freeLeft = open?.PlayCountFree - played;
        // A null on either side makes the comparison false, so a day that is missing or not yet
        // open locks the card. With 3 free plays and 2 retries, 4 played leaves freeLeft at -1 and
        // the card available, since 4 < 5; the fifth play locks it.
        SetAvailable(played < open?.PlayCountFree + open?.RetryMaxCount);

        remainTimeGroup.Active = open != null;
        // The day ends at the next midnight of the game's clock.
        remainTime.Show(() => GameConfig.NowTime.Date.AddDays(1), text: Utils.ToStringBrimzel);
        remainCount.Node.Active = freeLeft > 0;
        remainCount.Text = GameTextManager.GetText(GameTextTag.challenge_mode_info_01, freeLeft ?? 0, open?.PlayCountFree ?? 0);
        // Reads the availability set above, so it must come after SetAvailable: the price shows
        // only when the free plays are used up and a paid one remains.
        retryGroup.Active = IsAvailable && freeLeft <= 0;
        retryPrice.Text = $"{open?.RetryCostAmount}";
    }

    void ShowPrize(GameModeChallengeSchedule today)
    {
        var (top, bottom) = today.UiTitleType switch
        {
            1 => (0xFEBF00u, 0xC46500u),
            2 => (0xF600FFu, 0xB000B6u),
            3 => (0xABFF00u, 0x5A8600u),
            4 => (0xFFC000u, 0xAF4CFFu),
            _ => (0xFFFFFFu, 0xFFFFFFu),
        };
        (title.Gradient, title.GradientTop, title.GradientBottom) = (true, Color.FromRgb(top), Color.FromRgb(bottom));
        title.Text = GameTextManager.GetText(today.ModeTitle);
        ShowThumbnail(today.IconName);
    }
}

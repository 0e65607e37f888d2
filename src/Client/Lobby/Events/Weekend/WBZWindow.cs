/*
 * Runs the weekend's page: it opens on weekend dates when the settings exist, and leaves for home
 * when the day changes and the weekend is over. OpenReady stores the settings that Redraw, the
 * shop and the challenge popup read, so it comes before them. The signals name the data whose
 * changes concern the page, and Redraw passes the update on to the drone, shop and stake parts.
 * StartProcess may recommend one product after a weekend battle, through the same popup that the
 * shop's cards use.
 */
using Brimzel.Design;
using TolvanGame;
using static Shared.GameConstants;

/// <summary>The weekend's page: three challenges for the battles of these two days, and offers that only it has.</summary>
public sealed class WBZWindow : LobbyPage
{
    const int LowGold = 100;
    const int Streak = 3;
    const int LongStreak = 6;

    public WBZChallengePopup wbzChallengePopup = null!;
    public WBZInformationPopup wbzInformationPopup = null!;
    public SpecialSellPopup specialSellPopup = null!;
    public WBZShop wbzShop = null!;
    public WBZEquipItem wbzEquipItem = null!;
    public WBZSelectBettingController selectBettingController = null!;
    public Label challengeCountLabel = null!;
    public Node challengeGuideSprite = null!;
    public Label startButtonCostLabel = null!;

    public override LobbyBackdrop Backdrop => LobbyBackdrop.AsBefore;

    public override bool HasWayBack => false;

    public WeekendBrimzel WeekendBrimzelData { get; private set; } = null!;

    protected override ISignal[] Signals =>
        [Player.ChangeWBZInfo, Player.ChangeBoost, ModelCenter.Inventory.ChangeBattery, ModelCenter.Product.ChangeProducts];

    protected override eSound? Music => eSound.BGM_Wbz;

    static PlayerModel Player => ModelCenter.Player;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Outside the weekend the settings are not even looked up, and the page declines to open
        // just as it does without a row.
        var settings = GameConfig.IsWBZDate ? WeekendBRIMZELData.Instance.GetData(WEEKENDBRIMZEL_ID) : null;
        if (settings != null)
            WeekendBrimzelData = settings;

        onFinished?.Invoke(settings != null);
    }

    /// <summary>
    /// Sets the mode that CheckSpecialSellState tests before it offers anything.
    /// </summary>
    public override void PrepareReturn() => ModelCenter.Battle.SetMatchMode(eMatchMode.WeekendBrimZel);

    public override void StartProcess()
    {
        if (Lobby.passTheDayTimer is { } day)
            Listen(day.OnTimeEnd, LeaveWhenOver);

        CheckSpecialSellState();
    }

    /// <summary>The key closes what is open over the page. The page itself is left by the home button alone.</summary>
    public override bool BackPress()
    {
        // With nothing open over the page, the key does nothing.
        NewestChild?.BackPress();
        return false;
    }

    /// <summary>
    /// The popup calls its callback without a null check, so an empty one stands in when none is
    /// given. The order of the arguments must match SpecialSellPopup.OpenReady.
    /// </summary>
    public void OpenSpecialSellPopup(
        SpecialSellPopup.ePopupType popupType, int index, eSpecialSellBoostType boostType, Action<bool>? onClosed = null) =>
        specialSellPopup.Open(null, this, args: [popupType, index, boostType, onClosed ?? (_ => { })]);

    public void OnClickChallengeButton() => wbzChallengePopup.Open(null, this);

    public void OnClickInformationButton() => wbzInformationPopup.Open(null, this);

    public void OnClickBattingButton(eBettingType entryFree) => BattleMatchManager.Instance.BettingType = entryFree;

    /// <summary>
    /// Centring a stake changes the cost on the start button; the stake for the battle is set by
    /// OnClickBattingButton.
    /// </summary>
    protected override void OnCreate() => selectBettingController.onSelect = OnChangedBettingType;

    protected override void Redraw()
    {
        var counters = Player.WeekendBZInfo;
        ushort[] taken = [counters.BattleCntRewarded, counters.Top3CntRewarded, counters.Bet3CntRewarded];
        // Counts the rewards taken, not the challenges reached: marks of 4, 0 and 2 show "2 / 3".
        challengeCountLabel.Text = $"{taken.Count(count => count > 0)} / {taken.Length}";
        challengeGuideSprite.Active = Enum.GetValues<eWBZSpecialChallengeType>().Any(WBZChallengeElement.IsReached);
        wbzEquipItem.UpdateUI();
        wbzShop.UpdateUI(WeekendBrimzelData);
        selectBettingController.SetBattingLabel();
    }

    void LeaveWhenOver()
    {
        // The timer ends with the day, which may be the first of the weekend, so the date is
        // checked again before leaving.
        if (!GameConfig.IsWBZDate)
            OnClickHomeButton();
    }

    void OnChangedBettingType(eBettingType level) =>
        startButtonCostLabel.Text = $"{WeekendBRIMZELData.Instance.GetEnterCost(level):n0}G";

    /// <summary>After a weekend battle, offers gold to one who has none left, and comfort or more to one with a streak.</summary>
    void CheckSpecialSellState()
    {
        if (ModelCenter.Battle.MatchMode != eMatchMode.WeekendBrimZel)
            return;

        // Appears at most once in a day. Within that day a player short of gold still falls
        // through to the streak offers below.
        if (ModelCenter.Inventory.Gold <= LowGold && Utils.TimeSince(Option.Instance.CheckOutWBZGoldPopup).TotalDays >= 1)
        {
            Offer(WeekendBrimzelData.PopupOffer5ProductIndex);
            Option.Instance.CheckOutWBZGoldPopup = GameConfig.NowTime.ToStoredText();
            // Returns so that a second popup does not open over the gold offer.
            return;
        }

        var streaks = Player.WeekendBZInfo;
        // The first match wins, so the longer streak must stand before the shorter: a
        // rank9UnderContinue of 7 fits both and gets offer 2, while 4 gets offer 1. Should both
        // kinds of streak be running, rank9UnderContinue goes first.
        var offer = streaks switch
        {
            { rank9UnderContinue: >= LongStreak } => WeekendBrimzelData.PopupOffer2ProductIndex,
            { rank9UnderContinue: >= Streak } => WeekendBrimzelData.PopupOffer1ProductIndex,
            { rank4UpContinue: >= LongStreak } => WeekendBrimzelData.PopupOffer4ProductIndex,
            { rank4UpContinue: >= Streak } => WeekendBrimzelData.PopupOffer3ProductIndex,
            _ => 0,
        };
        // Zero stands for no offer, whether no streak fits or the setting itself is zero.
        if (offer != 0)
            Offer(offer);

        void Offer(int product) => OpenSpecialSellPopup(SpecialSellPopup.ePopupType.Recommend, product, eSpecialSellBoostType.None);
    }
}

using TolvanGame;

/// <summary>Asks a winner for a review in the store: once a day at most, and never again after a yes or a clear no.</summary>
public sealed class ReviewPopup : PopupWindow
{
    public Toggle doNotShowAgain = null!;

    /// <summary>What the player has answered so far; the last value holds all others.</summary>
    [Flags]
    public enum eReviewDone : byte
    {
        Nothing = 0,
        GotoReviewPage = 1,
        WriteReview = 2,
        DoNotShowAgain = 255,
    }

    static PlayerModel Player => ModelCenter.Player;

    static BattleModel Battle => ModelCenter.Battle;

    /// <summary>Only where there is a store, after a first place in the mode of the player's own league.</summary>
    public static bool IsAvilableOpen() =>
        Device.Current.Facts.HasStore
        && !CheckReviewDone((byte)eReviewDone.GotoReviewPage)
        && OnceADay.IsDue(Player.PlayerInfo.ReviewPopupTime)
        && Player.IsFinishedMapTutorial()
        && GameManager.Instance.GameMode == eGameMode.Battle
        && Battle.BattleModeData is { } mode
        && mode.Id == ModelCenter.League.MyLeagueTwoData?.MatchingGroupBattleModeIndex
        && Battle.BattleReward?.BattleRank == 1;

    public static bool CheckReviewDone(byte flags) => (Player.PlayerInfo.ReviewDone & flags) == flags;

    public override void StartProcess() => doNotShowAgain.Set(false, notify: false);

    public void OnClickReviewButton()
    {
        Tolvan.StorePage.OpenAppInStore(Device.Current.Facts.ApplicationId);
        RequestReviewPopup(eReviewDone.GotoReviewPage);
    }

    /// <summary>Even no answer is reported, so that the question waits for another day.</summary>
    public override void Close() => RequestReviewPopup(eReviewDone.Nothing);

    public void OnChangeDoNotShowAgain(bool isTicked)
    {
        if (isTicked)
            RequestReviewPopup(eReviewDone.DoNotShowAgain);
    }

    void RequestReviewPopup(eReviewDone answer)
    {
        if (answer != eReviewDone.Nothing && CheckReviewDone((byte)answer))
        {
            base.Close();
            return;
        }

        var request = new ReviewPopupReq { ReviewDone = (byte)((byte)answer | Player.PlayerInfo.ReviewDone) };
        this.Send(request, _ => base.Close(), base.Close);
    }
}

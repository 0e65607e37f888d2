/*
 * Plays the battle pass from the lobby: the explanation, the claim of the steps reached, the
 * video, the purchase of a lane and the end of the sale. ReachStep raises the points on the server
 * and lets the client ask for them, whereas other tests change the client's Info alone, so that
 * the server disagrees. TakeGoods answers the dialog that a payment opens, and Step and Track find
 * the elements whose stamps and locks are checked.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>The battle pass, by taps and against the real servers and the stand-in store.</summary>
public sealed class BattlePassTests : LobbyTest
{
    static BattleStarEventRewardListUI Track => Scenes.FindOne<BattleStarEventRewardListUI>()!;

    static BattleStarEventInfo Info => Player.BattleStarEventInfo!;

    [Fact]
    public void ThePassIsExplainedOncePaysTheStepsReachedAndAfterAPurchaseAlsoTheirLane()
    {
        Play.EnterLobby();
        ReachStep(3);
        Play.Tap("battleStarButton");
        Play.Until(() => Scenes.FindOne<BattleStarEventInfoPopup>() is { IsShown: true } && !DialogManager.IsShowIndicator);
        // Nothing is claimed while the explanation is open; closing it starts the claim.
        Assert.Equal(0, Info.RewardedStep);
        Inject.Tap(Key.Escape);
        TakeGoods();
        Assert.Equal((3, true), (Info.RewardedStep, Info.IsNewPopup));
        Assert.True(Step(3).normalReward.checkGroup.Active && Step(3).battlePassReward.lockGroup.Active);
        Assert.False(Step(4).normalReward.checkGroup.Active);

        // Only a step that was taken offers its video.
        var gold = ModelCenter.Inventory.Gold;
        Play.Tap("adButton");
        TakeGoods();
        // The video pays 100 gold, and its button is gone afterwards.
        Assert.Equal((gold + 100, false), (ModelCenter.Inventory.Gold, Hand.Sees("adButton")));

        Play.Tap(Track.lastReward.battlePassReward.lockGroup);
        Play.Tap(Scenes.FindOne<BattlePassBuyPopup>()!.epicPassProduct.productPriceButton.Node);
        Play.Tap("okButton");
        Play.Tap("confirmPurchase");
        TakeGoods();
        Play.Until(() => !DialogManager.IsShowIndicator && Step(3).battlePassReward.checkGroup.Active);
        Play.Seconds(2);
        Play.AnswerDialogs();
        Assert.Null(Scenes.FindOne<BattlePassBuyPopup>());
        Assert.Equal((true, false), (Info.IsBattlePass, Info.IsBattlePass2));
        // The purchase opens the lane to its end, but step 4 gets no stamp because its points are
        // not reached.
        Assert.False(Track.lastReward.battlePassReward.lockGroup.Active || Step(4).battlePassReward.checkGroup.Active);
        Assert.True(Track.lastReward.battlePass2Reward.lockGroup.Active);
        // Of the gold, 100 came from the video and 600 with the bought lane.
        Assert.Equal(gold + 100 + 600, ModelCenter.Inventory.Gold);
    }

    [Fact]
    public void ARefusedClaimTakesItsStampsBackAndStillTheLocksOfABoughtLaneBreak()
    {
        Play.EnterLobby();
        Info.SetNewPopup();
        // The points are raised in the client alone. The stamp therefore appears at first, and
        // goes again when the server refuses the claim.
        Info.WinPoint = 60;
        Play.Tap("battleStarButton");
        Play.Until(() => Step(1).normalReward.checkGroup.Active);
        Play.AnswerNextDialog();
        Assert.False(Step(1).normalReward.checkGroup.Active);
        Assert.Equal(0, Info.RewardedStep);

        // Again the client alone knows of the purchase, so a dialog comes before the locks break.
        Info.SetBattlePass();
        Lobby.OpenBattleStarEventPopup(isBuyEpicPass: true);
        Assert.True(Track.lastReward.battlePassReward.lockGroup.Active);
        Play.AnswerNextDialog();
        Play.Until(() => !DialogManager.IsShowIndicator && !Track.lastReward.battlePassReward.lockGroup.Active);
    }

    [Fact]
    public void TheSaleEndsWhileThePassIsOpenAndItsLocksThenLeadNowhere()
    {
        Play.EnterLobby();
        Info.SetNewPopup();
        Play.Tap("battleStarButton");
        Play.Until(() => Hand.Sees("buyButton_Enable") && !DialogManager.IsShowIndicator);

        var hours = FactorREFData.Instance.data.BattlestareventBattlepassImpossibletime;
        // The sale closes that many hours before the reward time. If it were 24 hours, a reward
        // time 24 hours and one second ahead would leave one second of sale, which the wait of 2.5
        // seconds outlasts.
        Player.currentBattleStarEventScheduleData!.ScheduledRewardTime = GameConfig.NowTime.AddHours(hours).AddSeconds(1);
        Play.Seconds(2.5);
        Assert.True(Hand.Sees("canNotBuyButton") && !Hand.Sees("buyButton_Enable"));
        Play.Tap("epicPassTrigger");
        Play.Seconds(0.5);
        Assert.Null(Scenes.FindOne<BattlePassBuyPopup>());
    }

    static BattleStarEventRewardElement Step(int number) =>
        Scenes.FindAll<BattleStarEventRewardElement>().Single(step => step.RewardStep == number);

    /// <summary>
    /// The points are taken from the table's condition for the step, so they just reach it. The
    /// client learns of the server's change through the request that follows.
    /// </summary>
    void ReachStep(byte step)
    {
        var stars = BattleStarEventRewardData.Instance.Rows.First(row => row.RewardStep == step).RewardBattleStarCondition;
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Pass.WinPoint = stars);
        WebManager.Instance.RequestBattleStarEventInfo(null);
        Play.Seconds(0.1);
    }

    void TakeGoods()
    {
        Play.AnswerNextDialog();
        Play.Seconds(0.5);
    }
}

/*
 * Shows how many of the day's challenges are finished and hands out the prize for all of them.
 * UpdateUI derives the gauge, the visible group and the cards from the player's challenge list.
 * OnClickReceiveButton sends the claim, redraws, opens the popup of gains, and when that calls
 * back lets SendFlying carry money and experience from the cards to the player's bars.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The prize for finishing all of the day's challenges, and how many are done.</summary>
public sealed class ChallengeDailyCntReward : Component
{
    // How many icons one gain of money sends.
    const int MIN_COUNT = 6;
    const int MAX_COUNT = 10;
    const float ExpSeconds = 1.5f;

    public Node progressGroup = null!;
    public Node completeGroup = null!;
    public Node rewardedGroup = null!;
    public Node[] gauge = [];
    public Grid cardGrid = null!;
    public GoodsInfoCard[] goodsCards = [];

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public void UpdateUI()
    {
        var list = ModelCenter.Player.ChallengeList;
        var finished = list?.DailyInfos?.Count(challenge => challenge.State == eChallengeState.Complite) ?? 0;
        foreach (var (index, segment) in gauge.Index())
            segment.Active = index < finished;

        // The length of the gauge is also the number needed: with 6 segments, 4 finished
        // challenges light the first 4 and leave the prize incomplete.
        var (isComplete, isRewarded) = (finished >= gauge.Length, list?.IsDailyCntReward == true);
        progressGroup.Active = !isComplete;
        completeGroup.Active = isComplete && !isRewarded;
        rewardedGroup.Active = isComplete && isRewarded;

        var rewards = rewardedGroup.Active ? [] : Rewards();
        Lists.BindFixed(cardGrid, rewards, (GoodsInfoCard card, Reward reward) =>
            card.SetData(reward, isComplete ? GoodsInfoCard.eState.Active : GoodsInfoCard.eState.Normal));
    }

    public void OnClickReceiveButton() => this.Send(new ChallengeDailyCntCompleteReq(), answer =>
    {
        UpdateUI();
        DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, answer.GoodsInfos, _ =>
        {
            // With the page gone there are no cards to fly from, so the bar is simply brought up
            // to date.
            if (IsShown)
                answer.GoodsInfos?.ForEach(SendFlying);
            else
                Lobby.commonWindow.myUserInfo.UpdateUI();
        });
    });

    static List<Reward> Rewards()
    {
        var festival = FestivalPage.Running(eEventContentChangeType.DailyChallenge);
        // Without a running festival the last id falls back to 0. Ids that find no reward are
        // dropped by OfType, so the list holds at most four and no nulls.
        int[] ids = [.. FactorREFData.Instance.data.ChallengedailyCompleteRewardid.Take(3), festival?.ReferenceValue3 ?? 0];
        return [.. ids.Select(id => RewardData.Instance.GetData(id)).OfType<Reward>()];
    }

    /// <summary>A second kind of money takes the place of the first, which is then simply there.</summary>
    void SendFlying(GoodsInfo goods)
    {
        // Only the first card is compared; goods of another type start from the second, so
        // goodsCards needs two elements.
        var from = goodsCards[goodsCards[0].GoodsType == goods.Type ? 0 : 1].Node.WorldPosition;
        if (goods.Type is eGoodsType.Gold or eGoodsType.FreeGold or eGoodsType.Cash or eGoodsType.FreeCash)
        {
            var icons = Rand.Range(MIN_COUNT, MAX_COUNT);
            Run(Lobby.commonWindow.walletController.Receive(goods.Type, goods.Cnt, from, icons, sparksAtEach: true), "Money");
        }
        else if (goods.Type == eGoodsType.UserLevelEXP)
        {
            Run(CoPlayExpEffect(from), nameof(CoPlayExpEffect));
        }
    }

    static IEnumerator<Wait> CoPlayExpEffect(Vector3 from)
    {
        // Held until the iterator ends, so touches stay blocked for the 1.5 seconds of the wait.
        // The bar itself moves when the effect reports its end.
        using var hold = DialogManager.BlockTouches(isSeen: false);
        var bar = Lobby.commonWindow.myUserInfo;
        Lobby.lobbyUIEffectController.PlayEffect(
            LobbyUIEffectController.EffectType.UserLevelExp, from, bar.exp.Node.WorldPosition,
            onFinished: () => bar.SetLevelExp(ModelCenter.Player.Level, ModelCenter.Player.Expe, isPlayFx: true));
        yield return Wait.Seconds(ExpSeconds);
    }
}

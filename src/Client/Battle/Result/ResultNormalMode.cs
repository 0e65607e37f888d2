/*
 * Reveals a player's own battle result in timed steps and then offers what comes next. The base
 * class walks through Reveal, waiting for the seconds it yields, and calls OnRevealed after the
 * last step. SetRewardData fills in the texts and counters before anything is shown; the later
 * steps mostly switch nodes on. OnRevealed sets the buttons and leads to the popups, with the
 * challenge reward window ahead of the others. The reveal can run more than once on the same
 * object, so two flags remember which popups have been opened.
 */
using Brimzel.Design;
using TolvanBattle;
using static GameTextTag;

/// <summary>The result of a battle on one's own account: banner, rank, medals, what each earned, the totals and the league.</summary>
public sealed class ResultNormalMode : ResultPanel
{
    public Node championTextEffect = null!;
    public Node excellentEffect = null!;
    public Node goodTextEffect = null!;
    public Node retiredTextEffect = null!;
    public Node BackgrounGroup = null!;
    public Node rankGroup = null!;
    public Sprite rankIcon = null!;
    public Label myRank = null!;
    public Label totalPlayer = null!;
    public Label resultText = null!;
    public Node sideBar = null!;
    public MedalRow achievementGroup = null!;
    public Node creditGroup = null!;
    public CreditResult[] creditResults = [];
    public Node arenaInfoText = null!;
    public RewardCounters resultReward = null!;
    public GetTPCard tpCard1 = null!;
    public LeagueStateUI leagueStateUI = null!;
    public RankingTwoStateUI rankingTwoStateUI = null!;
    public Table buttonGrid = null!;
    public Node againButton = null!;
    public Node rankTableButton = null!;
    public ResultRankTable resultRankTable = null!;

    /// <summary>A second reveal of the same result does not ask again.</summary>
    bool _openedReviewPopup;
    bool openedChallengeReward;

    /// <summary>
    /// The values are indexes into creditResults, so their order must match the order of the rows
    /// in that array.
    /// </summary>
    public enum CreditType
    {
        Rank,
        Retire,
        Credit,
        Medal,
    }

    /// <summary>
    /// Read only after HasResult or OnClickTestButton has found a reward, which is why null is
    /// ruled out here.
    /// </summary>
    static BattleReward Reward => Battle.BattleReward!;

    static bool IsDuel => Battle.MatchType == eBattleMatchType.SingleRoundMatch;

    /// <summary>
    /// Another match is offered only in a normal battle in the normal match mode, once the map
    /// tutorial is finished.
    /// </summary>
    static bool CanPlayAgain => Battle.BattleModeVariation == eBattleVariation.NormalMode && Battle.MatchMode == eMatchMode.Normal
        && ModelCenter.Player.IsFinishedMapTutorial();

    public void OnClickAgainButton()
    {
        Battle.WarnOfBattery();
        BattleMatchManager.Instance.MatchEnterConnect(ModelCenter.League.MatchingModeId, 0, eBettingType.None, eMatchMode.None);
    }

    public void OnClickRankTableButton()
    {
        if (resultRankTable.Node.Shown)
            resultRankTable.Hide();
        else
            resultRankTable.Show();
    }

    /// <summary>Plays the reveal again, for a developer.</summary>
    public void OnClickTestButton()
    {
        if (Battle.BattleReward is not null)
            Play();
    }

    protected override IEnumerable<float> Reveal()
    {
        // Runs before the first pause, since the counters start when their nodes are shown and
        // need their targets by then.
        SetRewardData();
        Node[] banners = [championTextEffect, excellentEffect, goodTextEffect, retiredTextEffect];
        // Indexed by eResult, so the array keeps the order of that enum: Champion is 0 and takes
        // championTextEffect, Defeat is 3 and takes retiredTextEffect. A new result without a
        // banner would throw here, and the base class would then lead to the lobby.
        banners[(int)Node.Up<ResultWindow>()!.gameResult].Active = true;
        yield return .8f;

        Sound(eSound.UI28);
        yield return 2.2f;

        BackgrounGroup.Active = true;
        yield return .5f;

        // Skipping becomes possible here, after pauses of 0.8, 2.2 and 0.5 seconds, so the banner
        // has had 3.5 seconds.
        skipEventTrigger.Active = true;
        Show(IsDuel ? resultText.Node : rankGroup);
        sideBar.Active = true;
        yield return .5f;

        achievementGroup.Node.Active = true;
        foreach (var medal in achievementGroup.Medals)
        {
            Sound(eSound.UI27);
            achievementGroup.Award(medal);
            yield return .4f;
        }

        achievementGroup.medalGroup.Active = true;
        yield return .5f;

        creditGroup.Active = true;
        RollingScore? ticking = null;
        // Goes from the last index to the first: Medal, Credit, Retire, Rank.
        foreach (var row in Enumerable.Reverse(creditResults))
        {
            // One row at a time is heard counting.
            ticking?.StopEffectSound();
            ticking = row.credit;
            Show(row.Node);
            yield return .2f;
        }

        arenaInfoText.Active = IsDuel;
        yield return .5f;

        // The loop stops only the row before the current one, so the last row has to be silenced
        // here before the totals begin to tick.
        ticking?.StopEffectSound();
        Show(resultReward.Node);
        ProgressPanel()?.Active = true;
        yield return .5f;

        Sound(eSound.UI27);
        if (Reward.BonusTpId > 0)
        {
            UiSound.Play(eSound.TP_get_result);
            tpCard1.Set(Reward.BonusTpId, Reward.BonusTpAmount);
        }

        // As long as the totals take to count up in RewardCounters, so the buttons arrive when the
        // numbers stand still.
        yield return 1.5f;
    }

    protected override void OnRevealed()
    {
        againButton.Active = CanPlayAgain;
        rankTableButton.Active = Battle.MatchType == eBattleMatchType.TeamDeathMatch;
        // Has to follow the line that sets againButton, because the look of the close button
        // depends on it.
        ArrangeButtons();
        if (rankTableButton.Active)
            resultRankTable.Show();

        // The reward window delays the other popups until it is closed. On a second reveal the
        // flag is set, and the popups open directly.
        if (!openedChallengeReward && Battle.MatchMode == eMatchMode.Challenge && Reward.GMChallengeReward != null)
        {
            openedChallengeReward = true;
            Node.Up<ResultWindow>()!.OpenChallengeModeRewardWindow(OpenPopups);
        }
        else
        {
            OpenPopups();
        }
    }

    void OpenPopups()
    {
        if (!_openedReviewPopup && ReviewPopup.IsAvilableOpen())
        {
            _openedReviewPopup = true;
            Node.Up<ResultWindow>()!.OpenReviewPopup();
        }

        // The special offer waits for this popup's callback, so the two do not open at the same
        // moment.
        DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, Reward.EventRankReward, _ =>
        {
            ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.WinningStreak);
            DialogManager.Instance.OpenSpecialOfferPopup();
        });
    }

    void Show(Node part)
    {
        Sound(eSound.UI27);
        part.Active = true;
    }

    void SetRewardData()
    {
        var reward = Reward;
        myRank.Text = $"{reward.BattleRank}";
        totalPlayer.Text = $"/{reward.AllHeroCount}";
        // Filled in for every battle, but Reveal shows it only in a duel and shows the rank group
        // otherwise.
        resultText.Text = reward.BattleRank == 1 ? "WIN" : "LOSE";
        rankIcon.Color = reward.BattleRank switch
        {
            1 => UiColors.Gold,
            2 or 3 => UiColors.Bone,
            _ => UiColors.Stone,
        };

        var medalGold = reward.GoldFromAchieves ?? [];
        // Experience from medals counts only when there is also a gold table; without one the
        // medal row shows zero for both.
        var medalExp = reward.GoldFromAchieves is null ? 0 : reward.ExpFromAchieves?.Values.Sum() ?? 0;
        // Medals that have no entry in the achievement data are dropped and get no place in the
        // row.
        achievementGroup.Set([.. medalGold.Keys.Select(BattleAchievementData.Instance.GetData).OfType<BattleAchievement>()]);

        var rankGold = reward.GoldFromBetting + reward.GoldFromRank;
        Row(CreditType.Rank).Set(game_result_text_3, reward.BattleRank, rankGold, reward.ExpFromRank);
        Row(CreditType.Credit).Set(game_result_text_4, reward.Credit, reward.GoldFromCredit, reward.ExpFromCredit);
        Row(CreditType.Medal).Set(game_result_text_5, medalGold.Count, medalGold.Values.Sum(), medalExp);
        // One row serves two purposes: rounds and their reward in a duel, kills and theirs in
        // other battles.
        if (IsDuel)
            Row(CreditType.Retire).Set(arena_round_text, Battle.CachingRoundCount, reward.GoldFromRoundWin, reward.ExpFromRoundWin);
        else
            Row(CreditType.Retire).Set(game_result_text_1, reward.KillCount, reward.GoldFromKill, reward.ExpFromKill);

        resultReward.SetSolo(reward);
    }

    CreditResult Row(CreditType type) => creditResults[(int)type];

    /// <summary>
    /// Chooses the progress shown beside the totals, or null for none. Battles among friends have
    /// none. RankingTwo shows the season points if the league ranks by points and nothing
    /// otherwise. Other modes show the league, except in a duel.
    /// </summary>
    Node? ProgressPanel()
    {
        if (Battle.IsAmongFriends)
            return null;

        if (Battle.MatchMode != eMatchMode.RankingTwo)
            return IsDuel ? null : leagueStateUI.Node;

        return ModelCenter.League.IsRankedByPoints ? rankingTwoStateUI.Node : null;
    }

    /// <summary>The main action is "again" where it is offered, and otherwise the way to the lobby.</summary>
    void ArrangeButtons()
    {
        if (!againButton.Active)
        {
            closeButton.Get<Sprite>()!.SpriteName = "Btn_Enable_02";
            closeButton.Down<Label>()!.Color = UiColors.Ink;
            closeButton.Get<Widget>()!.Size = againButton.Get<Widget>()!.Size;
        }

        // Comes last, as the table must lay out the buttons with their final size and visibility.
        buttonGrid.Reposition();
    }

    /// <summary>One source of a battle's reward, with the gold and the experience that it gave.</summary>
    public sealed class CreditResult : Component
    {
        public Label title = null!;
        public Label count = null!;
        public RollingScore credit = null!;
        public RollingScore exp = null!;

        public void Set(GameTextTag source, int amount, int gold, int experience)
        {
            title.Text = GameTextManager.GetText(source);
            count.Text = amount.ToString("n0");
            RewardCounters.Prepare(credit, gold);
            RewardCounters.Prepare(exp, experience);
        }
    }
}

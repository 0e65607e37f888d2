/*
 * Compares the league model with the data kept from before the battle and plays the difference.
 * OnShow clears the old news, settles which state is worth telling and picks the league's row; a
 * coroutine then counts stars or series points up to their new value, and only after that shows a
 * promotion or a failed series. Without a row or the earlier data the panel hides itself.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>The player's progress in the league through this battle, with its promotion series.</summary>
public sealed class LeagueStateUI : PointsPanel
{
    const float FlareDelay = 0.5f;

    public Sprite leagueSprite = null!;
    public Label leagueName = null!;
    public Bar foreground = null!;
    public Label batteStarLabel = null!;
    public Node promotionCntUIGroup = null!;
    public Node[] promotionCntIcons = [];
    public Node promotionLabel = null!;
    public Node fx_Promotion_Success = null!;
    public Node fx_Promotion_Fail = null!;
    public Node fx_Mission_Complete_Flare = null!;

    static LeagueModel League => ModelCenter.League;

    protected override void OnShow()
    {
        // Switched off on each show, since the effects of an earlier result would otherwise still
        // be up while the points count.
        foreach (var news in (Node[])[promotionLabel, fx_Promotion_Success, fx_Promotion_Fail, fx_Mission_Complete_Flare])
            news.Active = false;

        var before = ModelCenter.Battle.PreBattleData;
        var state = StateSince(before);

        // A promotion is shown as the end of the league that was left.
        var isPromoted = state == eLeagueTwoState.ResultShow_PromotionSuccess;
        // The model already stands in the new league after a promotion: at league 5 the row of 4
        // is shown.
        var row = LeagueTwoData.Instance.GetData((int)League.League - (isPromoted ? 1 : 0));
        if (row is null || before is null)
            Node.Active = false;
        else
            Run(UpdateUI(row, state, before));
    }

    /// <summary>
    /// What an earlier battle has brought is no news, and the battle that opens a promotion series still fills the bar of the stars.
    /// </summary>
    static eLeagueTwoState StateSince(PreBattleData? before)
    {
        var info = League.LeagueTwoInfo;
        // A result counts as old only when state and league both match those from before the
        // battle. With the same state but another league it is fresh, as when one promotion
        // follows another. Missing info compares as false.
        var isOldNews = info?.State >= eLeagueTwoState.ResultShow
            && (info.State, League.League) == (before?.leagueState, before?.league);
        return isOldNews || info is null or { State: eLeagueTwoState.Promotion, PromotionBattleCnt: 0 }
            ? eLeagueTwoState.Normal
            : info.State;
    }

    IEnumerator<Wait> UpdateUI(LeagueTwo row, eLeagueTwoState state, PreBattleData before)
    {
        // Each state picks its start, its end and whether series points or stars are counted. A
        // promotion ends at the full score of the league that was left, and a demotion starts from
        // that row's full stars, not from the stars before the battle.
        var (from, to, isSeries) = state switch
        {
            eLeagueTwoState.Promotion or eLeagueTwoState.ResultShow_PromotionFail =>
                (before.promotionPoint, League.PromotionPoint, true),
            eLeagueTwoState.ResultShow_PromotionSuccess => (before.promotionPoint, row.PromotionScore, true),
            eLeagueTwoState.ResultShow_Demotion => (row.PromotionAvailableScore, League.BattleStar, false),
            _ => (before.winPoint, League.BattleStar, false),
        };

        leagueSprite.SpriteName = row.LeagueEmblemResource;
        leagueName.Text = LeagueStanding.NameOf(row);
        promotionCntUIGroup.Active = isSeries;
        // A count of 2 lights the marks 0 and 1. Without league info the comparison with null is
        // false and all stay dark.
        foreach (var (index, mark) in promotionCntIcons.Index())
            mark.Active = index < League.LeagueTwoInfo?.PromotionBattleCnt;

        var target = isSeries ? row.PromotionScore : row.PromotionAvailableScore;
        // A negative promotion score marks the top league, whose label shows the standing's own
        // text in place of points out of a target.
        var start = new LeagueStanding(from, target, Marks: null, IsTop: row.PromotionScore < 0);
        yield return Wait.For(Counting(from, to, (points, share) =>
        {
            var now = start with { Value = points };
            batteStarLabel.Text = now.IsTop ? now.Text : $"{points}/{now.Most}";
            // The bar runs between the shares of start and end by time, not by whole points: from
            // 0.2 to 0.6 it stands at 0.4 halfway, which keeps it smooth when few points are won.
            foreground.Value = float.Lerp(start.Share, (start with { Value = to }).Share, share);
        }));

        fx_Promotion_Fail.Active = state == eLeagueTwoState.ResultShow_PromotionFail;
        if (state != eLeagueTwoState.ResultShow_PromotionSuccess)
            yield break;

        promotionLabel.Active = fx_Promotion_Success.Active = true;
        yield return Wait.Seconds(FlareDelay);
        fx_Mission_Complete_Flare.Active = true;
    }
}

/*
 * Lists the reward bands of the running season, one cell for each, and shows none without a
 * season.
 */
using Brimzel.Design;

/// <summary>What each place of the season earns in the player's league.</summary>
public sealed class RankingTwoInfoWindow : LobbyPopup
{
    public Grid grid = null!;

    protected override void Redraw()
    {
        var league = ModelCenter.League;
        var season = league.rankingTwoSchedule;
        // The ranking's league counts, or the player's own if there is none, but never one below
        // the least that takes part: league 2 with a least of 4 shows the rewards of 4.
        var ranked = Math.Max(
            (int)(league.League_RankingTwoList == 0 ? league.League : league.League_RankingTwoList),
            FactorREFData.Instance.data.BattleclashAvailableLeague);
        var bands = season == null ? [] : RankingTwoRewardData.Instance.GetDatas(season.GroupId, ranked);
        // Each cell also gets the limit of the band before: with limits 1, 3 and 10, the third
        // gets 3. The bands must therefore come in rising order.
        Lists.Bind(grid, bands, (RankingTwoRewardInfoElement cell, RankingTwoReward band, int index) =>
            cell.Set(band, index == 0 ? 0 : bands[index - 1].GroupLimitRank));
    }
}

/*
 * Applies the stars of one battle, which may be negative, to a player's league record. Climb is
 * the way in: outside a promotion, Gather moves the star total, which can open a promotion or
 * cause a demotion; during one, PlayPromotion counts battles and stars apart from that total. Both
 * change the account's record in place, and Climb then copies the league into the player's info.
 */
namespace Server;

/// <summary>How battle stars move a player through the leagues.</summary>
static class Ladder
{
    /// <summary>The share of a league's stars that is left after a failed promotion, or a fall from the league above.</summary>
    const float Setback = 0.8f;

    public static void Climb(Player player, int stars)
    {
        var league = player.Account.League;
        league.LastBattleDate = player.Now;

        if (league.State == eLeagueTwoState.Promotion)
            PlayPromotion(player, stars);
        else
            Gather(player, stars);

        player.Info.League = league.League;
        player.Info.HighLeague = league.HighLeague = Math.Max(league.HighLeague, league.League);
    }

    static void Gather(Player player, int stars)
    {
        var (league, row) = (player.Account.League, player.LeagueRow);
        var sum = league.WinPoint + stars;
        league.WinPoint = Math.Max(sum, 0);
        // Only a loss beyond the stars held counts towards demotion: with 3 stars, a loss of 5
        // leaves 0 and adds 2. A gain wipes the count.
        league.DemotionPoint = stars > 0 || row.DemotionScore == 0 ? default : (short)(league.DemotionPoint - Math.Min(sum, 0));

        // Stars above the threshold are dropped, and a PromotionScore of 0 rules promotion out.
        if (row.PromotionScore > 0 && league.WinPoint >= row.PromotionAvailableScore)
            Restart(league, eLeagueTwoState.Promotion, row.PromotionAvailableScore);
        else if (row.DemotionScore > 0 && league.DemotionPoint >= row.DemotionScore)
            Demote(player);
    }

    static void PlayPromotion(Player player, int stars)
    {
        var (league, row) = (player.Account.League, player.LeagueRow);
        league.PromotionBattleCnt++;
        league.PromotionPoint = (short)Math.Max(league.PromotionPoint + stars, 0);

        // Tested before the battle count, so reaching the score in the last battle still promotes.
        if (league.PromotionPoint >= row.PromotionScore)
        {
            league.League++;
            (league.State, league.WinPoint) = (eLeagueTwoState.ResultShow_PromotionSuccess, 0);
            player.Credit(eGoodsType.PlayerIconFrame, Newcomers.FirstFrame + player.LeagueRow.LeagueType, 1);
        }
        else if (league.PromotionBattleCnt >= player.Tables.Factors.PromotionBattleCount)
        {
            (league.State, league.WinPoint) =
                (eLeagueTwoState.ResultShow_PromotionFail, (int)(row.PromotionAvailableScore * Setback));
        }
    }

    static void Demote(Player player)
    {
        var league = player.Account.League;
        league.League--;
        Restart(league, eLeagueTwoState.ResultShow_Demotion, (int)(player.LeagueRow.PromotionAvailableScore * Setback));
    }

    /// <summary>
    /// Clears the counters too, since the end of a promotion leaves them standing.
    /// </summary>
    static void Restart(LeagueTwoInfo league, eLeagueTwoState state, int stars)
    {
        (league.State, league.WinPoint) = (state, stars);
        (league.PromotionBattleCnt, league.PromotionPoint, league.DemotionPoint) = (0, 0, 0);
    }
}

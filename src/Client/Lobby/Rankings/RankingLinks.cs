/*
 * Ties each lobby target for rankings, seasons and leagues to the path of the prefab that shows
 * it.
 */
namespace Client;

/// <summary>Rankings, leagues and their rewards.</summary>
static class RankingLinks
{
    /// <summary>
    /// Keys are set through the indexer, so a target entered twice raises no error: the later row
    /// replaces the earlier.
    /// </summary>
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Ranking] = new("Prefabs/UI/Lobby/Rankings/RankingWindow"),
        [LobbyTarget.RankingRewardWindow] = new("Prefabs/UI/Lobby/Rankings/Season/RankingTwoRewardInfoWindow"),
        [LobbyTarget.RankingRewardPopup] = new("Prefabs/UI/Lobby/Rankings/Season/RankingTwoRewardInfoPopup"),
        [LobbyTarget.MiniRanking] = new("Prefabs/UI/Lobby/Rankings/Mini/MiniRankingPopup"),
        [LobbyTarget.CheckLeague] = new("Prefabs/UI/Lobby/Rankings/Leagues/CheckLeaguePopup"),
        [LobbyTarget.LeagueTwoInfo] = new("Prefabs/UI/Lobby/Rankings/Leagues/LeagueTwoInfoWindow"),
    };
}

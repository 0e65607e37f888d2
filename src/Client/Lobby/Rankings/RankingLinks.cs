namespace Client;

/// <summary>Rankings, leagues and their rewards.</summary>
static class RankingLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        // TODO(RankingWindow, MiniRankingPopup, CheckLeaguePopup, LeagueTwoInfoWindow)
    };
}

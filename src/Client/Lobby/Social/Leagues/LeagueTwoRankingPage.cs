using Tolvan;

/// <summary>The best players of the leagues, and the player's own row, which leads to their place in the list.</summary>
public sealed class LeagueTwoRankingPage : View
{
    public Node mainGroup = null!;
    public Node noLeagueGroup = null!;
    public Node loadFailGroup = null!;
    public RankingList rankingList = null!;
    public LeagueTwoRankingElement myRankingElement = null!;

    bool _isRequested;
    bool isWaiting;

    enum eLeagueTwoListState
    {
        ResultOK,
        LeagueTypeNone,
        LoadFail,
    }

    protected override ISignal[] Signals => [League.ChangeLeagueTwoRankList];

    static LeagueModel League => ModelCenter.League;

    static eLeagueTwoListState State => League switch
    {
        { League: eLeague.None } => eLeagueTwoListState.LeagueTypeNone,
        { LeagueTwoRankListRes.IsRankingInit: true, LeagueTwoRankList.Count: > 0 } => eLeagueTwoListState.ResultOK,
        _ => eLeagueTwoListState.LoadFail,
    };

    /// <summary>One good list lasts as long as the page; after a failure the next visit asks again.</summary>
    public override void StartProcess()
    {
        if (_isRequested && State != eLeagueTwoListState.LoadFail)
            return;

        _isRequested = isWaiting = true;
        Redraw();
        League.RequestLeagueTwoRankList(_ =>
        {
            isWaiting = false;
            Redraw();
        });
    }

    public void OnClickRow(RankingRow row)
    {
        rankingList.Select(row.PlayerId);
        LobbySceneUIController.Instance.OpenUserInfoPopup(row.PlayerId);
    }

    public void OnClickOwnRow(RankingRow own) => rankingList.Select(own.PlayerId);

    protected override void Redraw()
    {
        var state = State;
        mainGroup.Active = state == eLeagueTwoListState.ResultOK;
        noLeagueGroup.Active = state == eLeagueTwoListState.LeagueTypeNone;
        loadFailGroup.Active = state == eLeagueTwoListState.LoadFail && !isWaiting;
        if (state != eLeagueTwoListState.ResultOK)
            return;

        // The place in the list counts, whatever the server's own number says.
        rankingList.Show(League.LeagueTwoRankList.Select((place, index) => place with { Rank = index + 1 }));
        rankingList.Mark(League.LeagueTwoRankList[0].PlayerId);
        myRankingElement.Set(new SRankPointInfo
        {
            Rank = League.LeagueTwoRankListRes!.MyRanking,
            PlayerId = ModelCenter.Player.PlayerId,
            RankPoint = League.BattleStar,
            PlayerIconInfo = ModelCenter.Player.MakeBadge(),
        });
    }
}

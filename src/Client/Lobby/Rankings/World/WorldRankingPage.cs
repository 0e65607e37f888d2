using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>The season's best players in the whole world, by one of several measures, with the player's own place below.</summary>
public sealed class WorldRankingPage : View
{
    /// <summary>What the rankings under the sub-tabs count.</summary>
    public eWorldRankType[] kinds = [];
    public UITabController subTabController = null!;
    public Node rankingGroup = null!;
    public Node loadFailGroup = null!;
    public Label scoreTitle = null!;
    public RankingList rankingList = null!;
    public WorldRankElement myRankElement = null!;

    eWorldRankType _type;

    public override void StartProcess()
    {
        subTabController.OnChange += OnChangeSubTab;
        subTabController.SetTab(0);
    }

    public void OnClickRefreshButton() => Ask(_type);

    /// <summary>Only the own row takes taps: it leads to the player's place in the list.</summary>
    public void OnClickRow(RankingRow own) => rankingList.GoTo(own.PlayerId);

    void OnChangeSubTab(int tabIndex, bool notify) => Ask(kinds[tabIndex]);

    void Ask(eWorldRankType type)
    {
        _type = type;
        rankingGroup.Active = loadFailGroup.Active = false;
        ModelCenter.League.GetWorldRanking(type, (isListed, ranking) =>
        {
            (rankingGroup.Active, loadFailGroup.Active) = (isListed, !isListed);
            if (ranking != null)
                Show(ranking);
        });
    }

    void Show(RankingTwoWorldListRes ranking)
    {
        scoreTitle.Text = GameTextManager.GetText(_type switch
        {
            eWorldRankType.WinPoint => ranking_text_title_13,
            eWorldRankType.KillCnt => game_result_text_1,
            eWorldRankType.MvpCnt => ranking_text_title_14,
            _ => ranking_text_title_5,
        });
        rankingList.Show(ranking.RankingPlayerInfos ?? []);
        myRankElement.Set(new SRankPointInfo
        {
            Rank = ranking.MyRankPoint == 0 ? 0 : ranking.MyRanking,
            PlayerId = ModelCenter.Player.PlayerId,
            RankPoint = ranking.MyRankPoint,
            PlayerIconInfo = ModelCenter.Player.MakeBadge(),
        });
    }
}

using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The player's league, and the rankings of the season and of the world.</summary>
public sealed partial class LeagueModel
{
    public Signal ChangeLeagueTwo { get; } = new();
    public Signal ChangeLeagueTwoResultShow { get; } = new();
    public Signal ChangeLeagueTwoRankList { get; } = new();

    public eLeague League { get; private set; }

    /// <summary>The league before the last info came.</summary>
    public eLeague OldLeague { get; private set; }

    public eLeague HighLeague { get; private set; }

    /// <summary>The stars in this league, up to those that open its promotion.</summary>
    public int BattleStar { get; private set; }

    public int PromotionPoint { get; private set; }
    public int SumBattleStar { get; set; }

    // What the last info has changed.
    public int AddBattleStar { get; private set; }
    public int AddPromotionPoint { get; private set; }

    public LeagueTwoInfo? LeagueTwoInfo { get; private set; }
    public LeagueTwo? MyLeagueTwoData { get; private set; }

    /// <summary>The league that decides the day's free gifts. Whoever has none yet gets those of the first.</summary>
    public LeagueTwo? GiftLeague => MyLeagueTwoData ?? LeagueTwoData.Instance.GetData((int)eLeague.Bigenner);

    /// <summary>The battle royal in which the player's league is matched.</summary>
    public int MatchingModeId => MyLeagueTwoData?.MatchingGroupBattleModeIndex ?? GameConfig.BattleModeId_NormalBattleRoyal;
    public LeagueTwoRankListRes? LeagueTwoRankListRes { get; private set; }
    public List<SRankPointInfo> LeagueTwoRankList { get; } = [];

    public void SetLeague(int league, int highLeague, int sumBattleStar) =>
        (League, HighLeague, SumBattleStar) = ((eLeague)league, (eLeague)highLeague, sumBattleStar);

    public void SetLeagueTwo(LeagueTwoInfo? info)
    {
        if (info is null)
            return;

        var before = LeagueTwoInfo ?? info;
        AddBattleStar = info.WinPoint - before.WinPoint;
        AddPromotionPoint = info.PromotionPoint - before.PromotionPoint;
        OldLeague = (eLeague?)LeagueTwoInfo?.League ?? League;

        LeagueTwoInfo = info;
        MyLeagueTwoData = LeagueTwoData.Instance.GetData(info.League);
        League = (eLeague)info.League;
        HighLeague = (eLeague)info.HighLeague;
        BattleStar = Math.Min(info.WinPoint, MyLeagueTwoData?.PromotionAvailableScore ?? int.MaxValue);
        PromotionPoint = info.PromotionPoint;
        if (OldLeague == eLeague.None)
            OldLeague = League;

        PushSchaduleBattleClash();
        ChangeLeagueTwo.Raise();
    }

    public void SetLeagueTwoRankList(LeagueTwoRankListRes res)
    {
        LeagueTwoRankListRes = res;
        if (res.RankingPlayerInfos is not { } players)
            return;

        LeagueTwoRankList.Clear();
        LeagueTwoRankList.AddRange(players);
    }

    /// <summary>Sets the reminder of the ranking season's end, if the player wants one.</summary>
    public void PushSchaduleBattleClash()
    {
        if (Utils.IsScene(eScene.Lobby))
            Option.Instance.RenewLocalPush(Option.eLocalPush.RankingTwoEnd);
    }

    public void RequestLeagueTwoInfo(Action<bool>? onFinished) => ModelRequest.Ask(new LeagueTwoInfoReq(), Waiting.Free, onFinished);

    /// <summary>Tells the server that the player has seen the outcome of a promotion or demotion.</summary>
    public void RequestLeagueTwoResultShow(Action<bool>? onFinished) =>
        ModelRequest.Ask(new LeagueTwoResultShowReq(), Waiting.Free, onFinished, () =>
        {
            LeagueTwoInfo?.State = eLeagueTwoState.Normal;
            ChangeLeagueTwoResultShow.Raise();
        });

    public void RequestLeagueTwoRankList(Action<bool>? onFinished) =>
        ModelRequest.Send(new LeagueTwoRankListReq(), Waiting.Spinner, answer =>
        {
            onFinished?.Invoke(answer.Succeeded && answer.IsRankingInit);
            if (answer.Succeeded)
                ChangeLeagueTwoRankList.Raise();
        });
}

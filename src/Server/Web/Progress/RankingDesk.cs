/*
 * Answers for the ranking seasons and the league ladder. Nothing ranked is stored here: Standings
 * sorts the residents anew for a season and a kind of value, and Ladder does the same by league,
 * after which Top cuts the list for the client and OwnPlace finds the player in the full one. A
 * finished season is paid once by mail through ClaimSeason, whereas ClaimTrack pays steps within
 * the running season at once. ResultOf joins a record with its schedule and final place, both for
 * showing and for claiming.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>The ranking seasons with their rewards, and the ladder of leagues.</summary>
sealed class RankingDesk(Visit visit) : Desk(visit)
{
    /// <summary>
    /// Limits what is sent, not what is ranked: a player at place 250 still learns that place.
    /// </summary>
    const int PlacesListed = 100;

    public RankingTwoListRes Season(RankingTwoListReq _)
    {
        var own = Player.RunningRanking();
        // Looks for a finished season that was played but not yet claimed. If the season has no
        // dates, the comparison with null is false and the record is passed over.
        var unpaid = Account.Rankings.Find(record => record is { IsRewarded: false, Info.BattleCnt: > 0 }
            && Tables.RankingDates.GetData(record.SeasonId)?.EndTime <= Now);
        // Takes the first later season in table order, so the rows have to be in order of time for
        // this to be the nearest.
        var next = Tables.RankingDates.Rows.FirstOrDefault(season => season.StartTime > Now);
        var answer = new RankingTwoListRes
        {
            RankingTwoPrevInfo = unpaid is null ? null : ResultOf(unpaid),
            RankingTwoSchedule_Next = next is null ? null : ScheduleOf(next.Id),
            RankingTwoInfoPoints = [],
        };
        // Between seasons the answer still carries the unclaimed result and the next schedule.
        if (own is null)
            return answer;

        answer.IsRankingInit = true;
        answer.RankingTwoSchedule = ScheduleOf(own.SeasonId);
        // Team battles run a day longer at both ends: a season from the 10th to the 20th gives the
        // 9th to the 21st.
        answer.TeamBattleStartTime = answer.RankingTwoSchedule.ScheduledStartTime.AddDays(-1);
        answer.TeamBattleEndTime = answer.RankingTwoSchedule.ScheduledEndTime.AddDays(1);
        answer.RankingTwoInfoMy = own.Info;
        answer.RankingTwoInfoPoints.AddRange(Standings(own.SeasonId, eWorldRankType.WinPoint).Take(PlacesListed).Select(place =>
            new RankingTwoInfoPoint
            {
                PlayerId = place.Account.Id,
                Point = place.Value,
                PlayerIconInfo = place.Account.Badge(),
                SetTime = place.Since,
            }));
        return answer;
    }

    public RankingTwoWorldListRes World(RankingTwoWorldListReq request)
    {
        var seasonId = RunningSeason().SeasonId;
        var standings = Standings(seasonId, request.RankType);
        var answer = new RankingTwoWorldListRes
        {
            IsRankingInit = true,
            RankingTwoSchedule = ScheduleOf(seasonId),
            RankType = request.RankType,
            RankingPlayerInfos = Top(standings),
        };
        (answer.MyRanking, answer.MyRankPoint) = OwnPlace(standings);
        return answer;
    }

    public RankingTwoMyWorldRes OwnPlaces(RankingTwoMyWorldReq _)
    {
        // Each of the four kinds needs standings of its own below, because the order and, for
        // MVPs, the set of players differ.
        var seasonId = RunningSeason().SeasonId;
        var answer = new RankingTwoMyWorldRes { IsRankingInit = true, RankingTwoSchedule = ScheduleOf(seasonId) };
        (answer.Point_MyRanking, answer.Point_MyRankPoint) = OwnPlace(Standings(seasonId, eWorldRankType.WinPoint));
        (answer.Win1Cnt_MyRanking, answer.Win1Cnt_MyRankPoint) = OwnPlace(Standings(seasonId, eWorldRankType.Win1Cnt));
        (answer.KillCnt_MyRanking, answer.KillCnt_MyRankPoint) = OwnPlace(Standings(seasonId, eWorldRankType.KillCnt));
        (answer.MvpCnt_MyRanking, answer.MvpCnt_MyRankPoint) = OwnPlace(Standings(seasonId, eWorldRankType.MvpCnt));
        return answer;
    }

    /// <summary>The client claims at every list that names a finished season, so a repeat succeeds without a mail.</summary>
    public RankingTwoRewardRes ClaimSeason(RankingTwoRewardReq request)
    {
        var record = Account.Rankings.Find(record => record.SeasonId == request.ScheduleId && record.Info.BattleCnt > 0)
            .OrRefuse(Result.RankingTwoInfoNull);
        // Built before the check because the season's end comes from the schedule that ResultOf
        // fills in.
        var result = ResultOf(record);
        Require(result.RankingTwoSchedule!.ScheduledEndTime <= Now, Result.ataRankingTwoScheduleDelayEndTime);

        // There may be no reward for this group, league and rank; the answer then has 0 for both
        // reward and mail.
        var reward = Tables.RankingTwoReward.GetRewardData(result.RankingTwoSchedule.GroupId, result.League, result.Rank);
        var mail = record.IsRewarded || reward is null ? 0 : Player.Mail(eMailType.RankingTwoReward, [Goods.Of(reward)]);
        // Set even when the place earns nothing, or Season would go on offering the result as
        // unclaimed.
        record.IsRewarded = true;
        return new() { RankingTwoPrevInfo = result, RewardId = reward?.Id ?? 0, MailIdx = mail };
    }

    public RankingTwoPlayRewardRes ClaimTrack(RankingTwoPlayRewardReq request)
    {
        var record = RunningSeason();
        Require(request.ScheduleId == record.SeasonId, Result.DataRankingTwoScheduleNot);
        // Any other type is measured by battles played.
        var reached = request.PlayRewardType switch
        {
            eRankingTwoPlayRewardType.Point => record.Info.Point,
            eRankingTwoPlayRewardType.KillCnt => record.Info.KillCnt,
            eRankingTwoPlayRewardType.WinCnt => record.Info.WinCnt,
            _ => record.Info.BattleCnt,
        };
        // Picks the steps above the marker and up to the value reached: with a marker of 10, a
        // value of 25 and steps at 10, 20 and 30, just 20 is paid.
        var steps = Tables.RankingTwoPlayReward.GetDatas(ScheduleOf(record.SeasonId).PlayRewardGroupId).FindAll(step =>
            step.Type == (int)request.PlayRewardType && step.ReferenceValue > record.Info.BattleCntReward
                && step.ReferenceValue <= reached);
        Require(steps.Count > 0, Result.DataRankingTwoPlayRewardNo);

        // FindAll has already made its list, so raising the marker here doesn't empty the steps
        // that are paid next.
        record.Info.BattleCntReward = steps.Max(step => step.ReferenceValue);
        var haul = Player.GrantOpened(Tables.GoodsOf(steps.Select(step => step.RewardId)));
        return new()
        {
            ScheduleId = record.SeasonId,
            PlayRewardType = request.PlayRewardType,
            RewardId = steps[^1].RewardId,
            Takes = haul.Goods,
            RirerTakes = haul.Boxes,
            RewardedValue = record.Info.BattleCntReward,
        };
    }

    public LeagueTwoRankListRes Ladder(LeagueTwoRankListReq _)
    {
        // League goes before points: league 3 with 10 points stands above league 2 with 900.
        // Robots are listed as well, and points alone are shown, so they can rise further down the
        // list.
        List<Standing> standings =
        [
            .. Transaction.Residents
                .OrderByDescending(account => (account.League.League, account.League.WinPoint))
                .Select(account => new Standing(account, account.League.WinPoint, account.League.LastBattleDate)),
        ];
        var answer = new LeagueTwoRankListRes { IsRankingInit = true, RankingPlayerInfos = Top(standings) };
        (answer.MyRanking, answer.MyRankPoint) = OwnPlace(standings);
        return answer;
    }

    /// <summary>A promotion that is still being fought for is no result.</summary>
    public LeagueTwoResultShowRes NoteResultSeen(LeagueTwoResultShowReq _)
    {
        // States below ResultShow are left as they are.
        if (Account.League.State >= eLeagueTwoState.ResultShow)
            Account.League.State = eLeagueTwoState.Normal;

        return new();
    }

    /// <summary>
    /// Places follow the order of the list, so players with equal values still get different ranks.
    /// </summary>
    static SRankPointInfo[] Top(List<Standing> standings) =>
    [
        .. standings.Take(PlacesListed).Select((place, index) =>
            new SRankPointInfo
            {
                Rank = index + 1,
                PlayerId = place.Account.Id,
                RankPoint = place.Value,
                PlayerIconInfo = place.Account.Badge(),
            }),
    ];

    static int ValueOf(RankingTwoInfo record, eWorldRankType kind) => kind switch
    {
        eWorldRankType.Win1Cnt => record.WinCnt,
        eWorldRankType.KillCnt => record.KillCnt,
        eWorldRankType.MvpCnt => record.MvpCnt,
        _ => record.Point,
    };

    /// <summary>
    /// For requests that make no sense between seasons; Season asks the player directly, since it
    /// has an answer for that case too.
    /// </summary>
    RankingRecord RunningSeason() => Player.RunningRanking().OrRefuse(Result.DataRankingTwoScheduleNull);

    /// <summary>
    /// Joins two tables: the dates come from RankingDates, the group, fee and rewards from
    /// RankingTwoSchedule. A season has to be in both.
    /// </summary>
    Tolvan.RankingTwoSchedule ScheduleOf(int seasonId)
    {
        var dates = Tables.RankingDates.GetData(seasonId).OrRefuse(Result.DataRankingTwoScheduleNull);
        var row = Tables.RankingTwoSchedule.GetData(seasonId).OrRefuse(Result.DataRankingTwoScheduleNull);
        return new()
        {
            Id = seasonId,
            ScheduledStartTime = dates.StartTime,
            ScheduledEndTime = dates.EndTime,
            GroupId = row.GroupId,
            EnterGoldFee = row.EnterGoldFee,
            PlayRewardGroupId = row.PlayRewardGroupId,
        };
    }

    /// <summary>
    /// The place is worked out at the time of the call, and is 0 if the player isn't in the
    /// standings.
    /// </summary>
    RankingTwoPrevInfo ResultOf(RankingRecord record)
    {
        var standings = Standings(record.SeasonId, eWorldRankType.WinPoint);
        return new()
        {
            ScheduleId = record.SeasonId,
            RankingTwoSchedule = ScheduleOf(record.SeasonId),
            League = record.Info.League,
            Point = record.Info.Point,
            Rank = OwnPlace(standings).Rank,
            AllCnt = standings.Count,
        };
    }

    /// <summary>All who have played in the season (for the awards: all who have one), and the player, best first.</summary>
    List<Standing> Standings(int seasonId, eWorldRankType kind)
    {
        // The season must have a row of dates, as nothing here handles a missing one.
        var season = Tables.RankingDates.GetData(seasonId)!;
        // Robots join from the league set in Factors, with a record computed for this moment;
        // other accounts need a stored one. The asking player stays in even without a battle or
        // award. Of two with 50 points, the one with the earlier SetTime stands first.
        return
        [
            .. from account in Transaction.Residents
               where !account.IsRobot || account.League.League >= Factors.BattleclashAvailableLeague
               let record = account.IsRobot && Tables.Robot.GetData((int)account.Id) is { } robot
                   ? Robots.RecordOf(robot, Tables, season, Now)
                   : account.Rankings.Find(record => record.SeasonId == seasonId)
               where record is not null && (IsListed(record.Info) || account == Account)
               orderby ValueOf(record.Info, kind) descending, record.SetTime
               select new Standing(account, ValueOf(record.Info, kind), record.SetTime),
        ];

        bool IsListed(RankingTwoInfo record) => (kind == eWorldRankType.MvpCnt ? record.MvpCnt : record.BattleCnt) > 0;
    }

    /// <summary>Place 0 for a player who is not listed.</summary>
    (int Rank, int Value) OwnPlace(List<Standing> standings)
    {
        var index = standings.FindIndex(place => place.Account == Account);
        // Index 0 is place 1; a failed search gives -1 and so place 0 with value 0.
        return index < 0 ? default : (index + 1, standings[index].Value);
    }

    sealed record Standing(AccountRecord Account, int Value, DateTime Since);
}

using Tolvan;
using static Client.HandlerSteps;
using static Client.ModelRequest;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Keeps the player's standing in the league.</summary>
public sealed class HandlerLeagueTwoInfo : ProtocolHandler<LeagueTwoInfoRes>
{
    protected override void Apply(LeagueTwoInfoRes answer, Protocol? request) => League.SetLeagueTwo(answer.LeagueTwoInfo);
}

/// <summary>The server knows that a promotion or demotion has been seen.</summary>
public sealed class HandlerLeagueTwoResultShow : ProtocolHandler<LeagueTwoResultShowRes>;

/// <summary>Ranks the league's players, with the player's own standing as the client knows it.</summary>
public sealed class HandlerLeagueTwoRankList : ProtocolHandler<LeagueTwoRankListRes>
{
    protected override void Apply(LeagueTwoRankListRes answer, Protocol? request)
    {
        if (!answer.IsRankingInit)
            return;

        answer.RankingPlayerInfos = [.. Presentable(answer.RankingPlayerInfos)
            .Select(WithOwnStanding)
            .OrderByDescending(entry => (entry.PlayerIconInfo!.League, entry.RankPoint))
            .Select((entry, place) => entry with { Rank = place + 1 })];
        if (Array.FindIndex(answer.RankingPlayerInfos, entry => entry.PlayerId == Player.PlayerId) is >= 0 and var own)
            answer.MyRanking = own + 1;

        ConvertPhotos(answer.RankingPlayerInfos.Select(entry => entry.PlayerIconInfo));
        League.SetLeagueTwoRankList(answer);
    }

    static SRankPointInfo WithOwnStanding(SRankPointInfo entry)
    {
        if (entry.PlayerId != Player.PlayerId)
            return entry;

        entry.PlayerIconInfo!.League = (byte)League.League;
        return entry with { RankPoint = League.BattleStar };
    }
}

/// <summary>Ranks the season's group: by points, and of equals whoever had them first.</summary>
public sealed class HandlerRankingTwoList : ProtocolHandler<RankingTwoListRes>
{
    protected override void Apply(RankingTwoListRes answer, Protocol? request)
    {
        answer.RankingTwoInfoPoints?.SortStably(entry => (-entry.Point, entry.SetTime));
        ConvertPhotos(answer.RankingTwoInfoPoints?.Select(entry => entry.PlayerIconInfo) ?? []);
        League.SetRankingTwoList(answer);
    }
}

/// <summary>Keeps one of the world rankings.</summary>
public sealed class HandlerRankingTwoWorldList : ProtocolHandler<RankingTwoWorldListRes>
{
    protected override void Apply(RankingTwoWorldListRes answer, Protocol? request)
    {
        if (!answer.IsRankingInit)
            return;

        answer.RankingPlayerInfos = [.. Presentable(answer.RankingPlayerInfos)];
        League.SetRankingTwoWorldList(answer);
    }
}

/// <summary>Keeps the player's places in the world rankings.</summary>
public sealed class HandlerRankingTwoMyWorld : ProtocolHandler<RankingTwoMyWorldRes>
{
    protected override void Apply(RankingTwoMyWorldRes answer, Protocol? request) => League.rankingTwoMyWorldRes = answer;
}

/// <summary>Keeps the last season's outcome; its reward comes by mail.</summary>
public sealed class HandlerRankingTwoReward : ProtocolHandler<RankingTwoRewardRes>
{
    protected override void Apply(RankingTwoRewardRes answer, Protocol? request)
    {
        League.SetRankingTwoReward(answer);
        RefreshMail();
    }
}

/// <summary>Grants the rewards for playing ranked battles.</summary>
public sealed class HandlerRankingTwoPlayReward : ProtocolHandler<RankingTwoPlayRewardRes>
{
    protected override void Apply(RankingTwoPlayRewardRes answer, Protocol? request) => Inventory.AddGoods(answer.Takes);
}

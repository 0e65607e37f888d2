/*
 * Checks a player's request to enter a battle against the game's tables and his account, and turns
 * it into an Admission or throws a refusal. Of tests what holds for all battles, then hands ranked
 * and challenge requests to ToRanked or ToChallenge, which add schedule and price to the Entrant.
 */
using TolvanMatch;
using static Server.Refusals;

namespace Server;

/// <summary>A checked wish for a battle. Nothing is paid yet: the battle takes the price when it begins.</summary>
sealed record Admission(MatchKind Kind, Entrant Entrant, bool IsNewcomer)
{
    /// <exception cref="RefusedException">The player may not enter, or not at that price.</exception>
    public static Admission Of(Player player, RoomEnterQ request)
    {
        var mode = player.Tables.BattleMode.GetData(request.BattleModeId).OrRefuse(Result.DataBattleModeNull);
        var isTest = mode.IsTest != 0;
        var isForPrizes = request.RankingTwoScheduleId != 0 || request.GMChallengeScheduleId != 0;
        // A request for prizes must name the mode of the player's league; test modes and map
        // lessons are open only without a schedule.
        Require(mode.Id == player.LeagueRow.MatchingGroupBattleModeIndex || (!isForPrizes && (isTest || IsMapLesson(mode.Id))),
            Result.CheckDataBattleMode);
        // With a MaxPlayer of 20, a test takes 1 to 20 players, and other modes exactly 20.
        Require(request.AllPlayerCount <= mode.MaxPlayer && request.AllPlayerCount >= (isTest ? 1 : mode.MaxPlayer),
            Result.MatchingPlayerCnt);
        Require(player.Account.Hero != null, Result.CharacterInfoNull);

        // The first match wins, so a request with both schedules counts as ranked.
        var entrant = request switch
        {
            { RankingTwoScheduleId: not 0 } => ToRanked(player, request),
            { GMChallengeScheduleId: not 0 } => ToChallenge(player, request),
            _ => new Entrant(player.Id),
        };
        var kind = new MatchKind(mode, request.AllPlayerCount, entrant.ChallengeScheduleId, entrant.RankingScheduleId);
        return new Admission(kind, entrant, player.Info.BattleCnt < player.Tables.Factors.ContentsOpenNormalmodePopup);
    }

    static bool IsMapLesson(int modeId) =>
        modeId is >= GameConstants.BattleModeId_Tutorial_AncientTemple and <= GameConstants.BattleModeId_Tutorial_Prison;

    static Entrant ToRanked(Player player, RoomEnterQ request)
    {
        var record = player.RunningRanking();
        // Also refuses when no ranking runs: null never equals the requested id, which is not 0
        // here.
        Require(record?.SeasonId == request.RankingTwoScheduleId, Result.RankingTwoScheduleNo);
        Require(player.Account.League.League >= player.Tables.Factors.BattleclashAvailableLeague, Result.RankingTwoScheduleNo);

        var season = player.Tables.RankingTwoSchedule.GetData(record.SeasonId).OrRefuse(Result.DataRankingTwoScheduleNull);
        Require(record.Info.BattleCnt < season.PlayCountLimit, Result.RankingTwoPlayCountLimit);
        // The client must name the exact fee, and both sorts of gold count together towards it.
        Require(request.RankingTwoUseGold == season.EnterGoldFee && player.Info.Gold + player.Info.FreeGold >= season.EnterGoldFee,
            Result.RankingTwoUseGold);
        return new Entrant(player.Id) { RankingScheduleId = season.Id, RankingGold = season.EnterGoldFee };
    }

    static Entrant ToChallenge(Player player, RoomEnterQ request)
    {
        var day = player.Tables.GameModeChallengeSchedule.GetData(player.Now.Date).OrRefuse(Result.DataGameModeChallengeScheduleNull);
        // An id from another day is refused, even if the client loaded it just before midnight.
        Require(day.Id == request.GMChallengeScheduleId, Result.GameModeChallengeScheduleId);

        var played = player.Info.GMChallengeCnt;
        // With 3 free plays and 2 retries, counts 0 to 2 are free, 3 and 4 cost RetryCostAmount,
        // and 5 is refused.
        Require(played < day.PlayCountFree + day.RetryMaxCount, Result.GameModeChallengeScheduleRetryMaxCount);

        var price = played < day.PlayCountFree ? 0 : day.RetryCostAmount;
        Require(request.GMChallengeUseCash == price && player.Info.Cash + player.Info.FreeCash >= price,
            Result.GameModeChallengeScheduleUseCost);
        return new Entrant(player.Id) { ChallengeScheduleId = day.Id, ChallengeGems = price };
    }
}

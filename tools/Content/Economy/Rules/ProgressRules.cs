/*
 * Checks the tables by which players advance, comparing them with each other, with enums and with
 * the calendar's ranking seasons. Check runs its four methods in turn, and they pass nothing to
 * one another. Numbers that are stated twice, such as a group's mission count or the free gifts of
 * a league, must agree in both places, so changing one means changing the other.
 */
using Tolvan;

namespace Content;

/// <summary>Player levels, leagues, ranking seasons and opening missions.</summary>
sealed class ProgressRules : EconomyRules
{
    protected override void Check()
    {
        CheckLevels();
        CheckLeagues();
        CheckRanking();
        CheckMissions();
    }

    void CheckLevels()
    {
        RequireRows(Tables.UserLevel, 2, "or nobody can rise");
        // Counting levels also put the rows in order, on which Skip(1) below relies: the row whose
        // reward goes unchecked is the lowest level.
        RequireCounting(Tables.UserLevel.Rows, nameof(UserLevel.Level), row => row.Level);
        RequirePositive(Tables.UserLevel, row => row.RequireExpforNextLevel);

        // The client stops rising at a level without a reward.
        foreach (var level in Tables.UserLevel.Rows.Skip(1))
            Refer(level, nameof(level.RewardId), level.RewardId, Tables.Reward);
    }

    void CheckLeagues()
    {
        var leagues = Tables.LeagueTwo;
        // The table needs a row for each number from 1 to that of Challenger3, so a league added
        // to the enum before it needs a row as well.
        RequireIds(leagues, Enumerable.Range(1, (int)eLeague.Challenger3));
        RequireCounting(leagues.Rows, nameof(LeagueTwo.Id), league => league.Id);
        Refer(leagues, league => league.MatchingGroupBattleModeIndex, Tables.BattleMode);
        ReferByColumns(leagues, @"AdFreeGiftRewardIdStep\d", Tables.Reward);
        RequirePositive(leagues, league => league.PromotionAvailableScore);
        Require(leagues, league => league.AdFreeGiftMaxViewCount, gifts => gifts == Tables.Factors.AdRirerMaxViewCount,
            $"must equal {nameof(FactorREF.AdRirerMaxViewCount)}, by which the window counts the free gifts");
        // The id names a group of wheel pieces, not a single row, so it is looked up by group and
        // must find at least one piece.
        Require(leagues, league => league.RouletteRewardId, wheel => Tables.RouletteReward.GetAllDataByGroupID(wheel).Count > 0,
            "that wheel has no pieces");
        Formats(leagues, arguments: 1, league => league.LeagueNameKey);
        Sprites(leagues, league => league.LeagueEmblemResource, league => league.LeagueIconFrameResource);

        foreach (var league in leagues.Rows)
        {
            // D2 pads the tier to two digits: 3 asks for Tier_Icon_03 and 12 for Tier_Icon_12.
            Resource(ResourceKind.Sprite, league, nameof(league.LeagueTier), $"Tier_Icon_{league.LeagueTier:D2}");

            // The top league is asked of the table, so the exception moves along when a higher
            // league is added. Below it a PromotionScore of 0 or -1 fails.
            var isTop = league.Id == leagues.GetMaxLeagueId();
            if (isTop ? league.PromotionScore != -1 : league.PromotionScore < 1)
                Fail(league, nameof(league.PromotionScore), "is -1 in the top league and above 0 in all others");
        }
    }

    void CheckRanking()
    {
        // The rows' ids are the season numbers of the calendar, so a season added there needs a
        // row here.
        RequireIds(Tables.RankingTwoSchedule, Calendar.RankingSeasons.Select(season => (int)season.Number));
        foreach (var season in Tables.RankingTwoSchedule.Rows)
        {
            // As both group ids must be equal, one lookup by GroupId proves that the track exists.
            if (season.GroupId != season.PlayRewardGroupId || Tables.RankingTwoPlayReward.GetDatas(season.GroupId).Count == 0)
                Fail(season, nameof(season.PlayRewardGroupId), "must equal GroupId and name the track of play rewards");
        }

        var track = Tables.RankingTwoPlayReward;
        RequireRows(track, 2, "or the mode's card shows no reward");
        // The whole table has to rise as one sequence, whichever group a step belongs to.
        RequireRising(track.Rows, nameof(RankingTwoPlayReward.ReferenceValue), step => step.ReferenceValue);
        Require(track, step => step.Type, type => type == (int)eRankingTwoPlayRewardType.BattleCnt, "must count battles");
        Refer(track, step => step.RewardId, Tables.Reward);

        foreach (var bracket in Tables.RankingTwoReward.Rows)
            RequireRewardOf(bracket, nameof(bracket.RewardId), bracket.RewardId, eGoodsType.Rirer);

        Refer(Tables.RankingTwoReward, bracket => bracket.LeagueId, Tables.LeagueTwo);
        // Seasons may share a group, and Distinct has each group checked once.
        foreach (var group in Tables.RankingTwoSchedule.Rows.Select(season => season.GroupId).Distinct())
        {
            // Brackets are needed from the first league admitted to the mode up to and including
            // the top one; lower leagues may go without.
            for (var league = Tables.Factors.BattleclashAvailableLeague; league <= Tables.LeagueTwo.GetMaxLeagueId(); league++)
            {
                var brackets = Tables.RankingTwoReward.GetDatas(group, league);
                RequireRising(brackets, nameof(RankingTwoReward.GroupLimitRank), bracket => bracket.GroupLimitRank);
                // An empty list has no order to break, so missing brackets need a test of their
                // own.
                if (brackets.Count == 0)
                    Fail(Tables.RankingTwoReward, $"the league {league} has no brackets in the group {group}");
            }
        }
    }

    void CheckMissions()
    {
        var missions = Tables.MissionMode;
        RequireRows(missions, 7, "one for each marker of the screen");
        // All three conditions are required: a mission names a gear, a play item and an armor.
        Refer(missions, mission => mission.ConditionValue1, Tables.Gear);
        Refer(missions, mission => mission.ConditionValue2, Tables.PlayItem);
        Refer(missions, mission => mission.ConditionValue3, Tables.Armor);
        // The last digit must be 1: 201 passes and 203 fails.
        Require(missions, mission => mission.ConditionValue3, armor => armor % 10 == 1, "must be the head of a set");
        Refer(missions, mission => mission.RewardId, Tables.Reward);
        Texts(missions, mission => mission.NameKey);
        Resources(ResourceKind.Text, missions, mission => mission.ExplanationKey);
        Sprites(missions, mission => mission.ResourceName);

        RequireIds(Tables.MissionModeFinishGroup, (int)eMissionFinishGroup.OpeningMission);
        foreach (var group in Tables.MissionModeFinishGroup.Rows)
        {
            RequireRewardOf(group, nameof(group.RewardId), group.RewardId, eGoodsType.Rirer);
            // The count is stated in the group's row and also follows from the missions, so adding
            // or removing a mission means changing MissionCount too.
            if (group.MissionCount != missions.Rows.Count(mission => mission.FinishGroup == group.FinishGroup))
                Fail(group, nameof(group.MissionCount), "must equal the number of the group's missions");
        }
    }
}

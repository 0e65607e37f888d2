/*
 * Checks the tables of tasks and seasons: that rewards exist, that goals and steps come in order,
 * and that dates fit the calendar. Check runs one method for each area, in no order that matters.
 * Within a method, rows are often grouped into lines, sets or passes first, since order and
 * completeness are rules of a group and not of a single row. Where 0 stands for an empty place,
 * the check is told so; elsewhere 0 is looked up like any other id.
 */
using Tolvan;

namespace Content;

/// <summary>Quests, challenges, season quests, seasons and the battle pass.</summary>
sealed class QuestRules : EconomyRules
{
    /// <summary>The video rewards that a player has taken are the bits of one 64-bit number.</summary>
    const int MostPassSteps = 64;

    protected override void Check()
    {
        CheckQuests();
        CheckChallenges();
        CheckChallengeMode();
        CheckSeasonQuests();
        CheckSeasons();
        CheckPasses();
    }

    void CheckQuests()
    {
        // The largest id that passes is 32767.
        Require(Tables.Quest, step => step.Id, id => id <= short.MaxValue, "must fit 16 bits");
        RequireMember<Quest, eQuestCategory>(Tables.Quest, step => step.Category);
        RequirePositive(Tables.Quest, step => step.QuestGoal);
        Refer(Tables.Quest, step => step.RewardId, Tables.Reward);
        Formats(Tables.Quest, arguments: 1, step => step.NameKey, step => step.ExplanationKey);
        Sprites(Tables.Quest, step => step.ResourceName);
        // Quests with the same category and ConditionValue1 form a line. The goals must rise in
        // the order of the table, as 10, 50, 100 do; a row put in the wrong place fails even if
        // its goal is right.
        var lines = Tables.Quest.Rows.GroupBy(step => (Category: (eQuestCategory)step.Category, Condition: step.ConditionValue1));
        foreach (var line in lines)
        {
            RequireRising(line, nameof(Quest.QuestGoal), step => step.QuestGoal);
            // ConditionValue1 names a weapon in these categories only. The line shares one value,
            // so checking its first row covers the others.
            if (line.Key.Category is eQuestCategory.UpgradeWeapon or eQuestCategory.KillPlayerOnUseWeapon
                or eQuestCategory.FirstWinByWeapon)
                Refer(line.First(), nameof(Quest.ConditionValue1), line.Key.Condition, Tables.Equipment);
        }
    }

    void CheckChallenges()
    {
        RequireRows(Tables.ChallengeDaily, 7, "to deal six and replace one");
        RequirePositive(Tables.ChallengeDaily, row => row.CheckCount);
        Refer(Tables.ChallengeDaily, row => row.RewardGroupId, Tables.RewardGroup);
        // A missing group gives null, which is not 0, so it fails here as well.
        Require(Tables.ChallengeDaily, row => row.RewardGroupId, group => Tables.RewardGroup.GetData(group)?.Reward2Id == 0,
            "must hold one reward, since the row's other place is the festival's");
        ReferIfSet(Tables.ChallengeDaily, row => row.ConditionValue2, Tables.ArmorBrand);
        Formats(Tables.ChallengeDaily, arguments: 1, row => row.ExplanationKey, row => row.ExplanationKey2);

        Refer(Tables.ChallengeWeekly, row => row.RewardGroupId, Tables.RewardGroup);
        Formats(Tables.ChallengeWeekly, arguments: 1, row => row.ExplanationKey);
        Refer(Tables.ChallengeWeeklySchedule, week => week.RewardGroupId, Tables.RewardGroup);
    }

    void CheckChallengeMode()
    {
        var days = Tables.GameModeChallengeSchedule;
        RequireUnbroken(days, days.Rows, day => (day.ScheduledStartTime, day.ScheduledEndTime));
        Texts(days, day => day.ModeTitle);
        Sprites(days, day => day.IconName);
        foreach (var day in days.Rows)
        {
            // With the unbroken schedule this makes one row for each day. The comparison itself
            // asks for 24 hours; that they end at midnight follows from the calendar starting at
            // one.
            if (day.ScheduledEndTime != day.ScheduledStartTime.AddDays(1))
                Fail(day, nameof(day.ScheduledEndTime), "must be the next midnight");

            // On gold days the rank values are not looked up as rewards.
            if (day.RewardType == (int)eGMChallengeModeRewardReference.Gold)
                continue;

            // Index counts from 0 and the columns from 1, so the first value is reported as
            // RankRewardId1.
            foreach (var (index, id) in GameModeChallengeScheduleData.RankValuesOf(day).Index())
                Refer(day, $"RankRewardId{index + 1}", id, Tables.Reward);
        }

        (int Id, eGMChallengeModeUITitleType Kind)[] shown =
        [
            (623, eGMChallengeModeUITitleType.TPPack),
            (624, eGMChallengeModeUITitleType.Gold),
            (625, eGMChallengeModeUITitleType.XCoin),
        ];
        // A missing row gives null, which differs from every kind, so each of these ids must exist
        // as well as have the right title type.
        foreach (var (id, kind) in shown.Where(each => days.GetData(each.Id)?.UiTitleType != (int)each.Kind))
            Fail(days, $"the code shows the row {id} as the prizes of a {kind} day");
    }

    void CheckSeasonQuests()
    {
        var quests = Tables.SeasonQuest;
        // Either column may be 0 in this check, but the closing row of a set is held to a stricter
        // one below.
        ReferByColumns(quests, "RewardId|AddionalRewardId", Tables.Reward, mayBeEmpty: true);
        Texts(quests, quest => quest.NameKey);
        Formats(quests, arguments: 1, quest => quest.ExplanationKey, quest => quest.ExplanationKey2);
        foreach (var set in quests.Rows.GroupBy(quest => quest.SeasonQuestSet))
        {
            // GetAllData leaves out the closing row, and the numbers in Order are checked without
            // it.
            var ordinary = quests.GetAllData(set.Key);
            RequireCounting(ordinary, nameof(SeasonQuest.Order), quest => quest.Order);
            // What remains of the set is its closing row: 8 rows with 7 ordinary ones leave one,
            // while 6 ordinary ones leave two and fail. The closing row must give a reward of the
            // type Rirer.
            if (set.Except(ordinary).ToList() is [var closing])
                RequireRewardOf(closing, nameof(closing.RewardId), closing.RewardId, eGoodsType.Rirer);
            else
                Fail(set.First(), nameof(SeasonQuest.SeasonQuestSet), "a set has exactly one closing row");
        }

        var seasons = Tables.SeasonQuestSchedule;
        RequireIds(seasons, Calendar.QuestSeasons.Select(season => (int)season.Number));
        // Only the starts are compared, so these seasons may have pauses between them, unlike
        // those checked by RequireUnbroken.
        RequireRising(seasons.Rows, nameof(SeasonQuestSchedule.ScheduledStartTime), season => season.ScheduledStartTime);
        Require(seasons, season => season.SeasonQuestSet, set => quests.GetMaxQuestData(set) is not null, "that set has no quests");
        RequirePositive(seasons, season => season.MaxRound);
        Sprites(seasons, season => season.ButtonResourceName);
    }

    void CheckSeasons()
    {
        RequireUnbroken(Tables.Season, Tables.Season.Rows, season => (season.ScheduledStartTime, season.ScheduledEndTime));
        // This and the reference from SeasonLevel below work in both directions: no season without
        // levels, and no level without a season.
        Require(Tables.Season, season => season.Id, id => Tables.SeasonLevel.GetSeasonData(id).Count > 0,
            "the season has no levels");
        Resources(ResourceKind.Text, Tables.Season, season => season.NameKeySeason);
        Refer(Tables.SeasonLevel, level => level.SeasonId, Tables.Season);
        // The pattern takes in any column that ends in RewardGroupId, including one added later.
        ReferByColumns(Tables.SeasonLevel, ".*RewardGroupId", Tables.RewardGroup, mayBeEmpty: true);
    }

    void CheckPasses()
    {
        var seasons = Tables.BattleStarEventSchedule;
        // The period lasts until ScheduledRewardTime and not ScheduledEndTime, so the next pass
        // starts only when claiming for this one is over.
        RequireUnbroken(seasons, seasons.Rows, season => (season.ScheduledStartTime, season.ScheduledRewardTime));
        ReferByColumns(seasons, "BattlePassProductId2?", Tables.ProductList);
        Texts(seasons, row => row.NameKeyEventTitle, row => row.NameKeyBattlePassProduct,
            row => row.ExplanationKeyBattlePassProduct);
        Sprites(seasons, season => season.ButtonResourceName);
        foreach (var season in seasons.Rows)
        {
            Resource(ResourceKind.Texture, season, nameof(season.BackgroundResourceName),
                $"Texture/UI/{season.BackgroundResourceName}");

            // If a pass starts on 1 June and claiming ends on 30 June, its end may be 30 June
            // itself but not 1 June.
            if (season.ScheduledEndTime <= season.ScheduledStartTime || season.ScheduledEndTime > season.ScheduledRewardTime)
                Fail(season, nameof(season.ScheduledEndTime), "must lie after the start, and not after the end of claiming");

            var steps = Tables.BattleStarEventReward.GetDataListFromScheduleID(season.Id);
            RequireCounting(steps, nameof(BattleStarEventReward.RewardStep), step => step.RewardStep);
            RequireRising(steps, nameof(BattleStarEventReward.RewardBattleStarCondition), step => step.RewardBattleStarCondition);
            // A 64th step takes the last bit of the number, and a 65th would have none. A pass
            // without steps fails too.
            if (steps.Count is 0 or > MostPassSteps)
                Fail(season, nameof(season.Id), $"a pass has from 1 to {MostPassSteps} steps");
        }

        // The loop above reaches steps through their season, so a step that names no existing
        // season has to be found from its own side.
        Refer(Tables.BattleStarEventReward, step => step.BattleStarEventId, seasons);
        // The pattern covers RewardIdFree, RewardIdAd, RewardIdBattlePass and RewardIdBattlePass2,
        // each of which may be 0.
        ReferByColumns(Tables.BattleStarEventReward, "RewardId(Free|Ad|BattlePass2?)", Tables.Reward, mayBeEmpty: true);
        foreach (var step in Tables.BattleStarEventReward.Rows)
        {
            foreach (var (field, reward) in Columns<int>(step, name => name.StartsWith("RewardId")))
            {
                // An empty place or unknown reward gives null, which is none of these types, so it
                // passes here.
                if ((eGoodsType?)Tables.Reward.GetData(reward)?.Type
                    is eGoodsType.SkinCoupon or eGoodsType.Skin or eGoodsType.SkinSet or eGoodsType.Drone)
                    Fail(step, field, "a pass comes back every season, and sooner or later everybody has all looks and drones");
            }
        }
    }
}

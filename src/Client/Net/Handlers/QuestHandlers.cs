using Tolvan;
using static Client.HandlerSteps;
using static Client.ModelRequest;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Rebuilds the quest lines with the server's progress.</summary>
public sealed class HandlerQuestList : ProtocolHandler<QuestListRes>
{
    protected override void Apply(QuestListRes answer, Protocol? request) => Player.SetQuestList(answer.QuestInfos);
}

/// <summary>Advances the quest lines claimed and grants their rewards.</summary>
public sealed class HandlerQuestComplete : ProtocolHandler<QuestCompleteRes>
{
    protected override void Apply(QuestCompleteRes answer, Protocol? request)
    {
        var claimed = answer.QuestIdRewards ?? [];
        foreach (var id in claimed.Keys.Append(answer.QuestId))
        {
            if (id != 0 && QuestData.Instance.GetData(id) is { } step)
                Player.FindQuest((eQuestCategory)step.Category, step.ConditionValue1)?.questInfo.CompletedStep += 1;
        }

        Inventory.AddGoods(claimed.Values);
        Inventory.AddGoods(answer.Reward);
        Guide.CheckQuest(notify: true);
        RefreshMail();
    }
}

/// <summary>Keeps the day's and the week's challenges.</summary>
public sealed class HandlerChallengeList : ProtocolHandler<ChallengeListRes>
{
    protected override void Apply(ChallengeListRes answer, Protocol? request) => Player.ChallengeList = answer;
}

/// <summary>Grants a daily challenge, and opens the one that follows it.</summary>
public sealed class HandlerChallengeDailyComplete : ProtocolHandler<ChallengeDailyCompleteRes>
{
    const int FirstSlots = 3;
    const int FollowUpOffset = 10;

    protected override void Apply(ChallengeDailyCompleteRes answer, Protocol? request)
    {
        if (answer.GoodsInfos is { } rewards)
        {
            DailyChallenge(answer.Slot)?.State = eChallengeState.Complite;
            if (answer.Slot is >= 1 and <= FirstSlots)
                DailyChallenge(answer.Slot + FollowUpOffset)?.State = eChallengeState.Open;

            // These three fly to their counters, which show them when they arrive.
            foreach (var goods in rewards)
                Inventory.AddGoods(
                    goods, isUpdateUI: goods.Type is not (eGoodsType.Energy1 or eGoodsType.SeasonChip or eGoodsType.Energy2));

            Guide.CheckChallengeList(notify: true);
            FetchBoxes(rewards);
        }

        RefreshMail();
        CountSeasonQuest(eSeasonQuestCategory.ChallengeDailyCompleted);
    }
}

/// <summary>Swaps a daily challenge for another, for gems or with the free swap of the day.</summary>
public sealed class HandlerChallengeDailyReplace : ProtocolHandler<ChallengeDailyReplaceRes>
{
    protected override void Apply(ChallengeDailyReplaceRes answer, Protocol? request)
    {
        if (answer.UseCash == 0)
            Player.ChallengeDailyReplaceTime = GameConfig.NowTime;

        Inventory.UseCash(answer.UseCash);
        if (DailyChallenge(answer.Slot) is { } challenge)
            (challenge.State, challenge.Id, challenge.Cnt) = (eChallengeState.Open, answer.NewId, 0);
    }
}

/// <summary>Grants the reward for all of a day's challenges.</summary>
public sealed class HandlerChallengeDailyCntComplete : ProtocolHandler<ChallengeDailyCntCompleteRes>
{
    protected override void Apply(ChallengeDailyCntCompleteRes answer, Protocol? request)
    {
        // The answer states the level, and the player's bar waits until the experience has flown to it.
        Player.ChallengeList?.IsDailyCntReward = true;
        Inventory.AddGoods(answer.GoodsInfos?.Where(goods => goods.Type != eGoodsType.UserLevelEXP || answer.PlayerLv == 0));
        if (answer.PlayerLv != 0)
            Player.ChangeLevelExp(answer.PlayerLv, answer.PlayerExpe, isUpdateUI: false);
    }
}

/// <summary>Grants a weekly challenge.</summary>
public sealed class HandlerChallengeWeeklyComplete : ProtocolHandler<ChallengeWeeklyCompleteRes>
{
    protected override void Apply(ChallengeWeeklyCompleteRes answer, Protocol? request)
    {
        if (answer.GoodsInfos is null)
            return;

        Player.ChallengeList?.WeeklyInfos?.Find(challenge => challenge.Slot == answer.Slot)?.State = eChallengeState.Complite;
        GrantAndFetchBoxes(answer.GoodsInfos);
        Guide.CheckChallengeList(notify: true);
    }
}

/// <summary>Grants the reward for enough of a week's challenges.</summary>
public sealed class HandlerChallengeWeeklyCntComplete : ProtocolHandler<ChallengeWeeklyCntCompleteRes>
{
    protected override void Apply(ChallengeWeeklyCntCompleteRes answer, Protocol? request) =>
        GrantAndFetchBoxes(answer.GoodsInfos);
}

/// <summary>Keeps the season quest that the player is on.</summary>
public sealed class HandlerSeasonQuestInfo : ProtocolHandler<SeasonQuestInfoRes>
{
    protected override void Apply(SeasonQuestInfoRes answer, Protocol? request) =>
        ModelCenter.SeasonQuest.SetInfo(answer.SeasonQuestInfo);
}

/// <summary>Grants a season quest and moves on to the next.</summary>
public sealed class HandlerSeasonQuestComplete : ProtocolHandler<SeasonQuestCompleteRes>
{
    protected override void Apply(SeasonQuestCompleteRes answer, Protocol? request)
    {
        // The experience is in the totals already.
        Inventory.AddGoods(answer.Takes?.Where(goods => goods.Type != eGoodsType.UserLevelEXP));
        Player.ChangeLevelExp(answer.PlayerLv, answer.PlayerExpe, isUpdateUI: false);
        Inventory.UseCash(answer.UseCash);
        ModelCenter.SeasonQuest.SetInfo(answer.SeasonQuestInfo_Next);
        Guide.CheckSeasonQuest(notify: true);
    }
}

/// <summary>Grants an opening mission, which its window has yet to show as done.</summary>
public sealed class HandlerMissionModeComplete : ProtocolHandler<MissionModeCompleteRes>
{
    protected override void Apply(MissionModeCompleteRes answer, Protocol? request)
    {
        Player.missionModeInfos_temp = new MissionModeInfo { Id = answer.Id };
        Inventory.AddGoods(answer.Reward);
    }
}

/// <summary>Grants the reward for a whole group of missions.</summary>
public sealed class HandlerMissionModeFinishGroup : ProtocolHandler<MissionModeFinishGroupRes>
{
    protected override void Apply(MissionModeFinishGroupRes answer, Protocol? request)
    {
        if (!Player.MissionModeFinishGroups.Exists(group => group.FinishGroup == answer.FinishGroup))
            Player.MissionModeFinishGroups.Add(new MissionModeFinishGroupInfo { FinishGroup = answer.FinishGroup });

        GrantAndFetchBoxes(answer.GoodsInfos);
    }
}

/// <summary>Grants a challenge of the weekend mode.</summary>
public sealed class HandlerWeekendBZSpecialChallengeComplete : ProtocolHandler<WeekendBZSpecialChallengeCompleteRes>
{
    protected override void Apply(WeekendBZSpecialChallengeCompleteRes answer, Protocol? request) =>
        GrantAndFetchBoxes(answer.Reward is { } reward ? [reward] : null);
}

/// <summary>The counters of the player's feats.</summary>
public sealed class HandlerAchieveList : ProtocolHandler<AchieveListRes>;

/*
 * Runs three kinds of tasks that share little but the account: quest lines, daily challenges in
 * two steps, and the season quest with its rounds. Each completion compares a stored count with
 * the goal in the design tables, moves the record on and grants the reward. Finishing a daily
 * challenge opens its second step and also counts towards the season quest. A running event can
 * add a bonus to the challenges and to the prize for completing them all.
 */
using Brimzel.Design;
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>Quest lines, the day's challenges and the season quest.</summary>
sealed class QuestDesk(Visit visit) : Desk(visit)
{
    /// <summary>Every line has a record, since the client counts only into those that it was given.</summary>
    public QuestListRes Quests(QuestListReq _) => new() { QuestInfos = [.. Tables.Quest.Rows.Select(LineOf).Distinct()] };

    public QuestCompleteRes CompleteQuests(QuestCompleteReq request)
    {
        Require(request.QuestIds is { Count: > 0 }, Result.DataQuestNull);
        // The whole list is looked up before the first payment, so one unknown number refuses the
        // request with nothing changed.
        var quests = request.QuestIds.ConvertAll(id => Tables.Quest.GetData(id).OrRefuse(Result.DataQuestNull));
        Dictionary<short, GoodsInfo> rewards = [];
        foreach (var quest in quests)
        {
            var line = LineOf(quest);
            // Steps of one line must come in rising order, since each raises the mark for the
            // next: from step 2, a request for 3 and 4 passes, but 4 and 3 doesn't. A quest listed
            // twice fails here the second time.
            Require(quest.QuestStep == line.CompletedStep + 1, Result.QuestStep);
            // The count isn't reset between steps, so goals are totals: a count of 30 meets both a
            // goal of 10 and one of 30.
            Require(line.DoValue >= quest.QuestGoal, Result.QuestDoValue);
            line.CompletedStep++;
            rewards[(short)quest.Id] = Player.GrantReward(quest.RewardId).OrRefuse(Result.DataRewardNull);
        }

        return new() { QuestIdRewards = rewards };
    }

    public ChallengeListRes Challenges(ChallengeListReq _) => new()
    {
        DailyEndDate = Player.Midnight,
        DailyInfos = Account.Challenges,
        IsDailyCntReward = Account.HasChallengePrize,
        WeeklyEndDate = GameConstants.WeekendEnd(Now),
        WeeklyInfos = [],
    };

    public ChallengeDailyCompleteRes CompleteChallenge(ChallengeDailyCompleteReq request)
    {
        var challenge = OpenChallenge(request.Slot, request.Id);
        var row = Tables.ChallengeDaily.GetData(challenge.Id).OrRefuse(Result.DataChallengeDailyNull);
        Require(challenge.Cnt >= row.CheckCount, Result.ChallengeCnt);

        challenge.State = eChallengeState.Complite;
        // The second step sits in the slot that is SecondStep higher. If there is no such slot,
        // nothing is opened.
        Account.Challenges.Find(next => next.Slot == challenge.Slot + DailyChallenges.SecondStep)?.State = eChallengeState.Open;
        Player.Count(eSeasonQuestCategory.ChallengeDailyCompleted);

        // The list can be missing or have empty entries; both are dropped here.
        var rewards = (Tables.ChallengeDaily.GetRewardList(row.Id) ?? []).OfType<Reward>().Select(reward => Goods.Of(reward));
        // The event's first value is the bonus for a first step, its second for a second step.
        // Without an event the number becomes 0 below.
        var bonus =
            challenge.Slot < DailyChallenges.SecondStep ? ChallengeEvent()?.ReferenceValue1 : ChallengeEvent()?.ReferenceValue2;
        return new()
        {
            Slot = challenge.Slot,
            Id = row.Id,
            GoodsInfos = Player.GrantListed([.. rewards, .. Tables.GoodsOf(bonus ?? 0)]),
        };
    }

    public ChallengeDailyReplaceRes ReplaceChallenge(ChallengeDailyReplaceReq request)
    {
        var challenge = OpenChallenge(request.Slot, request.Id);
        // One change per calendar day is free. Paid ones leave the date alone, so they don't
        // affect when the next free one is due.
        var isFree = Info.ChallengeDailyReplaceTime.Date < Now.Date;
        if (isFree)
            Info.ChallengeDailyReplaceTime = Now;
        else
            Player.PayGems(Factors.ChangeChallengeCost, request.UseCash);

        (challenge.Id, challenge.Cnt) = (DailyChallenges.Draw(Player, challenge.Slot, Account.Challenges), 0);
        // A free change reports 0, whatever amount the client sent.
        return new() { Slot = challenge.Slot, NewId = challenge.Id, UseCash = isFree ? 0 : request.UseCash };
    }

    public ChallengeDailyCntCompleteRes ClaimChallengePrize(ChallengeDailyCntCompleteReq _)
    {
        Require(!Account.HasChallengePrize, Result.ChallengeStateComplite);
        // The second steps are in the list too, so they have to be finished as well.
        Require(Account.Challenges.TrueForAll(challenge => challenge.State == eChallengeState.Complite), Result.ChallengeCnt);
        Account.HasChallengePrize = true;
        var goods =
            Player.GrantListed(Tables.GoodsOf([.. Factors.ChallengedailyCompleteRewardid, ChallengeEvent()?.ReferenceValue3 ?? 0]));
        // Level and experience are read after the grant, so they include what it brought.
        return new() { GoodsInfos = goods, PlayerLv = Info.Lv, PlayerExpe = Info.Expe };
    }

    public SeasonQuestInfoRes SeasonQuestState(SeasonQuestInfoReq _) => new() { SeasonQuestInfo = Player.RunningSeasonQuest() };

    public SeasonQuestCompleteRes CompleteSeasonQuest(SeasonQuestCompleteReq request)
    {
        var progress = Player.RunningSeasonQuest();
        var season = Tables.SeasonQuestSchedule.GetData(progress.SeasonId).OrRefuse(Result.DataSeasonQuestScheduleNull);
        var quest = Tables.SeasonQuest.GetData(progress.Id).OrRefuse(Result.DataSeasonQuestNull);
        // Rounds count from 0: with a maximum of 5, rounds 0 to 4 can be played. Goal, skip price
        // and experience depend on this number.
        var rounds = progress.CompletedCnt;
        Require(request.SeasonQuestId == quest.Id, Result.SeasonQuestId);
        Require(rounds < season.MaxRound, Result.DataSeasonQuestScheduleMaxRound);

        // The quest that closes a round has no goal of its own and is met as soon as it is
        // reached.
        var closesRound = quest.Category == (short)eSeasonQuestCategory.StopCompleted;
        var isMet = closesRound || progress.Cnt >= SeasonQuestScaling.Goal(quest, rounds);
        if (!isMet)
        {
            Require(request.UseCash > 0, Result.SeasonQuestInfoCnt);
            Player.PayGems(SeasonQuestScaling.SkipPrice(quest, Factors, rounds), request.UseCash);
        }

        var experience = Goods.Of(eGoodsType.UserLevelEXP, 0, SeasonQuestScaling.Experience(quest, rounds));
        var haul = Player.GrantOpened([.. Tables.GoodsOf(quest.RewardId, quest.AddionalRewardId), experience]);

        // The next quest is the lowest in order above this one; closing a round admits all rows,
        // which leads back to the first. With orders 1, 2 and 3, quest 2 leads to 3. If nothing
        // follows, the set's last quest becomes the current one.
        var next = Tables.SeasonQuest.GetAllData(season.SeasonQuestSet).Where(row => closesRound || row.Order > quest.Order)
            .MinBy(row => row.Order)
            ?? Tables.SeasonQuest.GetLastQuestData(season.SeasonQuestSet).OrRefuse(Result.DataSeasonQuestNull);
        (progress.Id, progress.Cnt) = (next.Id, 0);
        if (closesRound)
            progress.CompletedCnt++;

        return new()
        {
            SeasonQuestId = quest.Id,
            UseCash = isMet ? 0 : request.UseCash,
            Takes = haul.Goods,
            RirerTakes = haul.Boxes,
            SeasonQuestInfo_Next = progress,
            PlayerLv = Info.Lv,
            PlayerExpe = Info.Expe,
        };
    }

    /// <summary>
    /// Quests with the same category and condition value are steps of one line and share its
    /// record, hence the Distinct in Quests.
    /// </summary>
    QuestInfo LineOf(Quest quest) => Player.QuestLine((eQuestCategory)quest.Category, quest.ConditionValue1);

    /// <summary>
    /// Slot and number must both match, so a request for a challenge that has since been replaced
    /// is refused.
    /// </summary>
    ChallengeDailyInfo OpenChallenge(sbyte slot, int id)
    {
        var challenge = Account.Challenges.Find(challenge => challenge.Slot == slot && challenge.Id == id)
            .OrRefuse(Result.ChallengeDailyId);
        Require(challenge.State == eChallengeState.Open, Result.ChallengeState);
        return challenge;
    }

    EventContentsChange? ChallengeEvent() => Player.RunningEvent(eEventContentChangeType.DailyChallenge);
}

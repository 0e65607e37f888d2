/*
 * Checks the tables behind timed events against the tables they refer to, the calendar and the
 * constants that the code uses. Check runs one method for each area, and none needs another to
 * have run before it. Schedules mostly go through RequireUnbroken, which allows no gap, while the
 * roulette rows of the event switches go through RequireFrequent, which allows limited pauses.
 * Boards and runs are compared across tables, so that a run's stated size agrees with the rows of
 * its board.
 */
using Tolvan;
using static Shared.GameConstants;

namespace Content;

/// <summary>Event switches and coins, banners, check-in boards, wheels, the two board games and the weekend mode.</summary>
sealed class EventRules : EconomyRules
{
    /// <summary>
    /// The table of personal check-ins must have exactly this number of rows.
    /// </summary>
    const int PersonalDays = 10;
    /// <summary>
    /// A month in which a row starts needs at least this many days, which rules out February with
    /// its 28 or 29.
    /// </summary>
    const int DaysOnMonthBoard = 30;

    /// <summary>However a schedule is woven, no kind of event may stay away for longer.</summary>
    const int LongestPauseDays = 31;

    protected override void Check()
    {
        CheckSwitches();
        CheckBanners();
        CheckCheckIns();
        CheckWheels();
        CheckCardBoards();
        CheckDiceBoards();
        CheckWeekend();
    }

    void CheckSwitches()
    {
        // These ids are constants in code, so the table has to keep rows under the same numbers.
        RequireIds(Tables.EventCoin, Goods.FestivalCoinId, ARENACOIN1, ARENACOIN2, ARENACOIN3);
        Texts(Tables.EventCoin, coin => coin.NameKey, coin => coin.DescriptionKey, coin => coin.GetPlaceInfo);
        Sprites(Tables.EventCoin, coin => coin.IconResourceKey);

        foreach (var change in Tables.EventContentsChange.Rows)
            CheckValues(change);

        // Two pages show one counter, each against its own row's limit.
        var placeEvents = Tables.EventContentsChange.Rows
            .Where(change => change.Type is (int)eEventContentChangeType.RankInReward or (int)eEventContentChangeType.PlayArena)
            .ToList();
        // Comparing each row with the first is enough to prove them all equal. If there are no
        // such rows, the condition never runs and the index 0 is not touched.
        foreach (var change in placeEvents.Where(change => change.ReferenceValue5 != placeEvents[0].ReferenceValue5))
            Fail(change, nameof(change.ReferenceValue5), "the prizes for places have one limit a day");

        // Each type must cover the calendar by itself, so rows of different types may overlap.
        // GroupBy keeps the table's order within a group, and both checks below rely on that order
        // being the order of time.
        foreach (var ofType in Tables.EventContentsChange.Rows.GroupBy(change => (eEventContentChangeType)change.Type))
        {
            // The leagues' own wheels turn between the festival's.
            if (ofType.Key == eEventContentChangeType.Roulette)
                RequireFrequent(ofType);
            else
                RequireUnbroken(Tables.EventContentsChange, ofType, change => (change.StartTime, change.EndTime));
        }
    }

    /// <summary>
    /// Like RequireUnbroken, this walks the rows in their order, but it lets a pause of up to
    /// LongestPauseDays stand between them. The rows must not be empty, because the last message
    /// reads the type of the first; a group from GroupBy always has one.
    /// </summary>
    void RequireFrequent(IEnumerable<EventContentsChange> changes)
    {
        var end = Calendar.First;
        foreach (var change in changes)
        {
            // After a row that ends on 1 March, the next may start from 1 March to 1 April, 31
            // days later. An earlier start would overlap. The first row is measured from the
            // calendar's first day.
            if (change.StartTime < end || change.StartTime > end.AddDays(LongestPauseDays))
                Fail(change, nameof(change.StartTime), $"must lie within {LongestPauseDays} days after the row before");

            end = change.EndTime;
        }

        // The pause after the last row has the same limit, so the rows may stop up to 31 days
        // before the calendar does.
        if (end.AddDays(LongestPauseDays) < Calendar.Last)
            Fail(Tables.EventContentsChange, $"the last {(eEventContentChangeType)changes.First().Type} ends on {end:yyyy-MM-dd}");
    }

    void CheckValues(EventContentsChange change)
    {
        // What a ReferenceValue column holds depends on the row's type, so each case checks only
        // its own columns. A type without a case is not checked here, and a roulette whose wheel
        // has pieces matches no case and passes.
        switch ((eEventContentChangeType)change.Type)
        {
            case eEventContentChangeType.Roulette when Tables.RouletteReward.GetAllDataByGroupID(change.ReferenceValue1).Count == 0:
                Fail(change, nameof(change.ReferenceValue1), "that wheel has no pieces");
                break;

            case eEventContentChangeType.DailyChallenge or eEventContentChangeType.FreeRewardAD
                or eEventContentChangeType.GroupPurchaseEvent:
                var values = Columns<int>(change, name => name.StartsWith("ReferenceValue"));
                // Every int column whose name starts with ReferenceValue is taken for a reward id
                // in these types, and 0 for an empty place. Another kind of number in such a
                // column would be looked up as a reward too.
                foreach (var (field, id) in values.Where(cell => cell.Value != 0))
                    Refer(change, field, id, Tables.Reward);

                break;

            case eEventContentChangeType.EventPage or eEventContentChangeType.GachaBoardEvent:
                // Unlike the reward ids above, these are handed to Refer even when they are 0.
                Refer(change, nameof(change.ReferenceValue2), change.ReferenceValue2, Tables.EventCoin);
                Refer(change, nameof(change.ReferenceValue4), change.ReferenceValue4, Tables.Skin);
                break;

            case eEventContentChangeType.EventDate or eEventContentChangeType.MarbleEventDate
                or eEventContentChangeType.RankInReward or eEventContentChangeType.PlayArena:
                Refer(change, nameof(change.ReferenceValue2), change.ReferenceValue2, Tables.EventCoin);
                break;
        }
    }

    void CheckBanners()
    {
        Require(Tables.Banner, banner => banner.ServerSelection, zones => zones != "", "a banner without zones never shows");
        Texts(Tables.Banner, banner => banner.NameKey);
        Sprites(Tables.Banner, banner => banner.LobbyResourceName, banner => banner.MenuResourceName);

        // Only notices have to cover the calendar without a gap; the times of other banners are
        // not compared.
        var notices = Tables.Banner.Rows.Where(banner => banner.LinkedContents == (int)eBannerLinkedContents.Notice);
        RequireUnbroken(Tables.Banner, notices, banner => (banner.ScheduledStartTime, banner.ScheduledEndTime));
    }

    void CheckCheckIns()
    {
        RequireIds(Tables.CheckInReward, 1, 2, 3);
        Require(Tables.CheckInReward, board => board.Available, available => available == 1,
            "a board that is not available is empty");
        ReferByColumns(Tables.CheckInReward, @"DayReward\d", Tables.Reward);

        var months = Tables.MonthlyCheckEvent;
        // The period is worked out from the start alone, as two months. A row that starts on 1 May
        // must therefore be followed by one that starts on 1 July.
        RequireUnbroken(months, months.Rows, month => (month.ScheduledStartTime, month.ScheduledStartTime.AddMonths(2)));
        // Only the month of the start is measured. Steps of two months from January go on to March
        // and May and miss February, but a row in December would be followed by one in February,
        // which fails.
        Require(months, month => month.ScheduledStartTime, start => DateTime.DaysInMonth(start.Year, start.Month) >= DaysOnMonthBoard,
            "that month is shorter than the board");
        // The plus sign admits days of two digits, while the anchored pattern leaves out
        // DayReward15Count and DayReward30Count, which are checked as texts below.
        ReferByColumns(months, @"DayReward\d+", Tables.Reward);
        Texts(months, month => month.Month, month => month.DayReward15Count, month => month.DayReward30Count);

        var days = Tables.PersonalCheckIn;
        RequireCounting(days.Rows, nameof(PersonalCheckIn.Id), day => day.Id);
        Refer(days, day => day.RewardId, Tables.Reward);
        ReferIfSet(days, day => day.BonusRewardId, Tables.Reward);
        // Two faults share this message: a wrong number of rows, and a BonusRewardId of 0 in all
        // of them. One bonus anywhere is enough.
        if (days.Rows.Count != PersonalDays || days.Rows.All(day => day.BonusRewardId == 0))
            Fail(days, $"needs {PersonalDays} days and a bonus reward, or no card is drawn");
    }

    void CheckWheels()
    {
        const string ShowsNothing = "0 shows a count of 0; -1 stands for the reward's own amount";
        Refer(Tables.RouletteReward, piece => piece.RewardId, Tables.Reward);
        // Only 0 is refused, so -1 passes along with real counts.
        Require(Tables.RouletteReward, piece => piece.ReferenceValue, count => count != 0, ShowsNothing);
        Refer(Tables.SpecialRouletteReward, piece => piece.RewardId, Tables.Reward);
        Require(Tables.SpecialRouletteReward, piece => piece.ReferenceValue, count => count != 0, ShowsNothing);

        var weeks = Tables.SpecialRouletteSchedule;
        RequireUnbroken(weeks, weeks.Rows, week => (week.ScheduledStartTime, week.ScheduledEndTime));
        Refer(weeks, week => week.DefaultRewardId, Tables.Reward);
        ReferByColumns(weeks, @"Day\dRouletteReward", Tables.SpecialRouletteReward);
        // With the unbroken schedule this fixes each start: the third row begins 14 days after the
        // calendar's first day.
        foreach (var week in weeks.Rows.Where(week => week.ScheduledEndTime != week.ScheduledStartTime.AddDays(7)))
            Fail(week, nameof(week.ScheduledEndTime), "a period is seven days");
    }

    void CheckCardBoards()
    {
        var prizes = Tables.GachaBoardReward;
        Refer(prizes, prize => prize.RewardId, Tables.Reward);
        // A reward stands in one row per board; how many cards carry it is told by InBoardCount,
        // not by repeating the row.
        RequireUnique(prizes, prize => new { prize.GroupId, prize.BoardIndex, prize.RewardId });
        // A board is known by group and index together, since the same index can occur in several
        // groups.
        var boards = prizes.Rows.GroupBy(prize => (prize.GroupId, prize.BoardIndex)).ToList();
        foreach (var board in boards.Where(board => board.Count(prize => prize.BestPrize == 1) != 1))
            Fail(board.First(), nameof(GachaBoardReward.BestPrize), "a board has exactly one best prize");

        var runs = Tables.GachaBoardSchedule;
        RequireUnbroken(runs, runs.Rows, run => (run.ScheduleStartTime, run.ScheduleEndTime));
        foreach (var run in runs.Rows)
        {
            // TryCost is passed as the count of goods, so a try that costs 0 fails.
            ReferToGoods(run, nameof(run.CoinId), (eGoodsType)run.PaymentType, run.CoinId, run.TryCost);

            // The cards are summed, not the rows: prizes with an InBoardCount of 1, 4 and 20 make
            // 25 cards, and BlockCount must then be 25.
            var cards = boards.Where(board => board.Key.GroupId == run.GroupId)
                .Select(board => board.Sum(prize => prize.InBoardCount));
            // For a group without boards DefaultIfEmpty supplies a single 0, so a run with any
            // other BlockCount fails instead of passing for want of boards.
            if (cards.DefaultIfEmpty().Any(count => count != run.BlockCount))
                Fail(run, nameof(run.BlockCount), "every board of the group must hold this many prizes");
        }
    }

    void CheckDiceBoards()
    {
        Refer(Tables.MarbleBoardBlock, block => block.RewardId, Tables.Reward);
        // The squares are numbered separately on each board.
        foreach (var board in Tables.MarbleBoardBlock.Rows.GroupBy(block => block.BoardIndex))
            RequireCounting(board, nameof(MarbleBoardBlock.BlockNumber), block => block.BlockNumber);

        foreach (var board in Tables.MarbleCycleReward.Rows.GroupBy(lap => lap.BoardIndex))
        {
            RequireCounting(board, nameof(MarbleCycleReward.CycleNumber), lap => lap.CycleNumber);

            // The panel tells the ranges of laps apart by their first rewards.
            var ranges = board.Where((lap, index) => index == 0 || lap.RewardId1 != board.ElementAt(index - 1).RewardId1);
            // Each entry of ranges is the first lap of a stretch with the same RewardId1. First
            // rewards of 5, 5, 8, 5 give ranges from laps 1, 3 and 4, and lap 4 is reported
            // because a range with 5 came before it.
            foreach (var again in ranges.GroupBy(lap => lap.RewardId1).SelectMany(alike => alike.Skip(1)))
                Fail(again, nameof(again.RewardId1), "another range of laps begins with the same reward");
        }

        Refer(Tables.MarbleCycleReward, lap => lap.RewardId1, Tables.Reward);
        ReferIfSet(Tables.MarbleCycleReward, lap => lap.RewardId2, Tables.Reward);

        var runs = Tables.MarbleSchedule;
        RequireUnbroken(runs, runs.Rows, run => (run.ScheduleStartTime, run.ScheduleEndTime));
        foreach (var run in runs.Rows)
        {
            ReferToGoods(run, nameof(run.PaymentCoinId), (eGoodsType)run.PaymentType, run.PaymentCoinId, run.PaymentCost);

            var board = run.BoardIndex;
            // A board without squares may give null, which differs from every BlockCount and so
            // fails too.
            if (Tables.MarbleBoardBlock.GetBlockRewards(board)?.Count != run.BlockCount
                || Tables.MarbleCycleReward.GetCyccleRewards(board) is null || Tables.MarbleDice.GetDiceDatas(board).Count == 0)
            {
                Fail(run, nameof(run.BoardIndex), "the board needs all of its squares, lap prizes and a die");
            }
        }
    }

    void CheckWeekend()
    {
        var weekend = Tables.WeekendBRIMZEL;
        // The list pattern matches one row with this Id; an empty table, a second row or another
        // Id fails.
        if (weekend.Rows is not [{ Id: WEEKENDBRIMZEL_ID }])
            Fail(weekend, $"holds exactly one row, with the Id {WEEKENDBRIMZEL_ID}");

        ReferByColumns(weekend, @"SpecialChallenge\dRewardIndex", Tables.Reward);
        ReferByColumns(weekend, @".*Offer\dProductIndex", Tables.ProductList);
        // Only the offers in columns starting with SpecialOffer must meet the two conditions
        // below; the other offers need only exist.
        foreach (var (field, id) in weekend.Rows.SelectMany(row => Columns<int>(row, name => name.StartsWith("SpecialOffer"))))
        {
            // An id without a product has nothing to examine here; whether products exist is the
            // concern of ReferByColumns above.
            if (Tables.ProductList.GetData(id) is not { } offer)
                continue;

            if (offer.ShopCategory != (byte)eShopCategory.WBZ_AlwaysSale)
                Fail(offer, nameof(offer.ShopCategory), $"the weekend's {field} must be in {eShopCategory.WBZ_AlwaysSale}");

            if (offer.UserLimitCountForCycle == 0)
                Fail(offer, nameof(offer.UserLimitCountForCycle), "the weekend page takes an offer without a limit for sold out");
        }

        Texts(weekend, row => row.SpecialChallenge1NameKey, row => row.SpecialChallenge2NameKey,
            row => row.SpecialChallenge3NameKey);
    }
}

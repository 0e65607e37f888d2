/*
 * Tests the queries of the shop, level, reward and event tables at their edges: which bounds
 * belong to a schedule, which empty or missing entries keep a place, and what an unfilled table
 * answers. A test puts in only the columns its rule needs, so those left out hold their defaults
 * and take part in the result. Some queries look up rows of the Reward table, which is then filled
 * as well. The last test turns to the full tables and checks that events are running at the
 * moments tried.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared.Tests;

/// <summary>The queries of the shop, progress and event tables, on a few rows made for the purpose.</summary>
public sealed class EconomyQueryTests
{
    static readonly DateTime Start = new(2030, 3, 1, 0, 0, 0, DateTimeKind.Utc);
    static readonly DateTime End = Start.AddDays(7);

    readonly DesignTables tables = new();

    /// <summary>
    /// The params sequence takes single rows as well as a query, which is run once into a list
    /// before encoding.
    /// </summary>
    static void Fill<TRow>(Table<TRow> table, params IEnumerable<TRow> rows) where TRow : class, IRow =>
        table.SetData(Codec.Encode(rows.ToList()));

    [Fact]
    public void ProductsAreListedByCategoryAndByStoreUnderDifferentRules()
    {
        var products = tables.ProductList;
        // Null means that the table is not filled yet; once it is, a store without products gives
        // an empty list, as Steam does below.
        Assert.Null(products.GetAllMarketProduct(MarketType.GooglePlay));
        Fill(products,
            new() { Id = 1, ShopCategory = 3, Available = 1, GoogleProductId = "none", OneStoreProductId = "o" },
            new() { Id = 2, ShopCategory = 3, Available = 2, GoogleProductId = "g" },
            new() { Id = 3, ShopCategory = 3, Available = 1, SaleType = (byte)eProductSaleType.SpecialDisplay },
            new() { Id = 4, ShopCategory = 5, Available = 1, Product1Type = 256, Product3Type = 2, Product3TotalQuantity = 9 });

        // Row 2 is not available and row 3 is for special display, so both are left out. None asks
        // for all categories, not for products without one.
        Assert.Equal([1], products.GetAllDataByCategory(eShopCategory.GoldGem).Select(row => row.Id));
        Assert.Equal([1, 4], products.GetAllDataByCategory(eShopCategory.None).Select(row => row.Id));
        // The store list does not go by Available: row 2 is in it because it has a Google id,
        // while the text "none" counts as having no id.
        Assert.Equal([2], products.GetAllMarketProduct(MarketType.GooglePlay)!.Select(row => row.Id));
        Assert.Empty(products.GetAllMarketProduct(MarketType.Steam)!);
        Assert.Equal(1, products.GetMarketProductData("o")?.Id);
        // Only the third slot yields goods; the first, with type 256 and no quantity, is left out.
        Assert.Equal([(eGoodsType.FreeCash, 9)], products.GetGoodsInfos(4)!.Select(goods => (goods.Type, goods.Cnt)));
    }

    /// <summary>
    /// With 4000 the walk passes 500 and 1000 and stops at 5000, so it gives grade 2 and does not
    /// get to the 2000 of grade 4; the rows must therefore stand in rising order. An amount has to
    /// be exceeded, so 1000 is still grade 1, and a price of 0 also falls into the first grade.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1000, 1)]
    [InlineData(1000.5, 2)]
    [InlineData(99999, 4)]
    [InlineData(4000, 2)]
    public void AVipGradeBeginsAboveItsAmountAndTheWalkStopsAtTheFirstOneNotPassed(double price, int grade)
    {
        int[] amounts = [500, 1000, 5000, 2000];
        Fill(tables.VipGrade, amounts.Select((amount, place) => new VipGrade { Id = place + 1, PaymentAmount = amount }));

        Assert.Equal(grade, tables.VipGrade.GetVIPGrade(price)?.Id);
    }

    [Fact]
    public void RewardListsKeepThePlaceOfAMissingRewardAndSkipEmptySlots()
    {
        Fill(tables.Reward, new Reward { Id = 5, Type = (int)eGoodsType.Rirer, ReferenceIndex = 77, NameKey = "own" });
        Fill(tables.RewardGroup, new RewardGroup { Id = 1, Reward2Id = 99, Reward3Id = -3, Reward5Id = 5 });
        Fill(tables.SelectableReward, new SelectableReward { Id = 1, OptionReward1 = 5, OptionReward9 = -1, OptionReward20 = 5 });

        // The id 99 has no reward row and leaves a null in the list, while slots of 0 or below are
        // skipped.
        Assert.Equal([null, 5], tables.RewardGroup.GetRewardList(1)!.Select(reward => reward?.Id));
        // Here only 0 marks an empty slot; -1 is returned as it stands, so callers must expect ids
        // without a reward.
        Assert.Equal([5, -1, 5], tables.SelectableReward.GetRewardIdList(1));
        // The row is found by type and reference index, but its own NameKey is not what the query
        // returns.
        Assert.Equal("None", tables.Reward.GetRewardNameKey(tables.Reward.GetData(eGoodsType.Rirer, 77)));
    }

    [Fact]
    public void LevelsAddUpTheirExperienceAndTheTrackHoldsOnlyThoseWithAReward()
    {
        var levels = tables.UserLevel;
        Assert.Null(levels.GetExistRewardList());
        int[] rewards = [0, 0, 7, 0, 9, 0];
        Fill(levels, rewards.Select((reward, place) =>
            new UserLevel { Level = (short)(place + 1), RequireExpforNextLevel = 100 * (place + 1), RewardId = reward }));

        // Level 1 is on the track even without a reward; the other levels need a RewardId.
        Assert.Equal([1, 3, 5], levels.GetExistRewardList()!.Select(row => (int)row.Level));
        // Experience adds up the levels already passed: level 1 starts at 0, and level 3 with 50
        // more has 100 + 200 + 50 = 350.
        Assert.Equal((0, 350, 400, 5), (levels.CurrentLevelCumulativeExp(1), levels.CurrentCumulativeExp(3, 50),
            levels.CanRewardTotalExp(), levels.GetMaxRewardLevel()));
    }

    /// <summary>
    /// A step equal to the count is already reached, so 5 battles lie between 5 and 10. Before the
    /// first step there is no previous one, and past the last, at 25, the pair stays 10 and 20.
    /// </summary>
    [Theory]
    [InlineData(0, null, 5)]
    [InlineData(5, 5, 10)]
    [InlineData(19, 10, 20)]
    [InlineData(25, 10, 20)]
    public void ThePlayRewardsAroundACountStayOnTheLastTwoSteps(int battles, int? previous, int next)
    {
        var track = tables.RankingTwoPlayReward;
        Fill(track, new() { ReferenceValue = 5 }, new() { ReferenceValue = 10 }, new() { ReferenceValue = 20 });

        Assert.Equal((previous, next), (track.GetPrevData(battles)?.ReferenceValue, track.GetNextData(battles)?.ReferenceValue));
    }

    [Fact]
    public void EachScheduleHasItsOwnBounds()
    {
        const eEventContentChangeType Shop = eEventContentChangeType.EventShop;
        Fill(tables.EventContentsChange, new EventContentsChange { Type = (int)Shop, StartTime = Start, EndTime = End });
        Fill(tables.SpecialRouletteSchedule, new SpecialRouletteSchedule { ScheduledStartTime = Start, ScheduledEndTime = End });
        Fill(tables.GachaBoardSchedule, new GachaBoardSchedule { ScheduleStartTime = Start, ScheduleEndTime = End });
        Fill(tables.MarbleSchedule, new MarbleSchedule { ScheduleStartTime = Start, ScheduleEndTime = End });
        Fill(tables.BattleStarEventSchedule, new BattleStarEventSchedule { ScheduledStartTime = Start, ScheduledRewardTime = End });
        Fill(tables.Banner,
            new Banner { Available = 2, ServerSelection = "12", ScheduledStartTime = Start, ScheduledEndTime = End });

        // One tick on either side of a bound shows whether the bound itself belongs to the
        // schedule. The five marks read: before, start, just after start, end, after.
        DateTime[] moments = [Start.AddTicks(-1), Start, Start.AddTicks(1), End, End.AddTicks(1)];
        string OnAt(Func<DateTime, object?> query) => string.Concat(moments.Select(now => query(now) is null ? '-' : 'x'));

        // Both bounds count for event contents and the roulette, neither for the card board and
        // marble, only the end for the pass and only the start for banners. Events with equal
        // times therefore do not switch at the same instant.
        Assert.Equal("-xxx-", OnAt(now => tables.EventContentsChange.GetCurrentDataByType(Shop, now)));
        Assert.Equal("-xxx-", OnAt(now => tables.SpecialRouletteSchedule.GetData(now)));
        Assert.Equal("--x--", OnAt(tables.GachaBoardSchedule.GetCurrentData));
        Assert.Equal("--x--", OnAt(tables.MarbleSchedule.GetCurrentData));
        // The pass runs until its reward time, the only end that this row sets.
        Assert.Equal("--xx-", OnAt(tables.BattleStarEventSchedule.GetScheduleFromDate));
        // The banner names servers "12" and is found when "1" is asked for.
        Assert.Equal("-xx--", OnAt(now => tables.Banner.GetAbiliableBanners(now, "1").FirstOrDefault()));
    }

    [Fact]
    public void APassListsEqualGoodsOnceWithoutChangingTheRewardTable()
    {
        var steps = tables.BattleStarEventReward;
        Assert.Empty(steps.GetDataListFromScheduleID(1));
        Fill(tables.Reward,
            new() { Id = 1, Type = 1, RewardMin = 100 },
            new() { Id = 2, Type = 2, RewardMin = 1 },
            new() { Id = 3, Type = 1, RewardMin = 50 });
        // The steps all carry the emphasis, so they feed the main list and leave the info list
        // empty; 99 has no reward row and drops out.
        int[] lane = [1, 2, 99, 3];
        Fill(steps, lane.Select(id =>
            new BattleStarEventReward { BattleStarEventId = 1, RewardIdBattlePass = id, RewardIdBattlePassEmphasis = 1 }));

        // Rewards of one type are merged at the place of the first: 100 + 50 = 150.
        Assert.Equal([(1, 150), (2, 1)], steps.GetSelectEpicPassMainRewards(1).Select(reward => (reward.Type, reward.RewardMin)));
        Assert.Empty(steps.GetSelectEpicPassInfoRewards(1));
        // The sum must be made on a copy. Adding to the table's own row would leave 150 here and
        // raise it further with each call.
        Assert.Equal(100, tables.Reward.GetData(1)?.RewardMin);
    }

    [Fact]
    public void ACardBoardWithoutRowsOrBestPrizeFallsBackToTheLastBoard()
    {
        var prizes = tables.GachaBoardReward;
        Fill(tables.Reward, new Reward { Id = 30 });
        Fill(prizes, new() { Id = 1, GroupId = 7, BoardIndex = 1 },
            new() { Id = 3, GroupId = 7, BoardIndex = 3, BestPrize = 1, RewardId = 30 });

        // A board without a row, 2 as much as 9, gets the row of the last board and not of the
        // nearest one.
        Assert.Equal((1, 3, 3), (prizes.GetData(7, 1)?.Id, prizes.GetData(7, 2)?.Id, prizes.GetData(7, 9)?.Id));
        // Board 1 has a row but no best prize, so the prize of board 3 is returned.
        Assert.Equal(30, prizes.GetBestRewardData(7, 1)?.Id);
        // The fallback stays within the group, so an unknown group gives null.
        Assert.Null(prizes.GetData(8, 1));
    }

    /// <summary>
    /// The two rows of a pair share their key and differ in an id of 1 or 2, so the id that comes
    /// back names the row that was kept. Filling an index with a plain dictionary Add would throw
    /// on the second row instead.
    /// </summary>
    [Fact]
    public void OfARepeatedKeyTheFirstRowIsKept()
    {
        Fill(tables.Reward, new() { Id = 1 }, new() { Id = 2 });
        int[] twice = [1, 2];
        Fill(tables.Sound, twice.Select(id => new Sound { Id = id, Key = "Click" }));
        Fill(tables.PersonalCheckIn, twice.Select(id => new PersonalCheckIn { Id = 4, RewardId = id }));
        Fill(tables.MarbleBoardBlock, twice.Select(id => new MarbleBoardBlock { BlockNumber = 4, RewardId = id }));
        Fill(tables.MarbleCycleReward, twice.Select(id => new MarbleCycleReward { CycleNumber = 4, RewardId1 = id }));

        Assert.Equal(1, tables.Sound.GetData("Click")?.Id);
        Assert.Equal(1, tables.PersonalCheckIn.GetRewardDatas()[4].rewardData?.Id);
        Assert.Equal(1, tables.MarbleBoardBlock.GetBlockRewards(0)![4]?.Id);
        Assert.Equal(1, tables.MarbleCycleReward.GetCyccleRewards(0)![4].First?.Id);
    }

    /// <summary>
    /// The moments lie close to midnight or on a leap day, where schedules made of whole days could
    /// leave a gap.
    /// </summary>
    [Theory]
    [InlineData("2026-12-26 13:00")]
    [InlineData("2032-02-29 23:59")]
    [InlineData("2038-07-04 00:01")]
    public void TheGamesOwnTablesHaveEveryEventRunningOnAnyDay(DateTime now)
    {
        var real = RealTables.Full;
        var pass = real.BattleStarEventSchedule.GetScheduleFromDate(now)!;
        var cards = real.GachaBoardSchedule.GetCurrentData(now)!;
        // The last row that has begun is taken as the current month, which relies on the rows
        // being in order of time.
        var month = real.MonthlyCheckEvent.Rows.Last(row => row.ScheduledStartTime <= now);

        // The next pass found by date and the one found from the current pass's id must be the
        // same row.
        Assert.Equal(real.BattleStarEventSchedule.GetNextScheduleFromDate(now),
            real.BattleStarEventSchedule.GetNextScheduleData(pass.Id));
        Assert.NotEmpty(real.BattleStarEventReward.GetSelectRoyalPassMainRewards(pass.Id));
        Assert.NotNull(real.GachaBoardReward.GetBestRewardData(cards.GroupId, 1));
        Assert.NotNull(real.MarbleBoardBlock.GetBlockRewards(real.MarbleSchedule.GetCurrentData(now)!.BoardIndex));
        // This schedule is asked by day, so the time is cut off first.
        Assert.NotNull(real.GameModeChallengeSchedule.GetData(now.Date));
        Assert.NotNull(real.EventContentsChange.GetCurrentDataByType(eEventContentChangeType.EventPage, now));
        // Counting the values that are not null proves that the rewards were found, not merely
        // that the slots exist.
        Assert.Equal(7, real.SpecialRouletteSchedule.GetRewards(now)!.Values.Count(reward => reward is not null));
        Assert.Equal(30, real.MonthlyCheckEvent.GetRewards(month.Id).Values.Count(reward => reward is not null));
        Assert.Equal(eCheckInRewardState.Purple, real.MonthlyCheckEvent.GetRewardStateColor(month, 30));
        Assert.NotEmpty(real.Banner.GetAbiliableBanners(now, "0"));
        Assert.All(real.ProductList.Rows, product => Assert.InRange(now, product.SaleStartDate, product.SaleEndDate));
    }
}

/*
 * Checks rewards that are paid for or sent: mileage, store purchases, the season pass, coupons and
 * mail. The tests obtain a claim by a purchase, a coupon or a direct change to the account, redeem
 * it, and repeat it to prove that it pays once. PassDays then carries packages, passes and mail
 * past their time. Balances are compared as running sums, so an extra payment at an earlier step
 * shows up at the end.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class RewardTests : ShopTest
{
    [Fact]
    public void MileageEarnsTicketsAndTicketsEarnTheChosenItem()
    {
        Arrange(player => player.Account.Mileage.Mileage = 100);
        AssertRefused(Result.GachaMileageRewardId, new GachaMileageRewardReq { GachaMileageRewardId = 2 });
        var tickets = Ask<GachaMileageRewardRes>(new GachaMileageRewardReq { GachaMileageRewardId = 1 }).GoodsInfo!;
        var choice = Tables.Reward.GetData(Tables.SelectableReward.GetData(tickets.Id)!.OptionReward2)!;
        var use = new SelectableRewardItemUseReq { Id = tickets.Id, RewardIdCnts = [new() { RewardId = choice.Id, Cnt = 15 }] };
        Assert.Equal(tickets.Cnt - 15, Ask<SelectableRewardItemUseRes>(use).AfterCnt);
        // The same request needs another 15 tickets. It fails because the first use left fewer
        // than that.
        AssertRefused(Result.InvenItemInfoCnt, use);
        Assert.Equal(15, Read(account => account.FindEquipment(choice.ReferenceIndex)!.Cnt));
    }

    [Fact]
    public void AStoreTokenGrantsOnceAndAPackagePaysEachOfItsDays()
    {
        Assert.Equal(ConsumptionState.Yet, Me.Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "a")).Products![0].ConsumptionState);
        // The token counts for the whole server and not per player, so another account cannot
        // redeem it again.
        Assert.Equal(ConsumptionState.Duplicated,
            Connect().Join().Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "a")).Products![0].ConsumptionState);
        Assert.Equal(ConsumptionState.Canceled, Me.Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "b")).Products![0].ConsumptionState);

        // A product that has been withdrawn keeps no other from its buyer.
        var (withdrawn, gems) = (Receipt(1014, "c"), Gems);
        withdrawn.Products!.AddRange(Receipt(201, "d").Products!);
        Assert.Equal([ConsumptionState.ProductIdNotExists, ConsumptionState.Yet],
            Ask<ConsumeGoogleReceiptRes>(withdrawn).Products!.Select(verdict => verdict.ConsumptionState));
        Assert.Equal(gems + 80, Gems);

        var claim = new PeriodPackageRewardReq { PeriodPackageInfoIdxs = [Read(account => account.Packages[0].Idx)] };
        // Two claims on each of 33 days. The answers are not looked at, because the second of a
        // day and those after the package has ended are expected to pay nothing.
        for (var day = 0; day < 33; day++, PassDays(1))
        {
            Me.Send(claim);
            Me.Send(claim);
        }

        // Start 100, product 201 with 80, the package with 300, and 30 days at 30 gems make 1380.
        // The 66 claims have thus paid 30 times.
        Assert.Equal(100 + 80 + 300 + 30 * 30, Gems);
    }

    [Fact]
    public void APassBoughtLatePaysItsLaneForTheStepsTaken()
    {
        var season = Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.ScheduleId;
        var steps = Tables.BattleStarEventReward.GetDataListFromScheduleID(season);
        // Steps are numbered from 1 in requests and from 0 in this list, so these points reach
        // step 3 but not step 4.
        Arrange(player => player.RunningPass()!.WinPoint = steps[2].RewardBattleStarCondition);
        AssertRefused(Result.BattleStarEventInfoWinPoint, UpTo(4));
        // Without the pass its lane is empty, but the steps are marked as taken and cannot be
        // claimed again.
        Assert.Empty(Ask<BattleStarEventRewardStepRes>(UpTo(2)).PassGoodsInfos!);
        AssertRefused(Result.BattleStarEventRewardStep, UpTo(2));

        // The purchase pays the pass lane of steps 1 and 2 at once, since those can no longer be
        // claimed. What is owed may arrive as plain goods or as an opened box, so both lists are
        // searched.
        var granted = PurchasedData.Deserialize(Ask<ConsumeGoogleReceiptRes>(Receipt(5001, "a")).PurchasedData!)!;
        foreach (var owed in Tables.GoodsOf(steps[0].RewardIdBattlePass, steps[1].RewardIdBattlePass))
            Assert.True(granted.Takes!.Exists(goods => goods.Type == owed.Type)
                || granted.RirerTakes!.Exists(box => box.RirerId == owed.Id));

        // Only step 3 is paid here; goods of the earlier steps would make the texts differ.
        Assert.Equal(Text(Tables.GoodsOf(steps[2].RewardIdBattlePass)),
            Text(Ask<BattleStarEventRewardStepRes>(UpTo(3)).PassGoodsInfos!));
        PassDays(28);
        Assert.Empty(Ask<BoostListRes>(new BoostListReq()).BoostInfos!);
        Assert.False(Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.IsBattlePass);

        BattleStarEventRewardStepReq UpTo(byte step) => new() { ScheduleId = season, RewardStep = step };
        static string Text(List<GoodsInfo> goods) => string.Concat(goods);
    }

    [Fact]
    public void MailGrantsOnlyWhenTakenOnlyOnceAndNotForEver()
    {
        Me.Send(new CouponReq { Coupon = "welcome" });
        // Other letter case does not make another coupon.
        AssertRefused(Result.CouponUserUsed, new CouponReq { Coupon = "WELCOME" });
        // The coupon sends mail and leaves the balance alone; the 2000 gold come when the mail is
        // taken.
        Assert.Equal(500, Gold);
        TakeAllMail();
        Assert.Empty(TakeAllMail().Takes!);
        Assert.Equal(2500, Gold);

        Arrange(player => player.GrantListed(Goods.Of(eGoodsType.Rirer, 1, 2)));
        // Boxes granted this way wait in the mail too and are opened when taken, one result for
        // each of the two.
        Assert.Equal(2, TakeAllMail().RirerTakes!.Count);
        // A tenth of a day beyond the storage period keeps the check off the exact limit.
        PassDays(Tables.Factors.MailStoragePeriod + 0.1);
        Assert.Empty(Mails());
    }
}

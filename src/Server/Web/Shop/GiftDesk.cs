/*
 * Checks each claim against the account and the tables, marks it as used or paid, and only then
 * hands over the goods. The mail requests share Held, which narrows the numbers that the client
 * sends to mails in this account. Redeem puts a coupon's goods into a new mail, from which Take
 * grants them later. The other claims grant their goods at once and list them in the answer.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>What waits to be fetched: mail, coupons, the days of packages, mileage steps and choice tickets.</summary>
sealed class GiftDesk(Visit visit) : Desk(visit)
{
    /// <summary>Two mails can share a tick, so the newest one that the client holds comes again.</summary>
    public MailListRes Mails(MailListReq request) =>
        new() { MailInfos = Account.Mails.FindAll(mail => mail.RecvDate >= request.LastRecvDate) };

    public MailReadRes Read(MailReadReq request)
    {
        var mails = Held(request.MailIdxs);
        // Only unread mails change, so one that was already taken does not fall back to read. The
        // answer still names all that were found.
        foreach (var mail in mails.Where(mail => mail.State == (sbyte)eMailState.Unread))
            mail.State = (sbyte)eMailState.Read;

        return new() { MailIdxs = NumbersOf(mails) };
    }

    public MailTakeRes Take(MailTakeReq request)
    {
        // Mails already received drop out, so sending the same numbers again grants nothing.
        // FindAll makes its own list, so marking the mails in the next step does not empty the
        // selection.
        var mails = Held(request.MailIdxs).FindAll(mail => mail.State != (sbyte)eMailState.Received);
        mails.ForEach(mail => mail.State = (sbyte)eMailState.Received);
        Player.Count(eSeasonQuestCategory.RecvGiftFromFirends, mails.Count(mail => mail.MailType == (sbyte)eMailType.FriendGift));

        // Every mail has the same number of goods slots; OfType leaves out those that yield null.
        var parcels = mails.SelectMany(mail => Enumerable.Range(0, MailInfo.MAX_GOODS_CNT).Select(mail.GetGoods));
        var haul = Player.GrantOpened(parcels.OfType<GoodsInfo>());
        return new() { MailIdxs = NumbersOf(mails), Takes = haul.Goods, RirerTakes = haul.Boxes };
    }

    /// <summary>Echoes every number: a mail that has expired here must leave the client's list as well.</summary>
    public MailDeleteRes Delete(MailDeleteReq request)
    {
        Account.Mails.RemoveAll(Held(request.MailIdxs).Contains);
        return new() { MailIdxs = request.MailIdxs ?? [] };
    }

    public CouponRes Redeem(CouponReq request)
    {
        var coupon = Tables.CouponCode.GetData(request.Coupon?.Trim()).OrRefuse(Result.CouponNotExisted);
        // The end is exclusive and the start inclusive: a coupon works at its StartTime but no
        // longer at its EndTime.
        Require(Now < coupon.EndTime, Result.CouponExpired);
        Require(Now >= coupon.StartTime, Result.CouponNotAvailable);
        Require(!Account.Coupons.Contains(coupon.Id), Result.CouponUserUsed);
        // Zero means no limit. An account can hold a coupon only once, so the accounts that hold
        // it are its uses: with a limit of 100, the last to pass finds 99.
        Require(coupon.MaxUses == 0 || Transaction.Accounts.Count(account => account.Coupons.Contains(coupon.Id)) < coupon.MaxUses,
            Result.CouponMaxUsed);

        Account.Coupons.Add(coupon.Id);
        // The goods travel in the mail, so the answer leaves Takes empty and names the mail
        // instead.
        var mail = Player.Mail(eMailType.CouponReward, Tables.GoodsOf(coupon.RewardIds));
        return new()
        {
            Data = Codec.Encode(new CouponData { Takes = [], RirerTakes = [], MailIdxs = [mail], Coupon = coupon.Code }),
        };
    }

    public PeriodPackageRewardRes CollectPackages(PeriodPackageRewardReq request)
    {
        Require(request.PeriodPackageInfoIdxs is { Count: > 0 }, Result.InvenItemInfoNull);
        Dictionary<long, List<GoodsInfo>> rewards = [];
        foreach (var number in request.PeriodPackageInfoIdxs)
        {
            var package = Account.Packages.Find(package => package.Idx == number).OrRefuse(Result.InvenItemInfoNull);
            // The date moves on inside the loop, before the goods are granted, so a number listed
            // twice meets the new date in its second round.
            Require(package.AbleDate <= Now, Result.DailyLimitDate);
            package.AbleDate = Player.Midnight;
            rewards[number] =
                Player.GrantListed(Goods.OfDay(Tables.PeriodPackageList.GetData(package.Id).OrRefuse(Result.DataRewardNull)));
        }

        return new() { IdxRewards = rewards, NextAbleDate = Player.Midnight };
    }

    public GachaMileageRewardRes ClaimMileage(GachaMileageRewardReq request)
    {
        var mileage = Account.Mileage;
        var step = Tables.GachaMileage.GetData(request.GachaMileageRewardId).OrRefuse(Result.DataGachaMileageNull);
        // Steps are claimed strictly in order: after step 3 only step 4 passes. The mileage is
        // compared with the condition but not spent here.
        Require(step.Id == mileage.Rewarded + 1, Result.GachaMileageRewardId);
        Require(mileage.Mileage >= step.GachaMileageCondition, Result.GachaMileageInfoMileage);
        return new()
        {
            GachaMileageRewardId = ++mileage.Rewarded,
            GoodsInfo = Player.GrantReward(step.RewardIndex),
            MyMileage = mileage.Mileage,
        };
    }

    public SelectableRewardItemUseRes SpendTickets(SelectableRewardItemUseReq request)
    {
        var options = Tables.SelectableReward.GetRewardIdList(request.Id).OrRefuse(Result.DataSelectableRewardNull);
        Require(request.RewardIdCnts is { Count: > 0 }, Result.SelectableRewardItemUseCnt);
        List<SelectableRewardItemUseResUnit> picks = [];
        foreach (var pick in request.RewardIdCnts)
        {
            // Turns away null entries too, and counts below 1, which would make the payment zero
            // or negative.
            Require(pick is { Cnt: > 0 }, Result.SelectableRewardItemUseCnt);
            Require(options.Contains(pick.RewardId), Result.DataSelectableRewardIsIn);
            // Paid pick by pick, so each payment meets the balance that the earlier picks left.
            Player.Pay(eGoodsType.SelectableReward, request.Id, pick.Cnt);
            var goods = Goods.Of(Tables.Reward.GetData(pick.RewardId).OrRefuse(Result.DataRewardNull), pick.Cnt);
            picks.Add(new() { RewardId = pick.RewardId, Cnt = pick.Cnt, GoodsInfo = Player.GrantListed(goods).FirstOrDefault() });
        }

        return new() { Id = request.Id, Rewards = picks, AfterCnt = Player.CountOf(eGoodsType.SelectableReward, request.Id) };
    }

    static List<long> NumbersOf(List<MailInfo> mails) => mails.ConvertAll(mail => mail.Idx);

    /// <summary>
    /// The result follows the order of the mailbox, not of the request. Unknown numbers are
    /// skipped, repeated ones give one mail, and a null list gives none.
    /// </summary>
    List<MailInfo> Held(List<long>? numbers) => Account.Mails.FindAll(mail => numbers?.Contains(mail.Idx) == true);
}

/*
 * Opens the two energy boxes, hands out the day's free gifts, and refills energy or drone
 * batteries in return for videos or gems. Each request is checked first with Require, then changes
 * the account, and the answer carries the new counts. Both boxes go through Open, which takes the
 * energy and draws the cards, while energy from videos and gems goes through Refill. The counters
 * in Boxes belong to the account, so each request starts from what the last one left.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>The energy boxes, the day's free gifts, and what videos and gems refill.</summary>
sealed class BoxDesk(Visit visit) : Desk(visit)
{
    RirerState Boxes => Account.Boxes;

    public RirerListRes State(RirerListReq _) => new() { RirerState = Boxes };

    /// <summary>A boost makes the box dearer, and richer by twice as much.</summary>
    public RirerEnergy1OpenRes OpenEnergyBox(RirerEnergy1OpenReq _)
    {
        var added = Player.BoostsOf(eBoostCategory.Energy1).Sum(boost => boost.AddValue);
        var energy = Factors.RequireRirerEnergy + added;
        // With a base of 100 and boosts of 50, the price is 150 and the richness (150 + 50) / 100
        // = 2; without boosts it is 1. The cast comes before the division, which would otherwise
        // drop the fraction.
        var richness = (float)(energy + added) / Factors.RequireRirerEnergy;
        var cards = Open(Boxes.Energy1RirerId, ref Boxes.Energy1, energy, eEquipTpGetType.RirerEnergy1Open, richness);
        // Used up only now: Open throws when the energy is short, and the boosts then stay for
        // another try.
        Player.UseBoosts(eBoostCategory.Energy1);
        return new() { RirerRewardInfos = cards, MyEnergy1 = Boxes.Energy1, UseEnergy1 = energy };
    }

    public RirerEnergy2OpenRes OpenSpecialBox(RirerEnergy2OpenReq _)
    {
        var cards = Open(
            Factors.SpecialRirerIndex, ref Boxes.Energy2, Factors.RequireRirerSpecialenergy, eEquipTpGetType.RirerEnergy2Open);
        return new() { RirerRewardInfos = cards, MyEnergy2 = Boxes.Energy2 };
    }

    public RirerTimeOpenRes TakeFreeGift(RirerTimeOpenReq request)
    {
        // The number of gifts already opened is also the zero-based index of the next one.
        var (league, step) = (Player.LeagueRow, Boxes.FreeOpenedCycle);
        var (gifts, bonuses) = (league.FreeGifts, LeagueGifts.BonusesOf(Player.RunningEvent(eEventContentChangeType.FreeRewardAD)));
        // The client names the gift it expects, counted from 1. After two gifts only 3 passes, so
        // a repeated request for the second is refused instead of paying twice.
        Require(request.FreeOpenCycle == step + 1, Result.RirerFreeOpenId);
        // Keeps the index inside gifts as well as under the league's limit. The bonuses may be
        // fewer, hence ElementAtOrDefault below.
        Require(step < Math.Min(league.AdFreeGiftMaxViewCount, gifts.Length), Result.ADInfoMaxCnt);

        var haul = Player.GrantOpened(Tables.GoodsOf(gifts[step], bonuses.ElementAtOrDefault(step)));
        return new()
        {
            FreeOpenedCycle = ++Boxes.FreeOpenedCycle,
            FreeOpenedDate = Boxes.FreeOpenedDate,
            Takes = haul.Goods,
            RirerTakes = haul.Boxes,
        };
    }

    public AdRewardGetRes RewardVideo(AdRewardGetReq request)
    {
        var kind = (eAdType)request.AdType;
        var (limit, amount) = kind switch
        {
            eAdType.DroneBattery => (Factors.AdDroneMaxViewCount, Factors.AdDroneRewardAmount),
            eAdType.Energy1 => (Factors.AdNormalEnergyLimitCount, Factors.AdNormalEnergyLimitAmount),
            eAdType.Energy1Team => (Factors.AdNormalEnergyLimitCountTeamMode, Factors.AdNormalEnergyLimitAmountTeamMode),
            _ => throw new RefusedException(Result.AdRewardAsyncNull),
        };
        var views = Account.Adverts.FindOrAdd(
            views => views.AdType == request.AdType, () => new ADInfo { AdType = request.AdType, LimitDate = Player.Midnight });
        // With a limit of 3, the counts 0, 1 and 2 pass and a fourth video is refused.
        Require(views.Cnt < limit, Result.ADInfoMaxCnt);
        views.Cnt++;

        if (kind != eAdType.DroneBattery)
            return new() { ADInfo = views, RewardCnt = amount, MyCnt = Refill(kind == eAdType.Energy1Team, amount).Count };

        Player.Credit(eGoodsType.DroneBattery, 0, amount);
        return new() { ADInfo = views, RewardCnt = amount, MyCnt = Info.DroneBatteryCnt };
    }

    public RirerEnergy1StackBuyRes BuyStack(RirerEnergy1StackBuyReq request)
    {
        var (price, amount) = (Factors.NormalEnergyPurchase[0], Factors.NormalEnergyPurchase[1]);
        // Refill comes before the payment, so a stack that is already full is refused before any
        // gems are taken.
        var stack = Refill(isTeam: false, amount);
        Player.PayGems(price, request.UseCash);
        return new()
        {
            UseCash = price,
            AddEnergy1StackCnt = amount,
            MyEnergy1StackCnt = stack.Count,
            Energy1StackTime = stack.LastRegain,
        };
    }

    public RirerEnergy1TeamStackBuyRes BuyTeamStack(RirerEnergy1TeamStackBuyReq request)
    {
        var (price, amount) = (Factors.NormalEnergyPurchaseTeamMode[0], Factors.NormalEnergyPurchaseTeamMode[1]);
        var stack = Refill(isTeam: true, amount);
        Player.PayGems(price, request.UseCash);
        return new()
        {
            UseCash = price,
            AddEnergy1TeamStackCnt = amount,
            MyEnergy1TeamStackCnt = stack.Count,
            Energy1TeamStackTime = stack.LastRegain,
        };
    }

    /// <summary>
    /// The buttons show only below a mark, but a regain meanwhile must not cost the player any of it: it comes in full, even above
    /// the limit.
    /// </summary>
    EnergyStack Refill(bool isTeam, int amount)
    {
        var stack = Player.Stack(isTeam);
        // At 29 of 30 a refill of 10 passes and gives 39; at 30 it is refused.
        Require(stack.Count < stack.Max, Result.AdNormalEnergyLimitCondition);
        stack.Count += (ushort)amount;
        return stack;
    }

    /// <summary>
    /// The counter comes by reference, so the deduction lands in the caller's field on the account.
    /// </summary>
    List<RirerRewardInfo>? Open(int boxId, ref int energy, int required, eEquipTpGetType foundBy, float richness = 1)
    {
        Require(energy >= required, Result.RirerRequireEnergy);
        energy -= required;
        Player.Count(eSeasonQuestCategory.OpenRirer);
        // Exactly one box is granted, so the first box of the haul is the one opened here with the
        // given richness.
        var haul = Player.GrantOpened([Goods.Of(eGoodsType.Rirer, boxId, 1)],
            id => new LootBox(Tables, Random, id).Open(richness: richness), foundBy);
        return haul.Boxes[0].Rewards;
    }
}

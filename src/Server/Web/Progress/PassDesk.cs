/*
 * Pays out the season pass. Requests that name a season go through Running, which refuses one that
 * isn't current, and claims then go through Reached, which refuses a step that is unknown or needs
 * more points. Ordinary steps are tracked by one marker, RewardedStep, and paid as a range; video
 * steps have a bit each in RewardedAd and can be claimed in any order. PassLanes tells the lanes
 * apart and gathers their goods.
 */
using Brimzel.Design;
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>The season pass: a track of steps with a free lane, two bought ones, and one for videos.</summary>
sealed class PassDesk(Visit visit) : Desk(visit)
{
    public BattleStarEventInfoRes State(BattleStarEventInfoReq _)
    {
        var pass = Player.RunningPass();
        return new() { IsEventSchedule = pass is not null, BattleStarEventInfo = pass ?? new() };
    }

    public BattleStarEventRewardStepRes ClaimSteps(BattleStarEventRewardStepReq request)
    {
        var pass = Running(request.ScheduleId);
        // The old marker is kept because the goods are gathered after it has moved. From 3 to 6,
        // steps 4, 5 and 6 are paid.
        var (taken, asked) = (pass.RewardedStep, Reached(pass, request.RewardStep).RewardStep);
        Require(asked > taken, Result.BattleStarEventRewardStep);
        // The free and the bought lanes share this marker, so a lane bought later gets nothing
        // from this method for steps already taken.
        pass.RewardedStep = asked;

        return new()
        {
            ScheduleId = pass.ScheduleId,
            RewardStep = asked,
            FreeGoodsInfos = Player.GrantListed(GoodsOf(eBattlePassType.None)),
            PassGoodsInfos = Player.GrantListed(PassLanes.Paid.Where(lane => PassLanes.IsBought(pass, lane)).SelectMany(GoodsOf)),
        };

        List<GoodsInfo> GoodsOf(eBattlePassType lane) => PassLanes.GoodsOf(Tables, pass, lane, taken, asked);
    }

    public BattleStarEventRewardAdRes ClaimVideoStep(BattleStarEventRewardAdReq request)
    {
        var pass = Running(request.ScheduleId);
        var step = Reached(pass, request.RewardStep);
        // Step 1 is bit 0 and step 5 is bit 4, value 16. The unsigned long gives steps 1 to 64 a
        // bit of their own.
        var bit = 1UL << (step.RewardStep - 1);
        // A step without a video reward has the number 0.
        Require(step.RewardIdAd != 0, Result.BattleStarEventRewardStepAd);
        Require((pass.RewardedAd & bit) == 0, Result.BattleStarEventRewardedAdAlready);
        pass.RewardedAd |= bit;

        var haul = Player.GrantOpened(Tables.GoodsOf(step.RewardIdAd));
        return new()
        {
            ScheduleId = pass.ScheduleId,
            RewardStep = step.RewardStep,
            GoodsInfos = haul.Goods,
            RirerTakes = haul.Boxes,
        };
    }

    public BattleStarEventNewPopupRes NoteIntroduction(BattleStarEventNewPopupReq request)
    {
        Running(request.ScheduleId).SetNewPopup();
        return new() { ScheduleId = request.ScheduleId };
    }

    BattleStarEventInfo Running(short scheduleId)
    {
        var pass = Player.RunningPass().OrRefuse(Result.DataBattleStarEventScheduleNull);
        Require(pass.ScheduleId == scheduleId, Result.ScheduleIdNow);
        return pass;
    }

    BattleStarEventReward Reached(BattleStarEventInfo pass, byte number)
    {
        var step = Tables.BattleStarEventReward.GetDataListFromScheduleID(pass.ScheduleId)
            .FirstOrDefault(step => step.RewardStep == number)
            .OrRefuse(Result.DataBattleStarEventRewardNull);
        // Having exactly the required points is enough.
        Require(pass.WinPoint >= step.RewardBattleStarCondition, Result.BattleStarEventInfoWinPoint);
        return step;
    }
}

/// <summary>The lanes of the season pass; <see cref="eBattlePassType.None"/> is the free one.</summary>
static class PassLanes
{
    public static readonly eBattlePassType[] Paid = [eBattlePassType.EpicPass, eBattlePassType.RoyalPass];

    /// <summary>
    /// Whatever isn't the epic lane is read as the royal one, so the free lane must not be asked
    /// for; Paid leaves it out.
    /// </summary>
    public static bool IsBought(BattleStarEventInfo pass, eBattlePassType lane) =>
        lane == eBattlePassType.EpicPass ? pass.IsBattlePass : pass.IsBattlePass2;

    public static void Buy(BattleStarEventInfo pass, eBattlePassType lane)
    {
        if (lane == eBattlePassType.EpicPass)
            pass.SetBattlePass();
        else
            pass.SetBattlePass2();
    }

    /// <summary>
    /// The lower bound is left out and the upper one included. Whether the lane is bought isn't
    /// looked at, so the caller has to filter first, as ClaimSteps does.
    /// </summary>
    public static List<GoodsInfo> GoodsOf(
        DesignTables tables, BattleStarEventInfo pass, eBattlePassType lane, int after, int upTo) =>
        tables.GoodsOf(tables.BattleStarEventReward.GetDataListFromScheduleID(pass.ScheduleId)
            .Where(step => step.RewardStep > after && step.RewardStep <= upTo)
            .Select(step => lane switch
            {
                eBattlePassType.EpicPass => step.RewardIdBattlePass,
                eBattlePassType.RoyalPass => step.RewardIdBattlePass2,
                _ => step.RewardIdFree,
            }));
}

using Tolvan;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Replaces the player's boosts.</summary>
public sealed class HandlerBoostList : ProtocolHandler<BoostListRes>
{
    protected override void Apply(BoostListRes answer, Protocol? request) => Player.BoostInfos.SetList(answer.BoostInfos);
}

/// <summary>Adds the running period boosts to those held.</summary>
public sealed class HandlerPeriodBoostList : ProtocolHandler<PeriodBoostListRes>
{
    protected override void Apply(PeriodBoostListRes answer, Protocol? request) =>
        answer.PeriodBoostInfos?.ForEach(Player.AddPeriodBoost);  // What is held stays, even if it comes again.
}

/// <summary>Replaces the player's period packages.</summary>
public sealed class HandlerPeriodPackageList : ProtocolHandler<PeriodPackageListRes>
{
    protected override void Apply(PeriodPackageListRes answer, Protocol? request) =>
        Player.PeriodPackageInfos.SetList(answer.PeriodPackageInfos);
}

/// <summary>Grants a day's goods of each package, and drops those that have no day left.</summary>
public sealed class HandlerPeriodPackageReward : ProtocolHandler<PeriodPackageRewardRes>
{
    protected override bool HasResultGuard => false;

    protected override void Apply(PeriodPackageRewardRes answer, Protocol? request)
    {
        foreach (var (purchase, goods) in answer.IdxRewards ?? [])
        {
            Inventory.AddGoods(goods);
            if (Player.PeriodPackageInfos.Find(package => package.Idx == purchase) is not { } claimed)
                continue;

            claimed.AbleDate = answer.NextAbleDate;
            if (claimed.EndDate <= claimed.AbleDate)
                Player.PeriodPackageInfos.Remove(claimed);
        }
    }
}

/// <summary>Whether another video would be rewarded.</summary>
public sealed class HandlerAdAbleCheck : ProtocolHandler<AdAbleCheckRes>;

/// <summary>Counts a video, and takes the new total of what it has paid.</summary>
public sealed class HandlerAdRewardGet : ProtocolHandler<AdRewardGetRes>
{
    protected override void Apply(AdRewardGetRes answer, Protocol? request)
    {
        if (answer.ADInfo is not { } views)
            return;

        Player.SetAdInfo(views);
        switch ((eAdType)views.AdType)
        {
            case eAdType.FreeRirer:
                Player.rirerState.FreeAdGetMin = (ushort)answer.MyCnt;
                break;
            case eAdType.DroneBattery:
                Inventory.SetBattery(answer.MyCnt);
                break;
            case eAdType.Energy1:
                Player.rirerState.Energy1StackCnt = (ushort)answer.MyCnt;
                break;
            case eAdType.Energy1Team:
                Player.rirerState.Energy1TeamStackCnt = (ushort)answer.MyCnt;
                break;
        }
    }
}

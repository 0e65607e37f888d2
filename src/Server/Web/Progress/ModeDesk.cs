/*
 * Records progress in tutorials, missions and the weekend mode, and grants what it earns straight
 * into the answer. The methods are separate requests that meet in the account: CompleteMission
 * adds to the list of done missions, and FinishMissions counts that list to pay for a whole group.
 * What has been paid is noted before the grant, and the next request is tested against that note.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>Tutorials, opening missions and the weekend's challenges.</summary>
sealed class ModeDesk(Visit visit) : Desk(visit)
{
    /// <summary>The shop's box of weapons.</summary>
    const int WeaponPack = 12;

    public TutorialDoRes NoteTutorial(TutorialDoReq request)
    {
        var (giftTutorial, giftWeapon) = (Factors.EventTutorialWeaponGift[0], Factors.EventTutorialWeaponGift[1]);
        // Has to be worked out before TutorialDone takes in the new bits, or the gift would never
        // be due. Tutorial 3 is bit 2, value 4: a request of 6 with 2 already done leaves 4, so
        // the gift is earned; sent again, it leaves 0.
        var earnsGift = (request.TutorialDoneBit & ~Info.TutorialDone & (1u << (giftTutorial - 1))) != 0;
        // A late or repeated request can't move the step back.
        Info.TutorialStep = Math.Max(Info.TutorialStep, request.TutorialStep);
        Info.TutorialDone |= request.TutorialDoneBit;
        return new()
        {
            TutorialStep = Info.TutorialStep,
            TutorialDoneBit = request.TutorialDoneBit,
            RewardGoodsInfo = earnsGift
                ? Player.GrantListed(Goods.Of(eGoodsType.Equip, giftWeapon, PointsOfGift(giftWeapon)))[0]
                : null,
        };
    }

    /// <summary>A mission can be played again, but pays once.</summary>
    public MissionModeCompleteRes CompleteMission(MissionModeCompleteReq request)
    {
        var mission = Tables.MissionMode.GetData(request.Id).OrRefuse(Result.DataMissionModeNull);
        // A replay is answered without a reward, and the list keeps one entry per mission, which
        // the count in FinishMissions relies on.
        if (Account.Missions.Exists(done => done.Id == mission.Id))
            return new() { Id = mission.Id };

        Account.Missions.Add(new MissionModeInfo { Id = mission.Id });
        return new() { Id = mission.Id, Reward = Player.GrantReward(mission.RewardId) };
    }

    public MissionModeFinishGroupRes FinishMissions(MissionModeFinishGroupReq request)
    {
        var number = request.FinishGroup;
        var group = Tables.MissionModeFinishGroup.Rows.FirstOrDefault(row => row.FinishGroup == number)
            .OrRefuse(Result.DataMissionModeFinishGroupNull);
        Require(!Account.MissionGroups.Exists(done => done.FinishGroup == number), Result.MissionModeFinishGroupAlready);
        // A done mission counts when its table row names this group; one whose row is gone counts
        // for none.
        Require(Account.Missions.Count(done => Tables.MissionMode.GetData(done.Id)?.FinishGroup == number) >= group.MissionCount,
            Result.MissionModeFinishGroupCnt);

        Account.MissionGroups.Add(new MissionModeFinishGroupInfo { FinishGroup = number });
        return new() { FinishGroup = number, GoodsInfos = Player.GrantOpened(Tables.GoodsOf(group.RewardId)).Goods };
    }

    public WeekendBZSpecialChallengeCompleteRes ClaimWeekendChallenge(WeekendBZSpecialChallengeCompleteReq request)
    {
        var mode = Tables.WeekendBRIMZEL.GetData(GameConstants.WEEKENDBRIMZEL_ID).OrRefuse(Result.WBZDataNull);
        var counters = Account.Weekend;
        // The rewarded counters go in by reference, so Claim writes its mark directly into the
        // account's record.
        var reward = request.WBZSpecialChallengeType switch
        {
            eWBZSpecialChallengeType.BattleCnt => Claim(counters.BattleCnt, ref counters.BattleCntRewarded,
                mode.SpecialChallenge1RewardIndex, Result.WBZInfoBattleCnt, Result.WBZInfoBattleCntRewarded),
            eWBZSpecialChallengeType.Top3Cnt => Claim(counters.Top3Cnt, ref counters.Top3CntRewarded,
                mode.SpecialChallenge2RewardIndex, Result.WBZInfoTop3Cnt, Result.WBZInfoTop3CntRewarded),
            eWBZSpecialChallengeType.Bet3Cnt => Claim(counters.Bet3Cnt, ref counters.Bet3CntRewarded,
                mode.SpecialChallenge3RewardIndex, Result.WBZInfoBet3Cnt, Result.WBZInfoBet3CntRewarded),
            _ => throw new RefusedException(Result.WBZInfoNull),
        };
        return new() { WBZSpecialChallengeType = request.WBZSpecialChallengeType, Reward = reward };
    }

    /// <summary>Whoever has the weapon already gets as much for it as a pack's card brings.</summary>
    int PointsOfGift(int weapon) => Account.FindEquipment(weapon) is null
        ? 1
        : Tables.BoxOdds.GetData(WeaponPack)!.Points[Tables.Equipment.GetData(weapon)!.Rarity];

    /// <summary>
    /// One counted event is enough. The count at the time of the claim becomes the mark: claimed at
    /// 3, it stores 3, and a later claim at 5 is refused because the mark is no longer 0.
    /// </summary>
    GoodsInfo? Claim(ushort count, ref ushort rewarded, int rewardId, Result notMet, Result taken)
    {
        Require(count != 0, notMet);
        Require(rewarded == 0, taken);
        rewarded = count;
        return Player.GrantReward(rewardId);
    }
}

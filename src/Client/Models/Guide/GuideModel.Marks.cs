/*
 * Turns the state of the player, the friends, the inventory and the season quest into marks. A
 * marker's method counts what waits, builds a GuideMark and hands it to Report, which returns it
 * whether or not it notifies. Items and Equipment are tied together: the equipment's count takes
 * in the marked items, so a notifying Items runs Equipment afterwards. The helper's number need
 * not equal the mark's: for friends the mark counts those online, the helper those who ask.
 */
using Tolvan;

// What each marker outside the shop shows, and why. When it notifies, it raises its signal and keeps its line of the helper.
public partial class GuideModel
{
    /// <summary>
    /// The helper is touched only when notifying, so a silent query can be repeated without waking
    /// or resting a line. The signal comes first, so listeners run before the helper changes.
    /// </summary>
    static GuideMark Report(bool notify, Signal<GuideMark> signal, GuideMark mark, Action<GuideMark>? keepHelper = null)
    {
        if (notify)
        {
            signal.Raise(mark);
            keepHelper?.Invoke(mark);
        }

        return mark;
    }

    static GuideMark UnseenMaps(int battleModeId, eNewMap seen)
    {
        if (BattleModeData.Instance.GetData(battleModeId) is not { } mode)
            return default;

        // The order must stay as it is, because a map's position here picks its bit in the record
        // of seen maps.
        int[] maps = [mode.MapIndex1, mode.MapIndex2, mode.MapIndex3, mode.MapIndex4, mode.MapIndex5, mode.MapIndex6];
        // A negative index is an empty slot. Maps 12 and 7 followed by four times -1, with only
        // bit 0 seen, give 1: the second map.
        return GuideMark.Counting(maps.Where((map, slot) => map >= 0 && !seen.HasFlag((eNewMap)(1 << slot))).Count());
    }

    /// <summary>
    /// A challenge without a row in the table compares with null, which is false, so it is not
    /// claimable.
    /// </summary>
    static bool IsClaimable(ChallengeDailyInfo challenge) =>
        challenge.State == eChallengeState.Open && challenge.Cnt >= ChallengeDailyData.Instance.GetData(challenge.Id)?.CheckCount;

    GuideMark Mail(bool notify)
    {
        var count = Player.MailInfos.Count(IsNotConfirmedMail);
        return Report(notify, OnGuideMail, GuideMark.Counting(count), _ => CountInHelper(eGuideHelperType.Mail, count));
    }

    GuideMark Quests(bool notify)
    {
        var count = Player.QuestList.Count(line => line.IsGetReceiveState());
        return Report(notify, OnGuideQuest, GuideMark.Counting(count), _ => CountInHelper(eGuideHelperType.Quest, count));
    }

    GuideMark Friends(bool notify)
    {
        var friends = ModelCenter.Friends;
        var online = friends.gameFriendInfoList.Count(
            friend => friend.friendGameInfo.ConnectionType != ePlayerConnectionType.NoConnect);
        var mark = GuideMark.Counting(online, friends.IsNewFriendGameAskList() || friends.IsNewFriendGameList());
        return Report(notify, OnGuideFriends, mark, _ =>
        {
            // Until the answer with the requests is there, the line is left alone; an empty list
            // would otherwise put it to rest.
            if (friends.HasAskAnswer)
                CountInHelper(eGuideHelperType.Friends, friends.gameFriendAskInfoList.Count);
        });
    }

    /// <summary>A new day's challenges light the marker only when it is notified.</summary>
    GuideMark Challenges(bool notify)
    {
        var count = Player.ChallengeList?.DailyInfos?.Count(IsClaimable) ?? 0;
        var isNew = ModelCenter.Etc.RefreshedChallengeWindow.Date != Today;
        return Report(notify, OnGuideChallenge, new(count, count > 0 || (notify && isNew), isNew),
            _ => CountInHelper(eGuideHelperType.Challenge, count));
    }

    GuideMark SeasonQuest(bool notify)
    {
        var season = ModelCenter.SeasonQuest;
        // Without a quest the marker is cleared, but the helper's lines stay as they were.
        if (season.QuestData is not { } quest)
            return Report(notify, OnGuideSeasonQuest, default);

        var isNew = season.QuestScheduleData?.ScheduledStartTime > ModelCenter.Etc.RefreshedSeasonQuestWindow;
        // The count is the quest's place in the chain, not a number of waiting things. MarkOf sets
        // it to 0, since CheckGuideAll takes any count above 0 as a marker that shows.
        return Report(notify, OnGuideSeasonQuest, new(quest.Order, season.IsReached || isNew, isNew), _ =>
        {
            if (season.IsReached)
            {
                // The order serves as the number, so the line wakes once for each quest: going
                // from 3 to 4 wakes it, while repeated checks of 4 do not.
                SetGuideHelper(eGuideHelperType.SeasonQuest_Reward, quest.Order);
                return;
            }

            CountInHelper(eGuideHelperType.SeasonQuest_Refresh, isNew ? 1 : 0);
            CountInHelper(eGuideHelperType.SeasonQuest_Reward, 0);
        });
    }

    /// <summary>
    /// Level 12 with rewards taken up to 9 gives 3. A rewarded level above the player's counts as
    /// 0.
    /// </summary>
    GuideMark LevelRewards(bool notify) =>
        Report(notify, OnGuideUserLevel, GuideMark.Counting(Math.Max(Player.Level - Player.LevelRewarded, 0)), mark =>
        {
            // Also with 0, so that the next level wakes the line even when it brings the same number again.
            SetGuideHelper(eGuideHelperType.UserLevel, mark.Count);
            if (!mark.IsActive)
                CheckOutGuideHelper(eGuideHelperType.UserLevel);
        });

    GuideMark Equipment(bool notify)
    {
        var fresh = GetNewEquipmentCount();
        // New things go before upgrades; the two counts are not added together.
        var mark = fresh > 0 ? GuideMark.Counting(fresh, isNew: true) : GuideMark.Counting(GetUpgradeEquipmentCount());
        return Report(notify && mark.IsActive, OnGuideEquipment, mark);
    }

    GuideMark Drones(bool notify)
    {
        var isNew = CheckData(eGuideType.Drone, out var count);
        return Report(notify, OnGuideDrone, GuideMark.Counting(count, isNew));
    }

    GuideMark Items(bool notify)
    {
        var marked = ModelCenter.Inventory.GetInvenItems(eInventoryCategory.All)
            .FindAll(item => item.state != eInventoryItemState.None);
        return Report(notify, OnGuideInventory,
            GuideMark.Counting(marked.Count, marked.Exists(item => item.state == eInventoryItemState.New)),
            _ => Equipment(notify: true));
    }

    GuideMark UserBuffs(bool notify)
    {
        var hasBonus = LobbyState.HasDailyBonus;
        // While a daily bonus waits, the marker shows for the bonus and new buffs are not reported
        // as new.
        var isNew = !hasBonus && Player.UserBuffList.Exists(buff => buff.isNew);
        return Report(notify, OnGuideUserBuff, new(0, hasBonus || isNew, isNew));
    }
}

/*
 * Answers whether the menu's markers show and, when asked to notify, tells their listeners. A
 * check goes through a private method for its marker, such as Mail or Quests, or builds its
 * GuideMark here; Report then raises the signal and updates the helper if notify is true. The
 * short overloads reduce that mark to a bool or to its parts. MarkOf reads the same marks quietly,
 * while CheckGuideAll, though a query, runs the friends' check with notification. GuideCheckAll
 * refreshes the markers in one pass, and also drops ended packages and sets the daily line for
 * free boxes.
 */
using Tolvan;

// The checks of the markers outside the shop. One that notifies tells all who show that marker.
public partial class GuideModel
{
    /// <summary>
    /// The number in the helper's line is this less the boxes already opened.
    /// </summary>
    const int FreeBoxesADay = 5;

    public Signal<GuideMark> OnGuideMail { get; } = new();
    public Signal<GuideMark> OnGuideFriends { get; } = new();
    public Signal<GuideMark> OnGuideQuest { get; } = new();
    public Signal<GuideMark> OnGuideChallenge { get; } = new();
    public Signal<GuideMark> OnGuideSeasonQuest { get; } = new();
    public Signal<GuideMark> OnGuideNewMap { get; } = new();
    public Signal<GuideMark> OnGuideNewTeamMap { get; } = new();
    public Signal<GuideMark> OnGuideUserLevel { get; } = new();
    public Signal<GuideMark> OnGuideEquipment { get; } = new();
    public Signal<GuideMark> OnGuideDrone { get; } = new();
    public Signal<GuideMark> OnGuideInventory { get; } = new();
    public Signal<GuideMark> OnGuideUserBuff { get; } = new();
    public Signal<GuideMark> OnGuideDailyBonus { get; } = new();

    static PlayerModel Player => ModelCenter.Player;
    /// <summary>
    /// Midnight of the current day. Stored times are cut to their date before they are compared
    /// with it, so a day counts as new from midnight on, not after 24 hours.
    /// </summary>
    static DateTime Today => GameConfig.NowTime.Date;

    /// <summary>Runs every check with notification, when the lobby has started.</summary>
    public void GuideCheckAll()
    {
        // The order of these calls shapes the helper: a line that is set moves to the top, so
        // those set by later checks end up above those set by earlier ones.
        CheckMailList(notify: true);
        CheckFriends(notify: true);
        CheckQuest(notify: true);
        CheckChallengeList(notify: true);
        CheckSeasonQuest(notify: true);
        CheckNewMap(notify: true);
        CheckTeamNewMap(notify: true);
        CheckUserLevelGetReward(notify: true);
        CheckEquipment(notify: true);
        CheckDrone(notify: true);

        CheckXCoinTPProductRefresh(notify: true);
        // Takes no notify argument, as it raises its signal at each call; CheckShopCommon below
        // does the same.
        CheckFreeProduct();
        CheckDailyProduct(notify: true);
        CheckDailyBonus(notify: true);
        // Called for its effect on the player's list of packages; the result is not used.
        CheckPeriodPackage();
        CheckUserBuff(notify: true);
        CheckShopFree1Ticket(notify: true);
        CheckDailyDroneBatteryProduct(notify: true);
        CheckDailyGemProduct(notify: true);
        CheckShopCommon();
        // Stands last, so on the first check of a day its line ends up on top of the helper.
        CheckFreeADReward();
    }

    /// <summary>What the marker of a type shows now. Nobody is notified.</summary>
    public GuideMark MarkOf(eGuideType guideType) => guideType switch
    {
        eGuideType.Challenge => Challenges(notify: false),
        eGuideType.Mail => Mail(notify: false),
        eGuideType.Quest => Quests(notify: false),
        eGuideType.Drone => Drones(notify: false) with { IsNew = false },
        eGuideType.Equipment => Equipment(notify: false),
        eGuideType.Inventory => Items(notify: false),
        eGuideType.Friends => Friends(notify: false),
        eGuideType.UserLevel => LevelRewards(notify: false),
        eGuideType.UserBuff => UserBuffs(notify: false),
        eGuideType.SeasonQuest => SeasonQuest(notify: false) with { Count = 0 },
        eGuideType.ShopFreeRirer => new(0, LobbyState.HasFreeProduct),
        eGuideType.DailyBonus => new(0, LobbyState.HasDailyBonus),
        eGuideType.NewMap => new(0, CheckNewMap(notify: false)),
        eGuideType.TeamMap => new(0, CheckTeamNewMap(notify: false)),
        eGuideType.ShopRefreshDaily => new(0, CheckDailyProduct(notify: false)),
        eGuideType.XCoinRefreshTP => new(0, CheckXCoinTPProductRefresh(notify: false)),
        eGuideType.ShopHaveFree1Ticket => new(0, CheckShopFree1Ticket(notify: false)),
        eGuideType.ShopDailyDroneBattery => new(0, CheckDailyDroneBatteryProduct(notify: false)),
        eGuideType.ShopDailyGem => new(0, CheckDailyGemProduct(notify: false)),
        eGuideType.RefreshDailyEventShop => new(0, CheckRefreshDailyEventShop(notify: false)),
        eGuideType.RefreshWeeklyEventShop => new(0, CheckRefreshWeeklyEventShop(notify: false)),
        _ => default,
    };

    /// <param name="onFinished">Gets the count, whether the marker shows, and whether it is for something new.</param>
    public void CheckGuide(eGuideType guideType, Action<int, bool, bool>? onFinished)
    {
        // Read without notification, so asking for a marker leaves the lines of the helper as they
        // are.
        var mark = MarkOf(guideType);
        onFinished?.Invoke(mark.Count, mark.IsActive, mark.IsNew);
    }

    /// <summary>Whether any marker of the menu shows.</summary>
    public bool CheckGuideAll() => Enum.GetValues<eGuideType>().Any(type => type switch
    {
        eGuideType.Equipment or eGuideType.NewMap => false,
        eGuideType.Friends => Friends(notify: true).IsNew,
        eGuideType.Drone => CheckData(eGuideType.Drone),
        _ => MarkOf(type) is { Count: > 0 } or { IsActive: true },
    });

    public bool CheckMailList(bool notify) => Mail(notify).IsActive;

    public bool CheckMailList(out int count, bool notify) => Mail(notify).Tell(out count, out _);

    public bool CheckFriends(bool notify) => Friends(notify).IsActive;

    public bool CheckFriends(out int count, out bool isNew, bool notify) => Friends(notify).Tell(out count, out isNew);

    public bool CheckQuest(bool notify) => Quests(notify).IsActive;

    public bool CheckQuest(out int count, bool notify) => Quests(notify).Tell(out count, out _);

    /// <summary>
    /// With notify, this is also true when the challenge window has not been refreshed today, even
    /// with nothing to claim. Without it only claimable challenges count.
    /// </summary>
    public bool CheckChallengeList(bool notify) => Challenges(notify).IsActive;

    public bool CheckChallengeList(out int count, out bool isNew, bool notify) => Challenges(notify).Tell(out count, out isNew);

    /// <summary>
    /// True for a reached goal, and also for a season that began after the season quest window was
    /// last refreshed.
    /// </summary>
    public bool CheckSeasonQuest(bool notify) => SeasonQuest(notify).IsActive;

    public bool CheckSeasonQuest(out bool isNew, bool notify) => SeasonQuest(notify).Tell(out _, out isNew);

    public bool CheckUserLevelGetReward(bool notify) => LevelRewards(notify).IsActive;

    public bool CheckUserLevelGetReward(out int count, bool notify) => LevelRewards(notify).Tell(out count, out _);

    /// <summary>
    /// Even with notify, the signal is raised only when the marker shows.
    /// </summary>
    public bool CheckEquipment(bool notify) => Equipment(notify).IsActive;

    public bool CheckEquipment(out int count, out bool isNew, bool notify) => Equipment(notify).Tell(out count, out isNew);

    public bool CheckDrone(bool notify) => Drones(notify).IsActive;

    public bool CheckDrone(out int count, bool notify) => Drones(notify).Tell(out count, out _);

    /// <summary>
    /// Notifies at each call, and through Items that also runs the equipment's check, whose count
    /// takes in the marked items.
    /// </summary>
    public bool CheckInventory() => Items(notify: true).IsActive;

    public bool CheckInventory(out int count, out bool isNew, bool notify) => Items(notify).Tell(out count, out isNew);

    /// <summary>
    /// A waiting daily bonus lights this marker too, not only a new buff.
    /// </summary>
    public bool CheckUserBuff(bool notify) => UserBuffs(notify).IsActive;

    public bool CheckUserBuff(out bool isNew, bool notify) => UserBuffs(notify).Tell(out _, out isNew);

    public bool CheckNewMap(bool notify)
    {
        // The mode chosen for matching decides whose maps are looked at, so the answer can change
        // when the player switches modes.
        var mode = ModelCenter.League.MatchingModeId;
        return Report(notify, OnGuideNewMap, UnseenMaps(mode, NewMap)).IsActive;
    }

    /// <summary>
    /// Works like CheckNewMap, but for the fixed team mode and with its own record of the maps
    /// seen.
    /// </summary>
    public bool CheckTeamNewMap(bool notify) =>
        Report(notify, OnGuideNewTeamMap, UnseenMaps(GameConfig.BattleModeId_TeamPlay, NewTeamMap)).IsActive;

    /// <summary>
    /// The count is 1 even when no bonus waits, so listeners have to go by IsActive. With notify,
    /// the helper's line for buffs is woken at each check while the bonus lasts and put to rest
    /// otherwise.
    /// </summary>
    public bool CheckDailyBonus(bool notify) =>
        Report(notify, OnGuideDailyBonus, new(1, LobbyState.HasDailyBonus),
            mark => Remind(eGuideHelperType.UserBuff, mark.IsActive)).IsActive;

    /// <summary>Puts the free boxes into the helper, once a day.</summary>
    public bool CheckFreeADReward()
    {
        var leagues = LeagueTwoData.Instance;
        // A league without a row of its own falls back to the row of Bigenner.
        var league = leagues.GetData((int)ModelCenter.League.League) ?? leagues.GetData((int)eLeague.Bigenner);
        // Leaves before the day is noted below, so a later check on the same day can still set the
        // line once the rows are found.
        if (league is null || RewardData.Instance.GetData(league.AdFreeGiftRewardIdStep5) is null)
            return false;

        var opened = Player.CurrentFreeRirer();
        if (ModelCenter.Etc.FreeADRewardUpdateTime.Date != Today)
        {
            // Noted together with setting the line, so that further checks on this day do not wake
            // it again after the player has followed it.
            ModelCenter.Etc.FreeADRewardUpdateTime = Today;
            // With 2 boxes opened the line gets the number 3. It has to be set by force, because
            // SetGuideHelper otherwise ignores a number equal to the last one, such as 3 again on
            // the next day.
            SetGuideHelper(eGuideHelperType.LobbyAD, FreeBoxesADay - opened, isSet: true, isActive: true);
        }

        return opened <= FreeBoxesADay;
    }

    /// <summary>Drops the packages that have ended, and tells whether there were any.</summary>
    public bool CheckPeriodPackage() => Player.PeriodPackageInfos.RemoveAll(package => package.EndDate <= GameConfig.NowTime) > 0;

    /// <summary>Unread, or with goods still attached.</summary>
    public bool IsNotConfirmedMail(MailInfo mailInfo) => mailInfo.Status == eMailState.Unread || mailInfo.IsReceivable;

    /// <summary>
    /// The marked items of the inventory count here when one of them is new. Markers of lost equipment are dropped.
    /// </summary>
    public int GetNewEquipmentCount()
    {
        var marked = GetIndexList(eGuideType.Equipment);
        // Done before the count, so that equipment the player no longer has does not light the
        // marker. A missing list counts as 0.
        marked?.RemoveAll(id => ModelCenter.Inventory.GetEquipmentModel(id) is null);
        // Items must be asked without notification here: when it notifies it runs Equipment, which
        // calls this method again, and the calls would never end. With 2 marked pieces of
        // equipment and 3 marked items, one of them new, the result is 5; with none new it is 2,
        // and the 3 go to GetUpgradeEquipmentCount.
        return (marked?.Count ?? 0) + (Items(notify: false) is { IsNew: true } items ? items.Count : 0);
    }

    /// <summary>The marked items of the inventory count here when none of them is new.</summary>
    public int GetUpgradeEquipmentCount() =>
        GetUpgradeEquipmentIndexs().Count + (Items(notify: false) is { IsNew: false } items ? items.Count : 0);

    /// <summary>
    /// Worked out anew from all the equipment at each call, so it needs no upkeep when an item is
    /// upgraded or lost.
    /// </summary>
    public List<int> GetUpgradeEquipmentIndexs() =>
        [.. ModelCenter.Inventory.AllEquipment.Where(item => item.IsReadyForUpgrade()).Select(item => item.Id)];
}

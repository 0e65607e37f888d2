// The countdowns by the names under which the screens know them; what they do is up to the timers themselves.
public sealed partial class LobbySceneUIController
{
    /// <summary>
    /// Reads go through to LobbyTimers on every access and no copy is kept here, so a timer that is
    /// replaced there is seen at the next read. The type allows null, so a caller has to check
    /// before using the timer.
    /// </summary>
    public MultiTimer? eventContentsTimer => Timers.eventContentsTimer;
    public MultiTimer? eventShopTimer => Timers.eventShopTimer;
    public MultiTimer? gachaBoardTimer => Timers.gachaBoardTimer;
    public MultiTimer? marbleEventTimer => Timers.marbleEventTimer;
    public MultiTimer? weeklyEventTimer => Timers.weeklyEventTimer;
    public MultiTimer? specialEventShopTimer => Timers.specialEventShopTimer;
    public MultiTimer? groupPurchaseEventTimer => Timers.groupPurchaseEventTimer;
    public MultiTimer? blackFridayShopTimer => Timers.blackFridayShopTimer;
    public MultiTimer? passTheDayTimer => Timers.passTheDayTimer;
    /// <summary>
    /// The decoration does not hang on this countdown directly: OnCreate listens to the separate
    /// Timers.Christmas and hands its value to christmasObject.
    /// </summary>
    public MultiTimer? christmasTimer => Timers.christmasTimer;
    public MultiTimer? dailyDroneBatteryTimer => Timers.dailyDroneBatteryTimer;
    public MultiTimer? dailyGemTimer => Timers.dailyGemTimer;
    public MultiTimer? rirerFreeOpenedTimer => Timers.rirerFreeOpenedTimer;
    public MultiTimer? energyCountTimer => Timers.energyCountTimer;
    public MultiTimer? teamEnergyCountTimer => Timers.teamEnergyCountTimer;
    public MultiTimer? rouletteInfoTimer => Timers.rouletteInfoTimer;
    public MultiTimer? boostTimer => Timers.boostTimer;
    public MultiTimer? challengeTimer => Timers.challengeTimer;
    public MultiTimer? mailRefreshTimer => Timers.mailRefreshTimer;
    public MultiTimer? freeRewardTimer => Timers.freeRewardTimer;
    public MultiTimer? adDateTimer => Timers.adDateTimer;
    public MultiTimer? battleStarEventStartTimer => Timers.battleStarEventStartTimer;
    public MultiTimer? seasonQuestTimer => Timers.seasonQuestTimer;
    public MultiTimer? gameModeChallengeTimer => Timers.gameModeChallengeTimer;
    public MultiTimer? rankingTwoTimer => Timers.rankingTwoTimer;
    public MultiTimer? requestRankingTwoScoreRewardTimer => Timers.requestRankingTwoScoreRewardTimer;
    public MultiTimer? userBuffTimer => Timers.userBuffTimer;
    public MultiTimer? shopFree1ProductTimer => Timers.shopFree1ProductTimer;
    public MultiTimer? shopFree2ProductTimer => Timers.shopFree2ProductTimer;
    public MultiTimer? shopDailyRefreshTimer => Timers.shopDailyRefreshTimer;
    public MultiTimer? xCoinRefreshTPTimer => Timers.xCoinRefreshTPTimer;

    /// <inheritdoc cref="LobbyTimers.dicUserBuffTimer"/>
    public Dictionary<long, LobbyTimers.UserBuffTimer>? dicUserBuffTimer => Timers.dicUserBuffTimer;

    /// <summary>
    /// The first access asks the node for its LobbyTimers and the backing field keeps the answer,
    /// so all later forwards reach the same instance. OnCreate gets here by listening to
    /// Timers.Christmas, but reading any countdown earlier takes the same path, so even a plain
    /// getter can have this effect.
    /// </summary>
    LobbyTimers Timers => field ??= Node.Ensure<LobbyTimers>();

    /// <summary>
    /// Static, as is the next one: the call goes to the type and not through Timers, so it needs no
    /// lobby instance and does not bring the component into being.
    /// </summary>
    public static bool HaveCanGetDailyBonus() => LobbyTimers.HaveCanGetDailyBonus();
    public static bool IsCanRefreshDailyProduct() => LobbyTimers.IsCanRefreshDailyProduct();
    /// <summary>
    /// From here on the calls go through Timers and so need a controller. Code that also runs
    /// outside the lobby has to ask IsLive before it goes through Instance.
    /// </summary>
    public void SetEventContentsTimer() => Timers.SetEventContentsTimer();
    public void SetEventShopTimer() => Timers.SetEventShopTimer();
    public void SetGachaBoardTimer() => Timers.SetGachaBoardTimer();
    public void SetMarbleEventTimer() => Timers.SetMarbleEventTimer();
    public void SetWeeklyEventTimer() => Timers.SetWeeklyEventTimer();
    public void SetSpecialEventShopTimer() => Timers.SetSpecialEventShopTimer();
    public void SetGroupPurchaseEventTimer() => Timers.SetGroupPurchaseEventTimer();
    public void SetBlackFridayShopTimer() => Timers.SetBlackFridayShopTimer();
    public void SetPassTheDayTimer() => Timers.SetPassTheDayTimer();
    public void SetChristmasTimer() => Timers.SetChristmasTimer();
    public void SetDailyDroneBatteryTimer() => Timers.SetDailyDroneBatteryTimer();
    public void SetDailyGemTimer() => Timers.SetDailyGemTimer();
    public void SetRirerFreeOpenedTimer() => Timers.SetRirerFreeOpenedTimer();
    public void SetEnergyCountTimer() => Timers.SetEnergyCountTimer();
    public void SetTeamEnergyCountTimer() => Timers.SetTeamEnergyCountTimer();
    public void SetRouletteInfoTimer() => Timers.SetRouletteInfoTimer();
    public void SetBoostTimer() => Timers.SetBoostTimer();
    /// <summary>
    /// There is no property of a matching name; boostTimer is the only boost countdown exposed
    /// here.
    /// </summary>
    public void SetPeriodBoostTimer() => Timers.SetPeriodBoostTimer();
    public void SetChallengeTimer() => Timers.SetChallengeTimer();
    /// <summary>
    /// The one setter whose caller gives the length, which is passed on unchanged; the other Set
    /// methods take no argument and leave the time to LobbyTimers.
    /// </summary>
    public void SetMailRefreshTimer(float seconds) => Timers.SetMailRefreshTimer(seconds);
    public void SetFreeRewardTimer() => Timers.SetFreeRewardTimer();
    public void SetADTimer() => Timers.SetADTimer();
    public void SetBattleStarEventStartTimer() => Timers.SetBattleStarEventStartTimer();
    public void SetSeasonQuestTimer() => Timers.SetSeasonQuestTimer();
    public void SetGameModeChallengeTimer() => Timers.SetGameModeChallengeTimer();
    /// <summary>
    /// StartUp calls this only after ReachServers, which waits until the request for the ranking
    /// list has called back. Moved ahead of that wait, it would run before the rankings had been
    /// tried.
    /// </summary>
    public void SetRankingTwoTimer() => Timers.SetRankingTwoTimer();
    public void SetRequestRankingTwoScoreRewardTimer() => Timers.SetRequestRankingTwoScoreRewardTimer();
    public bool HaveFreeProduct() => Timers.HaveFreeProduct();
    /// <summary>
    /// StartUp calls this, EnableProductTimer and EnableDailyRefreshTimer in that order, after it
    /// has cleared IsStartingUp and before ResetHud. Keep that order, since LobbyTimers owns the
    /// flag and would otherwise still count as starting up.
    /// </summary>
    public void EnableDailyBonusTimer() => Timers.EnableDailyBonusTimer();
    public void CheckPeriodPackage(LobbyTimers.UserBuffTimer ended) => Timers.CheckPeriodPackage(ended);
    /// <summary>
    /// OnHide calls this and the two shop Destroy methods below, after it has stored the current
    /// page.
    /// </summary>
    public void DestroyDailyBonusTimer() => Timers.DestroyDailyBonusTimer();
    public void EnableProductTimer() => Timers.EnableProductTimer();
    public void DestroyShopFreeProductTimer() => Timers.DestroyShopFreeProductTimer();
    public void EnableDailyRefreshTimer() => Timers.EnableDailyRefreshTimer();
    public void DestroyShopDailyProductTimer() => Timers.DestroyShopDailyProductTimer();
    /// <summary>
    /// Neither StartUp nor OnHide calls this or EndXCoinRefreshTPTimer, so the lobby's own start
    /// and end do not drive this pair.
    /// </summary>
    public void EnableXCoinRefreshTPTimer() => Timers.EnableXCoinRefreshTPTimer();
    public void EndXCoinRefreshTPTimer() => Timers.EndXCoinRefreshTPTimer();
    /// <summary>
    /// OnHide does not come through here; it names the three narrower Destroy methods instead.
    /// </summary>
    public void DestroyMultiTimers() => Timers.DestroyMultiTimers();
}

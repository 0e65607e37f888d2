using Brimzel.Design;

namespace Client;

/// <summary>The countdowns to all that runs out or begins while the lobby is open, and what each does at its end.</summary>
public sealed partial class LobbyTimers : Component
{
    static LobbyTimers() => Game.OnReset(() => Instance = null);

    /// <summary>Null outside the lobby, and while it is being left.</summary>
    public static LobbyTimers? Instance { get; private set; }

    /// <summary>The lobby still waits for what it likes to have before its first page, and can do without.</summary>
    public bool IsStartingUp { get; set; } = true;

    /// <summary>Whether the stage is to be decorated.</summary>
    public Signal<bool> Christmas { get; } = new();

    static DateTime Now => GameConfig.NowTime;

    static DateTime Midnight => Now.Date.AddDays(1);

    static FactorREF Factors => FactorREFData.Instance.data;

    static ProductModel Shop => ModelCenter.Product;

    static PlayerModel Player => ModelCenter.Player;

    static GuideModel Guide => ModelCenter.Guide;

    /// <summary>Starts all that does not wait for an answer first.</summary>
    public void StartSchedule()
    {
        StartDay();
        SetGroupPurchaseEventTimer();
        SetDailyDroneBatteryTimer();
        SetDailyGemTimer();
        SetEnergyCountTimer();
        SetTeamEnergyCountTimer();
        SetRouletteInfoTimer();
        SetBoostTimer();
        SetPeriodBoostTimer();
        SetChallengeTimer();
        SetMailRefreshTimer(MAIL_REFRASH_DELAY_FIRST);
        SetFreeRewardTimer();
        SetADTimer();
        SetBattleStarEventStartTimer();
        SetSeasonQuestTimer();
        SetGameModeChallengeTimer();

        // The shop's day may have ended during a battle.
        if (Shop.productListRes?.DailyLimitDate <= Now)
        {
            Restock(() =>
            {
                SetSpecialEventShopTimer();
                SetGroupPurchaseEventTimer();
            });
        }

        ListenForLife(Player.ChangeBoost, SetBoostTimer);
        ListenForLife(Player.ChangeBoost, SetPeriodBoostTimer);
        ListenForLife(Player.ChangeChallengeList, SetChallengeTimer);
        ListenForLife(Player.ChangeAdInfos, SetADTimer);
    }

    /// <summary>Ends all countdowns, before the models that they would refresh are dropped.</summary>
    public void DestroyMultiTimers() => Node.All<MultiTimer>().ForEach(timer => timer.Remove());

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null;
    }

    static DateTime? Ahead(DateTime? end) => end > Now ? end : null;

    /// <summary>Starts a timer, which is made when it is first needed. Without an end nothing happens.</summary>
    bool Count(ref MultiTimer? timer, string name, DateTime? end, Action? onEnd = null)
    {
        if (end == null)
            return false;

        if (timer is not { IsAlive: true })
        {
            timer = Node.Add<MultiTimer>();
            timer.timerName = name;
            timer.OnTimeEnd.Set(onEnd);
        }

        timer.StartTimer(end.Value, isOnce: true);
        return true;
    }

    /// <summary>A request's callback that does nothing once the lobby is gone.</summary>
    Action<bool> Then(Action next, bool onlyOnSuccess = false) => succeeded =>
    {
        if (IsAlive && (succeeded || !onlyOnSuccess))
            next();
    };

    /// <summary>Fetches the shop's goods, starts a timer afresh and renews a mark of the guide.</summary>
    void Restock(Action restart, Func<bool, bool>? checkGuide = null) => WebManager.Instance.RequestProductList(Then(() =>
    {
        restart();
        checkGuide?.Invoke(true);
    }));
}

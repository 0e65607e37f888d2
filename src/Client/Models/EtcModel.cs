/*
 * Holds small pieces of the client's state behind plain properties. The dates and several flags go
 * through a Stored field, read by Value and written by Store under a fixed key. The boost history
 * is a list loaded on first use and written back only by SavePeriodBoostNotiryHistory. Other
 * properties, such as CurrentLobbyWindow, live in memory alone and start afresh with a new model.
 */
using Tolvan;

/// <summary>The small things that belong to no other model, most of them kept on the device: what was seen, and when.</summary>
public sealed class EtcModel
{
    /// <summary>
    /// The keys name what is already saved on devices, so their spelling must stay as it is.
    /// </summary>
    const string BoostHistoryKey = "PeriodBoostNotiryHistory";
    const string BattleStarEventKey = "PrevBattleStarEventScheduleId";

    readonly Stored<DateTime> noticeUpdateTime = Stored.DateText("NoticeUpdateTime", missing: "1999/01/01 00:00:00");
    readonly Stored<DateTime> freeADRewardUpdateTime = Stored.DateText("FreeADRewardUpdateTime");
    readonly Stored<DateTime> specialTabDate = Stored.DateText("checkSpecialTabDate");
    /// <summary>
    /// With nothing stored, these two tabs start at yesterday and so do not pass for seen today.
    /// </summary>
    readonly Stored<DateTime> goodsTabDate = Stored.DateText("IsCheckGoodsTab", Yesterday);
    readonly Stored<DateTime> goldGemTabDate = Stored.DateText("IsCheckGoldGemTab", Yesterday);
    readonly Stored<DateTime> seasonQuestWindow = Stored.DateText("RefreshedSeasonQuestWindow", () => GameConfig.NowTime);
    readonly Stored<DateTime> challengeWindow = Stored.DateText("RefreshedChallengeWindow", () => GameConfig.NowTime);
    readonly Stored<int> battleStarEvent = Stored.Int(BattleStarEventKey, RunningBattleStarEvent);
    readonly Stored<int> notifiedOpenMap = Stored.Int("IsNotifyOpenMap", 0);
    readonly Stored<int> notifiedChallengeMode = Stored.Int("IsNotifyOpenChallengeMode", 0);
    List<PeriodBoost_NotifyHistory>? boostHistory;

    public Signal<bool> OnNewServerNotice { get; } = new();

    public DateTime NoticeUpdateTime { get => noticeUpdateTime.Value; set => noticeUpdateTime.Store(value); }
    public DateTime FreeADRewardUpdateTime { get => freeADRewardUpdateTime.Value; set => freeADRewardUpdateTime.Store(value); }
    public DateTime CheckGoodsTabDate { get => goodsTabDate.Value; set => goodsTabDate.Store(value); }
    public DateTime CheckGoldGemTabDate { get => goldGemTabDate.Value; set => goldGemTabDate.Store(value); }
    public DateTime RefreshedSeasonQuestWindow { get => seasonQuestWindow.Value; set => seasonQuestWindow.Store(value); }
    public DateTime RefreshedChallengeWindow { get => challengeWindow.Value; set => challengeWindow.Store(value); }

    /// <summary>The last battle-star event whose end was announced.</summary>
    public int PrevBattleStarEventScheduleId { get => battleStarEvent.Value; set => battleStarEvent.Store(value); }

    /// <summary>
    /// Kept as a number: 0 is false and anything else true.
    /// </summary>
    public bool IsNotifyOpenMap { get => notifiedOpenMap.Value != 0; set => notifiedOpenMap.Store(value ? 1 : 0); }

    public bool IsNotifyOpenChallengeMode
    {
        get => notifiedChallengeMode.Value != 0;
        set => notifiedChallengeMode.Store(value ? 1 : 0);
    }

    /// <summary>True while the shop's special tab has not been seen today; writing true notes that it has.</summary>
    public bool IsCheckSpecialTabDate
    {
        // Only the calendar day counts: after a visit at 23:50 this is true again at midnight.
        get => specialTabDate.Value.Date < GameConfig.NowTime.Date;
        set
        {
            // Writing false does nothing, and a second visit on the same day is not stored again.
            if (value && specialTabDate.Value.Date != GameConfig.NowTime.Date)
                specialTabDate.Store(GameConfig.NowTime);
        }
    }

    public bool IsNewNotice
    {
        get;
        set
        {
            // Listeners hear of changes only, and the value is set before the signal so that they
            // can read it here.
            if (field == value)
                return;

            field = value;
            OnNewServerNotice.Raise(value);
        }
    }

    public List<PeriodBoost_NotifyHistory> PeriodBoostNotiryHistory => boostHistory ?? LoadPeriodBoostNotiryHistory();

    public List<ContentsOpenInfo>? ContentsOpenInfos { get; set; }

    /// <summary>The page to open again when the player comes back to the lobby.</summary>
    public eLobbyFrameWindow CurrentLobbyWindow { get; set; }

    public Dictionary<ushort, LinkedList<ChattingLog>>? PrevLobbyChatLogs { get; set; }

    /// <summary>An awakening has succeeded, and its special offer has not been shown yet.</summary>
    public bool IsSuccessAwakening { get; set; }

    /// <summary>
    /// Reads the list anew even when one is held, so entries added since the last save are dropped.
    /// </summary>
    public List<PeriodBoost_NotifyHistory> LoadPeriodBoostNotiryHistory() =>
        boostHistory = StoredObject.ReadList<PeriodBoost_NotifyHistory>(BoostHistoryKey);

    /// <summary>
    /// Goes through the property, so a history not yet loaded is read first and not overwritten
    /// with null.
    /// </summary>
    public void SavePeriodBoostNotiryHistory() => Utils.Save(BoostHistoryKey, PeriodBoostNotiryHistory);

    public bool IsOpenContents(eContentsOpenType type)
    {
        var now = GameConfig.NowTime;
        // Both ends belong to the window: one that ends at 12:00:00 is open at that instant.
        // Without a list nothing is open.
        return ContentsOpenInfos?.Exists(window => window.Type == type && window.StartTime <= now && now <= window.EndTime) == true;
    }

    static DateTime Yesterday() => GameConfig.NowTime.Date.AddDays(-1);

    /// <summary>
    /// Needs the player model to exist; only its event may be missing, which gives 0.
    /// </summary>
    static int RunningBattleStarEvent() => ModelCenter.Player.BattleStarEventInfo?.ScheduleId ?? 0;

    /// <summary>A period boost that has been announced.</summary>
    public sealed class PeriodBoost_NotifyHistory
    {
        public ePeriodBoostType type;
        public DateTime endTime;
    }
}

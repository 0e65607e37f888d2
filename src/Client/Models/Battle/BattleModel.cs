using Brimzel.Design;
using Tolvan;
using TolvanBattle;

/// <summary>The way into a battle and out of it: the room, the battle being played, its scores and what it has earned.</summary>
public sealed partial class BattleModel
{
    const string KEY_PREBATTLEDATA = "PreBattleData";

    /// <summary>The events that put their coins into battles; the first that runs counts.</summary>
    static readonly eEventContentChangeType[] BattleEvents =
        [eEventContentChangeType.EventPage, eEventContentChangeType.GachaBoardEvent, eEventContentChangeType.MarbleEventDate];

    PreBattleData? snapshot;

    public BattleMode? BattleModeData { get; private set; }
    public eBattleVariation BattleModeVariation => (eBattleVariation)(BattleModeData?.BattleVariation ?? 0);

    /// <summary>A battle of a private room, which is played for nothing but the fun of it.</summary>
    public bool IsAmongFriends =>
        BattleModeVariation is eBattleVariation.TogetherSinglePlay or eBattleVariation.TogetherTeamPlay;

    /// <summary>The player's very first battle, as long as its map has not been reached.</summary>
    public bool IsFirstTourDue => BattleModeData?.Id == GameConfig.BattleModeId_Tutorial_AncientTemple
        && !ModelCenter.Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple);

    public eBattleMatchType MatchType { get; private set; }
    public eMatchMode MatchMode { get; private set; }

    /// <summary>The player's stake in the weekend mode.</summary>
    public eBettingType eBettingType { get; private set; }

    public List<HeroInfo> CurrentBattleUserInfos { get; } = [];
    public HeroInfo? CurrentBattleMyHeroInfo { get; private set; }
    public bool IsObserverUser { get; set; }
    public int InGameSelDroneId { get; set; }

    public bool IsEvent => CurrentEventContentsData is not null;
    public EventContentsChange? CurrentEventContentsData { get; private set; }
    public EventContentsChange? EventContentsChange_KillEventMonster { get; private set; }
    public bool IsChangeEventMonster { get; private set; }

    /// <summary>Only the monsters that the event names count.</summary>
    public bool IsConditionEventMonster { get; private set; }

    public int MyEventMonsterKillCnt { get; set; }
    public int DailyGetLimit { get; private set; }

    /// <summary>The rounds that a round match has taken.</summary>
    public int CachingRoundCount { get; set; }

    /// <summary>The lobby has yet to show what the last battle earned.</summary>
    public bool isLobbyEffectBattleReward { get; set; } = true;

    public BattleReward? BattleReward
    {
        get;
        set
        {
            field = value;
            if (value is not null)
                isLobbyEffectBattleReward = ShowsGains;
        }
    }

    public BattleEnd? BattleEndProtocol { get; set; }
    public BattleEndObserver? BattleEndObserverProtocol { get; private set; }

    public PreBattleData? PreBattleData
    {
        get
        {
            if (snapshot is null)
                LoadPreBattleData();

            return snapshot;
        }
    }

    static long OwnId => ModelCenter.Player.PlayerId;

    /// <summary>The lobby counts up the gains of every battle but those of the team mode.</summary>
    bool ShowsGains => (BattleModeVariation, MatchType) != (eBattleVariation.TeamMode, eBattleMatchType.TeamDeathMatch);

    /// <summary>Forgets the last battle, but for its scores, the match mode and the running event.</summary>
    public void Clear()
    {
        BattleModeData = null;
        MatchType = eBattleMatchType.None;
        BattleReward = null;
        BattleEndProtocol = null;
        BattleEndObserverProtocol = null;

        CurrentBattleUserInfos.Clear();
        CurrentBattleMyHeroInfo = null;
        InGameSelDroneId = 0;

        EventContentsChange_KillEventMonster = null;
        IsChangeEventMonster = false;
        IsConditionEventMonster = false;
        MyEventMonsterKillCnt = 0;
        DailyGetLimit = 0;
    }

    /// <param name="battleModeId">A negative one keeps the mode.</param>
    public void SetBattleModeData(int battleModeId, eBattleMatchType matchType)
    {
        if (battleModeId >= 0)
            BattleModeData = DesignDataManager.Tables.BattleMode.GetData(battleModeId);

        MatchType = matchType;
    }

    public void SetMatchMode(eMatchMode matchMode) => MatchMode = matchMode;

    public void CheckEventContentsChange(int eventContentsChangeID_KillEventMonster)
    {
        if (IsAmongFriends)
        {
            CurrentEventContentsData = null;
            return;
        }

        var switches = EventContentsChangeData.Instance;
        CurrentEventContentsData ??= BattleEvents.Select(type => switches.GetCurrentDataByType(type))
            .FirstOrDefault(row => row is not null);
        if (eventContentsChangeID_KillEventMonster < 1)
            return;

        EventContentsChange_KillEventMonster = switches.GetData(eventContentsChangeID_KillEventMonster);
        if (EventContentsChange_KillEventMonster is not { Type: (int)eEventContentChangeType.KillEventMonster } hunt)
            return;

        IsChangeEventMonster = true;
        IsConditionEventMonster = hunt.ReferenceValue1 != 0 || hunt.ReferenceValue3 != 0 || hunt.ReferenceValue5 != 0;
        MyEventMonsterKillCnt = 0;
        DailyGetLimit = hunt.ReferenceValue10;
    }

    public void SetWBZBettingType(IEnumerable<HeroInfo> heroInfos) =>
        eBettingType = (eBettingType)(OwnAmong(heroInfos)?.BettingType ?? 0);

    public void SetCurrentBattleHeroInfos(IReadOnlyCollection<HeroInfo> heroInfos)
    {
        CurrentBattleUserInfos.AddRange(heroInfos);
        CurrentBattleMyHeroInfo = OwnAmong(heroInfos);
        IsObserverUser = CurrentBattleMyHeroInfo is null;
        InGameSelDroneId = CurrentBattleMyHeroInfo?.SelDroneId ?? InGameSelDroneId;
    }

    public void SaveBattleReward(BattleReward reward)
    {
        BattleReward = reward;
        SaveBattleScore();
    }

    public void SaveBattleEndObserver(BattleEndObserver end)
    {
        BattleEndObserverProtocol = end;
        SaveBattleScore();
    }

    public void LoadPreBattleData()
    {
        snapshot = StoredObject.Read<PreBattleData>(KEY_PREBATTLEDATA);
        if (snapshot is { playerLv: 0 })
            (snapshot.playerLv, snapshot.playerExp) = (ModelCenter.Player.Level, ModelCenter.Player.Expe);
    }

    /// <summary>Notes the totals before a battle.</summary>
    public void SavePreBattleData() => SaveSnapshot(isShown: !ShowsGains);

    /// <summary>Notes the totals that the lobby has just shown.</summary>
    public void SaveInitializePreBattleData() => SaveSnapshot(isShown: true);

    static HeroInfo? OwnAmong(IEnumerable<HeroInfo> heroes) => heroes.FirstOrDefault(hero => hero.PlayerId == OwnId);

    void SaveSnapshot(bool isShown)
    {
        snapshot = new PreBattleData
        {
            didHomeUpdateUI = isShown,
            playerGold = ModelCenter.Inventory.Gold,
            rirerEnergy1 = ModelCenter.Inventory.Energy1,
            winPoint = ModelCenter.League.BattleStar,
            promotionPoint = ModelCenter.League.PromotionPoint,
            playerLv = ModelCenter.Player.Level,
            playerExp = ModelCenter.Player.Expe,
            battleVeriation = BattleModeVariation,
            league = ModelCenter.League.League,
            leagueState = ModelCenter.League.LeagueTwoInfo?.State,
        };
        Utils.Save(KEY_PREBATTLEDATA, snapshot);
        Settings.Flush();
    }
}

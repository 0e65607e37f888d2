using Tolvan;
using TolvanBattle;
using TolvanGame;

/// <summary>The signed-in player: the account's record and all that is tied to it, but for items, heroes and the shop.</summary>
public sealed partial class PlayerModel
{
    public Signal ChangeNickName { get; } = new();
    public Signal ChangeCountry { get; } = new();
    public Signal ChangeSelPIcon { get; } = new();
    public Signal ChangeSelPIconFrame { get; } = new();
    public Signal ChangeDrone { get; } = new();
    public Signal ChangeEmoticon { get; } = new();
    public Signal ChangeChatAll { get; } = new();
    public Signal ChangeChallengeDailyReplaceTime { get; } = new();

    /// <summary>One of the day's free gifts has been taken.</summary>
    public Signal ChangeFreeRirer { get; } = new();

    /// <summary>False until the server has sent the player's record.</summary>
    public bool HasRecord { get; private set; }

    /// <summary>The server's own record, which is edited in place; all zero before sign-in.</summary>
    public PlayerInfo PlayerInfo { get; private set; } = new();

    /// <summary>The free boxes and the energies; all zero until the server has sent them.</summary>
    public RirerState rirerState
    {
        get;
        set => (field, HasRirerState) = (value, true);
    } = new();

    /// <summary>False while <see cref="rirerState"/> is only the empty one that the server has not yet replaced.</summary>
    public bool HasRirerState { get; private set; }

    /// <summary>The country from which the player connects, not the one on the profile.</summary>
    public string? CountryCode { get; private set; }

    public PlayerAddInfo? PlayerAddInfo { get; private set; }
    public SeasonInfo? SeasonInfo { get; set; }
    public EventChangeMonsterKillRewardInfo EventChangeMonsterKillRewardInfo { get; private set; } = new();
    public EventChangeGetInGameBoxBonusInfo EventChangeGetInGameBoxBonusInfo { get; private set; } = new();
    public EventChangeProductBuyBonusInfo EventChangeProductBuyBonusInfo { get; private set; } = new();
    public EventChangeRankRewardInfo EventChangeRankRewardInfo { get; private set; } = new();

    /// <summary>What is picked in the catalogue; 0 for nothing.</summary>
    public int selectedEquipmentID { get; set; }

    public eBattleSelect lastSelectBattle { get; set; } = eBattleSelect.None;

    public long PlayerId =>
        WebManager.IsLive() && WebManager.Instance.webClient is { } client ? client.Suid : GameConfig.SinglePlayUserSuid;

    public Hero? CurrentHero => ModelCenter.Hero.heros is [var first, ..] ? first : null;

    /// <summary>A copy of the current hero, which the catalogue may dress as it likes.</summary>
    public Hero? DictionaryHero => field ??= CurrentHero is { } hero ? new Hero(Utils.CopyTo(hero.HeroEquipInfo), droneId: 0) : null;

    public RecordData RecordData => field ??= new RecordData();

    /// <summary>Whether a friend may call the player away. Alone in a party they keep nobody waiting, unless they search.</summary>
    public bool IsPossibleInvite =>
        Utils.IsScene(eScene.Lobby) && !LobbyState.IsOccupied && IBattleEntry.Current is not { IsConnected: true }
        && (BattleMatchManager.Instance is not { IsConnected: true }
            || ModelCenter.Battle is { IsMatching: false, TeamRoomEnterA.PlayerMatchInfos: [_] });

    public string? PhotoUrl => PlayerInfo.PhotoUrl;

    public string Nickname
    {
        get => PlayerInfo.Nickname ?? "";
        set => Write(out PlayerInfo.Nickname, value, ChangeNickName);
    }

    public string? Country
    {
        get => PlayerInfo.Country;
        set => WriteIfOther(ref PlayerInfo.Country, value, ChangeCountry);
    }

    public int SelPIcon
    {
        get => PlayerInfo.SelPIcon;
        set => Write(out PlayerInfo.SelPIcon, value, ChangeSelPIcon);
    }

    public int SelPIconFrame
    {
        get => PlayerInfo.SelPIconFrame;
        set => Write(out PlayerInfo.SelPIconFrame, value, ChangeSelPIconFrame);
    }

    public int SelDroneId
    {
        get => PlayerInfo.SelDroneId;
        set
        {
            if (!WriteIfOther(ref PlayerInfo.SelDroneId, value, ChangeDrone))
                return;

            ModelCenter.Guide.CheckDrone(notify: true);
            CurrentHero?.UpdateDrone(value);
        }
    }

    public short SelEmoticonId
    {
        get => PlayerInfo.SelEmoticonId;
        set => WriteIfOther(ref PlayerInfo.SelEmoticonId, value, ChangeEmoticon);
    }

    /// <summary>The megaphone messages left.</summary>
    public ushort ChatAll
    {
        get => PlayerInfo.ChatAll;
        set => Write(out PlayerInfo.ChatAll, value, ChangeChatAll);
    }

    public DateTime ChallengeDailyReplaceTime
    {
        get => PlayerInfo.ChallengeDailyReplaceTime;
        set => Write(out PlayerInfo.ChallengeDailyReplaceTime, value, ChangeChallengeDailyReplaceTime);
    }

    /// <summary>The player's own badge, as others see it.</summary>
    public PlayerIconInfo MakeBadge() => new()
    {
        Nickname = PlayerInfo.Nickname,
        Country = PlayerInfo.Country,
        PhotoUrl = PlayerInfo.PhotoUrl,
        SelPIcon = PlayerInfo.SelPIcon,
        SelPIconFrame = PlayerInfo.SelPIconFrame,
        PreferGearId = PlayerInfo.PreferGearId,
        Lv = PlayerInfo.Lv,
        League = (byte)ModelCenter.League.League,
    };

    /// <summary>Takes over the player's part of the sign-in snapshot, silently: screens open afterwards.</summary>
    public void SetPlayerModel(PlayerInfoRes res)
    {
        HasRecord = res.PlayerInfo is not null;
        PlayerInfo = res.PlayerInfo ?? new();
        CountryCode = res.CountryCode;
        PlayerAddInfo = res.PlayerAddInfo;
        MissionModeInfos = res.MissionModeInfos ?? [];
        MissionModeFinishGroups = res.MissionModeFinishGroupInfos ?? [];
        WeekendBZInfo = res.WeekendBZInfo ?? new();
        AdInfos = res.ADInfos ?? [];
        EmoticonIds = res.EmoticonIds ?? [];
        GachaMileage = res.GachaMileageInfo ?? new();

        var tomorrow = GameConfig.NowTime.Date.AddDays(1);
        EventChangeMonsterKillRewardInfo = res.EventChangeMonsterKillRewardInfo ?? new() { LimitDate = tomorrow };
        EventChangeGetInGameBoxBonusInfo = res.EventChangeGetInGameBoxBonusInfo ?? new() { LimitDate = tomorrow };
        EventChangeRankRewardInfo = res.EventChangeRankRewardInfo ?? new() { LimitDate = tomorrow };
        EventChangeProductBuyBonusInfo = res.EventChangeProductBuyBonusInfo ?? new();

        ModelCenter.CheckIn.InitCheckInInfo();
    }

    public void AddBattleCount(BattleReward? reward)
    {
        var battle = ModelCenter.Battle;
        if (reward is null || (!reward.IsBattleSave && battle.MatchMode != eMatchMode.RankingTwo))
            return;

        if (battle.BattleModeData is null || battle.BattleModeVariation == eBattleVariation.TeamMode)
            return;

        PlayerInfo.BattleCnt++;
        if (battle.BattleModeVariation != eBattleVariation.Arena)
            WeekendChallenges.Count(WeekendBZInfo, reward.BattleRank, GameConfig.NowTime);

        if (reward.BattleRank == 1)
            PlayerInfo.WinCnt++;
    }

    /// <summary>The free boxes opened today. Reading this starts a new day.</summary>
    public int CurrentFreeRirer()
    {
        var today = GameConfig.NowTime.Date;
        if (rirerState.FreeOpenedDate.Date != today)
            (rirerState.FreeOpenedDate, rirerState.FreeOpenedCycle) = (today, 0);

        return rirerState.FreeOpenedCycle;
    }

    static void Write<T>(out T place, T value, Signal changed)
    {
        place = value;
        changed.Raise();
    }

    static bool WriteIfOther<T>(ref T place, T value, Signal changed)
    {
        if (EqualityComparer<T>.Default.Equals(place, value))
            return false;

        Write(out place, value, changed);
        return true;
    }
}

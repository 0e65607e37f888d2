/// <summary>The red dots of the lobby and the lines of its helper: what is new or waits, and what the player has seen.</summary>
public sealed partial class GuideModel
{
    public const string DATA_PATH = "/Guide.data";

    /// <summary>Stands for every marker of a type.</summary>
    public const int All = -1;

    const string DailyProductKey = "CheckDailyProductDate";
    const eNewMap FirstMaps = eNewMap.MapIndex1 | eNewMap.MapIndex2 | eNewMap.MapIndex3 | eNewMap.MapIndex4;

    readonly Stored<DateTime> xCoinShopSeen = Stored.Date("CheckXCoinTPMinTime");
    readonly Stored<DateTime> dailyShopSeen = Stored.Date("CheckInDailyEventShop");
    readonly Stored<DateTime> weeklyShopSeen = Stored.Date("CheckInWeeklyEventShop");
    readonly Stored<DateTime> groupShopSeen = Stored.Date("CheckInGroupPurchaseEventShop");
    readonly Stored<int> mapsSeen = Stored.Int("Guide_NewMap", (int)FirstMaps);
    readonly Stored<int> teamMapsSeen = Stored.Int("Guide_NewTeamMap", 0);

    // Read before any player is known: they may be another's, and are forgotten once that shows.
    GuideFileInfo markers = ReadFile();
    CheckDailyProductDate? dailyProductDate;

    public Signal<(eGuideType Type, int Index)> OnAdd { get; } = new();
    public Signal<(eGuideType Type, int Index)> OnRemove { get; } = new();

    /// <summary>The ids of new equipment and drones, in the order in which they came.</summary>
    public Dictionary<eGuideType, List<int>> GuideDatas => markers.guideDatas;

    public CheckDailyProductDate CheckDailyProductDate => dailyProductDate ?? LoadCheckDailyProductDate();

    // Setting one of these four changes only the memory, until it is saved.
    public DateTime CheckInXCoinTPTime { get => xCoinShopSeen.Value; set => xCoinShopSeen.Value = value; }
    public DateTime CheckInDailyEventShop { get => dailyShopSeen.Value; set => dailyShopSeen.Value = value; }
    public DateTime CheckInWeeklyEventShop { get => weeklyShopSeen.Value; set => weeklyShopSeen.Value = value; }
    public DateTime CheckInGroupPurchaseEventShop { get => groupShopSeen.Value; set => groupShopSeen.Value = value; }

    /// <summary>The maps that the player has seen.</summary>
    public eNewMap NewMap
    {
        get => (eNewMap)mapsSeen.Value;
        set
        {
            mapsSeen.Store((int)value);
            CheckNewMap(notify: true);
        }
    }

    /// <summary>The team maps that the player has seen.</summary>
    public eNewMap NewTeamMap
    {
        get => (eNewMap)teamMapsSeen.Value;
        set
        {
            teamMapsSeen.Store((int)value);
            CheckTeamNewMap(notify: true);
        }
    }

    static string FilePath => Game.DataFolder + DATA_PATH;

    public static void DeleteFile() => StoredObject.DeleteFile(FilePath);

    /// <summary>Reads the markers again. Those of another player than the signed-in one are deleted.</summary>
    public void LoadFile()
    {
        markers = ReadFile();
        if (ModelCenter.Player is not { HasRecord: true, PlayerInfo.PlayerId: var id } || id == markers.playerId)
            return;

        DeleteFile();
        markers = new GuideFileInfo { playerId = id };
    }

    /// <summary>Drops all markers and the helper's lines, for a player who finds those of another.</summary>
    public void Forget()
    {
        DeleteFile();
        LoadFile();
        guideHelperList.Clear();
        SaveGuideHelperList();
    }

    public void SaveFile()
    {
        markers.playerId = ModelCenter.Player.PlayerInfo.PlayerId;
        SafeFile.TryWrite(FilePath, Utils.SerializeObjectToByteArray(markers));
    }

    /// <summary>The markers' own list.</summary>
    public List<int>? GetIndexList(eGuideType guideType) => GuideDatas.GetValueOrDefault(guideType);

    /// <summary>Whether the type has a list of markers, even an empty one.</summary>
    public bool CheckData(eGuideType guideType) => GuideDatas.ContainsKey(guideType);

    public bool CheckData(eGuideType guideType, out int count) => (count = GetIndexList(guideType)?.Count ?? 0) > 0;

    public void AddData(eGuideType guideType, int index)
    {
        var ids = GuideDatas[guideType] = GetIndexList(guideType) ?? [];
        if (ids.Contains(index))
            return;

        OnAdd.Raise((guideType, index));
        ids.Add(index);
        SaveFile();
    }

    public void RemoveData(eGuideType guideType, int index = All)
    {
        if (GetIndexList(guideType) is not { } ids)
            return;

        if (index == All)
            GuideDatas.Remove(guideType);
        else
            ids.Remove(index);

        OnRemove.Raise((guideType, index));
        SaveFile();
    }

    public CheckDailyProductDate LoadCheckDailyProductDate() =>
        dailyProductDate = StoredObject.Read<CheckDailyProductDate>(DailyProductKey) ?? new();

    public void SaveCheckDailyProductDate()
    {
        Utils.Save(DailyProductKey, CheckDailyProductDate);
        CheckDailyProduct(notify: true);
    }

    public void LoadCheckXCoinTPMinTIme() => xCoinShopSeen.Load();

    public void LoadCheckInDailyEventShop() => dailyShopSeen.Load();

    public void LoadCheckInWeeklyEventShop() => weeklyShopSeen.Load();

    public void LoadCheckInGroupPurchaseEventShop() => groupShopSeen.Load();

    public void SaveCheckInXCoinTPTime() => SaveSeen(xCoinShopSeen, CheckXCoinTPProductRefresh);

    public void SaveCheckInDailyEventShop() => SaveSeen(dailyShopSeen, CheckRefreshDailyEventShop);

    public void SaveCheckInWeeklyEventShop() => SaveSeen(weeklyShopSeen, CheckRefreshWeeklyEventShop);

    public void SaveCheckInGroupPurchaseEventShop() => SaveSeen(groupShopSeen, CheckRefreshGroupPurchaseEventShop);

    public bool IsNewMap(eNewMap map) => (NewMap & map) == 0;

    public bool IsNewTeamMap(eNewMap map) => (NewTeamMap & map) == 0;

    static GuideFileInfo ReadFile() =>
        StoredObject.ReadFile(FilePath, Utils.Deserialize<GuideFileInfo>) is { guideDatas: not null } stored ? stored : new();

    static void SaveSeen(Stored<DateTime> seen, Func<bool, bool> check)
    {
        seen.Save();
        check(true);
    }

    /// <summary>What the file holds.</summary>
    public sealed class GuideFileInfo
    {
        public long playerId;
        public Dictionary<eGuideType, List<int>> guideDatas = [];
    }
}

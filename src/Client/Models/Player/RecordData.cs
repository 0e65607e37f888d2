using System.Formats.Nrbf;
using Tolvan;

/// <summary>The player's last battles, kept in a file on the device.</summary>
public sealed class RecordData
{
    public const int MAX_COUNT = 20;
    public const string DATA_PATH = "BattleRecord.data";

    // The names of classes and members below are those of the file's format.
    const string FileClass = "RecordData+BattleRecordFileInfo";
    const string RecordClass = "RecordData+RecordInfo";

    readonly BattleRecordFileInfo history;

    /// <summary>Reads the file. One that belongs to another player is deleted.</summary>
    public RecordData()
    {
        var stored = StoredObject.ReadFile(FilePath, bytes => Nrbf.Read(bytes, ReadHistory));
        if (stored is not null && stored.playerId != ModelCenter.Player.PlayerId)
        {
            StoredObject.DeleteFile(FilePath);
            stored = null;
        }

        history = stored ?? new BattleRecordFileInfo();
    }

    /// <summary>Oldest first.</summary>
    public List<RecordInfo> RecordDataList => history.recordDatas;

    /// <summary>Each server has a history of its own.</summary>
    static string FilePath => Path.Combine(Game.DataFolder, Account.StorePrefix + DATA_PATH);

    /// <summary>Deletes the histories of all servers.</summary>
    public static void DeleteFile() => Array.ForEach(Directory.GetFiles(Game.DataFolder, "*" + DATA_PATH), StoredObject.DeleteFile);

    /// <summary>Makes the record of a battle that starts, or completes it with the battle's outcome.</summary>
    public void ModifyData(long index, sbyte rank = -1, DateTime? date = null, sbyte kill = -1, long getCash = -1,
        List<int>? battleAchievementIdList = null, eBattleVariation battleVariation = default, eMatchMode matchMode = default)
    {
        var record = RecordDataList.Find(record => record.index == index) ?? Begin(index, date ?? GameConfig.NowTime);
        record.rank = rank;
        record.kill = kill;
        record.getCash = getCash;
        record.battleAchievementIdList = battleAchievementIdList;
        record.battleVariation = battleVariation;
        record.matchMode = matchMode;
        Save();
    }

    /// <summary>The weapon used most, and of several the one used last; -1 without records.</summary>
    public int GetPreferGearId()
    {
        Dictionary<int, PreferGearData> weapons = [];
        foreach (var (place, record) in RecordDataList.Index())
            weapons[record.gearId] = new(Priority: place, Count: weapons.GetValueOrDefault(record.gearId).Count + 1);

        return weapons.Count == 0 ? -1 : weapons.MaxBy(weapon => (weapon.Value.Count, weapon.Value.Priority)).Key;
    }

    static NrbfObject Describe(RecordInfo record) => new(RecordClass,
        ("index", record.index),
        ("gearId", record.gearId),
        ("rank", record.rank),
        ("date", record.date),
        ("kill", record.kill),
        ("getCash", record.getCash),
        ("battleAchievementIdList", new NrbfList(null, record.battleAchievementIdList?.ToArray())),
        ("battleVariation", NrbfObject.OfEnum(record.battleVariation)),
        ("matchMode", NrbfObject.OfEnum(record.matchMode)),
        ("awakening", NrbfObject.OfEnum(record.awakening)));

    static BattleRecordFileInfo ReadHistory(ClassRecord root) => new()
    {
        playerId = root.Named(FileClass).GetInt64("playerId"),
        recordDatas = root.GetClassRecord("recordDatas")?.ToList(RecordClass, ReadRecord) ?? [],
    };

    static RecordInfo ReadRecord(ClassRecord stored) => new()
    {
        index = stored.GetInt64("index"),
        gearId = stored.GetInt32("gearId"),
        rank = stored.GetSByte("rank"),
        date = stored.GetDateTime("date"),
        kill = stored.GetSByte("kill"),
        getCash = stored.GetInt64("getCash"),
        battleAchievementIdList = stored.GetClassRecord("battleAchievementIdList")?.ToNumbers(),
        battleVariation = stored.GetEnum<eBattleVariation>("battleVariation"),
        matchMode = stored.GetEnum<eMatchMode>("matchMode"),
        awakening = stored.GetEnum<eEquipmentAwakening>("awakening"),
    };

    void Save()
    {
        history.playerId = ModelCenter.Player.PlayerId;
        var records = new NrbfList(RecordClass, RecordDataList.Select(Describe).ToArray());
        var root = new NrbfObject(FileClass, ("playerId", history.playerId), ("recordDatas", records));
        SafeFile.TryWrite(FilePath, NrbfWriter.Write(root));
    }

    RecordInfo Begin(long index, DateTime date)
    {
        var weapon = ModelCenter.Player.CurrentHero?.EquippedGear;
        var record = new RecordInfo
        {
            index = index,
            date = date,
            gearId = weapon?.Id ?? (int)eBasicEquipment.Weapon,
            awakening = weapon?.Awakening ?? eEquipmentAwakening.None,
        };
        RecordDataList.Add(record);
        RecordDataList.RemoveRange(0, Math.Max(RecordDataList.Count - MAX_COUNT, 0));
        return record;
    }

    /// <summary>What the file holds.</summary>
    public sealed class BattleRecordFileInfo
    {
        public long playerId;
        public List<RecordInfo> recordDatas = [];
    }

    /// <summary>One battle. Its place, kills and gold are -1 until its reward has arrived.</summary>
    public sealed class RecordInfo
    {
        public long index;
        public int gearId;
        public sbyte rank;
        public DateTime date;
        public sbyte kill;

        /// <summary>The gold earned.</summary>
        public long getCash;

        public List<int>? battleAchievementIdList;
        public eBattleVariation battleVariation;
        public eMatchMode matchMode;
        public eEquipmentAwakening awakening;
    }

    /// <summary>How late in the history a weapon was last used, and in how many battles.</summary>
    readonly record struct PreferGearData(int Priority, int Count);
}

using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>Every grant that another table can name.</summary>
public sealed class RewardData : Table<Reward>
{
    /// <summary>The row that describes a kind of goods.</summary>
    public Reward? GetData(eGoodsType type, int referenceId) =>
        Find(reward => reward.Type == (int)type && reward.ReferenceIndex == referenceId);

    public string GetRewardNameKey(Reward? reward) => (eGoodsType?)reward?.Type switch
    {
        eGoodsType.Rirer => Tables.Rirer.GetData(reward!.ReferenceIndex)?.NameKey,
        eGoodsType.Drone => Tables.Drone.GetData(reward!.ReferenceIndex)?.NameKey,
        eGoodsType.PIcon => Tables.PlayerIcon.GetData(reward!.ReferenceIndex)?.NameKey,
        _ => reward?.NameKey,
    } ?? nameof(GameTextTag.None);

    /// <summary>The rewards of a board by day, counted from 1.</summary>
    internal Dictionary<int, Reward?> ByDay(IEnumerable<int> ids) =>
        ids.Index().ToDictionary(day => day.Index + 1, day => GetData(day.Item));
}

/// <summary>Rewards that are given together.</summary>
public sealed class RewardGroupData : Table<RewardGroup>
{
    /// <summary>An id without a row keeps its place, as null.</summary>
    public List<Reward?>? GetRewardList(int rewardGroupID)
    {
        if (GetData(rewardGroupID) is not { } group)
            return null;

        int[] slots = [group.Reward1Id, group.Reward2Id, group.Reward3Id, group.Reward4Id, group.Reward5Id];
        return [.. slots.Where(id => id > 0).Select(Tables.Reward.GetData)];
    }
}

/// <summary>The tickets that are spent on rewards of the player's choice.</summary>
public sealed class SelectableRewardData : Table<SelectableReward>
{
    public List<int>? GetRewardIdList(int id) =>
        GetData(id) is { } ticket ? OptionsOf(ticket).FindAll(option => option != 0) : null;

    static List<int> OptionsOf(SelectableReward row) =>
    [
        row.OptionReward1, row.OptionReward2, row.OptionReward3, row.OptionReward4, row.OptionReward5,
        row.OptionReward6, row.OptionReward7, row.OptionReward8, row.OptionReward9, row.OptionReward10,
        row.OptionReward11, row.OptionReward12, row.OptionReward13, row.OptionReward14, row.OptionReward15,
        row.OptionReward16, row.OptionReward17, row.OptionReward18, row.OptionReward19, row.OptionReward20,
    ];
}

/// <summary>The boxes and training packs.</summary>
public sealed class RirerData : Table<Rirer>
{
    public IReadOnlyList<Rirer>? GetAllDatas() => Datas;
}

/// <summary>The kinds of equipment that a box can hold.</summary>
public sealed class RirerContentsData : Table<RirerContents>
{
    public List<RirerContents> GetContentsDatas(short contentsId) => FindAll(content => content.ContentsId == contentsId);

    /// <summary>Weapon or armour: the row's byte has room only for the ten-thousands of the type.</summary>
    public static eEquipType EquipTypeOf(RirerContents content) => (eEquipType)(content.EquipmentType * (int)eEquipType.Weapon);

    /// <summary>The items of a rarity that a box can hold. Each is as likely as the others.</summary>
    public List<Equipment> ItemsIn(Rirer box, int rarity)
    {
        var kinds = GetContentsDatas(box.ContentsTpid1);
        return [.. Tables.Equipment.Rows.Where(item => item.Available == 1 && item.Rarity == rarity && kinds.Exists(
            kind => kind.EquipmentCategory == item.EquipmentCategory && kind.EquipmentType == item.Id / (int)eEquipType.Weapon))];
    }
}

/// <summary>The steps of the track that buying boxes advances.</summary>
public sealed class GachaMileageData : Table<GachaMileage>;

/// <summary>The bonuses that last for some uses or for a period.</summary>
public sealed class BoostData : Table<Boost>
{
    /// <summary>When a boost of that period ends; the minimum date when the period is unknown.</summary>
    public DateTime EndOfPeriod(eBoostPeriod periodType, short periodId, DateTime weekendEnd) => periodType switch
    {
        eBoostPeriod.Season => Tables.Season.GetData(periodId)?.ScheduledEndTime,
        eBoostPeriod.BattleStarEvent => Tables.BattleStarEventSchedule.GetData(periodId)?.ScheduledRewardTime,
        eBoostPeriod.WBZ => weekendEnd,
        _ => null,
    } ?? DateTime.MinValue;
}

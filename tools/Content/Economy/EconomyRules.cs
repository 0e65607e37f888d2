/*
 * Supplies checks that rule classes call from their own Check methods: whether goods exist,
 * whether columns picked by name refer to rows, whether a reward has a given type, and whether
 * dated rows cover the calendar. The helpers return nothing; each takes the row and field to
 * blame, or the table, and passes them to Fail, Refer or Resource. They keep no state between
 * calls, so their order is free.
 */
using System.Text.RegularExpressions;
using Tolvan;

namespace Content;

/// <summary>The checks that the tables of rewards, products and schedules have in common.</summary>
abstract class EconomyRules : Rules
{
    /// <summary>Goods must be of a known type, more than none, and name a row where their type has a table.</summary>
    protected void ReferToGoods(object row, string field, eGoodsType type, int id, int count)
    {
        // Callers cast a table's number to eGoodsType, and such a cast accepts any number, so
        // IsDefined must reject those that the enum lacks.
        if (type == eGoodsType.None || !Enum.IsDefined(type) || count < 1)
            Fail(row, field, $"{count} of the goods type {type} is nothing that can be given");

        // A type without an arm gives null, and its id is then not looked up. A new type that has
        // a table needs an arm here, or its ids go unchecked.
        Action? referToRow = type switch
        {
            eGoodsType.Equip => () => Refer(row, field, id, Tables.Equipment),
            eGoodsType.Rirer => () => Refer(row, field, id, Tables.Rirer),
            eGoodsType.PIcon => () => Refer(row, field, id, Tables.PlayerIcon),
            eGoodsType.Boost => () => Refer(row, field, id, Tables.Boost),
            eGoodsType.Drone => () => Refer(row, field, id, Tables.Drone),
            eGoodsType.PlayerIconFrame => () => Refer(row, field, id, Tables.PlayerIconFrame),
            eGoodsType.PeriodPackage => () => Refer(row, field, id, Tables.PeriodPackageList),
            eGoodsType.Emoticon => () => Refer(row, field, id, Tables.Emoticon),
            eGoodsType.Skin => () => Refer(row, field, id, Tables.Skin),
            eGoodsType.SkinSet => () => Refer(row, field, id, Tables.SkinSet),
            eGoodsType.SelectableReward => () => Refer(row, field, id, Tables.SelectableReward),
            eGoodsType.EventCoin or eGoodsType.GachaBoardCoin => () => Refer(row, field, id, Tables.EventCoin),
            eGoodsType.EquipCostume => () => Refer(row, field, id, Tables.GearCostume),
            _ => null,
        };
        referToRow?.Invoke();

        // Null means that no numbered picture is expected, as for gold with the id 0. Gold and
        // FreeGold share the pictures numbered after FreeGold.
        if (NumberedPictureOf(type, id) is { } picture)
            Resource(ResourceKind.Sprite, row, field, picture);
    }

    /// <summary>Checks every column whose name matches the pattern.</summary>
    protected void ReferByColumns<TRow, TTarget>(Table<TRow> table, string pattern, Table<TTarget> target, bool mayBeEmpty = false)
        where TRow : class, IRow where TTarget : class, IRow
    {
        // The anchors make the whole name match: DayReward\d takes DayReward1 but neither
        // DayReward15 nor DayReward15Count. The brackets keep both anchors in force for
        // alternatives such as A|B.
        var columns = typeof(TRow).GetProperties().Where(column => Regex.IsMatch(column.Name, $"^({pattern})$")).ToList();
        foreach (var row in table.Rows)
        {
            foreach (var column in columns)
            {
                // Columns that are not int are passed over. With mayBeEmpty, 0 and negative ids
                // count as empty; without it they go to Refer as well.
                if (column.GetValue(row) is int id && (id > 0 || !mayBeEmpty))
                    Refer(row, column.Name, id, target);
            }
        }
    }

    /// <summary>
    /// The type is compared only if the reward exists; a missing one is left to Refer.
    /// </summary>
    protected void RequireRewardOf(object row, string field, int rewardId, eGoodsType type)
    {
        Refer(row, field, rewardId, Tables.Reward);
        if (Tables.Reward.GetData(rewardId) is { } reward && reward.Type != (int)type)
            Fail(row, field, $"the reward {rewardId} must be of the goods type {type}");
    }

    /// <summary>The periods follow each other without a gap from the calendar's first day to its last.</summary>
    protected void RequireUnbroken<TRow>(
        DesignTable table, IEnumerable<TRow> rows, Func<TRow, (DateTime Start, DateTime End)> period) where TRow : class
    {
        // Rows must come in order of time, since they are not sorted here. If covered is 8 May,
        // the next row must start on 8 May exactly: the 9th leaves a gap, the 7th overlaps.
        var covered = Calendar.First;
        foreach (var row in rows)
        {
            var (start, end) = period(row);
            if (start != covered || end <= start)
                Fail(row, "its dates", $"must run from {covered:yyyy-MM-dd HH:mm:ss} to a later time");

            covered = end;
        }

        // The last period may run past the calendar's end. Without rows, covered is still the
        // first day, so an empty schedule fails here.
        if (covered < Calendar.Last)
            Fail(table, $"the schedule ends on {covered:yyyy-MM-dd}, before the calendar does");
    }

    /// <summary>Goods whose picture neither a row nor the code names go by their type and id.</summary>
    static string? NumberedPictureOf(eGoodsType type, int id) => type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => id == 0 ? null : $"Reward_{(int)eGoodsType.FreeGold}_{id}",
        eGoodsType.FreeCash or eGoodsType.Cash => id == 0 ? null : $"Reward_{(int)eGoodsType.FreeCash}_{id}",
        eGoodsType.Equip or eGoodsType.Skin or eGoodsType.SkinSet or eGoodsType.EquipCostume or eGoodsType.Drone
            or eGoodsType.Rirer or eGoodsType.PIcon or eGoodsType.PlayerIconFrame or eGoodsType.Emoticon
            or eGoodsType.SelectableReward or eGoodsType.EventCoin or eGoodsType.GachaBoardCoin or eGoodsType.BattleStarEventPass
            or eGoodsType.AwakeningModuleGear or eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleLegend
            or eGoodsType.AbilityChangeModule or eGoodsType.FreeGachaCoupon or eGoodsType.Paint or eGoodsType.SkinCoupon => null,
        _ => $"Reward_{(int)type}_{id}",
    };
}

/*
 * Keeps a character's buffs in three lists and rebuilds the summed Stat from them whenever they
 * change. Granting goes through Grant, which prolongs a buff already listed or has Begin create
 * it; removal goes through Drop and End. None of these helpers touches Stat, so a public method
 * that changes a list refolds afterwards, or leaves that to its caller, as with refold set to
 * false or DropRelicBuffs. The holder supplies the time and whether it is dead, and hears of each
 * step through its callbacks.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>
/// The live buffs of one character: counts them down by time and by use, and folds them into its <see cref="Stat"/>.
/// </summary>
public sealed partial class BuffBook
{
    readonly DesignTables tables;
    readonly IBuffHolder holder;

    // In the order of folding: where buffs overwrite one modifier, the last one wins.
    readonly List<Buff>[] lists;

    public BuffBook(DesignTables tables, IBuffHolder holder)
    {
        this.tables = tables;
        this.holder = holder;
        // Property initializers run before this body, so the lists exist by now. They are filled
        // and emptied in place and never replaced, which keeps this array valid.
        lists = [RelicBuffs, Buffs, PersonalBuffs];
    }

    /// <summary>Those of the relic last taken, always replaced as a whole.</summary>
    public List<Buff> RelicBuffs { get; } = [];

    /// <summary>Those that the battle server grants.</summary>
    public List<Buff> Buffs { get; } = [];

    /// <summary>Those that follow from the character's own doings, which no message announces.</summary>
    public List<Buff> PersonalBuffs { get; } = [];

    public BuffStat Stat { get; } = new();

    /// <summary>Whether a condition of that type is live, for those that change no modifier.</summary>
    public bool Holds(eConditionType type)
    {
        foreach (var list in lists)
        {
            foreach (var buff in list)
            {
                if (buff.ConditionType == type && buff.IsLive)
                    return true;
            }
        }

        return false;
    }

    public void Add(int id)
    {
        if (RowOf(id) is { } row)
            Add(Buff.Fresh(row, holder.Now));
    }

    /// <summary>
    /// With refold false the buff is only listed: Stat stays as it was, a removing condition
    /// removes nothing, and the caller has to refold.
    /// </summary>
    public void Add(BuffInfo info, bool refold = true)
    {
        if (holder.IsDead || RowOf(info.DataIndex) is not { } row)
            return;

        var buff = Grant(Buffs, row, info);
        if (!refold)
            return;

        // These two act once instead of lasting: they strip one side's buffs and then leave the
        // list themselves. Remove has already refolded by then, and since neither type sets a
        // state or modifier, taking the buff out needs no second fold.
        if (buff.ConditionType is eConditionType.RemoveEvilSideBuff or eConditionType.MarkMiniMap_TargetRemoveBuff)
        {
            Remove(buff.ConditionType == eConditionType.RemoveEvilSideBuff ? eConditionSide.EvilSide : eConditionSide.GoodSide);
            // False when the buff belonged to the side just stripped, in which case Drop has
            // already ended it and a second OnEnded would be wrong.
            if (Buffs.Remove(buff))
                holder.OnEnded(buff, playsOut: true);
        }
        else
        {
            Refold();
        }

        holder.OnBuffsChanged();
    }

    public void AddPersonal(int id)
    {
        if (holder.IsDead || RowOf(id) is not { } row)
            return;

        var buff = Grant(PersonalBuffs, row, Buff.Fresh(row, holder.Now));
        Refold();
        if (!buff.IsIgnoreShowBuffIcon)
            holder.OnBuffsChanged();
    }

    public void ReplaceRelicBuffs(IEnumerable<BuffInfo> infos, bool refold = true)
    {
        DropRelicBuffs();
        foreach (var info in infos)
        {
            if (RowOf(info.DataIndex) is not { } row)
                continue;

            // Begin instead of Grant, as the list was just emptied; two infos with the same id
            // therefore make two entries.
            Begin(RelicBuffs, row, info);
            if (refold)
                holder.OnGranted(row);
        }

        if (!refold)
            return;

        if (RelicBuffs.Exists(static buff => buff.ConditionType == eConditionType.DetectHide_DetectWall_RemoveDebuff))
            Remove(eConditionSide.EvilSide);
        else
            Refold();
    }

    public void DropRelicBuffs() => DropAll(RelicBuffs);

    public void Remove(eConditionSide side)
    {
        foreach (var list in lists)
        {
            // Backwards, because Drop shifts the later entries down and a forward loop would skip
            // one.
            for (var i = list.Count - 1; i >= 0; i--)
            {
                if (list[i].ConditionData.Side == (int)side)
                    Drop(list, i);
            }
        }

        if (side == eConditionSide.EvilSide && Stacks.Count > 0)
        {
            Stacks.Clear();
            holder.OnStacksChanged();
        }

        RefoldAndTell();
    }

    public void Clear()
    {
        foreach (var list in lists)
            DropAll(list);

        Stacks.Clear();
        RefoldAndTell();
    }

    /// <summary>Takes over the buffs of a snapshot.</summary>
    public void Restore(IEnumerable<BuffInfo>? buffs, IEnumerable<BuffInfo>? relicBuffs)
    {
        foreach (var info in buffs ?? [])
            Add(info, refold: false);

        // A single fold follows at the end, so the holder compares its states before the snapshot
        // with those after it, not with half-restored ones in between.
        ReplaceRelicBuffs(relicBuffs ?? [], refold: false);
        Refold();
    }

    public void Refold()
    {
        // Init turns the current states into the previous ones, so what is new can be asked only
        // until the next fold. Folding twice in a row makes a state that just appeared look old,
        // hence one Refold per change.
        Stat.Init();
        foreach (var list in lists)
        {
            foreach (var buff in list)
            {
                if (buff.IsLive)
                    Fold(buff);
            }
        }

        holder.OnRefolded();
    }

    /// <summary>
    /// Adds on top of the present Stat without resetting it, so folding a listed buff twice counts
    /// it twice.
    /// </summary>
    public void Fold(Buff buff) => Stat.Add(buff.ConditionData, chilledSpeed: holder.HeroStats?.FrostbiteFixMoveSpeedSub ?? 0);

    Buff Grant(List<Buff> list, ConditionEffect row, BuffInfo info)
    {
        var index = IndexOf(list, row.Id);
        var buff = index < 0 ? Begin(list, row, info) : list[index];
        if (index >= 0)
        {
            // A repeated grant never adds a second entry. The expiry comes from the new info, but
            // the count comes from the row.
            buff.UpdateExprieTime(info.ExpireTime, holder.Now);
            buff.UpdateCount((sbyte)row.DurationCount);
            holder.OnProlonged(buff);
        }

        holder.OnGranted(row);
        return buff;
    }

    Buff Begin(List<Buff> list, ConditionEffect row, BuffInfo info)
    {
        var buff = new Buff(row, info, holder.Now);
        list.Add(buff);
        holder.OnBegun(buff);
        return buff;
    }

    void End(Buff buff)
    {
        buff.Clear();
        holder.OnEnded(buff, playsOut: false);
    }

    void Drop(List<Buff> list, int index)
    {
        var buff = list[index];
        list.RemoveAt(index);
        End(buff);
    }

    void DropAll(List<Buff> list)
    {
        while (list.Count > 0)
            Drop(list, list.Count - 1);
    }

    void RefoldAndTell()
    {
        Refold();
        holder.OnBuffsChanged();
    }

    ConditionEffect? RowOf(int id)
    {
        // Looks the id up and reports an unknown one to the holder; callers then skip the buff.
        var row = tables.ConditionEffect.GetData(id);
        if (row is null)
            holder.OnUnknownBuff(id);

        return row;
    }

    static int IndexOf(List<Buff> list, int id)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].ConditionData.Id == id)
                return i;
        }

        return -1;
    }
}

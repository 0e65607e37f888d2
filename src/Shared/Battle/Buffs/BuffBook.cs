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
        lists = [RelicBuffs, Buffs, PersonalBuffs];
    }

    /// <summary>Those of the relic last taken, always replaced as a whole.</summary>
    public List<Buff> RelicBuffs { get; } = [];

    /// <summary>Those that the battle server grants.</summary>
    public List<Buff> Buffs { get; } = [];

    /// <summary>Those that follow from the character's own doings, which no message announces.</summary>
    public List<Buff> PersonalBuffs { get; } = [];

    public BuffStat Stat { get; } = new();

    public void Add(int id)
    {
        if (RowOf(id) is { } row)
            Add(Buff.Fresh(row, holder.Now));
    }

    public void Add(BuffInfo info, bool refold = true)
    {
        if (holder.IsDead || RowOf(info.DataIndex) is not { } row)
            return;

        var buff = Grant(Buffs, row, info);
        if (!refold)
            return;

        if (buff.ConditionType is eConditionType.RemoveEvilSideBuff or eConditionType.MarkMiniMap_TargetRemoveBuff)
        {
            Remove(buff.ConditionType == eConditionType.RemoveEvilSideBuff ? eConditionSide.EvilSide : eConditionSide.GoodSide);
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

        ReplaceRelicBuffs(relicBuffs ?? [], refold: false);
        Refold();
    }

    public void Refold()
    {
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

    public void Fold(Buff buff) => Stat.Add(buff.ConditionData, chilledSpeed: holder.HeroStats?.FrostbiteFixMoveSpeedSub ?? 0);

    /// <summary>
    /// Ends what has run out, and keeps the buffs of low hit points and the stacks up to date. Called every frame or step.
    /// </summary>
    public void Update()
    {
        var changed = Expire(RelicBuffs) | Expire(Buffs);

        if (holder.HeroStats is { } stats)
        {
            if (stats.MinHpAttackRate > 0)
            {
                var threshold = tables.Factors.ArmorAbilityType25HpCondition;
                changed |= KeepWhileLow(GameConstants.MinHpAttackDamageRateID, eAbnormal.MinHpAttackDamageRate, threshold);
            }

            if (stats.BloodSuckRate > 0)
                changed |= KeepWhileLow(GameConstants.BloodSuckBuffID, eAbnormal.MinHpBloodSuck, stats.BloodSuckHp);
        }

        if (changed | Expire(PersonalBuffs))
            RefoldAndTell();

        UpdateStacks();
    }

    /// <summary>Uses up or ends the buffs that an action of the character bears on.</summary>
    public void Spend(eBuffUpdateAction action)
    {
        var changed = false;
        foreach (var list in lists)
        {
            for (var i = list.Count - 1; i >= 0; i--)
                changed |= list[i].IsLive && Spend(action, list, i);
        }

        if (changed)
            RefoldAndTell();
    }

    bool Spend(eBuffUpdateAction action, List<Buff> list, int index)
    {
        var buff = list[index];
        if (IsEndedBy(action, buff.ConditionType, list))
        {
            Drop(list, index);
            return true;
        }

        if (!IsUsedBy(action, buff.ConditionType, list))
            return false;

        buff.UseCount();
        if (buff.IsLive)
            return true;

        // A relic's spent attack buff keeps its place until the next relic.
        if (list == RelicBuffs && action == eBuffUpdateAction.AttackSuccess)
            End(buff);
        else
            Drop(list, index);

        return true;
    }

    bool IsEndedBy(eBuffUpdateAction action, eConditionType type, List<Buff> list)
    {
        var reveals = action is not (eBuffUpdateAction.AttackSuccess or eBuffUpdateAction.HideInBush);

        return type switch
        {
            eConditionType.AttackExpire_Invisible_MoveSpeed => reveals && list != PersonalBuffs,
            eConditionType.Cloaking => reveals && list == Buffs,
            eConditionType.AttackSuccessShowInBush => action == eBuffUpdateAction.HideInBush && list == PersonalBuffs,
            _ => false,
        };
    }

    bool IsUsedBy(eBuffUpdateAction action, eConditionType type, List<Buff> list) => list != PersonalBuffs && type switch
    {
        eConditionType.DefenceDamage or eConditionType.DefenceDamage_FillSpecialSkill => action == eBuffUpdateAction.Damage,
        eConditionType.AttackPower or eConditionType.AttackPower_FillSpecialSkill => action == eBuffUpdateAction.AttackSuccess,
        eConditionType.HalberdLegendSkillTransform => action == eBuffUpdateAction.HalberdLegendSkillShieldDamage && list == Buffs,
        _ => false,
    };

    /// <returns>Whether a buff was dropped, which the stat does not show yet.</returns>
    bool KeepWhileLow(int id, eAbnormal state, float threshold)
    {
        if (holder.HitPoint <= threshold)
        {
            if (Stat.IsNotExisteAbnormal(state))
                AddPersonal(id);

            return false;
        }

        var index = IndexOf(PersonalBuffs, id);
        if (index >= 0)
            Drop(PersonalBuffs, index);

        return index >= 0;
    }

    bool Expire(List<Buff> list)
    {
        var changed = false;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list == RelicBuffs && !list[i].IsLive)
                continue;

            list[i].Update(holder.Now);
            if (list[i].IsLive)
                continue;

            Drop(list, i);
            changed = true;
        }

        return changed;
    }

    Buff Grant(List<Buff> list, ConditionEffect row, BuffInfo info)
    {
        var index = IndexOf(list, row.Id);
        var buff = index < 0 ? Begin(list, row, info) : list[index];
        if (index >= 0)
        {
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

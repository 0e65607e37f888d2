/*
 * Counts, for each condition type, the hits that lead up to that condition taking hold. SetStack
 * writes a finished total and AddToStack counts up from the present one; both go through Stack,
 * which creates or refreshes the entry, and both then tell the holder. UpdateStacks lets entries
 * lapse by time, and a lapsed one keeps its place with a count of 0 until the next hit revives it.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared;

public sealed partial class BuffBook
{
    public Dictionary<eConditionType, GearBuffStack> Stacks { get; } = [];

    public int StackCount(ConditionEffect row) => Stacks.GetValueOrDefault((eConditionType)row.ConditionType)?.Count ?? 0;

    public void SetStack(ConditionEffect row, int count)
    {
        if (holder.IsDead)
            return;

        var type = (eConditionType)row.ConditionType;
        // A known stack goes at 0 or on reaching the row's limit, while a new one is kept at any
        // count above 0. With a limit of 3, a count of 3 removes an existing stack but is stored
        // where there was none.
        var stays = Stacks.ContainsKey(type) ? count != 0 && count < row.StackCount : count > 0;
        if (stays)
            Stack(row, count, holder.Now);
        else
            Stacks.Remove(type);

        holder.OnStacksChanged();
    }

    /// <returns>Whether that filled the stack, which then starts again.</returns>
    public bool AddToStack(ConditionEffect row, int count)
    {
        if (holder.IsDead)
            return false;

        var isFull = Stack(row, StackCount(row) + count, holder.Now).IsMax;
        if (isFull)
            Stacks.Remove((eConditionType)row.ConditionType);

        holder.OnStacksChanged();
        return isFull;
    }

    /// <summary>Takes over the stacks of a snapshot, which names them by condition type.</summary>
    public void RestoreStacks(Dictionary<byte, GearBuffStackInfo>? infos)
    {
        if (infos is null)
            return;

        Stacks.Clear();
        foreach (var (type, info) in infos)
        {
            // Keeps the snapshot's own time, so the waiting already done counts towards the lapse.
            if (tables.ConditionEffect.GetData((eConditionType)type) is { } row)
                Stack(row, info.Cnt, info.DoTime);
        }
    }

    GearBuffStack Stack(ConditionEffect row, int count, DateTime time)
    {
        var type = (eConditionType)row.ConditionType;
        if (!Stacks.TryGetValue(type, out var stack))
            Stacks[type] = stack = new GearBuffStack(row.StackCount);

        stack.Count = count;
        stack.SetLastAddedTime(time);
        return stack;
    }

    void UpdateStacks()
    {
        var anyLapsed = false;
        foreach (var stack in Stacks.Values)
        {
            stack.UpdateTime(holder.Now, tables.Factors.WaittimeConditionStackInitialization);
            anyLapsed |= !stack.IsLIve;
        }

        // In every frame, since a lapsed stack stays until the next hit.
        if (anyLapsed)
            holder.OnStacksChanged();
    }
}

using Brimzel.Design;
using Tolvan;

/// <summary>One condition on a character, good or bad, that ends with its time, with its uses or when it is removed.</summary>
public sealed class Buff
{
    public Buff(ConditionEffect row, BuffInfo info, DateTime now)
    {
        ConditionData = row;
        UpdateExprieTime(info.ExpireTime, now);
        UpdateCount(info.Count);
    }

    public ConditionEffect ConditionData { get; private set; }
    public eConditionType ConditionType => (eConditionType)ConditionData.ConditionType;

    /// <summary>The uses that are left.</summary>
    public int Count { get; private set; }

    /// <summary>How much is used up, from 0 to 1.</summary>
    public float FillAmount { get; private set; }

    public DateTime ExpireTime { get; private set; }

    /// <summary>In seconds, as of the last update.</summary>
    public double RemainTime { get; private set; }

    public bool IsTimed => ConditionData.DurationTime > 0;
    public bool IsCounted => ConditionData.DurationCount > 0;
    public bool IsLive => !(IsTimed && RemainTime < 0) && !(IsCounted && Count < 1);
    public bool IsIgnoreShowBuffIcon => ConditionData.IconName is "none" or "";

    /// <summary>The record of a buff that begins now.</summary>
    public static BuffInfo Fresh(ConditionEffect row, DateTime now) =>
        new() { DataIndex = row.Id, ExpireTime = now.AddSeconds(row.DurationTime), Count = (sbyte)row.DurationCount };

    public BuffInfo ToRecord() => new() { DataIndex = ConditionData.Id, ExpireTime = ExpireTime, Count = (sbyte)Count };

    /// <summary>Begins anew as the buff of that row, with all its time and uses.</summary>
    public void Reset(ConditionEffect row, DateTime now)
    {
        Clear();
        ConditionData = row;
        UpdateExprieTime(now.AddSeconds(row.DurationTime), now);
        UpdateCount((sbyte)row.DurationCount);
    }

    public void UpdateExprieTime(DateTime expireTime, DateTime now)
    {
        if (!IsTimed)
            return;

        ExpireTime = expireTime;
        RemainTime = (expireTime - now).TotalSeconds;
    }

    public void UpdateCount(sbyte count)
    {
        if (!IsCounted)
            return;

        Count = count;
        SetFillAmount();
    }

    public void Update(DateTime now)
    {
        if (!IsTimed)
            return;

        RemainTime = (ExpireTime - now).TotalSeconds;
        SetFillAmount();
    }

    public void UseCount()
    {
        Count--;
        SetFillAmount();
    }

    public void Clear() => (Count, RemainTime) = (0, 0);

    void SetFillAmount()
    {
        if (IsTimed)
            FillAmount = 1 - (float)RemainTime / ConditionData.DurationTime;
        else
            FillAmount = IsCounted ? 1 - Count / (float)ConditionData.DurationCount : 1;
    }
}

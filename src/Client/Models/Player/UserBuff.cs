using Tolvan;

/// <summary>The kinds of advantage that the lobby lists.</summary>
public enum eUserBuffType
{
    None = 0,
    Boost = 1,
    PeriodPackage = 2,
    PeriodBoost = 3,
}

/// <summary>A boost, period boost or period package as the lobby lists it, and whether the player has seen it.</summary>
public sealed class UserBuff
{
    public eUserBuffType buffType;

    /// <summary>The row of the boost or of the package.</summary>
    public int id = -1;

    /// <summary>The purchase of a package.</summary>
    public long idx = -1;

    /// <summary>The most uses that a boost has had.</summary>
    public int count = -1;

    public bool isNew = true;
    public DateTime EndTime;
    public byte BoostType;
    public float Rate;
    public int Amount;
    public int LimitAmount;
    public int GetAmount;

    public UserBuff(eUserBuffType buffType, int id, long idx, int count) =>
        (this.buffType, this.id, this.idx, this.count) = (buffType, id, idx, count);

    public UserBuff(PeriodBoostInfo boost)
    {
        buffType = eUserBuffType.PeriodBoost;
        CopyFrom(boost);
    }

    /// <summary>What tells this entry from the others of its kind.</summary>
    internal long Key => buffType switch
    {
        eUserBuffType.Boost => id,
        eUserBuffType.PeriodPackage => idx,
        _ => BoostType,
    };

    internal void CopyFrom(PeriodBoostInfo boost)
    {
        EndTime = boost.EndTime;
        BoostType = boost.BoostType;
        Rate = boost.Rate;
        Amount = boost.Amount;
        LimitAmount = boost.LimitAmount;
        GetAmount = boost.GetAmount;
    }
}

using Brimzel.Design;
using Shared;

/// <summary>The pictures that stand beside a player's name.</summary>
public sealed class PlayerIconData : Table<PlayerIcon>
{
    public List<PlayerIcon> GetValidData(params int[]? exceptId) =>
        FindAll(icon => icon.Available == 1 && exceptId?.Contains(icon.Id) != true);
}

/// <summary>The frames around player icons.</summary>
public sealed class PlayerIconFrameData : Table<PlayerIconFrame>
{
    public List<PlayerIconFrame> GetValidData() => FindAll(frame => frame.Available == 1);
}

/// <summary>The sets of four faces that a hero can show.</summary>
public sealed class EmoticonData : Table<Emoticon>
{
    public List<Emoticon> GetAll() => FindAll(emoticon => emoticon.Available == 1);
}

/// <summary>The player levels, with their experience and rewards.</summary>
public sealed class UserLevelData : Table<UserLevel>
{
    List<UserLevel>? existRewardData;

    /// <summary>The steps of the reward track: level 1 and every level with a reward.</summary>
    public IReadOnlyList<UserLevel>? GetExistRewardList() =>
        IsLoaded() ? existRewardData ??= FindAll(row => row.RewardId > 0 || row.Level == 1) : null;

    public int GetMaxRewardLevel() => FindLast(row => row.RewardId > 0)?.Level ?? 0;

    public int GetNeedExpMax(int level) => Find(row => row.Level == level)?.RequireExpforNextLevel ?? 0;

    /// <summary>How far that experience reaches to the next level; the last level needs none, and its bar is empty.</summary>
    public float ShareOf(int level, int exp) => GetNeedExpMax(level) is > 0 and var need ? Math.Clamp(exp / (float)need, 0, 1) : 0;

    /// <summary>The experience that it takes to get from the first level to this one.</summary>
    public int CurrentLevelCumulativeExp(int level) =>
        Rows.TakeWhile(row => row.Level < level).Sum(row => row.RequireExpforNextLevel);

    public int CurrentCumulativeExp(int level, int exp) => exp + CurrentLevelCumulativeExp(level);

    public int CanRewardTotalExp() => GetExistRewardList()?.SkipLast(1).Sum(row => row.RequireExpforNextLevel) ?? 0;

    public UserLevel? GetMaxLevelData() => Rows.LastOrDefault();

    public override void Clear()
    {
        base.Clear();
        existRewardData = null;
    }
}

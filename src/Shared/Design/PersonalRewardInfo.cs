using Brimzel.Design;

/// <summary>A day of the personal board together with its rewards.</summary>
public sealed class PersonalRewardInfo(PersonalCheckIn? day, RewardData rewards)
{
    public readonly PersonalCheckIn? personalCheckIn = day;
    public readonly Reward? rewardData = day is null ? null : rewards.GetData(day.RewardId);
    public readonly Reward? bonusRewardData = day is null ? null : rewards.GetData(day.BonusRewardId);
}

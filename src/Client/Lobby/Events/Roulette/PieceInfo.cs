using Brimzel.Design;

/// <summary>A piece of a wheel.</summary>
/// <param name="rewardData">What it holds; none shows a question mark, on which the wheel never stops.</param>
/// <param name="referenceValue">The amount that it shows; -1 shows none.</param>
/// <param name="rewardState">Its colour. Rare and epic pieces are twice as wide.</param>
public readonly record struct PieceInfo(Reward? rewardData, int referenceValue, eRouletteRewardState rewardState)
{
    const int OwnAmount = -1;

    public static PieceInfo Covered => new(null, OwnAmount, eRouletteRewardState.None);

    public bool IsSpecial => rewardState is eRouletteRewardState.Rare or eRouletteRewardState.Epic;

    /// <summary>How many units of the wheel's circle it takes.</summary>
    public int Units => IsSpecial ? 2 : 1;

    /// <param name="amount">As the table has it: -1 stands for the reward's own.</param>
    public static PieceInfo Of(Reward reward, int amount, int state) =>
        new(reward, amount == OwnAmount ? reward.RewardMin : amount, (eRouletteRewardState)state);
}

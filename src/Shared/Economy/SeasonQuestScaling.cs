using Brimzel.Design;

namespace Shared;

/// <summary>How the goals and the experience of a season quest grow with every completed round.</summary>
public static class SeasonQuestScaling
{
    const byte Add = 1;
    const byte Multiply = 2;
    const byte Subtract = 3;

    public static int Goal(SeasonQuest quest, int rounds) =>
        Scale(quest.Count, quest.CountOperation, quest.CountOperationValue, quest.CountOperationMaxLevel, rounds);

    public static int Reference(SeasonQuest quest, int rounds) => Scale(quest.ReferenceValue,
        quest.ReferenceValueOperation, quest.ReferenceValueOperationValue, quest.ReferenceValueOperationMaxLevel, rounds);

    public static int Experience(SeasonQuest quest, int rounds) =>
        Scale(quest.RewardExp, quest.RewardExpOperation, quest.RewardExpOperationValue, 0, rounds);

    /// <summary>The gems that complete a quest early. The single-precision steps are part of the price.</summary>
    public static int SkipPrice(SeasonQuest quest, FactorREF factors, int rounds)
    {
        float price = quest.SkipCost;
        for (var round = 0; round < rounds; round++)
            price *= factors.SeasonquestSkipIncreaserate;

        return (int)MathF.Round(price);
    }

    /// <summary>Applies the operation once a round. A result below 1 gives way to the plain value.</summary>
    /// <param name="maxRounds">The most rounds that count; 0 for all.</param>
    public static int Scale(int value, byte operation, int operand, short maxRounds, int rounds)
    {
        var times = Math.Max(maxRounds == 0 ? rounds : Math.Min(maxRounds, rounds), 0);
        var scaled = operation switch
        {
            Add => value + operand * times,
            Multiply => Enumerable.Repeat(operand, times).Aggregate(value, (product, factor) => product * factor),
            Subtract => value - operand * times,
            _ => value,
        };
        return scaled < 1 ? value : scaled;
    }
}

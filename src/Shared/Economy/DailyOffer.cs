using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>The purchases that one of the day's offers allows, each with a price and an amount of its own.</summary>
public static class DailyOffer
{
    public const int Purchases = 3;

    /// <summary>What the next purchase costs and brings when so many have been made; after the last one, what that did.</summary>
    public static (eProductPayMoneyType Money, int Price, int Points) NextStep(ProductDailyCondition steps, int made)
    {
        var (money, price, points) = made switch
        {
            0 => (steps.Step1MoneyType, steps.Step1Cost, steps.Step1Quantity),
            1 => (steps.Step2MoneyType, steps.Step2Cost, steps.Step2Quantity),
            _ => (steps.Step3MoneyType, steps.Step3Cost, steps.Step3Quantity),
        };
        return ((eProductPayMoneyType)money, price, points);
    }
}

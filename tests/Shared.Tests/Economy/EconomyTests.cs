/*
 * Checks the rules of paying, quest goals, sale cycles and the state of a product in the shop. The
 * shop tests build a ProductList row with Product, put the player's side in a ProductListRes, and
 * get a SaleState through StateOf. CountPurchase changes that ProductListRes in place, so the
 * order of purchase and query matters. The time is passed in, which keeps the results independent
 * of the clock.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Shared.Tests;

public sealed class EconomyTests
{
    static readonly DateTime First = new(2024, 1, 1);
    static readonly DateTime Now = new(2024, 1, 31, 10, 0, 0);

    /// <summary>
    /// With 100 paid and 50 free, 120 takes all the paid money and 20 of the free, leaving 30. A
    /// cost of 151 exceeds the total of 150 and, like a negative one, is refused with both balances
    /// untouched.
    /// </summary>
    [Theory]
    [InlineData(0, true, 100, 50)]
    [InlineData(100, true, 0, 50)]
    [InlineData(120, true, 0, 30)]
    [InlineData(151, false, 100, 50)]
    [InlineData(-1, false, 100, 50)]
    public void ThePaidBalanceIsSpentFirst(int amount, bool isPaid, int paidLeft, int freeLeft)
    {
        var (paid, free) = (100, 50);
        // Tuple elements are evaluated from left to right, so paid and free are read after TryPay
        // has changed them.
        Assert.Equal((isPaid, paidLeft, freeLeft), (Wallet.TryPay(ref paid, ref free, amount), paid, free));
    }

    /// <summary>
    /// Operation 1 adds the operand per round: 30 + 10 * 2 = 50, and five rounds count as the
    /// maximum of three, giving 60. Operation 2 multiplies per round: 30 * 2 * 2 * 2 = 240, where a
    /// maximum of 0 sets no cap. Operation 3 subtracts, but three rounds would reach 0, so the goal
    /// stays 30, as it does for the unknown operation 9.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 3, 0, 30)]
    [InlineData(1, 10, 3, 2, 50)]
    [InlineData(1, 10, 3, 5, 60)]
    [InlineData(2, 2, 0, 3, 240)]
    [InlineData(3, 10, 0, 2, 10)]
    [InlineData(3, 10, 0, 3, 30)]
    [InlineData(9, 10, 0, 3, 30)]
    public void SeasonQuestsGrowWithTheRounds(byte operation, int operand, short maxRounds, int rounds, int goal) =>
        Assert.Equal(goal, SeasonQuestScaling.Scale(30, operation, operand, maxRounds, rounds));

    [Fact]
    public void CyclesCountFromTheStartOfTheSale()
    {
        var weekly = new ProductList { SaleStartDate = First, SaleCycle = 7, SalePeriod = 2 };
        var monthly = new ProductList { SaleType = (byte)eProductSaleType.MonthlyCycle };

        // Thirty whole days hold four cycles of seven, so the current one starts on 29 January;
        // its two-day period ends on the 31st.
        Assert.Equal((new(2024, 1, 29), new DateTime(2024, 1, 31)), (SaleCycles.Start(weekly, Now), SaleCycles.End(weekly, Now)));
        Assert.Equal(First.AddDays(7), SaleCycles.EndInWeeklyShop(weekly, First));
        // In the weekly shop the end is that of the seven-day cycle, not of the two-day period.
        Assert.Equal(First.AddDays(7), SaleCycles.EndInWeeklyShop(weekly, First.AddDays(1.5)));
        Assert.Equal(new DateTime(2024, 2, 1), SaleCycles.End(monthly, Now));
    }

    /// <summary>
    /// With SoldoutState None, a reached cycle limit hides a Special product but not a Goods one,
    /// and a reached total limit leaves it listed. ShowSoldOut and HideSoldOut override this.
    /// </summary>
    [Theory]
    [InlineData(eShopCategory.Special, eSoldoutState.None, 1, 0, false)]
    [InlineData(eShopCategory.Goods, eSoldoutState.None, 1, 0, true)]
    [InlineData(eShopCategory.Special, eSoldoutState.ShowSoldOut, 1, 0, true)]
    [InlineData(eShopCategory.Goods, eSoldoutState.HideSoldOut, 1, 0, false)]
    [InlineData(eShopCategory.Special, eSoldoutState.None, 0, 1, true)]
    [InlineData(eShopCategory.Special, eSoldoutState.HideSoldOut, 0, 1, false)]
    public void AReachedLimitSellsOutAndTheRowSaysWhetherThatHides(
        eShopCategory category, eSoldoutState hiding, byte inCycle, int inAll, bool staysListed)
    {
        var product = Product();
        (product.ShopCategory, product.SoldoutState) = ((byte)category, (byte)hiding);
        (product.UserLimitCountForCycle, product.UserTotalLimitCount) = (inCycle, inAll);
        var list = new ProductListRes();
        Assert.True(StateOf(product, list).CanBeBought);

        list.CountPurchase(new ProductBuyRes { ProductId = product.Id }, product, Now);

        Assert.Equal(new SaleState(staysListed, IsSoldOut: true), StateOf(product, list));
        // Product has a cycle of one day, so the next day clears a cycle limit, while a total
        // limit still holds.
        Assert.Equal(inCycle > 0, StateOf(product, list, Now.AddDays(1)).CanBeBought);
    }

    [Fact]
    public void AControlledProductNeedsItsWindowAndInspectionOpensTheStore()
    {
        var product = Product();
        var list = new ProductListRes();
        product.IsServerControl = 1;
        Assert.False(StateOf(product, list).IsListed);

        list.ProductOpenInfos = [new() { ProductId = product.Id, StartTime = First, EndTime = Now }];
        Assert.True(StateOf(product, list).IsListed);
        // The end of the window is inclusive: the product is listed at EndTime and gone one tick
        // later.
        Assert.False(StateOf(product, list, Now.AddTicks(1)).IsListed);

        (list.IsInspection, product.PayMoneyType) = (true, (byte)eProductPayMoneyType.Real);
        // A year before First lies outside both the sale dates and the open window, yet a
        // real-money product can be bought during inspection.
        Assert.True(StateOf(product, list, First.AddYears(-1)).CanBeBought);
    }

    [Fact]
    public void TheStockOfASpecialSlotStopsAtZero()
    {
        var list = new ProductListRes { ProductSpecialInfos = [new() { ProductId = 5, AmountOfStock = 1 }] };
        var purchase = new ProductBuyRes { ProductId = 5, ProductSaleType = eProductSaleType.SpecialDisplay };

        // No product row is passed, since the stock is found by ProductId in the list itself.
        list.CountPurchase(purchase, null, Now);
        list.CountPurchase(purchase, null, Now);

        Assert.Equal(0, list.ProductSpecialInfos[0].AmountOfStock);
    }

    static ProductList Product() =>
        new() { Id = 5, Available = 1, SaleStartDate = First, SaleEndDate = First.AddYears(1), SaleCycle = 1, SalePeriod = 1 };

    static SaleState StateOf(ProductList product, ProductListRes list, DateTime? now = null) =>
        SaleState.Of(product, list, new Newcomer(), now ?? Now);

    /// <summary>
    /// Owns nothing, so a SaleState depends only on the product, the list and the time.
    /// </summary>
    sealed class Newcomer : IShopper
    {
        public bool OwnsEquipment(int equipmentId) => false;

        public bool OwnsForGood(eGoodsType type, int id) => false;
    }
}

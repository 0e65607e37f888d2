using Brimzel.Design;
using Tolvan;

// What the offers that pop up go by: their rows, and what is kept of the player's purchases, gold and battles.
public partial class ProductModel
{
    /// <summary>An offer's row, and those of its one or two products.</summary>
    public sealed record PopupProductInfo(PopupProduct popupProductData, ProductList? productData1, ProductList? productData2);

    /// <summary>What the player has paid in money, and the grade that follows from the largest purchase.</summary>
    public sealed class VIPInfo
    {
        const int CentsInUnit = 100;

        public VIPInfo(IapInfo iapInfo)
        {
            this.iapInfo = iapInfo;
            RefreshVIPGrade();
        }

        public IapInfo iapInfo { get; }
        public VipGrade? vipGrade { get; private set; }
        public bool IsAvailable => vipGrade is not null;

        public void Add(double price)
        {
            iapInfo.Add(price);
            RefreshVIPGrade();
        }

        public void RefreshVIPGrade() => vipGrade = VipGradeData.Instance.GetVIPGrade(iapInfo.MaxPrice * CentsInUnit);
    }

    /// <summary>The gold spent on one day, less what was gained.</summary>
    internal sealed class TodayUseGold
    {
        public DateTime date = Now.Date;
        public long useGold;
    }

    /// <summary>An offer that has been shown.</summary>
    internal sealed class PopupProductRecord
    {
        public int popupProductId;

        /// <summary>The offer may come again after this day.</summary>
        public DateTime date = Now.Date;

        /// <summary>False for never again.</summary>
        public bool isExposure = true;
    }

    /// <summary>How a battle has ended for the player.</summary>
    internal sealed record BattleRecord(eMatchMode matchMode, int rank);
}

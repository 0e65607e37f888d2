using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>The orbs that strengthen or heal a hero in battle.</summary>
public sealed class OrbData : Table<Orb>;

/// <summary>The prizes of a fever draw.</summary>
public sealed class FeverItemSelectData : Table<FeverItemSelect>
{
    /// <summary>Draws one row by the weights of all rows, whatever their group; null for an empty table.</summary>
    public FeverItemSelect? RandomSelect(Random? random = null)
    {
        var randomMaxValue = Rows.Aggregate(0f, (sum, prize) => sum + prize.Probability);
        var drawn = (random ?? Random.Shared).NextSingle() * randomMaxValue;
        var passed = 0f;
        foreach (var prize in Rows)
        {
            passed += prize.Probability;
            if (drawn <= passed)
                return prize;
        }

        return null;
    }
}

/// <summary>What the credit shops of a battle royal can offer.</summary>
public sealed class CreditShopDataData : Table<CreditShopData>
{
    public List<CreditShopData> GetPlayItemProduct() => FindAll(product => product.ProductType == (int)eGoodsType.PlayItem);
}

/// <summary>What the credit shops of team and round matches offer.</summary>
public sealed class TeamCreditShopData : Table<TeamCreditShop>
{
    public List<TeamCreditShop> GetGroup(byte creditShopGroupId) =>
        FindAll(product => product.CreditShopGroupId == creditShopGroupId);
}

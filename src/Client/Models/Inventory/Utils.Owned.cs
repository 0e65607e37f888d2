/*
 * Tells whether the inventory covers a price by comparing it with the amount held of one kind of
 * goods; nothing is spent here.
 */
using Tolvan;

public static partial class Utils
{
    /// <summary>Whether the player holds enough of these goods. A boost adds its share to a price in normal energy.</summary>
    public static bool ValidationBuy(eGoodsType type, long price, int referenceId = 0)
    {
        var inventory = ModelCenter.Inventory;
        // An item that is not held gives a null count, and null >= price is false even for a price
        // of 0. The range goes by enum value, so it takes in members numbered between its ends.
        return type switch
        {
            eGoodsType.FreeGold or eGoodsType.Gold => inventory.Gold >= price,
            eGoodsType.FreeCash or eGoodsType.Cash => inventory.Cash >= price,
            eGoodsType.Energy1 => inventory.Energy1 >= price + ModelCenter.Player.GetBoostAdditionValue(eBoostCategory.Energy1),
            eGoodsType.Energy2 => inventory.Energy2 >= price,
            eGoodsType.DroneBattery => inventory.Battery >= price,
            eGoodsType.XCoin => inventory.XCoin >= price,
            eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.AbilityChangeModule
                or (>= eGoodsType.FreeGachaCoupon and <= eGoodsType.AwakeningModuleLegend) =>
                inventory.GetInvenItem(type, referenceId)?.count >= price,
            _ => false,
        };
    }
}

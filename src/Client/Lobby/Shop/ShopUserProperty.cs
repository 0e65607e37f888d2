using Tolvan;

namespace Brimzel.Shop;

/// <summary>How much the player holds of something that one of the shops takes as money, beside its goods.</summary>
public sealed class ShopUserProperty : View
{
    public eGoodsType _type;
    public int referenceId;
    public Sprite propertyIcon = null!;
    public Sprite propertyIcon_Shadow = null!;
    public Label propertyValue = null!;

    protected override ISignal[] Signals => [ModelCenter.Inventory.ChangeInventory];

    /// <summary>The icon and the count of any other money are left as the layout has them.</summary>
    protected override void Redraw()
    {
        if (_type is eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.EventCoin)
        {
            var id = _type == eGoodsType.EventCoin ? referenceId : 0;
            propertyIcon.SpriteName = Utils.GetGoodsSprite(_type, id);
            propertyValue.Text = $"{ModelCenter.Inventory.CountOf(_type, id):n0}";
        }

        propertyIcon_Shadow.SpriteName = propertyIcon.SpriteName;
    }
}

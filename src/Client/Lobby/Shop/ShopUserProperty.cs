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
        var sign = _type switch
        {
            eGoodsType.AwakeningModuleArmor => "Awaken_Icon_02",
            eGoodsType.AwakeningModuleGear => "Awaken_Icon_01",
            eGoodsType.EventCoin => EventCoinData.Instance.GetData(referenceId)?.IconResourceKey,
            _ => null,
        };
        propertyIcon.SpriteName = sign ?? propertyIcon.SpriteName;
        propertyIcon_Shadow.SpriteName = propertyIcon.SpriteName;

        var id = _type == eGoodsType.EventCoin ? referenceId : 0;
        if (sign != null)
            propertyValue.Text = $"{ModelCenter.Inventory.CountOf(_type, id):n0}";
    }
}

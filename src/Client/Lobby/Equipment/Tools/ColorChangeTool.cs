using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>The colours of a piece of armour that the hero wears. One that is not owned can be tried on before it is bought.</summary>
public sealed class ColorChangeTool : Component
{
    /// <summary>Of the ground, beyond the colours on both sides together.</summary>
    const float Margin = 24;

    public Grid uiGrid = null!;
    public Sprite background = null!;
    public PriceButton buyButton = null!;

    EquipmentModel item = null!;
    List<EquipmentColor> _colorDatas = [];

    static Hero Hero => ModelCenter.Player.CurrentHero!;

    static InventoryModel Inventory => ModelCenter.Inventory;

    static int GemPrice => FactorREFData.Instance.data.EquipcolorPurchasePrice;

    static bool IsHavePaintItem => Inventory.CountOf(eGoodsType.Paint) > 0;

    static Price Price => IsHavePaintItem ? new Price(eGoodsType.Paint, 1) : new Price(eGoodsType.Cash, GemPrice);

    /// <summary>The player's own item; the hero may wear a copy in a colour that is only tried.</summary>
    EquipmentModel Owned => Inventory.GetEquipmentModel(item.Id)!;

    ushort Selected => item.GetSelectColor(Hero.SelSlot);

    /// <summary>How a paint looks on the player's hero.</summary>
    public static Color ColorOf(EquipmentColor paint)
    {
        var rgb = Utils.StringToByteColor32Array(Hero.Sex == eSex.Male ? paint.MaleExpressRgb : paint.FemaleExpressRgb);
        return Color.FromBytes(rgb[0], rgb[1], rgb[2]);
    }

    /// <summary>Shows the colours of the item as it is worn now.</summary>
    public void SetData(EquipmentModel worn)
    {
        (item, _colorDatas) = (worn, EquipmentColorData.Instance.GetDataAll(worn.Id));
        Node.Active = _colorDatas.Count > 0;
        if (Node.Active)
            UpdateColorUI();
    }

    public void OnClickColor(EquipmentColorUI swatch)
    {
        if (swatch.Mask == Selected)
            return;

        if (swatch.IsOwned)
        {
            this.Send(
                new EquipColorChangeReq { EquipId = item.Id, SelColor = swatch.Mask, SelSlot = Hero.SelSlot },
                _ => SetData(Owned));
            return;
        }

        var tried = Owned.Clone();
        tried.SetSelectColor(Hero.SelSlot, swatch.Mask);
        Hero.Equip(tried);
        SetData(tried);
    }

    public void OnClickBuyButton() => Popups.Confirm(
        IsHavePaintItem
            ? GameTextManager.GetText(equipColor_paintpurchase_text, 1)
            : GameTextManager.GetText(equipColor_purchase_text, GemPrice),
        () =>
        {
            if (Price.Require())
                Inventory.RequestEquipColorBuy(item.Id, Selected, GemPrice, IsHavePaintItem, OnBought);
        });

    void OnBought(EquipColorBuyRes answer)
    {
        if (answer.Succeeded && IsAlive)
            SetData(Owned);
    }

    void UpdateColorUI()
    {
        var swatches = Lists.Bind(uiGrid, _colorDatas, (EquipmentColorUI swatch, EquipmentColor row, int i) =>
        {
            var mask = (ushort)(1 << i);
            swatch.Set(mask, ColorOf(row), isOwned: (item.HaveColor & mask) != 0, isSelected: mask == Selected);
        });

        background.Width = uiGrid.Width + Margin;
        var tried = swatches.Find(swatch => swatch is { IsSelected: true, IsOwned: false });
        buyButton.Node.Active = tried != null;
        if (tried == null)
            return;

        buyButton.Show(Price);
        buyButton.Node.WorldPosition = buyButton.Node.WorldPosition with { X = tried.Node.WorldPosition.X };
    }
}

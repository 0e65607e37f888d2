using Tolvan;

namespace Client;

/// <summary>A button that shows a price, in the colour of its money.</summary>
public sealed class PriceButton : Component
{
    /// <summary>A red that can be read on the bright faces.</summary>
    static readonly Color Lacking = Color.FromRgb(0x8F1A10);

    public Table line = null!;
    public Sprite icon = null!;
    public Sprite iconShadow = null!;
    public Label amount = null!;

    public Button Button => Node.Get<Button>()!;

    public void Show(Price price, string format = "n0")
    {
        Button.SpriteName = price.Money switch
        {
            eGoodsType.Gold or eGoodsType.FreeGold => "Btn_Enable_03",
            eGoodsType.Cash or eGoodsType.FreeCash => "Btn_Enable_04",
            _ => "Btn_Enable_02",
        };
        icon.SpriteName = iconShadow.SpriteName = Utils.GetMoneyIconSprite(price.Money) is { Length: > 0 } sign
            ? sign
            : Utils.GetGoodsSprite(price.Money, price.Id);
        amount.Text = price.Amount.ToString(format);
        amount.Color = !Button.LooksUsable ? UiColors.Stone : price.IsAffordable ? UiColors.Ink : Lacking;
        line.Reposition();
    }
}

using Tolvan;

namespace Client;

/// <summary>A button that shows a price, in the colour of its money.</summary>
public sealed class PriceButton : Component
{
    public Table line = null!;
    public Sprite icon = null!;
    public Sprite iconShadow = null!;
    public Label amount = null!;

    public Button Button => Node.Get<Button>()!;

    public void Show(Price price) => Show(price.Money, price.Amount.ToString("n0"));

    public void Show(eGoodsType money, string text)
    {
        var (face, ink) = money switch
        {
            eGoodsType.Gold or eGoodsType.FreeGold => ("Btn_Enable_03", UiColors.Ink),
            eGoodsType.Cash or eGoodsType.FreeCash => ("Btn_Enable_04", UiColors.Ink),
            _ => ("Btn_Enable_02", UiColors.Ink),
        };
        Button.SpriteName = face;
        icon.SpriteName = iconShadow.SpriteName = Utils.GetMoneyIconSprite(money) is { Length: > 0 } sign
            ? sign
            : Utils.GetGoodsSprite(money, 0);
        (amount.Text, amount.Color) = (text, Button.LooksUsable ? ink : UiColors.Stone);
        line.Reposition();
    }
}

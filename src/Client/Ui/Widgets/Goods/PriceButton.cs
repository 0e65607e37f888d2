using Tolvan;

namespace Client;

/// <summary>A button that shows a price, in the colour of its money.</summary>
public sealed class PriceButton : Component
{
    /// <summary>A red that can be read on the bright faces.</summary>
    static readonly Color Lacking = Color.FromRgb(0x8F1A10);

    /// <summary>And one for the dark faces, among them that of a greyed button.</summary>
    static readonly Color LackingOnDark = Color.FromRgb(0xFF9C8C);

    const string QuietFace = "Btn_Enable";

    public Table line = null!;
    public Sprite icon = null!;
    public Sprite iconShadow = null!;
    public Label amount = null!;

    Price? shown;
    string shownFormat = "";

    public Button Button => Node.Get<Button>()!;

    public void Show(Price price, string format = "n0")
    {
        (shown, shownFormat) = (price, format);
        Button.SpriteName = price.Money switch
        {
            eGoodsType.Gold or eGoodsType.FreeGold => "Btn_Enable_03",
            eGoodsType.Cash or eGoodsType.FreeCash => "Btn_Enable_04",
            eGoodsType.XCoin or eGoodsType.EventCoin or eGoodsType.GachaBoardCoin => QuietFace,
            _ => "Btn_Enable_02",
        };
        icon.SpriteName = iconShadow.SpriteName = Utils.GetMoneyIconSprite(price.Money) is { Length: > 0 } sign
            ? sign
            : Utils.GetGoodsSprite(price.Money, price.Id);
        iconShadow.Node.Active = true;
        amount.Text = price.Amount.ToString(format);
        var isQuiet = Button.SpriteName == QuietFace;
        amount.Color = !price.IsAffordable ? (isQuiet || !Button.LooksUsable ? LackingOnDark : Lacking)
            : !Button.LooksUsable ? UiColors.Stone
            : isQuiet ? OwnColor(price.Money) : UiColors.Ink;
        line.Reposition();
    }

    /// <summary>The player may have bought in the shop what was lacking.</summary>
    protected override void OnShow() => Listen(PopupWindow.ClosedOverPage, () =>
    {
        if (shown is { } price)
            Show(price, shownFormat);
    });

    static Color OwnColor(eGoodsType money) => money == eGoodsType.XCoin ? GameConfig.XCOINCOLOR : UiColors.Bone;

    /// <summary>Shows words in place of a price, such as that it is free.</summary>
    public void Say(string text, string face = "Btn_Enable_02", string? sign = null)
    {
        shown = null;
        Button.SpriteName = face;
        iconShadow.Node.Active = sign != null;
        if (sign != null)
            (icon.SpriteName, iconShadow.SpriteName) = (sign, sign);

        amount.Text = text;
        amount.Color = face switch
        {
            QuietFace => UiColors.Bone,
            "Btn_Disable" => UiColors.Stone,
            _ => UiColors.Ink,
        };
        line.Reposition();
    }
}

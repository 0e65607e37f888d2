namespace Brimzel.Shop;

/// <summary>What the tab of a kind of boxes says besides its name: doubled mileage, and the end of a sale.</summary>
public sealed class GachaProductTab : Component
{
    const float Above = 9;

    public Label chosen = null!;
    public Label resting = null!;
    public Table sale = null!;
    public Label mileageEventText = null!;
    public RemainingTime remainTimeText = null!;

    /// <summary>Null for boxes that are always on sale.</summary>
    public static DateTime? EndOf(ProductInfo box) => box.productData is not { SaleDateDisplay: not 0 } row ? null
        : row.SaleCycle != 0 ? ModelCenter.Product.GetCycleEndDate(box.productId)
        : box.limitDate;

    public void SetData(ProductInfo box)
    {
        var end = EndOf(box);
        mileageEventText.Text = end != null && GachaProduct.DoublesMileage(box)
            ? $"{GameTextManager.GetText(GameTextTag.common_mileage)}x2"
            : "";
        remainTimeText.Node.Active = end != null;
        if (end is { } date)
            remainTimeText.Show(() => date, text: Utils.ToStringBrimzel);

        // The name makes room for the line below it.
        chosen.Node.Position = resting.Node.Position = new Vector3(0, end != null ? Above : 1, 0);
        sale.Reposition();
    }
}

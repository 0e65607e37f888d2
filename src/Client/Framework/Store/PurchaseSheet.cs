using Brimzel.Design;
using Tolvan;

namespace GooglePlayStore;

/// <summary>The stand-in store's own screen, above all of the game's: confirm a purchase, or cancel it.</summary>
public sealed class PurchaseSheet : PlatformSheet
{
    const string PlainPicture = "BI";

    public Sprite picture = null!;
    public Label product = null!;
    public Label price = null!;

    Action<bool>? answered;
    bool isConfirmed;

    /// <param name="onAnswer">Called exactly once, also when the sheet goes with its scene.</param>
    public void Show(ProductList row, IABProduct details, Action<bool> onAnswer)
    {
        answered = onAnswer;
        (product.Text, price.Text) = (details.Title, details.Price);
        picture.SpriteName = SpriteAtlas.Has(row.ResourceName) ? row.ResourceName : PlainPicture;
    }

    public void OnClickBuy()
    {
        isConfirmed = true;
        Close();
    }

    protected override void OnDestroy() => answered?.Invoke(isConfirmed);
}

using Tolvan;

namespace Bench;

/// <summary>The first spread of ten boxes after a start: the longest frame from the server's answer to the last card.</summary>
sealed class BoxSpread : Measurement
{
    const int Gems = 5000;

    public override string[] Names => ["shop.box"];

    public override void Take(Report report)
    {
        using var drawing = new DroppedDraws();
        using var play = new Playthrough();
        play.EnterLobbyAs(player => player.Credit(eGoodsType.Cash, 0, Gems));

        var frames = new WatchedFrames(play);
        var spread = ModelCenter.Product.GetGachaGroups().SelectMany(group => group)
            .First(product => product.productData is { Product1TotalQuantity: 10 });
        ModelCenter.Product.BuyProduct(spread, null);
        play.Until(() => Scenes.FindOne<RirerPopup>() is { lockTouch.Active: false });
        play.Seconds(1);
        Inject.Tap(Key.Space);
        play.Until(() => Scenes.FindOne<RirerPopup>()!.waysOn.closeButton.Shown);

        report.Hitch("shop.box", frames.Milliseconds.Max());
    }
}

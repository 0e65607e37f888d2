using Brimzel.Shop;
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>The base of tests that play in the real lobby, where bare pages can stand in for any that it has no row for.</summary>
public abstract class LobbyTest : WholeGameTest
{
    const string BarePage = " : PageFrame wallet=Gem menu=Battle";

    const string BareStagePage = BarePage + """

          node stageSet
            node camPosition 3,1,-4
            node characterPosition 3,0,0
          widget lobbyHeroTouchContoller 400x400 off +LobbyHeroTouchContoller
        """;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    protected static PlayerModel Player => ModelCenter.Player;

    /// <summary>What the open shop sells on its shown tab.</summary>
    protected static List<ProductItem> ShopCards => Lobby.ShownShop!.productTab.productItemList;

    protected static void AddBarePages(params LobbyTarget[] pages)
    {
        // A room's own page opens only with a room behind it.
        foreach (var page in pages)
        {
            if (page is LobbyTarget.PartyRoom or LobbyTarget.Arena || !Lobby.Links.Has(page))
                Lobby.Links.Rows[page] = new("Prefabs/" + StandInFor(page));
        }
    }

    protected static List<Button> ButtonsInReach() => Scenes.FindAll<Button>().FindAll(button => Hand.CanTouch(button.Node));

    protected void EnterLobbyWithPages(params LobbyTarget[] pages)
    {
        MountContent(
            ("Prefabs/BarePage.prefab", nameof(LobbyPage) + BarePage),
            ("Prefabs/BareRoom.prefab", nameof(BareRoom) + BareStagePage));
        Play.EnterLobby();
        AddBarePages(pages);
    }

    protected void AssertArrivesAt(LobbyTarget page)
    {
        Play.Seconds(0.1);
        Play.Until(() => !DialogManager.IsShowIndicator);
        Assert.Equal(page, Lobby.CurrentPage);
    }

    /// <summary>From the card through whatever the game asks on the way, or a video.</summary>
    protected void Buy(ProductItem card)
    {
        var product = card.productInfo;
        card.OnBuyDetailButton();
        Settle();
        foreach (var step in (string[])["buyButton", "okButton", "confirmPurchase"])
        {
            if (Hand.FindAll(step).Exists(Hand.CanTouch))
                Tap(step);
        }

        Settle();
        if (!product.IsBatteryForVideo)
        {
            var last = ModelCenter.Product.lastBuyProduct;
            Assert.Equal((product.productId, product.equipId), (last?.productId, last?.equipId));
        }
    }

    protected void LeaveShop()
    {
        Inject.Tap(Key.Escape);
        Play.Until(() => Lobby.ShownShop == null);
    }

    protected void Tap(string path)
    {
        Play.Until(() => Hand.FindAll(path).Exists(Playthrough.CanTap), what: path);
        Play.Tap(Hand.FindAll(path).Find(Playthrough.CanTap)!);
        Play.Seconds(0.3);
    }

    /// <summary>Clicks on and on at one spot, whatever comes up there.</summary>
    protected void KeepClicking(Vector2 spot, double pause, double seconds)
    {
        for (var end = Time.Real + seconds; Time.Real < end; Play.Seconds(pause))
            Inject.Click(Ui.ToScreen(spot));
    }

    protected void Settle()
    {
        Play.Seconds(0.2);
        Play.Until(() => !DialogManager.IsShowIndicator);
        Play.Seconds(1.8);
        Play.AnswerDialogs();
    }

    static string StandInFor(LobbyTarget page) =>
        page is LobbyTarget.PartyRoom or LobbyTarget.Arena ? "BareRoom" : "BarePage";

    public sealed class BareRoom : RoomPage;

    /// <summary>Takes every answer of its call for one of another class.</summary>
    protected sealed class Mishearing(ProtocolRes failure) : ProtocolHandler
    {
        public override ProtocolId GetProtocolId() => failure.ProtocolId;

        public override void Process(WebClient? client, Protocol? request, ProtocolRes response) => Assert.Fail("It was taken.");

        internal override bool Takes(ProtocolRes response) => false;

        internal override ProtocolRes FailureOf(Result result)
        {
            failure.Result = result;
            return failure;
        }
    }
}

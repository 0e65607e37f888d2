/*
 * Builds one page from a text layout and fills each shared widget with sample data. Show sets the
 * purse, spawns the page, then finds the widgets by node name or by type and hands them their
 * values. The same goods feed both the cards and the smaller elements. One picture is taken with a
 * tooltip and another after a click on the player's panel.
 */
using Tolvan;
using static GoodsInfoCard;

namespace Tour;

/// <summary>The widgets that many screens share, on one page, with a tooltip and then a menu.</summary>
sealed class SharedWidgetsStop : DialogStop
{
    /// <summary>
    /// The names cards, elements and player are looked up or clicked below, and the other widgets
    /// are found by type, so a change here must be matched there.
    /// </summary>
    const string Layout = """
        FrameWindow SharedWidgets : PageFrame
          backdrop on
          topBar on
          title "Shared widgets"
          grid cards topleft cell=104x104 horizontal
            GoodsInfoCard
          grid elements topleft -16,-128 cell=140x164 horizontal
            GoodsInfoElement
          UITabController : widget topleft 0,-312 504x48
            grid tabs cell=168x48 horizontal
              UITab x3
          HoldCounter counter topleft 0,-384
          UserIconInfo player topleft 200,-372 +MenuBox padding=8
            label nickNameLabel 48,0 left 20
          TwinButton twin bottomleft
          PriceButton price bottomright
          Pager pager right 0,-40
            pages
              sprite page 480x200 =Panel_Background "Page {n}" 26 x3
        """;

    /// <summary>
    /// The order matters: the first four also fill the elements, and index 5, the drone battery,
    /// carries the tooltip.
    /// </summary>
    static readonly GoodsInfo[] Goods =
    [
        Of(eGoodsType.Gold, 1500), Of(eGoodsType.Cash, 30), Of(eGoodsType.Rirer, 3, id: 2), Of(eGoodsType.Equip, 12, id: 10820),
        Of(eGoodsType.XCoin, 200), Of(eGoodsType.DroneBattery, 5), Of(eGoodsType.Paint, 1), Of(eGoodsType.Drone, 1, id: 101),
        Of(eGoodsType.Energy1, 10), Of(eGoodsType.AwakeningModuleGear, 2), Of(eGoodsType.UserLevelEXP, 40),
    ];

    protected override void Show(Stage stage)
    {
        // The balances are in place before the page and its wallet are spawned.
        ModelCenter.Inventory.SetGold(148_250, 0);
        ModelCenter.Inventory.SetCash(1320, 0);
        ModelCenter.Inventory.SetBattery(12);
        var page = Prefab.Parse(Layout).Spawn();
        Node.Spawn(nameof(WalletController), page);

        // The index walks through four states for each design: card 6 gets state 2 of design 1,
        // and the last, card 10, state 2 of design 2.
        var cards = Lists.Bind(page.Search("cards")!, Goods, (GoodsInfoCard card, GoodsInfo goods, int i) =>
            card.SetData(goods, (eState)(i % 4), (eUIDesign)(i / 4)));
        // Only the fourth element, the equipment, is marked as new.
        Lists.Bind(page.Search("elements")!, Goods[..4], (GoodsInfoElement element, GoodsInfo goods, int i) =>
            element.SetData(goods, isNew: i == 3));
        // Zip stops at the shorter side, so a tab added to the layout without a name here stays
        // unnamed.
        foreach (var (tab, name) in page.All<UITab>().Zip(["Weapon", "Armour", "Cape"]))
            tab.SetTabName(name);

        page.Down<HoldCounter>()!.Show(3, most: 10);
        page.Down<UserIconInfo>()!.Set(new PlayerIconInfo { Nickname = "Aldric", SelPIcon = 101, League = 5 });
        page.Down<MenuBox>()!.Set([nameof(GameTextTag.friendRequest), nameof(GameTextTag.friendList)]);
        page.Down<TwinButton>()!.Usable = false;
        page.Down<PriceButton>()!.Show(new Price(eGoodsType.Gold, 2400));
        page.Down<Pager>()!.Refresh(1);

        // Title and pivot are set first because ShowTooltip is handed this same tooltip.
        cards[5].tooltip.title = cards[5].GoodsName;
        cards[5].tooltip.Pivot = GameUITooltip.Pivot.BottomRight;
        Dialogs.GetTooltip().ShowTooltip(cards[5].tooltip);
        stage.Play(1);
        stage.Shoot("tooltip");
        stage.Click("player");
        stage.Play(0.5);
        stage.Shoot();
    }

    static GoodsInfo Of(eGoodsType type, int count, int id = 0) => new() { Type = type, Id = id, Cnt = count };
}

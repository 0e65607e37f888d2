/*
 * Runs the team shop from opening to purchase request. OpenBuyCreditShop sets up the window for
 * the kind of match and draws the products; notifications and sold-out updates then lead to
 * Redraw, which does nothing while the shop is closed. A tap goes through the button's Confirm,
 * then finds a slot or asks for one, and ends in Choice, which sends the request. The sold-out
 * list outlives closing, so updates that arrive meanwhile show at the next opening.
 */
using Brimzel.String.Notification;
using Tolvan;

/// <summary>The shop of the team modes: open between the rounds of a round match, and at any time in a death match.</summary>
public sealed class UISpecialCreditShopItemSelect : MapObjectWindow
{
    public enum eState
    {
        Opened,
        Close,
    }

    /// <summary>
    /// Each of these can change a price, the enabled look or the held items, so each triggers
    /// Redraw.
    /// </summary>
    static readonly string[] Changes =
    [
        GameMessage.UpdateGameCredit,
        GameMessage.AttackLevelUp,
        DPadControl.FireChangePlayItem,
        DPadControl.FireSupplyRemovePlayItem,
    ];

    public Node roundMatchInfo = null!;
    public Node roundMatchReadyButton = null!;
    public MatchClock roundMatchRemainTime = null!;
    public Label roundText = null!;
    public Node touchCloseButton = null!;
    public Node closeButton = null!;
    public Grid shopItemButtons = null!;
    public PlayItemSlotChooser selectPlayItems = null!;
    public Node slot1PlayItem = null!;
    public Node slot2PlayItem = null!;
    public Sprite slot1PlayItemIcon = null!;
    public Sprite slot2PlayItemIcon = null!;

    public List<int> SoldOutTeamCreditShopIds { get; private set; } = [];

    public eState CurrentState { get; private set; } = eState.Close;

    public override bool IsOpen => CurrentState == eState.Opened;

    public void OpenBuyCreditShop()
    {
        // Has to come before Redraw, which returns at once unless the state is Opened.
        CurrentState = eState.Opened;
        ui.Active = true;
        selectPlayItems.Node.Active = false;
        PlayItemSlotChooser.PlaceOverPad(slot1PlayItem, slot2PlayItem);

        // A round match shows its info and the ready button and hides the ways to close; other
        // modes do the reverse.
        roundMatchInfo.Active = roundMatchReadyButton.Active = MatchInfo.IsRoundMatch;
        touchCloseButton.Active = closeButton.Active = !MatchInfo.IsRoundMatch;
        roundText.Text = $"Round {Scene.MatchInfo?.CurrentRound()}";
        // The clock gets a function instead of a fixed time, so the end time can be read from the
        // match info when it is needed.
        roundMatchRemainTime.CountDown(static () => Scene.MatchInfo?.EndTime);
        Redraw();
    }

    public override void Close()
    {
        CurrentState = eState.Close;
        ui.Active = false;

        // It is also closed unopened, when the countdown ends; that must not take the hero from another window.
        if (Scene.FunctionState == eFunctionState.TeamCreditShopOpened)
            Scene.FunctionState = eFunctionState.None;
    }

    /// <summary>
    /// The union adds an id only once: 5 added to 3 and 5 changes nothing, while 7 gives 3, 5 and
    /// 7.
    /// </summary>
    public void UpdateSoldOutShopInfo(int teamCreditShopId) =>
        UpdateSoldOutShopInfo([.. SoldOutTeamCreditShopIds.Union([teamCreditShopId])]);

    public void UpdateSoldOutShopInfo(List<int>? ids)
    {
        // Null keeps the known list; an empty list clears it.
        SoldOutTeamCreditShopIds = ids ?? SoldOutTeamCreditShopIds;
        Redraw();
    }

    public void ClearSoldOutShopInfo() => UpdateSoldOutShopInfo([]);

    public void OnRoundReady()
    {
        Net.SendRoundReady();
        // Hidden after the tap, so readiness is reported once per opening.
        roundMatchReadyButton.Active = false;
    }

    public void OnClickItem(UISpecialCreditShopItemButton button)
    {
        // A tap on any product drops a slot question still open for an earlier one.
        selectPlayItems.Node.Active = false;
        if (!button.Confirm())
            return;

        var id = button.TeamCreditShopID;
        // None is a valid slot here and means that the product needs none; only null makes the
        // player choose.
        if (PlayItemSlotChooser.SlotFor(button.PlayItem) is { } slot)
            Choice(id, slot);
        else
            selectPlayItems.Ask(chosen => Choice(id, chosen));
    }

    protected override void OnCreate()
    {
        // The base call registers the observer that closes the window when the hero dies or a like
        // notice arrives, so it must stay.
        base.OnCreate();
        foreach (var change in Changes)
            NotificationCenter.Instance.AddObserver(this, change, Redraw);
    }

    /// <summary>The pad is away while the hero is dead, so the shop shows what he holds.</summary>
    protected override void LateFrame() => slot1PlayItem.Active = slot2PlayItem.Active = MyHero is { IsDead: true };

    static void Choice(int id, ePlayItemPos slot)
    {
        MyHero?.MyHeroActionDetect();
        Net.SendTeamCreditShopBuy(HeroManager.Instance.MyHeroIndex, id, (sbyte)slot);
        UICreditShopItemSelect.HoldForPurchase();
    }

    static void ShowHeld(Sprite icon, ePlayItemPos slot)
    {
        var item = MyHero?.PlayItemMgr.GetPlayItem(slot)?.playItemData;
        // An empty slot or a missing hero hides the icon.
        icon.Node.Active = item != null;
        icon.SetPlayItemIcon(item);
    }

    void Redraw()
    {
        if (!IsOpen)
            return;

        ShowHeld(slot1PlayItemIcon, ePlayItemPos.PlayItem1);
        ShowHeld(slot2PlayItemIcon, ePlayItemPos.PlayItem2);

        // False sorts before true, so play items come first; the sort is stable and keeps the
        // group's order within both halves. Without match info, group 0 is asked for.
        var products = TeamCreditShopData.Instance.GetGroup(Scene.MatchInfo?.CreditShopGroupID ?? 0)
            .OrderBy(static row => row.ProductType != (int)eGoodsType.PlayItem)
            .ToList();
        Lists.Bind(shopItemButtons, products, (UISpecialCreditShopItemButton button, Brimzel.Design.TeamCreditShop row) =>
            button.SetProduct(row, SoldOutTeamCreditShopIds.Contains(row.Id)));
    }
}

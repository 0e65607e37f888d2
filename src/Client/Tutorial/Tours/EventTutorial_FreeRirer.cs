using static GameTextTag;

namespace Client;

/// <summary>Leads from the home page to a free pack in the shop, and has the player open it.</summary>
public sealed class EventTutorial_FreeRirer : EventTutorial
{
    /// <summary>What the free button of the boxes' page does. The page that shows the button sets it.</summary>
    public Action? onClickEventRirer { get; set; }

    /// <summary>What the free button of the popup does that asks once more.</summary>
    public Action? onClickEventRirer2 { get; set; }

    /// <summary>The boxes have been opened and closed.</summary>
    public bool isSuccess { get; set; }

    /// <summary>The running tour, for the shop's pages.</summary>
    public static EventTutorial_FreeRirer? Current =>
        TutorialManager.IsLive() ? TutorialManager.Instance.CurrentTutorial as EventTutorial_FreeRirer : null;

    static ProductModel Shop => ModelCenter.Product;

    protected override IEnumerator<Wait> Guide()
    {
        Unblock();
        yield return Say(tutorial_shop_1);
        yield return Step(0, Lobby.homeWindow.shopButton);
        yield return Wait.For(OpenShop());
        if (IsStuck)
            yield break;

        yield return SayDim(tutorial_shop_2, tutorial_shop_3);
        yield return Step(1, Scenes.FindAll<Brimzel.Shop.GachaProduct>().Find(
            page => page.freeButton?.Node.Get<Widget>() is { InView: true })?.freeButton);
        yield return Wait.For(Press(onClickEventRirer));
        if (IsStuck)
            yield break;

        yield return Step(2, Scenes.FindOne<Brimzel.Shop.BuyDetailGachaPopup>()?.freeButton);
        isSuccess = false;
        var tickets = Shop.Free1Ticket;
        yield return Wait.For(Press(onClickEventRirer2));
        yield return Wait.Until(() => isSuccess || IsRefused(tickets));
        IsStuck |= !isSuccess;
        if (!IsStuck)
            yield return Say(tutorial_shop_4);
    }

    protected override void OnShow() => Listen(Shop.BoxesClosed, () => isSuccess = true);

    /// <summary>The answer has come, and it has not taken the ticket.</summary>
    static bool IsRefused(int tickets) =>
        Shop.Free1Ticket == tickets && !DialogManager.IsShowIndicator && !DialogManager.Instance.dialogWindow.IsOpenRirer;

    IEnumerator<Wait> OpenShop()
    {
        using var hold = DialogManager.ShowIndicator();
        bool? isOpen = null;
        Lobby.OpenShopPopup(
            eShopType.Common, eShopCategory.Gacha, GoOnAtHome, () => isOpen = true, onRefused: () => isOpen = false);
        yield return Wait.Until(() => isOpen != null);
        IsStuck = isOpen == false;
        if (!IsStuck)
            yield return Wait.Seconds(1.5f);
    }

    /// <summary>The tour ends in the open shop, so the home page has more to tell only when that is closed.</summary>
    static void GoOnAtHome()
    {
        if (Lobby.CurrentFrameWindow is HomeWindow home)
            home.StartProcess();
    }

    IEnumerator<Wait> Press(Action? button)
    {
        Block(TutorialManager.VeilAlpha);
        button?.Invoke();
        IsStuck = button == null;
        yield return Wait.Seconds(1);
        Unblock();
    }
}

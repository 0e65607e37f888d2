using Tolvan;

namespace Client;

/// <summary>Sends a player who is short of something to the shop, and puts the screen that they left in order afterwards.</summary>
static class ShopTrip
{
    /// <param name="redraw">What was bought has changed what the screen may show.</param>
    /// <param name="card">Its lights would shine through the shop, so they are off meanwhile.</param>
    public static void ForLack(eGoodsType goods, Action redraw, EquipmentCard? card = null) =>
        DialogManager.Instance.LackGoods(goods, _ => Return(redraw, card), _ => card?.SetActiveEffectGroup(false));

    /// <summary>Training points are the copies of an item that boxes hold, so the player is asked first.</summary>
    public static void ForPoints(Action redraw, EquipmentCard? card = null) => DialogManager.Instance.ShowPopup(
        ePopupBtnType.YesNo,
        GameTextManager.GetText(GameTextTag.popup_title_inform),
        GameTextManager.GetText(GameTextTag.upgrade_popup_tpshortage),
        answer =>
        {
            if (answer == ePopupEventType.Yes)
            {
                LobbySceneUIController.Instance.OpenShopPopup(
                    eShopType.Common, eShopCategory.Gacha, () => Return(redraw, card), () => card?.SetActiveEffectGroup(false));
            }
        },
        GameTextManager.GetText(GameTextTag.popup_button_goshop),
        GameTextManager.GetText(GameTextTag.option_btn_close));

    static void Return(Action redraw, EquipmentCard? card)
    {
        redraw();
        card?.SetActiveEffectGroup(true);
    }
}

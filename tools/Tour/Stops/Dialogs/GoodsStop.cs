/*
 * Shows the received-goods popup in several forms and shoots each. The first is also caught three
 * times while it appears; after that the local Shoot lets a popup settle, takes it and clears the
 * pool, so that each new one starts without the last.
 */
using Tolvan;

namespace Tour;

/// <summary>Received goods: while they appear, a few, more than fit, and those of a new season level.</summary>
sealed class GoodsStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        List<GoodsInfo> few =
            [Goods(eGoodsType.Gold, 0, 1500), Goods(eGoodsType.Cash, 0, 30), Goods(eGoodsType.Drone, DroneData.Instance.Rows[1].Id, 1)];
        Dialogs.ShowGoodsInfoPopup(eGoodsInfoType.Common, few);
        // The pictures fall 0.15, 0.45 and 0.6 seconds after opening, and the clock in the name
        // tells them apart.
        foreach (var seconds in (float[])[0.15f, 0.3f, 0.15f])
        {
            stage.Play(seconds);
            stage.Shoot($"appearing-{Time.Real:0.00}");
        }

        Shoot("few");

        var boxes = Enumerable.Repeat(new RirerTakeInfo { RirerId = 1, Rewards = [] }, 2).ToList();
        var items = EquipmentData.Instance.Rows.Take(7).Select(item => Goods(eGoodsType.Equip, item.Id, 12));
        // Gold and seven pieces of equipment make eight goods, besides two boxes.
        Dialogs.ShowGoodsInfoPopup([Goods(eGoodsType.Gold, 0, 148_250), .. items], boxes);
        stage.Play(0.8);
        stage.Click("skipEventTrigger");
        Shoot("boxes-skipped");

        Dialogs.ShowGoodsInfoPopup(eGoodsInfoType.SeasonLvUp, Goods(eGoodsType.Rirer, 2, 1));
        Shoot("season-level");

        Dialogs.ShowGoodsInfoPopup(eGoodsInfoType.Inventory, Goods(eGoodsType.Paint, 1, 3));
        Shoot("inventory");

        void Shoot(string view)
        {
            stage.Play(2.5);
            stage.Shoot(view);
            Dialogs.ClearPopupPool();
        }
    }

    static GoodsInfo Goods(eGoodsType type, int id, int count) => new() { Type = type, Id = id, Cnt = count };
}

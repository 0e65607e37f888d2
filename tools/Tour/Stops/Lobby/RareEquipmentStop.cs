using Tolvan;

namespace Tour;

/// <summary>
/// What the equipment page shows of an item that is still locked, of its unlocking, and of a costume that waits in the mail.
/// </summary>
sealed class RareEquipmentStop : LobbyStop
{
    const int Windcutter = 10110;
    const int Costume = 1;

    protected override double Pause => 1.5;

    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Credit(eGoodsType.Equip, Windcutter, 5);
        player.Account.FindEquipment(Windcutter)!.Lv = 0;
        player.Mail(eMailType.CouponReward, [new GoodsInfo { Type = eGoodsType.EquipCostume, Id = Costume, Cnt = 1 }]);
    });

    protected override void Visit()
    {
        LobbySceneUIController.Instance.GoEquipmentWindow();
        play.Seconds(2);

        var page = Scenes.FindOne<EquipmentWindow>()!;
        var costume = GearCostumeData.Instance.GetData(Costume)!;
        page.OpenCostumeDetailPopup(costume.EqiupmentId, costume.CostumeId);
        Look("costume-in-mail");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);

        var list = page.equipmentListController;
        list.CenterOn(Scenes.FindAll<EquipmentElement>().Single(card => card.equipmentModel?.Id == Windcutter));
        Look("locked");
        play.Tap(list.upgradeButton.usable.Node);
        play.Seconds(0.3);
        stage.Shoot("unlocking");
        Look("unlocked");
    }
}

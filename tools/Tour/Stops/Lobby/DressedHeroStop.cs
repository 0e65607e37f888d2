/*
 * Credits a weapon, a skin set and a drone, puts them on through their three pages, and shoots the
 * hero in the lobby and in a battle. The same constants credit the goods and find their cards. The
 * battle order carries just the player's id, so the outfit has to be saved to the account by the
 * page's buttons first.
 */
using Server;
using Tolvan;

namespace Tour;

/// <summary>One hero in another weapon, skins and with a drone: on the page, and then in a battle.</summary>
sealed class DressedHeroStop : LobbyStop
{
    const int Weapon = 10650;
    const int Corsair = 1;
    const int Aegis = 302;

    protected override void Enter() => play.EnterLobbyAs(player =>
    {
        player.Credit(eGoodsType.Equip, Weapon, 1);
        player.Credit(eGoodsType.SkinSet, Corsair, 1);
        player.Credit(eGoodsType.Drone, Aegis, 1);
        player.Credit(eGoodsType.DroneBattery, 0, 10);
    });

    protected override void Visit()
    {
        var lobby = LobbySceneUIController.Instance;
        lobby.GoEquipmentWindow();
        play.Seconds(2);
        var list = Scenes.FindOne<EquipmentWindow>()!.equipmentListController;
        // The list is moved to the weapon's card before equipButton is tapped. Single throws if
        // the card is missing or there twice.
        list.CenterOn(Scenes.FindAll<EquipmentElement>().Single(card => card.equipmentModel?.Id == Weapon));
        play.Seconds(1);
        play.Tap("equipButton");
        play.Seconds(2);

        lobby.GoDroneWindow();
        play.Seconds(2);
        play.Tap(Scenes.FindAll<DroneElement>().Single(element => element.Drone.Id == Aegis).Node);
        play.Tap("mountButton");
        play.Seconds(2);

        lobby.GoSkinWindow();
        play.Seconds(2);
        // A set can have several cards, and each is tapped before the whole is saved.
        foreach (var card in Scenes.FindAll<SkinCard>().FindAll(card => card.Set?.SkinSetInfo.setId == Corsair))
            play.Tap(card.Node);
        play.Tap("saveSkinButton");
        play.Seconds(3);
        stage.Shoot("page");

        play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(play.PlayerId)]));
        play.Seconds(8);
        stage.Shoot("battle");
    }
}

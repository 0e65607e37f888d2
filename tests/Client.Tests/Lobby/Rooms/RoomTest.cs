using Tolvan;

namespace Client.Tests;

/// <summary>The base of tests that go through a room into its battle and back.</summary>
public abstract class RoomTest : WholeGameTest
{
    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    protected static BattleMatchManager Match => BattleMatchManager.Instance;

    protected static HeroManager Heroes => HeroManager.Instance;

    /// <summary>A weapon that the player does not have yet, on the account and in the models.</summary>
    protected int GiveWeapon()
    {
        var weapon = EquipmentData.Instance.GetGearList()
            .First(weapon => !ModelCenter.Inventory.GearList.Exists(owned => owned.Id == weapon.Id)).Id;
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Credit(eGoodsType.Equip, weapon, 1));
        ModelCenter.Inventory.AddGoods(eGoodsType.Equip, weapon, 1);
        return weapon;
    }

    protected void GiveUp()
    {
        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.ReachResult();
    }
}

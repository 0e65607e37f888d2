/*
 * Writes a boost item, a period package and a period boost straight into the client's player model
 * and photographs the list. It then hides the lobby's window and pages, so that the spawned hero
 * stands alone before the backdrop.
 */
namespace Tour;

/// <summary>Another player's hero with its figures, and the list of boosts with one of each kind.</summary>
sealed class OtherHeroStop : LobbyStop
{
    const long RobotId = 10020;

    protected override void Visit()
    {
        // Both timed entries end a day from now, so they are still running when shot.
        var (player, tomorrow) = (ModelCenter.Player, GameConfig.NowTime.AddDays(1));
        player.AddBoost(BoostData.Instance.Rows[0].Id, 5);
        player.PeriodPackageInfos.Add(new() { Idx = 1, Id = PeriodPackageListData.Instance.Rows[0].Id, EndDate = tomorrow });
        player.AddPeriodBoost(new() { BoostType = (byte)Tolvan.ePeriodBoostType.BattleGoldPlus, EndTime = tomorrow });
        play.Tap("userBuffButton");
        play.Seconds(1);
        stage.Shoot("boosts");

        var lobby = LobbySceneUIController.Instance;
        lobby.commonWindow.Node.Active = lobby.pages.Active = false;
        stage.Backdrop();
        Node.Spawn<CharacterInfoUIController>(null).Set(RobotId);
        play.Seconds(3);
        stage.Shoot("hero");
    }
}

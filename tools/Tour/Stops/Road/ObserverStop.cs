/*
 * Enters a battle with the player as observer and one robot entrant that carries the default
 * weapon, then lets it run without a pilot. Two pictures come after fixed times, the last when the
 * score appears.
 */
using Server;
using Tolvan;

namespace Tour;

/// <summary>A battle of bots as an observer sees it, from the landing to the score.</summary>
sealed class ObserverStop : LobbyStop
{
    const int FieldWithBots = GameConfig.BattleModeId_TogetherSinglePlay_OverField_AI;

    protected override void Visit()
    {
        var weapon = new EquipSimpleInfo { Id = GameConfig.DefaultWeaponId, Lv = 1, SelColor = 1 };
        stage.IsByChance = true;
        play.EnterBattle(new BattleOrder(FieldWithBots, MapId: 2, [new Entrant(play.PlayerId) { IsObserver = true }])
        {
            Robots = [new RobotEntrant(play.Servers.Tables.Robot.Rows[0].Id, weapon)],
        });
        play.Seconds(3);
        stage.Shoot("landing");

        play.Seconds(60);
        stage.Shoot("fight");

        // The battle must reach its own end, hence the long limit.
        play.Until(() => Scenes.FindOne<ResultObserver>() is { Node.Shown: true }, Autopilot.LongestBattle);
        play.Seconds(3);
        stage.Shoot("score");
    }
}

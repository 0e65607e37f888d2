/*
 * Enters an arena battle and loops over its rounds until the autopilot reports the end. The state
 * of the shop divides a round: once it closes the fight begins, and once it opens again the next
 * round has come. The pilot plays during the fights alone.
 */
using Server;

namespace Tour;

/// <summary>A duel against a bot: the shop before each round, the fights, and the question after the last.</summary>
sealed class DuelStop : LobbyStop
{
    const int Ring = 11;

    protected override void Visit()
    {
        stage.IsByChance = true;
        play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_Arena, Ring, [new Entrant(play.PlayerId)]));
        var window = GameSceneUIController.Instance.battleWindow;
        var pilot = new Autopilot(play);
        for (var round = 1; !Autopilot.IsOver; round++)
        {
            play.Seconds(2);
            stage.Shoot($"{round} shop");
            play.Until(() => window.specialCreditShop.CurrentState == UISpecialCreditShopItemSelect.eState.Close);
            play.Seconds(1);
            stage.Shoot($"{round} begins");

            var start = Time.Now;
            pilot.PlayUntil(() => Time.Now > start + 6);
            stage.Shoot($"{round} fight");
            // The sum of the scores tells that a round is over: the second ends at a total of 2,
            // whoever won it.
            pilot.PlayUntil(() => GameSceneManager.Instance.MatchInfo!.TotalScore() == round, 100);
            play.Seconds(1);
            stage.Shoot($"{round} ends");
            // After the last round the shop stays shut, so waiting for it alone would not end.
            play.Until(() => Autopilot.IsOver || window.specialCreditShop.CurrentState != UISpecialCreditShopItemSelect.eState.Close);
        }

        play.Until(() => window.roundMatchResult.root.Shown);
        play.Seconds(3);
        stage.Shoot("question");
    }
}

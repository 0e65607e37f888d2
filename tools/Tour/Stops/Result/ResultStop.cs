using Client;
using Staging;
using Tests;
using Tolvan;

namespace Tour;

/// <summary>Each kind of result, once its reveal has ended.</summary>
sealed class ResultStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        foreach (var (rank, medals) in new[] { (1, 8), (2, 4), (6, 1), (12, 0) })
        {
            StagedResult.End(StagedResult.Begin(), StagedResult.Reward(rank, medals));
            Shoot($"{GameResultUIController.ResultOf(rank, StagedResult.Heroes)}");
        }

        var promotion = StagedResult.Reward(rank: 1);
        promotion.LeagueTwoInfo = new LeagueTwoInfo
        {
            League = (byte)eLeague.Junior2,
            State = eLeagueTwoState.ResultShow_PromotionSuccess,
            PromotionBattleCnt = 3,
        };
        StagedResult.End(StagedResult.Begin(), promotion);
        Shoot("promoted");

        StagedResult.End(StagedResult.Begin(eBattleMatchType.SingleRoundMatch), StagedResult.Reward(1));
        Shoot("duel");
        StagedResult.End(StagedResult.Begin(eBattleMatchType.TeamDeathMatch), StagedResult.Reward(2));
        Shoot("ranking");
        StagedResult.End(StagedResult.Begin(eBattleMatchType.TeamDeathMatch, GameConfig.BattleModeId_TeamPlay),
            StagedResult.Reward(1));
        Shoot("team", thenOpen: "openButton");

        foreach (var match in new[] { eBattleMatchType.BattleRoyal, eBattleMatchType.TeamDeathMatch })
        {
            StagedResult.EndAsSpectator(StagedResult.Begin(match));
            Shoot($"spectator-{match}");
        }

        void Shoot(string name, string? thenOpen = null)
        {
            play.Until(() => Scenes.FindOne<ResultPanel>()?.closeButton.Shown == true);
            play.Seconds(1);
            stage.Shoot(name);
            if (thenOpen is not null)
            {
                play.Tap(thenOpen);
                play.Seconds(1);
                stage.Shoot($"{name}-scores");
            }

            GameResultUIController.Instance!.LoadLobbyScene();
            play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
        }
    }
}

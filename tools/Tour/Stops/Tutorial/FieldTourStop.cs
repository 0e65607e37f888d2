using Server;
using static TutorialManager;

namespace Tour;

/// <summary>The tour of the field, which no battle starts by itself.</summary>
sealed class FieldTourStop : LobbyStop
{
    const int Field = 2;

    protected override void Visit()
    {
        play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_BeginnerBattleRoyal, Field, [new Entrant(play.PlayerId)]));

        play.Seconds(3);

        // The bots of this battle go on, and an idle player would be sent home.
        HeroManager.Instance.Stop();
        GameSceneUIController.Instance.battleWindow.myHeroActionDetect.Enabled = false;
        GameSceneUIController.Instance.battleWindow.Node.Active = false;
        GameCameraController.Instance.ShowMapTutorialCam();
        var isDone = false;
        TutorialManager.Instance.StartTutorial(
            eTutorialType.MapTutorial, FactorREFData.Instance.data.EventTutorialOverfield, _ => isDone = true);

        var newcomer = new Newcomer(play);
        var camera = GameCameraController.Instance.mapTutorialCam!.animator;
        newcomer.FollowUntil(() => camera.In("Flight"));
        foreach (var second in (int[])[1, 4, 7])
        {
            play.Seconds(second == 1 ? 1 : 3);
            stage.Shoot($"flight-{second}");
        }

        var seen = 0;
        newcomer.Reading = () => stage.Shoot($"{++seen}");
        newcomer.FollowUntil(() => isDone);
    }
}

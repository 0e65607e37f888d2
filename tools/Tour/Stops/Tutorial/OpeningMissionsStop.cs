/*
 * Photographs the mission page with 3, 7 and 0 missions done, then starts a mission from that page
 * and follows it until the lobby has settled again. Open swaps the player's list of missions and
 * opens the page anew for each count.
 */
using Tolvan;

namespace Tour;

/// <summary>The page of the opening missions from the first to the last, and a mission from its first word to its reward.</summary>
sealed class OpeningMissionsStop : LobbyStop
{
    protected override void Visit()
    {
        var player = ModelCenter.Player;
        // Both the account on the server and the player's model hold mission records, so each is
        // emptied.
        play.Servers.Accounts.Change(play.PlayerId, account =>
        {
            account.Account.Missions.Clear();
            account.Account.MissionGroups.Clear();
        });
        player.MissionModeFinishGroups.Clear();
        Open("some", 3);
        Open("all", 7);

        // Comes last because the mission tapped next is to start with none done.
        Open("first", 0);
        play.Tap(Scenes.FindOne<OpeningMissionElement>()!.Node);
        play.Seconds(0.8);
        stage.Shoot("question");
        play.Tap("yesButton");
        play.Until(() => GameManager.Instance.isTutorial);

        var newcomer = new Newcomer(play);
        var seen = 0;
        // Set before the first FollowUntil, so that its texts are numbered from battle-1.
        newcomer.Reading = () => stage.Shoot($"battle-{++seen}");
        newcomer.FollowUntil(() => GameSceneUIController.Instance.dPad.rootUI.Shown);
        play.Seconds(3);
        stage.Shoot("fight");
        newcomer.FollowUntil(() => DialogManager.Instance.IsShowPopup || Utils.IsScene(eScene.Lobby), seconds: 200);
        play.Seconds(1);
        stage.Shoot("reward");
        play.AnswerDialogs();
        play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
        play.Seconds(0.6);
        stage.Shoot("return");

        void Open(string view, short done)
        {
            LobbySceneUIController.Instance.GoHomewWindow();
            play.Seconds(2);
            // Ids count from 1: 3 gives 1, 2 and 3, while 0 gives an empty list.
            player.MissionModeInfos = [.. Enumerable.Range(1, done).Select(id => new MissionModeInfo { Id = (short)id })];
            LobbySceneUIController.Instance.GoOpeningMissionWindow();
            play.Seconds(2.5);
            stage.Shoot(view);
        }
    }
}

/*
 * Takes one party from its creation to the search for a match, each step building on the state the
 * last one left. Steps that depend on other members or on the server wait for the room's model or
 * the lobby's current page, and fixed pauses only let the picture settle.
 */
namespace Tour;

/// <summary>The party alone, full, ready and searching, and its overlay on the home page.</summary>
sealed class PartyStop : LobbyStop
{
    static BattleMatchManager Match => BattleMatchManager.Instance;

    static BattleModel Room => ModelCenter.Battle;

    protected override void Visit()
    {
        Companions.Accept(play);
        Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        play.Until(() => LobbySceneUIController.Instance.CurrentFrameWindow is PartyRoomWindow && !DialogManager.IsShowIndicator);
        Look("alone");

        Companions.Invite(play, "inviteButton", 3);
        // The count includes the player, so three invited companions make four.
        play.Until(() => Room.TeamRoomEnterA!.PlayerMatchInfos!.Count == 4);
        play.Seconds(0.3);
        stage.Shoot("arrival");
        // Three of the four are enough here, because the player's own readyButton is tapped only
        // near the end.
        play.Until(() => Room.TeamRoomEnterA!.PlayerMatchInfos!.Count(member => member.IsReady) == 3);
        Look("full");

        Match.SendTeamRoomChat("Ready when you are!", isEmoticon: false);
        Match.SendTeamRoomChat("Emoticon_Happy", isEmoticon: true);
        Look("spoken");
        play.Tap("handle");
        Look("chat");
        // Closes the chat before helpButton is tapped.
        Inject.Tap(Key.Escape);
        play.Seconds(1);

        play.Tap("helpButton");
        Look("guide");
        Inject.Tap(Key.Escape);
        play.Seconds(1);

        play.Tap("homeButton");
        play.Until(() => LobbySceneUIController.Instance.CurrentPage == LobbyTarget.Home);
        play.AnswerPopups();
        play.Tap("handle");
        Look("members");
        play.Tap("returnButton");
        play.Until(() => LobbySceneUIController.Instance.CurrentPage == LobbyTarget.PartyRoom);
        play.Seconds(2);
        play.Tap("readyButton");
        play.Until(() => Room.IsMatching);
        play.Seconds(4);
        Look("searching");
    }
}

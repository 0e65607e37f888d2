/*
 * Carries out the orders that concern rooms, either by calling the match manager directly or by
 * tapping through the pages as a player would, and passes an order it has no case for on to
 * LobbyGuest. Orders that need the server's answer run the playthrough until the model or the
 * manager shows it, so the next order finds a settled room. What the code means depends on the
 * order: a party's code, a friend's number or a member's number.
 */
using Engine;

namespace Brimzel.Tests;

/// <summary>Goes into the rooms of parties, friends and duellists, and does there what it is told.</summary>
static class RoomGuest
{
    static BattleMatchManager Match => BattleMatchManager.Instance;

    static BattleModel Room => ModelCenter.Battle;

    public static void Obey(Playthrough play, Order order, string code)
    {
        switch (order)
        {
            case Order.OpenParty:
                Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
                play.Until(() => Room.myPlayerMatchInfo != null);
                break;
            case Order.EnterParty:
                play.FindMode(eBattleSelect.TeamBatttleRoyal);
                play.Tap("enterRoomButton");
                play.Seconds(0.5);
                Inject.Text(code);
                play.Seconds(0.1);
                play.Tap("enterButton");
                play.Until(() => Room.myPlayerMatchInfo != null);
                break;
            case Order.ReadFriends:
                ModelCenter.Friends.RequestFriendGameList(null);
                play.Until(() => !DialogManager.IsShowIndicator);
                break;
            case Order.PlayWithFriends:
                play.ChooseMode(eBattleSelect.TogetherPlay);
                break;
            case Order.Invite:
                play.Tap("friendsInviteButton");
                play.Seconds(0.5);
                // Single throws unless exactly one row belongs to that friend, so a friend missing
                // from the list fails here and not later.
                play.Tap(Scenes.FindAll<InviteFriendsElement>().Single(row => row.Friend.ToString() == code).inviteButton.Node);
                Inject.Tap(Key.Escape);
                play.Seconds(0.5);
                break;
            case Order.KickOut:
                Match.SendFriendRoomKickOut(long.Parse(code));
                break;
            case Order.Watch:
                play.Seconds(0.5);
                play.Tap(Scenes.FindAll<TogetherObserverMatchInfo>()[0].changeTrigger);
                break;
            case Order.EnterArena:
                Match.CreateArenaRoomConnect(isSingle: true, 0);
                play.Until(() => Room.myPlayerArenaMatchInfo != null);
                break;
            case Order.GetReady:
                // Both messages go out whichever room the player is in, so one order serves party
                // and arena alike.
                Room.SendMyReadyState();
                Room.SendMyReadyState_ArenaRoom();
                play.Until(() => !Match.IsWaitingForAnswer);
                break;
            default:
                LobbyGuest.Obey(play, order, code);
                break;
        }
    }
}

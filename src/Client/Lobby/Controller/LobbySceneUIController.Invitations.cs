using Tolvan;
using static GameTextTag;

// Invitations to rooms. One that arrives lies over every page and popup of the lobby, and is made at its first use.
public sealed partial class LobbySceneUIController
{
    ReceiveInvitePopup? receiveInvitePopup;

    static FriendsModel Friends => ModelCenter.Friends;

    /// <summary>The invitation that waits for the player's answer.</summary>
    ReceiveInvitePopup? ShownInvitation => receiveInvitePopup is { Node.Active: true } shown ? shown : null;

    /// <summary>Lets the player ask friends into a room, once it is known where they are.</summary>
    public void ShowInvitePopup(eInviteType inviteType, string battleCode)
    {
        if (Friends.gameFriendInfoList.Count == 0)
        {
            Popups.Toast(gameInvite_none);
            return;
        }

        Friends.RequestMyFriendsConnectionList(isKnown =>
        {
            if (isKnown)
                Open(LobbyTarget.InviteFriends, null, null, inviteType, battleCode);
        });
    }

    /// <summary>Whoever invites while another invitation is shown hears at once that the player is busy.</summary>
    public void ShowInviteReceivePopup(FriendsModel.InviteInfo inviteInfo)
    {
        if (ShownInvitation != null)
        {
            Friends.SendInviteRoomRes(inviteInfo.friendGameInfo!.FriendPlayerId, eResInviteResult.Busy);
            return;
        }

        Friends.receiveInviteInfo = inviteInfo;
        receiveInvitePopup ??= Prefab.Find(nameof(ReceiveInvitePopup))!.Spawn(Node, active: false).Get<ReceiveInvitePopup>()!;
        receiveInvitePopup.Open(inviteInfo);
    }

    public void CloseInviteReceivePopup() => ShownInvitation?.Close();

    public void ForceRejectInvite() => ShownInvitation?.ForceRejectInvite();
}

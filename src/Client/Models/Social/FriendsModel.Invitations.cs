using Tolvan;

// The invitations to rooms, sent and received.
public partial class FriendsModel
{
    public Signal ChangeSendInviteInfos { get; } = new();

    /// <summary>The invitations that wait for an answer.</summary>
    public List<InviteInfo> sendInviteInfos { get; } = [];

    public InviteInfo? receiveInviteInfo { get; set; }

    public void AddInviteReceive(InviteInfo invite)
    {
        receiveInviteInfo = invite;
        // TODO(ReceiveInvitePopup): when the lobby is live, open the received-invitation popup for it
    }

    public void SendInviteRoomRes(long friendPlayerId, eResInviteResult result) =>
        ChattingServerManager.Instance?.SendCommand(friendPlayerId, ChatProtocolType.InviteRoomRes, new InviteRoomRes(result));

    public void RejectionInvite(long friendPlayerId, eResInviteResult result)
    {
        SendInviteRoomRes(friendPlayerId, result);
        receiveInviteInfo = null;
        // TODO(ReceiveInvitePopup): close the lobby's popup of the received invitation
    }

    public void RemoveSendInvite(long playerId)
    {
        if (sendInviteInfos.RemoveAll(invite => invite.friendGameInfo?.FriendPlayerId == playerId) > 0)
            ChangeSendInviteInfos.Raise();
    }

    /// <summary>An invitation to a room, sent or received.</summary>
    public sealed class InviteInfo
    {
        public eInviteType inviteType;
        public string? battleCode;

        /// <summary>When a received invitation arrived, or when a sent one lapses.</summary>
        public DateTime receiveTime;

        /// <summary>The other player.</summary>
        public FriendGameInfo? friendGameInfo;
    }
}

/*
 * Lists the friends as rows and sends the invitations that the rows ask for. OpenReady stores the
 * kind of room and its code, StartProcess subscribes to whatever can change a row, and each signal
 * rebinds the grid through UpdateElement. OnInvite sends the request and records it in the shared
 * list of sent invitations, from which the rows tell who is still being waited for.
 */
using static FriendsModel;

/// <summary>Lists the player's friends, to ask them into the room in which the player sits.</summary>
public sealed class InviteFriendsPopup : LobbyPopup
{
    public Wrap grid = null!;
    public Scroll scrollView = null!;

    string _battleCode = "";

    public eInviteType inviteType { get; private set; }

    static FriendsModel Friends => ModelCenter.Friends;

    /// <summary>
    /// Both arguments are read by position and cast: first the invite type, then the battle code.
    /// </summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        (inviteType, _battleCode) = ((eInviteType)args[0], (string)args[1]);
        onFinished?.Invoke(true);
    }

    public override void StartProcess()
    {
        scrollView.ResetPosition();
        Listen(Friends.ChangeSendInviteInfos, UpdateElement);
        Listen(Friends.OnFriendListUpdate, UpdateElement);
        Listen(BattleModel.PartyRoomEnded, Close);
        if (inviteType == eInviteType.TeamPlay)
            Listen(ModelCenter.Battle.ChangeMember, UpdateElement);
    }

    /// <summary>Draws the rows afresh, in the order in which the friends were listed.</summary>
    public void UpdateElement() =>
        grid.Bind(Friends.gameFriendInfoList, (InviteFriendsElement row, GameFriendInfo friend) => row.Set(this, friend));

    /// <summary>
    /// A team room that is missing, or has no member list yet, counts as one without the player.
    /// </summary>
    public bool IsInRoom(long playerId) => inviteType == eInviteType.TeamPlay
        ? ModelCenter.Battle.TeamRoomEnterA?.PlayerMatchInfos?.Exists(member => member.PlayerId == playerId) == true
        : BattleMatchManager.Instance.PlayerMatchInfos.Exists(member => member.PlayerId == playerId);

    public void OnInvite(GameFriendInfo friend)
    {
        ChattingServerManager.Instance.SendCommand(
            friend.PlayerId, ChatProtocolType.InviteRoomReq, new InviteRoomReq(inviteType, _battleCode));
        // Keeps one entry per friend. A row takes the first match it finds, so an older entry with
        // an earlier deadline would hide the new one.
        Friends.sendInviteInfos.RemoveAll(invite => invite.friendGameInfo?.FriendPlayerId == friend.PlayerId);
        Friends.sendInviteInfos.Add(new InviteInfo
        {
            inviteType = inviteType,
            battleCode = _battleCode,
            friendGameInfo = friend.friendGameInfo,
            receiveTime = GameConfig.NowTime.AddSeconds(FactorREFData.Instance.data.GameinviteWaittime),
        });
        UpdateElement();
    }

    protected override void Redraw()
    {
        // UpdateElement takes the list in the order it finds, so the sorting has to come first.
        Friends.SortByPresence();
        UpdateElement();
    }
}

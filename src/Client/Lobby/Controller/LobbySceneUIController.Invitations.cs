using static GameTextTag;

// What lies over every page and popup of the lobby: the player's party, and invitations. Each is made at its first use.
public sealed partial class LobbySceneUIController
{
    ReceiveInvitePopup? receiveInvitePopup;
    AcceleratorTeamRoomPopup? acceleratorTeamRoom;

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
        receiveInvitePopup ??= Overlay<ReceiveInvitePopup>();
        receiveInvitePopup.Open(inviteInfo);
    }

    public void CloseInviteReceivePopup() => ShownInvitation?.Close();

    public void ForceRejectInvite() => ShownInvitation?.ForceRejectInvite();

    public void AcceptRoomInvite(FriendsModel.InviteInfo inviteInfo)
    {
        CloseInviteReceivePopup();
        Friends.SendInviteRoomRes(inviteInfo.friendGameInfo!.FriendPlayerId, eResInviteResult.Yes);
        ClosePopups(withDialogs: false);
        ClosePopupsOf(CurrentFrameWindow!);

        // Before the page changes, which is long enough for a search to find its match.
        Match.Clear();
        Run(AcceptRoomInviteProcess(inviteInfo), nameof(AcceptRoomInviteProcess));
    }

    /// <summary>PERF: It is made in this frame and opens in the next, since the two together would be felt.</summary>
    public void ShowAcceleratorTeamRoomPopup()
    {
        acceleratorTeamRoom ??= Overlay<AcceleratorTeamRoomPopup>();
        After(0, OpenIfInRoom);

        void OpenIfInRoom()
        {
            if (ModelCenter.Battle.IsConnectingRoom)
                acceleratorTeamRoom.Open();
        }
    }

    public void CloseAcceleratorTeamRoomPopup() => acceleratorTeamRoom?.Close();

    T Overlay<T>() where T : Component => Prefab.Find(typeof(T).Name)!.Spawn(Node, active: false).Get<T>()!;

    IEnumerator<Wait> AcceptRoomInviteProcess(FriendsModel.InviteInfo inviteInfo)
    {
        using var hold = DialogManager.ShowIndicator();
        bool? isShown = null;
        GoBattleRoomWindow(result => isShown = result);
        yield return Wait.Until(() => isShown != null);

        if (isShown == false)
            yield break;

        if (inviteInfo.inviteType == eInviteType.TeamPlay)
            Match.EnterTeamRoomConnect(inviteInfo.battleCode, battleModeId: 0, isCreate: false);
        else if (inviteInfo.inviteType == eInviteType.TogetherPlay)
            Match.EnterTogetherPlayRoomConnect(inviteInfo.battleCode, isBattleEndEnter: false);
    }
}

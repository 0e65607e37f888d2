using Tolvan;
using TolvanMatch;
using static GameTextTag;

namespace Client;

/// <summary>A friend room over the mode page: who sits where, the ways to ask others in, and the leader's start.</summary>
/// <remarks>
/// The match server owns the room. Each of its messages changes the connection's list of members, and then this is drawn afresh.
/// </remarks>
public abstract class FriendRoomPopup : LobbyPopup
{
    const int AdvertPauseSeconds = 5;

    public Label roomNumber = null!;
    public Label serverName = null!;
    public Label startHint = null!;
    public TwinButton startButton = null!;
    public Node sendAdRoomButton = null!;
    public Label megaphoneCount = null!;
    public Node adDisableGroup = null!;
    public Label adCountdown = null!;
    public TogetherPlayerMatchInfo[] userInfos = null!;
    public TogetherPlayRoomEquipChangeWindow equipChangeWindow = null!;
    public TogetherChattingController chatting = null!;

    int _roomIdxValue;
    string _serverNameKey = "";
    bool isOffToBattle;

    protected override ISignal[] Signals =>
    [
        Match.OnReceiveFriendRoomChange, Match.OnReceiveFriendRoomBanEquip, Match.OnReceiveFriendRoomSlotChangeRes,
        Match.OnReceiveFriendRoomGearLvFix, Match.OnReceiveFriendRoomEnter, Match.OnReceiveFriendRoomLeave, Me.ChangeChatAll,
    ];

    /// <summary>What the room waits for before its battle.</summary>
    protected abstract GameTextTag StartHint { get; }

    /// <summary>Whether the battle could begin with those who are there.</summary>
    protected abstract bool IsReadyToStart { get; }

    protected static BattleMatchManager Match => BattleMatchManager.Instance;

    protected static List<PlayerMatchInfo> Members => Match.PlayerMatchInfos;

    protected static bool IsHost => Match.BossPlayerId == Me.PlayerId;

    static PlayerModel Me => ModelCenter.Player;

    public void CraeteRoom(FriendRoomCreateA room) => Take(room.RoomIdx, room.ServerZoneNameKey, room.BattleModeId, room.AiSelect);

    public void EnterRoom(FriendRoomEnterA room) => Take(room.RoomIdx, room.ServerZoneNameKey, room.BattleModeId, room.AiSelect);

    public override void StartProcess()
    {
        isOffToBattle = false;

        // A tap beside it would leave the room.
        blockTouch?.Clicked.Set(null);
        DialogManager.Instance.HideMenuBox();
        ShowAdvertButton(true);
        Listen(Match.OnReceiveFriendRoomKickOut, OnReceiveFriendRoomKickOut);
        Listen(Match.OnReceiveFriendRoomEnter, UpdateInvitations);
        Listen(Match.OnReceiveFriendRoomLeave, UpdateInvitations);
    }

    /// <summary>The battle begins: the room is closed without being left.</summary>
    public void EnterMatch()
    {
        isOffToBattle = true;
        CloseAtOnce();
    }

    public override void Close()
    {
        if (!isOffToBattle)
            Match.SendFriendRoomLeave();

        base.Close();
    }

    public override bool BackPress()
    {
        if (chatting.IsShow)
        {
            chatting.Close();
            return false;
        }

        if (NewestChild == null)
            DialogManager.Instance.HideMenuBox();

        return base.BackPress();
    }

    public void OpenEquipChangeWindow() => equipChangeWindow.Open(null, this);

    /// <summary>The chat's handle does not glow behind the profile.</summary>
    public void OnClickMenuUserInfo(long playerId) => Lobby.OpenUserInfoPopup(
        playerId,
        isOpen => chatting.SetActiveEffect_IconGlow(!isOpen),
        _ => chatting.SetActiveEffect_IconGlow(true));

    public void OnClickMenuKickOut(long playerId, string nickname) => Popups.Confirm(
        GameTextManager.GetText(corvenna_throw, Markup.Escape(nickname)), () => Match.SendFriendRoomKickOut(playerId));

    public void OnClickGameStartButton_Enable()
    {
        if (IsReadyToStart)
            Match.SendFriendRoomStart();
    }

    /// <summary>Says why the battle cannot begin, where the seats do not show it.</summary>
    public abstract void OnClickGameStartButton_Disable();

    public void OnCopyRoomIdxButtonClick() => RoomInvitation.Copy($"{_roomIdxValue}");

    public void OnClickFriendsInviteButton() => Lobby.ShowInvitePopup(eInviteType.TogetherPlay, $"{_roomIdxValue}");

    public void OnClickInviteButton()
    {
        RoomInvitation.Share("invite", $"{_roomIdxValue}");
        Popups.Toast(send_complete);
    }

    public void OnClickSendAdRoomButton() => Popups.Confirm(
        $"{GameTextManager.GetText(corvenna_megaphone_lack1)}\n{GameTextManager.GetText(corvenna_megaphone_desc)}", SendAdRoom);

    protected override void Redraw()
    {
        roomNumber.Text = $"{_roomIdxValue}";
        serverName.Text = GameTextManager.GetText(_serverNameKey);
        startHint.Text = GameTextManager.GetText(StartHint);
        megaphoneCount.Text = $"{Me.ChatAll}";

        ClearSeats();
        Members.ForEach(Seat);
        Node.All<NameRow>().ForEach(row => row.Fit());
        startButton.Usable = IsHost && IsReadyToStart;
    }

    protected abstract void ClearSeats();

    /// <summary>Shows a member at their position; one for which the layout has no place is left out.</summary>
    protected abstract void Seat(PlayerMatchInfo member);

    /// <param name="botLevel">0 without bots.</param>
    protected virtual void Take(int number, string? serverNameKey, int battleModeId, byte botLevel)
    {
        (_roomIdxValue, _serverNameKey) = (number, serverNameKey ?? "");
        if (IsShown)
            Redraw();
    }

    void OnReceiveFriendRoomKickOut(FriendRoomKickOut message)
    {
        if (message.KickOutPlayerId == Me.PlayerId)
            Close();
        else
            Redraw();
    }

    static void UpdateInvitations()
    {
        if (Lobby.Links.Find<InviteFriendsPopup>(LobbyTarget.InviteFriends) is { IsShown: true } list)
            list.UpdateElement();
    }

    void SendAdRoom()
    {
        var hold = DialogManager.ShowIndicator(this);
        ChattingServerManager.Instance.SendChatToAll($"{_roomIdxValue}:{_serverNameKey}", isLink: true, isEmoticon: false, isSent =>
        {
            hold.Dispose();
            if (!isSent)
                return;

            Popups.Toast(send_complete);
            if (IsShown)
                Run(CountTimer(), nameof(CountTimer));
        });
    }

    IEnumerator<Wait> CountTimer()
    {
        ShowAdvertButton(false);
        for (var seconds = AdvertPauseSeconds; seconds > 0; seconds--)
        {
            adCountdown.Text = $"{seconds}";
            yield return Wait.Seconds(1);
        }

        ShowAdvertButton(true);
    }

    void ShowAdvertButton(bool isReady) => (sendAdRoomButton.Active, adDisableGroup.Active) = (isReady, !isReady);
}

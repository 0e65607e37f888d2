/*
 * PartyPlaces.Fill seats a member here with SetInfo, or frees the place with null, and afterwards
 * calls SetBoss. Both end in UpdateUI, which derives the controls from playerInfo, isBoss and the
 * state of the search. The tool menu acts on whoever is seated; a kick first asks a question, kept
 * in _commonPopup so that it can be closed when the place becomes free.
 */
using Tolvan;
using static GameTextTag;

/// <summary>One of the four places in the party: a member on the stage with their name, or a free place with its invitation.</summary>
public sealed class PlayerSlot : Component, IPartyPlace
{
    const int ShowProfile = 0;
    const int Kick = 1;

    public RoomStand stand = null!;
    public Node userProfile = null!;
    public UserIconInfo userIconInfo = null!;
    public Label readyState = null!;
    public Node inviteButton = null!;
    public Node leaderSign = null!;
    public MenuBox toolMenu = null!;

    bool isBoss;
    CommonPopup? _commonPopup;

    public PlayerTeamMatchInfo? playerInfo { get; private set; }

    static BattleModel Room => ModelCenter.Battle;

    static bool IsLeader => Room.TeamRoomEnterA?.BossPlayerId == ModelCenter.Player.PlayerId;

    public void SetInfo(PlayerTeamMatchInfo? info)
    {
        // Has to be read before playerInfo is overwritten. It is true only when a free place is
        // taken: if one member leaves and another joins in the same update, Fill first clears the
        // place, so the newcomer still counts as new.
        var isNew = info != null && playerInfo == null;
        playerInfo = info;
        if (info != null)
            stand.Show(info, isNew);
        else
            stand.Clear(isLit: !Room.IsMatching);

        UpdateUI();
        // An open menu might belong to the previous member, so any new setting closes it.
        DialogManager.Instance.HideMenuBox();
    }

    public void SetBoss(bool isLeader)
    {
        isBoss = isLeader;
        UpdateUI();
    }

    public void ClearInfo() => SetInfo(null);

    public void OnClickInviteButton() =>
        LobbySceneUIController.Instance.ShowInvitePopup(eInviteType.TeamPlay, Room.TeamRoomEnterA?.RoomCode ?? "");

    protected override void OnCreate() => toolMenu.onClickButton = OnClickToolMenu;

    /// <summary>Outside a party nobody stands here, and what was lent goes back.</summary>
    protected override void OnHide()
    {
        // The member stays while the party lasts, and also when a match is found, because the
        // heroes stand until the loading screen.
        if (!Room.IsConnectingRoom && !RoomPage.IsOffToBattle)
            ClearInfo();
    }

    void UpdateUI()
    {
        userProfile.Active = playerInfo != null;
        inviteButton.Active = playerInfo == null && !Room.IsMatching;
        // isBoss outlives SetInfo, so a free place has to be ruled out separately.
        leaderSign.Active = playerInfo != null && isBoss;
        // The player's own place offers no menu.
        toolMenu.Node.Active = playerInfo != null && playerInfo.PlayerId != ModelCenter.Player.PlayerId;
        if (playerInfo == null)
        {
            // Nobody is left whom the question could be about.
            _commonPopup?.CloseAtOnce();
            _commonPopup = null;
            userIconInfo.nickNameLabel!.Text = readyState.Text = "";
            return;
        }

        MemberState.ShowIn(readyState, playerInfo);
        userIconInfo.Set(playerInfo.PlayerIconInfo ?? new());
    }

    void OnClickToolMenu(int index)
    {
        if (Room.IsMatching || playerInfo is not { } member)
            return;

        // The index is the button's place in the menu: 0 opens the profile, 1 kicks, and any other
        // asks for friendship.
        if (index == ShowProfile)
            LobbySceneUIController.Instance.OpenUserInfoPopup(member.PlayerId);
        else if (index != Kick)
            ModelCenter.Friends.AskToBeFriends(member.PlayerId);
        else if (!IsLeader)
            Popups.Toast(error_not_roomBoss);
        else
            AskToKick(member);
    }

    /// <summary>
    /// The nickname is escaped so that markup in it is shown as text instead of being applied to
    /// the message.
    /// </summary>
    void AskToKick(PlayerTeamMatchInfo member) => _commonPopup = DialogManager.Instance.ShowPopup(
        ePopupBtnType.YesNo,
        GameTextManager.GetText(popup_title_inform),
        GameTextManager.GetText(team_party_throw, Markup.Escape(member.PlayerIconInfo?.Nickname ?? "")),
        answer =>
        {
            _commonPopup = null;
            // Tested again because a search may have begun while the question was open.
            if (answer == ePopupEventType.Yes && !Room.IsMatching && playerInfo != null)
                BattleMatchManager.Instance.SendTeamRoomKickOut(playerInfo.PlayerId);
        });
}

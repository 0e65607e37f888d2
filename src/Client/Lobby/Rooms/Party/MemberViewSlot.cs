/*
 * PartyPlaces.Fill drives this slot: it reads playerInfo to see who sits here, calls SetInfo to
 * change that, and then SetBoss for the leader's sign.
 */
using Tolvan;

/// <summary>A member of the party in the overlay, or a free place.</summary>
public sealed class MemberViewSlot : Component, IPartyPlace
{
    public Node emptyButton = null!;
    public Node memberButton = null!;
    public UserIconInfo userIconInfo = null!;
    public Node readyBackground = null!;
    public Node waitingBackground = null!;
    public Label stateLabel = null!;
    public Node leaderSign = null!;

    public PlayerTeamMatchInfo? playerInfo { get; private set; }

    public void SetInfo(PlayerTeamMatchInfo? info)
    {
        playerInfo = info;
        (emptyButton.Active, memberButton.Active) = (info == null, info != null);
        // A free place only swaps the two buttons; the fields below keep the former member's
        // values until the next member is set.
        if (info == null)
            return;

        userIconInfo.Set(info.PlayerIconInfo ?? new());
        (readyBackground.Active, waitingBackground.Active) = (info.IsReady, !info.IsReady);
        MemberState.ShowIn(stateLabel, info);
    }

    public void SetBoss(bool isLeader) => leaderSign.Active = isLeader;

    /// <summary>
    /// Passes on the code of the current party, so that the invitation leads to this room.
    /// </summary>
    public void OnClickEmptyButton() => LobbySceneUIController.Instance.ShowInvitePopup(
        eInviteType.TeamPlay, ModelCenter.Battle.TeamRoomEnterA?.RoomCode ?? "");
}

/*
 * Shows the party held by BattleModel and passes the player's wishes back to it. OpenReady refuses
 * the page without a connected room, and StartProcess then reports the player as present. Redraw
 * sets the controls from the party's data and leaves the seating to PartyPlaces.Fill. The button
 * handlers move no controls themselves, and those that would change the party do nothing during a
 * search.
 */
using Tolvan;
using static GameTextTag;

/// <summary>
/// The party's room: up to four players stand on its stage until all are ready, and then enter a team battle as one side.
/// </summary>
public sealed class PartyRoomWindow : SearchPage
{
    const float GroupDelay = 1;
    const float OverlayDelay = 0.2f;

    /// <summary>The page of the guide that explains parties.</summary>
    const int PartyGuide = 3;

    public PlayerSlot[] playerSlots = null!;
    public Label roomCode = null!;
    public Label readyText = null!;
    public Tween topLeftTween = null!;
    public Tween bottomLeftTween = null!;
    public Tween topRightTween = null!;
    public Tween bottomRightTween = null!;
    public Tween readyButtonTween = null!;
    public Tween cancelReadyButtonTween = null!;

    protected override ISignal[] Signals => [Room.ChangeMatchState, Room.ChangeMember, Room.ChangePartyState];

    static PlayerTeamMatchInfo? Me => Room.myPlayerMatchInfo;

    static List<PlayerTeamMatchInfo>? Members => Room.TeamRoomEnterA?.PlayerMatchInfos;

    static string Code => Room.TeamRoomEnterA?.RoomCode ?? "";

    /// <summary>
    /// Redraw hands the whole slot array to PartyPlaces.Fill, so its length has to match the
    /// greatest party size; otherwise the callback receives false.
    /// </summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(
        Room.IsConnectingRoom && Members != null && playerSlots.Length == BattleModel.MAXPARTYMEMBERCOUNT);

    /// <summary>Whoever comes back from a battle or from the home page is still listed as being there.</summary>
    public override void StartProcess()
    {
        TellNewLook();
        // Sent only if the party lists the player in another state, so opening the page twice
        // sends nothing more.
        if (Me is { PlayerState: not (int)eTeamRoomState.TeamRoom })
            Room.SendTeamRoomPlayerState(eTeamRoomState.TeamRoom);

        // PERF: in frames of its own, since stage and members take all of this one.
        After(OverlayDelay, Lobby.ShowAcceleratorTeamRoomPopup);
    }

    /// <summary>The party is left by a question, never by stepping back.</summary>
    public override bool BackPress()
    {
        // The question is asked only when the base class returns true, and OnClickExitButton still
        // drops it during a search.
        if (base.BackPress())
            OnClickExitButton();

        return false;
    }

    public void OnClickReadyButton()
    {
        // SendMyReadyState takes no target state, so this test and its opposite in
        // OnClickCancelReadyButton keep each button to its own direction.
        if (IsMatching || Me is not { IsReady: false })
            return;

        // The warning does not hold back the ready state, which is sent in any case.
        Room.WarnOfBattery();
        Room.SendMyReadyState();
    }

    public void OnClickCancelReadyButton()
    {
        if (!IsMatching && Me is { IsReady: true })
            Room.SendMyReadyState();
    }

    public void OnClickExitButton()
    {
        if (!IsMatching)
            Room.AskToLeaveParty();
    }

    public override void OnClickHomeButton()
    {
        if (!IsMatching)
            Lobby.GoHomewWindow();
    }

    public void OnClickHelpButton() => Lobby.Open(
        LobbyTarget.Option,
        isOpen =>
        {
            // The tab can be set only once the window is open, since Find has to return it.
            if (isOpen)
                Lobby.Links.Find<OptionWindow>(LobbyTarget.Option)!.guideTabController.SetTab(PartyGuide);
        },
        _ => TellNewLook(),
        OptionWindow.eMainTab_Lobby.Guide);

    public void OnClickCopyButton() => RoomInvitation.Copy(Code);

    public void OnClickInviteLinkButton()
    {
        if (!IsMatching)
            RoomInvitation.Share("invite/team", Code);
    }

    protected override void CancelSearch() => Match.SendTeamRoomMatchCancel();

    protected override void OnCreate()
    {
        // The corner groups start at the beginning of their tweens, from where the first Redraw
        // slides them in.
        foreach (var tween in (Tween[])[topLeftTween, bottomLeftTween, topRightTween, bottomRightTween])
            tween.ToStart();
    }

    protected override void Redraw()
    {
        // Without a party or an entry of one's own, the page stays as it was last drawn.
        if (Members is not { } members || Me is not { } me)
            return;

        roomCode.Text = $"{GameTextManager.GetText(togetherPlay_code)} : {Code}";
        // The left groups leave as soon as the player is ready, the right ones only when a search
        // starts. A ready player outside a search thus sees the right groups and the cancel
        // button.
        Slide(topLeftTween, !IsMatching && !me.IsReady);
        Slide(bottomLeftTween, !IsMatching && !me.IsReady);
        Slide(topRightTween, !IsMatching);
        Slide(bottomRightTween, !IsMatching, GroupDelay);
        Slide(readyButtonTween, !me.IsReady, GroupDelay);
        Slide(cancelReadyButtonTween, me.IsReady, GroupDelay);
        readyText.Node.Active = !me.IsReady;

        base.Redraw();
        // Written after base.Redraw so that this text stands: with two of three members ready it
        // reads "2/3". During a search the banner is left to the base class.
        if (!IsMatching)
            bannerValue.Text = $"{members.Count(member => member.IsReady)}/{members.Count}";

        PartyPlaces.Fill(playerSlots);
        // Comes after the filling, which may have changed who stands in the places.
        Node.Down<NameRow>()!.Fit();
    }

    static void TellNewLook()
    {
        if (Room.isChangeMyInfo)
            Room.SendTeamRoomChange();
    }

    static void Slide(Tween group, bool isIn, float delay = 0)
    {
        // Only the way in is delayed. When the player gets ready, the ready button leaves at once
        // and the cancel button follows after GroupDelay, so the two do not cross.
        group.Delay = isIn ? delay : 0;
        group.PlayTowards(isIn);
    }
}

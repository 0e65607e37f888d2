using cChatMessageType = BattleMatchManager.cChatMessageType;

/// <summary>
/// Keeps the party at hand on every page of the lobby: its chat in the party's own room, and elsewhere its members and the way back.
/// </summary>
public sealed class AcceleratorTeamRoomPopup : Component
{
    const float CloseSeconds = 0.3f;
    const float LeastAlpha = 0.2f;

    public Panel mPanel = null!;
    public MemberViewController memberViewController = null!;
    public TeamChatting teamChatting = null!;
    public Tween enableTween = null!;
    public Tween chattingTween = null!;
    public Tween memberTween = null!;
    public Node blockTouch = null!;
    public ChatHandle handle = null!;

    bool _isActive;
    Tween? openPane;

    public bool isOpen => openPane != null;

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    static BattleModel Room => ModelCenter.Battle;

    public void Open() => Node.Active = true;

    public void Close()
    {
        if (!Node.Active)
            return;

        StopRoutines();
        Run(Closing());
    }

    /// <summary>Slides out the chat in the party's room, and the members anywhere else.</summary>
    public void Show()
    {
        if (isOpen)
            return;

        openPane = Lobby.CurrentFrameWindow is PartyRoomWindow ? chattingTween : memberTween;
        memberViewController.Node.Active = openPane == memberTween;
        openPane.PlayForward();
        openPane.Then(StartWriting);
        (handle.HasNews, blockTouch.Active) = (false, true);
    }

    public void Hide()
    {
        if (!isOpen)
            return;

        openPane!.PlayBackward();
        openPane = null;
        teamChatting.emojiPopup.Close();
        blockTouch.Active = false;
    }

    public void OnClickMinimizeButton()
    {
        if (!_isActive)
            return;

        if (isOpen)
            Hide();
        else
            Show();
    }

    public void OnChangeAlpha(float value) => mPanel.Alpha = value >= 1 ? 1 : value + LeastAlpha;

    /// <summary>The member's profile takes the pane's place while it is open.</summary>
    public void OnClickMember(MemberViewSlot slot)
    {
        if (slot.playerInfo is not { } member)
            return;

        Hide();
        Lobby.OpenUserInfoPopup(member.PlayerId, null, _ => Show());
    }

    public void OnClickReturnButton() => Lobby.homeWindow.OnClickPartyButton();

    protected override void OnCreate() => teamChatting.OnAdd.Add(OnAdd);

    protected override void OnShow()
    {
        Listen(Room.ChangePartyState, OnChangePartyState);
        (_isActive, openPane, blockTouch.Active) = (false, null, false);
        enableTween.ToStart();
        chattingTween.ToStart();
        memberTween.ToStart();
        Run(Opening());
    }

    void OnAdd(ChattingLog line)
    {
        if (isOpen)
            return;

        handle.HasNews = true;
        if (line.type == cChatMessageType.TEAM_COMMON)
            handle.speechBubble.Speak(line.nickname, line.text);
    }

    void OnChangePartyState()
    {
        if (!Room.IsConnectingRoom)
            Close();
    }

    /// <summary>Once the pane stands: characters to choose from are listed where the box is when it gets the focus.</summary>
    void StartWriting()
    {
        if (openPane == chattingTween)
            teamChatting.writing.input.Focus();
    }

    IEnumerator<Wait> Opening()
    {
        yield return Wait.Frame;

        enableTween.PlayForward();
        yield return enableTween.Done;

        _isActive = true;
    }

    IEnumerator<Wait> Closing()
    {
        Hide();
        enableTween.PlayBackward();
        yield return Wait.Seconds(CloseSeconds);

        Node.Active = false;
    }
}

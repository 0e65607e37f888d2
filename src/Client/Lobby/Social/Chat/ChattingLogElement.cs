/*
 * Shows one entry of a chat log as a balloon on either side, as a system line or as a notice. Set
 * stores the entry, switches the groups and hands over to the Show method for its kind. These
 * methods, the link button and the nickname's menu all read the stored entry, so a click acts on
 * the one set last. Height measures the widgets below the node, so it should be read after Set.
 */
using static ChattingServerManager;
using cChatMessageType = BattleMatchManager.cChatMessageType;

/// <summary>One line of a chat: on its writer's side, or across both for what the game itself says.</summary>
public sealed class ChattingLogElement : Component
{
    const float GroundMargin = 32;

    static readonly Color _myBalloonColor = Color.FromBytes(0, 174, 255);
    static readonly Color PartyBalloonColor = Color.FromBytes(127, 191, 255);
    static readonly Color _otherBalloonColor = Color.White;
    static readonly Color _allBalloonColor = Color.FromBytes(39, 52, 72);
    static readonly Color AllTextColor = new(0, 1, 1);

    /// <summary>What happens in a party stands out: each kind has a ground and a text colour of its own.</summary>
    static readonly Dictionary<ushort, (Color Ground, Color Text)> PartyNews = new()
    {
        [cChatMessageType.TEAM_USERENTER] = (Color.FromBytes(238, 247, 254), Color.FromBytes(82, 82, 82)),
        [cChatMessageType.TEAM_USERLEAVE] = (Color.FromBytes(139, 156, 182), Color.FromBytes(82, 82, 82)),
        [cChatMessageType.TEAM_USERKICKOUT] = (Color.FromBytes(192, 106, 107), Color.White),
        [cChatMessageType.TEAM_LIMITCHAT] = (Color.FromBytes(238, 247, 254), Color.FromBytes(192, 106, 107)),
        [cChatMessageType.TEAM_ROOMENTER] = (Color.FromBytes(0, 205, 188), Color.White),
    };

    /// <summary>
    /// The order is a contract with OnClickMenuBox, which takes index 0 for the player's details
    /// and any other for the friend request.
    /// </summary>
    static readonly List<string> NicknameMenu = [nameof(GameTextTag.showplayerInfo_text), nameof(GameTextTag.friendRequest)];

    public ChattingBalloon meGroup = null!;
    public ChattingBalloon otherGroup = null!;
    public Node noticeGroup = null!;
    public Label notice = null!;
    public Node systemGroup = null!;
    public Label system = null!;
    public Sprite systemGround = null!;

    ChattingLog _chattingLog;

    /// <summary>The room that the line takes, from the row's own place downwards.</summary>
    public float Height => MathF.Ceiling(-Widget.BoundsBelow(Node, Node)?.Min.Y ?? 0);

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    bool IsMe => _chattingLog.playerId == ModelCenter.Player.PlayerId;

    ChattingBalloon Balloon => IsMe ? meGroup : otherGroup;

    public void Set(in ChattingLog log, bool showsNickname)
    {
        // Stored before anything else, because IsMe and Balloon read the entry from this field;
        // otherwise the sides would be chosen by the previous one.
        _chattingLog = log;
        var isCommon = log.uiType == eChattingUIType.Common;
        (meGroup.Node.Active, otherGroup.Node.Active) = (isCommon && IsMe, isCommon && !IsMe);
        (systemGroup.Active, noticeGroup.Active) = (log.uiType == eChattingUIType.System, log.uiType == eChattingUIType.Notice);

        if (isCommon)
            ShowCommon(showsNickname);
        else if (log.uiType == eChattingUIType.System)
            ShowSystem();
        else
            ShowNotice();
    }

    public void OnClickLinkButton()
    {
        Balloon.slide.Play();
        // The window is closed before the move to the room; when none is found, only the move
        // takes place.
        Lobby.Links.Find<ChattingWindow>(LobbyTarget.Chatting)?.RealClose();
        Lobby.GoFriendRoom(_chattingLog.linkStr);
    }

    /// <summary>
    /// Only the other side is wired, so its nickname group must carry a MenuBox.
    /// </summary>
    protected override void OnCreate() => otherGroup.Menu!.onClickButton = OnClickMenuBox;

    void OnClickMenuBox(int index)
    {
        if (index == 0)
            Lobby.OpenUserInfoPopup(_chattingLog.playerId);
        else
            ModelCenter.Friends.AskToBeFriends(_chattingLog.playerId);
    }

    void ShowCommon(bool showsNickname)
    {
        // The enclosing scroll view supplies the party colour and the language for the labels. In
        // a row outside such a view, the player's own lines take the ordinary colour and no
        // language is set.
        var (log, balloon, view) = (_chattingLog, Balloon, Node.Up<ChattingScrollView>());
        var ownColor = view is { isParty: true } ? PartyBalloonColor : _myBalloonColor;
        // A call to all players looks the same whoever wrote it and gets a prefix. A link sent to
        // all is excepted: it keeps the colours of its writer's side and has no prefix.
        var isToAll = log.type == ALL_TYPE && !log.isLink;
        balloon.background.Color = isToAll ? _allBalloonColor : IsMe ? ownColor : _otherBalloonColor;
        balloon.text.Color = isToAll ? AllTextColor : Color.Black;
        balloon.Menu?.Set(NicknameMenu);

        var (emoticon, text) = Read(log.text);
        balloon.Show(
            showsNickname ? log.nickname : null,
            LeagueStanding.EmblemOf((int)log.league),
            isToAll ? $"[{GameTextManager.GetText(GameTextTag.all)}] {text}" : text,
            emoticon,
            log.isLink,
            view?.Language);
    }

    void ShowSystem()
    {
        system.Text = _chattingLog.text;
        // For a type that is not in PartyNews, look holds default colours. They are not seen,
        // since the ground is hidden and the text turns to Stone.
        systemGround.Node.Active = PartyNews.TryGetValue(_chattingLog.type, out var look);
        system.Color = systemGround.Node.Active ? look.Text : UiColors.Stone;
        systemGround.Color = look.Ground;
        // Must follow the setting of the text, whose size it uses: a text 180 wide gets a ground
        // of 212.
        systemGround.Width = system.TextSize.X + GroundMargin;
    }

    void ShowNotice()
    {
        notice.Text = _chattingLog.text;
        ChatColors.Paint(notice, _chattingLog.textColorType);
    }
}

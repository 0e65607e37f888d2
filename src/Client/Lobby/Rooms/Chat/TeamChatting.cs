using static GameTextTag;
using cChatMessageType = BattleMatchManager.cChatMessageType;

/// <summary>The party's chat, which begins afresh whenever the player enters a party, with what was said until he came.</summary>
public sealed class TeamChatting : Component
{
    const int KEEP_CHATLOG_COUNT = 100;

    public ChattingScrollView scrollView = null!;
    public ChatInput writing = null!;

    readonly LinkedList<ChattingLog> _chatLogs = [];

    /// <summary>Raised with every line, as it came.</summary>
    public Signal<ChattingLog> OnAdd { get; } = new();

    public EmojiPopup emojiPopup => writing.emojiPopup;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    protected override void OnCreate()
    {
        writing.Send = (text, isEmoticon) => Match.SendTeamRoomChat(text, isEmoticon);
        writing.RemainingDelay = () => Match.IsConnected ? Match.CurrentRemainDelay : null;
    }

    protected override void OnShow()
    {
        _chatLogs.Clear();
        scrollView.SetLogs(_chatLogs);
        Listen(Match.OnReceiveLog, line => AddLog(line.Value));

        var me = ModelCenter.Player;
        AddLog(new ChattingLog(cChatMessageType.TEAM_ROOMENTER, "", me.PlayerId, me.Nickname, ModelCenter.League.League));

        // In the frame in which it is shown, the handle puts out the sign that there is something to read.
        List<ChattingLog> saidBefore = [.. Match.GetLogs(cChatMessageType.TEAM_COMMON)];
        After(0, () => saidBefore.ForEach(AddLog));
    }

    /// <summary>
    /// What the room itself reports has no text of its own. What is said would else count as a line to the whole world.
    /// </summary>
    static ChattingLog Worded(ChattingLog line)
    {
        GameTextTag? report = line.type switch
        {
            cChatMessageType.TEAM_USERENTER => chat_party_enter,
            cChatMessageType.TEAM_USERLEAVE => chat_party_exit,
            cChatMessageType.TEAM_USERKICKOUT => chat_party_throw,
            cChatMessageType.TEAM_LIMITCHAT => error_teamChat_control2,
            cChatMessageType.TEAM_ROOMENTER => chat_party_welcome,
            _ => null,
        };
        return report is { } text
            ? line with { uiType = eChattingUIType.System, text = GameTextManager.GetText(text, line.nickname) }
            : line with { type = cChatMessageType.TOGETHER_COMMON };
    }

    void AddLog(ChattingLog line)
    {
        if (_chatLogs.Count == KEEP_CHATLOG_COUNT)
            _chatLogs.RemoveFirst();

        scrollView.OnReceiveLog(_chatLogs.AddLast(Worded(line)));
        OnAdd.Raise(line);
    }
}

// The chat of a friend room or a team room.
public sealed partial class BattleMatchManager
{
    public const int LOG_MAX_CNT = 50;

    /// <summary>
    /// Handed to the gate as window first, then lines. Both are 3, so swapping them would go
    /// unnoticed until one changes.
    /// </summary>
    const int ChatWindowSeconds = 3;
    const int ChatLinesPerWindow = 3;

    readonly ChatBook chatLogs = new(LOG_MAX_CNT);
    readonly FloodGate floodGate = new(ChatWindowSeconds, ChatLinesPerWindow);

    /// <summary>
    /// Comes straight from the book, so listeners hear of a line when the book takes it, not when
    /// it is sent.
    /// </summary>
    public Signal<LinkedListNode<ChattingLog>> OnReceiveLog => chatLogs.Added;

    /// <summary>The seconds for which the player must keep quiet; negative when there are none.</summary>
    public float CurrentRemainDelay => FactorREFData.Instance.data.TeamchatPaperingTime - floodGate.SecondsSinceRefusal;

    public static string ConvertEmoticonFormat(string text) => ChattingServerManager.ConvertEmoticonFormat(text);

    /// <summary>
    /// Asks the gate alone. SendChat also wants CurrentRemainDelay to be below 0.
    /// </summary>
    public bool IsReadyForSend() => floodGate.IsReady();

    public LinkedList<ChattingLog> GetLogs(ushort category) => chatLogs[category];

    /// <summary>Logs a line of a member of the room. The team room's system lines have no text: their category says it all.</summary>
    public void ReceiveLog(ushort type, string? text, long playerId)
    {
        // Splits by number: 16 is looked up among the team room's players, 128 among
        // PlayerMatchInfos.
        var isTeamLine = type < cChatMessageType.TOGETHER_COMMON;
        var sender = isTeamLine
            ? Room.TeamRoomEnterA?.PlayerMatchInfos?.Find(member => member.PlayerId == playerId)?.PlayerIconInfo
            : FindMember(playerId)?.PlayerIconInfo;
        // A line needs a sender who is still in the room, so news of somebody leaving must be
        // logged before they are removed. Empty text passes only for team categories other than
        // TEAM_COMMON.
        if (sender == null || (string.IsNullOrEmpty(text) && (!isTeamLine || type == cChatMessageType.TEAM_COMMON)))
            return;

        var line = new ChattingLog(type, text ?? "", playerId, sender.Nickname ?? "", (eLeague)sender.League)
        {
            uiType = type switch
            {
                cChatMessageType.TOGETHER_SYSTEM => eChattingUIType.System,
                cChatMessageType.NOTICE => eChattingUIType.Notice,
                _ => eChattingUIType.Common,
            },
        };
        // Friend room system lines and notices name TOGETHER_COMMON as a further category; the
        // others go in under their own alone.
        chatLogs.Add(line, line.uiType == eChattingUIType.Common ? [] : [cChatMessageType.TOGETHER_COMMON]);
    }

    public void SendFriendRoomChat(string text, bool isEmoticon, Action<bool>? onFinished = null) =>
        SendChat(line => line.SendFriendRoomChatQ(ChattingServerManager.Spell(text, isEmoticon)), onFinished);

    public void SendTeamRoomChat(string text, bool isEmoticon, Action<bool>? onFinished = null) =>
        SendChat(line => line.SendTeamRoomChatQ(ChattingServerManager.Spell(text, isEmoticon)), onFinished);

    void SendChat(Action<TolvanMatch.Client> say, Action<bool>? onFinished)
    {
        // With no connection to send on, nothing is logged and onFinished is not called.
        if (Line is not { } line)
            return;

        // With a quiet time of 10 seconds and a refusal 4 seconds ago, 6 remain and the line is
        // refused. Exactly 0 still refuses.
        var mayPass = IsReadyForSend() && CurrentRemainDelay < 0;
        if (mayPass)
        {
            floodGate.NoteSend();
            say(line);
        }
        else
        {
            floodGate.Refuse();
            Popups.Toast(GameTextTag.error_teamChat_control);
            // Only logged on this device. The empty text gets through because this is a team
            // category other than TEAM_COMMON.
            ReceiveLog(cChatMessageType.TEAM_LIMITCHAT, "", Player.PlayerId);
        }

        onFinished?.Invoke(mayPass);
    }

    /// <summary>The categories of a room's lines.</summary>
    public static class cChatMessageType
    {
        public const ushort TEAM_COMMON = 1;
        public const ushort TEAM_USERENTER = 2;
        public const ushort TEAM_USERLEAVE = 4;
        public const ushort TEAM_USERKICKOUT = 8;
        public const ushort TEAM_LIMITCHAT = 16;
        public const ushort TEAM_ROOMENTER = 32;
        /// <summary>
        /// ReceiveLog takes everything below this value for a team line, so a new team category
        /// must stay under 64 and a friend room category must not.
        /// </summary>
        public const ushort TOGETHER_COMMON = 64;
        public const ushort TOGETHER_SYSTEM = 128;
        public const ushort NOTICE = 256;
    }
}

/*
 * Takes chat lines out to the server and into the local logs. Outgoing player lines pass MaySay,
 * which applies the flood limit, then Spell, which puts the emoticon marks on, and leave through
 * Line, which is null while nothing can be sent. Incoming lines, notices and refusals meet in
 * ReceiveLog, which builds a ChattingLog and files it in the ChatBook under one or more
 * categories. Equipment notices first wait in a queue that a single running process empties at
 * intervals. ReadFloodLimit must run for the configured limits to replace the initial ones.
 */
using static GameTextTag;

// What is said in the chat: lines, notices, and commands to other clients.
public sealed partial class ChattingServerManager
{
    /// <summary>
    /// Counts per category, not in total: the 51st line of a category pushes out its oldest and
    /// leaves the other categories alone.
    /// </summary>
    public const int LOG_MAX_CNT = 50;
    public const ushort ALL_TYPE = 1;
    public const ushort CHANNEL_TYPE = 2;
    public const ushort USER_TYPE = 16;
    public const ushort NOTICE_TYPE = 128;
    public const ushort SYSTEM_TYPE = 32767;
    /// <summary>
    /// This is the largest ushort. It differs from SYSTEM_TYPE in where ReceiveLog copies the line:
    /// also under ALL_TYPE, not only under CHANNEL_TYPE.
    /// </summary>
    public const ushort SYSTEM_ALL_TYPE = 65535;
    public const string EMOTICON_START = GameConstants.EMOTICON_START;
    public const string EMOTICON_END = GameConstants.EMOTICON_END;

    const float EQUIPTPNOTICE_DELAY = 5;

    readonly ChatBook chatLogs = new(LOG_MAX_CNT);
    readonly Queue<EquipNotice> _equipTpNotices = [];
    /// <summary>
    /// Holds until ReadFloodLimit puts a new gate here, which is why the field is not readonly.
    /// </summary>
    FloodGate floodGate = new(windowSeconds: 3, mostLines: 3);
    int _chatPaperingTime = 7;

    /// <summary>The places of the flood limit's values in the global constants.</summary>
    public enum eChatSendingWaitingtime
    {
        /// <summary>
        /// The order is the meaning: these members are the array indexes 0, 1 and 2, so inserting
        /// or moving one makes ReadFloodLimit read the wrong value.
        /// </summary>
        ChatSendingWaitngTime,
        MaxLimitSendCount,
        ChatPaperingTime,
    }

    public Signal<LinkedListNode<ChattingLog>> OnReceiveLog => chatLogs.Added;

    /// <summary>The seconds for which the chat window keeps its input shut; negative when there are none.</summary>
    public float CurrentRemainDelay => _chatPaperingTime - floodGate.SecondsSinceRefusal;

    public static string ConvertEmoticonFormat(string text) => EMOTICON_START + text + EMOTICON_END;

    /// <summary>
    /// Looks only at the two ends of the text. Whether the name between them exists is for Read to
    /// decide.
    /// </summary>
    public static bool IsEmoticonFormat(string text) =>
        text.StartsWith(EMOTICON_START, StringComparison.Ordinal) && text.EndsWith(EMOTICON_END, StringComparison.Ordinal);

    /// <summary>The name of the emoticon that a line shows.</summary>
    public static string ConvertCommonFormat(string text) =>
        IsEmoticonFormat(text) && text.Split([EMOTICON_START, EMOTICON_END], StringSplitOptions.RemoveEmptyEntries) is [var name, ..]
            ? name
            : GameTextManager.GetText(emoji);

    /// <summary>
    /// What a line shows: an emoticon of the game, or else its text. Anybody can write the marks around the name of any picture.
    /// </summary>
    public static (string? Emoticon, string Text) Read(string line)
    {
        if (!IsEmoticonFormat(line))
            return (null, line);

        // For a name such as smile between the marks this gives "smile". With nothing between them
        // it gives the general emoji text, which then has to pass the same test as a name.
        var name = ConvertCommonFormat(line);
        // An unknown name gives a null Emoticon, and the general emoji text stands in for the
        // line, so the raw marks are not shown.
        return (ChatMacroData.Instance.IsEmoticon(name) ? name : null, GameTextManager.GetText(emoji));
    }

    /// <summary>
    /// Returns the live list, created empty when the category is new. Clearing the logs drops the
    /// lists themselves, so a list fetched before that gets no further lines and must be fetched
    /// again.
    /// </summary>
    public LinkedList<ChattingLog> GetLogs(ushort category) => chatLogs[category];

    /// <summary>There is nothing to load: the logs live only as long as the game runs.</summary>
    public void LoadChattingLog()
    {
    }

    /// <summary>What other players wrote is deliberately kept out of the player's files.</summary>
    public void SaveChattingLog()
    {
    }

    public bool IsReadyForSend() => floodGate.IsReady();

    /// <summary>
    /// Counts a line against the limit. MaySay already calls it, so a caller of the Send methods
    /// must not call it again for the same line.
    /// </summary>
    public void UpdateLastSendTime() => floodGate.NoteSend();

    public void SendChatToChannel(string text, bool isEmoticon)
    {
        if (MaySay(text, SYSTEM_TYPE))
            Line?.SendChatToChannelQ(Spell(text, isEmoticon));
    }

    public void SendChatToUser(long toPlayerId, string text, bool isEmoticon)
    {
        if (MaySay(text, SYSTEM_TYPE))
            Line?.SendChatToUserQ(toPlayerId, Spell(text, isEmoticon));
    }

    /// <summary>Spends one of the player's world lines. The advertisement of a room passes the flood limit.</summary>
    public bool SendChatToAll(string text, bool isLink, bool isEmoticon)
    {
        if (Line is not { } line)
            return false;

        // ChatAll is only read here; this method does not lower it.
        if (ModelCenter.Player.ChatAll == 0)
        {
            // Only the advertisement of a room explains the refusal in a popup. For an ordinary
            // line the caller has just the false to go by.
            if (isLink)
                Popups.Outcome(kinmerle_megaphone_lack2, isGood: false);

            return false;
        }

        // A link skips MaySay altogether, so it is neither held back by the flood limit nor
        // counted towards it.
        if (!isLink && !MaySay(text, SYSTEM_ALL_TYPE))
            return false;

        // A link is never spelled as an emoticon, because ReceiveLog splits it at the colon and a
        // leading mark would end up in the room number.
        line.SendChatToAllQ(Spell(text, isEmoticon && !isLink), isLink);
        // True means that the line was handed to the client, not that anybody has received it.
        return true;
    }

    /// <summary>Connects first when it must.</summary>
    public void SendChatToAll(string text, bool isLink, bool isEmoticon, Action<bool> onFinished) =>
        WhenConnected(isConnected => onFinished(isConnected && SendChatToAll(text, isLink, isEmoticon)));

    /// <summary>Connects first when it must; when that fails, the message is lost.</summary>
    public void SendMsgToUser(long toPlayerId, string message) =>
        WhenConnected(_ => Line?.SendMsgToUserQ(toPlayerId, message));

    /// <summary>
    /// Travels as a message to one user and does not pass MaySay, so commands use up none of the
    /// player's flood allowance.
    /// </summary>
    public void SendCommand(long toPlayerId, ChatProtocolType type, object? payload = null) =>
        SendMsgToUser(toPlayerId, new CustomChatCommand(type, payload).ToText());

    public void RequestFriendAskReq(long playerId) => SendCommand(playerId, ChatProtocolType.GameFriendAskReq);

    public void RequestFriendAskRes(long playerId, bool isAccept) =>
        SendCommand(playerId, ChatProtocolType.GameFriendAskRes, isAccept);

    public void ReceiveLog(
        ushort type, string? text, string? nickname = "", long playerId = 0, eLeague league = eLeague.None, bool isLink = false,
        eTextColorType textColorType = eTextColorType.None)
    {
        // An empty line stops here, before it can take a running number or push an older line out.
        if (string.IsNullOrEmpty(text))
            return;

        var line = new ChattingLog(type, text, playerId, nickname ?? "", league)
        {
            isLink = isLink,
            textColorType = textColorType,
            uiType = type switch
            {
                NOTICE_TYPE => eChattingUIType.Notice,
                SYSTEM_TYPE or SYSTEM_ALL_TYPE => eChattingUIType.System,
                _ => eChattingUIType.Common,
            },
        };
        // "123:key" gives linkStr "123" and the invitation followed by the text for key in
        // brackets; further parts are ignored. Without a colon the line keeps its own text and an
        // empty linkStr.
        if (isLink && text.Split(':') is [var room, var serverKey, ..])
        {
            var invitation = GameTextManager.GetText(kinmerle_chat_invite, room);
            line = line with { linkStr = room, text = $"{invitation} ({GameTextManager.GetText(serverKey)})" };
        }

        // The book files the line under its own type anyway, so only the extra categories are
        // listed. A notice thus stands in three lists with the same index, while a user line
        // stands in its own alone.
        chatLogs.Add(line, type switch
        {
            ALL_TYPE or SYSTEM_TYPE => [CHANNEL_TYPE],
            NOTICE_TYPE or SYSTEM_ALL_TYPE => [CHANNEL_TYPE, ALL_TYPE],
            _ => [],
        });
    }

    /// <summary>
    /// Unknown equipment and anything below Epic is ignored. The comparison relies on
    /// eEquipmentRarity rising with rarity.
    /// </summary>
    public void AddGetEquipTpNotice(string? nickname, int equipId)
    {
        if (EquipmentData.Instance.GetData(equipId) is not { } item || (eEquipmentRarity)item.Rarity < eEquipmentRarity.Epic)
            return;

        var isLegend = (eEquipmentRarity)item.Rarity == eEquipmentRarity.Legend;
        var text = GameTextManager.GetText(isLegend ? notice_tp_get2 : notice_tp_get,
            Shown(nickname), GameTextManager.GetText(item.NameKey));
        AddNotice(new EquipNotice(text, isLegend ? eTextColorType.Rainbow : eTextColorType.None));
    }

    /// <summary>
    /// Only a Great awakening is announced, whatever the rarity of the item, and always in rainbow
    /// colour.
    /// </summary>
    public void AddEquipAwakeningNotice(string? nickname, int equipId, eEquipmentAwakening awakening)
    {
        if (awakening != eEquipmentAwakening.Great || EquipmentData.Instance.GetData(equipId) is not { } item)
            return;

        var (name, rarity) = (GameTextManager.GetText(item.NameKey), EquipmentUtil.GetRariryName((eEquipmentRarity)item.Rarity));
        AddNotice(new EquipNotice(GameTextManager.GetText(notice_awakening_great, Shown(nickname), name, rarity),
            eTextColorType.Rainbow));
    }

    internal static string Spell(string text, bool isEmoticon) => isEmoticon ? ConvertEmoticonFormat(text) : text;

    /// <summary>
    /// The name is set into the game's own wording, so it is escaped first to keep its characters
    /// from being read as mark-up. A missing name becomes empty text.
    /// </summary>
    static string Shown(string? nickname) => Markup.Escape(nickname ?? "");

    void ReadFloodLimit()
    {
        var values = FactorREFData.Instance.data.ChatSendingWaitingtime;
        // All three values must be there, so the array needs a length of at least 3. Otherwise the
        // initial limits stay as a set, and old and new values are not mixed.
        if (values is not { Length: > (int)eChatSendingWaitingtime.ChatPaperingTime })
            return;

        var window = values[(int)eChatSendingWaitingtime.ChatSendingWaitngTime];
        floodGate = new FloodGate(window, values[(int)eChatSendingWaitingtime.MaxLimitSendCount]);
        _chatPaperingTime = values[(int)eChatSendingWaitingtime.ChatPaperingTime];
    }

    /// <param name="refusalCategory">Where the line goes that tells the player to slow down.</param>
    bool MaySay(string text, ushort refusalCategory)
    {
        // Without a connection or a text the answer is a silent no, which costs nothing of the
        // allowance.
        if (!IsConnected || text.Length == 0)
            return false;

        if (IsReadyForSend())
        {
            // The send is counted as soon as it is allowed, so each true from this method must
            // stand for one line.
            UpdateLastSendTime();
            return true;
        }

        Popups.Toast(error_teamChat_control);
        // The reminder goes only into the player's own logs. It enters through ReceiveLog, not a
        // Send method, so it cannot meet the flood limit itself.
        ReceiveLog(refusalCategory, GameTextManager.GetText(error_teamChat_control2));
        return false;
    }

    void AddNotice(EquipNotice notice)
    {
        _equipTpNotices.Enqueue(notice);
        // A running process picks up the new notice by itself; a second one would break the
        // spacing between notices.
        if (!IsRunning(nameof(AddNoticeProcess)))
            Run(AddNoticeProcess(), nameof(AddNoticeProcess));
    }

    IEnumerator<Wait> AddNoticeProcess()
    {
        while (_equipTpNotices.TryDequeue(out var notice))
        {
            ReceiveLog(NOTICE_TYPE, notice.text, textColorType: notice.textColorType);
            // Waits after the last notice too. Three notices at once appear after about 0, 5 and
            // 10 seconds, and one that arrives 2 seconds after the third still waits the remaining
            // 3.
            yield return Wait.Seconds(EQUIPTPNOTICE_DELAY);
        }
    }

    readonly record struct EquipNotice(string text, eTextColorType textColorType);
}

/*
 * Lists the valid chat channels and turns the chosen row into a request to connect. Rows, Current
 * and Chosen are matched with Channels by position, and that list is built anew at each use.
 * Applying leads from OnClickApplyButton through a confirmation to RequestChatConnect, whose
 * outcome arrives in OnConnected.
 */
using Brimzel.Design;
using static GameTextTag;

/// <summary>Moves the player to the chat of another language, once in a while.</summary>
public sealed class ChatLanguagePopup : ChoicePopup
{
    protected override int Current => Channels.FindIndex(row => LanguageOf(row) == Options.ChatLanguageType);

    static List<ChannelList> Channels => [.. ChannelListData.Instance.GetValidData() ?? []];

    static Option Options => Option.Instance;

    static ChattingServerManager Chat => ChattingServerManager.Instance;

    public static eChannelLanguageType LanguageOf(ChannelList row) => (eChannelLanguageType)row.LanguageType;

    public override void OnClickApplyButton()
    {
        var language = LanguageOf(Channels[Chosen]);
        // The language in use is refused only while connected, so a player who has lost the
        // connection can choose it again to reconnect.
        if (Chat.IsConnected && language == Chat.LanguageType)
            return;

        var elapsed = Utils.TimeSince(Options.CheckOutChattingLanguage);
        if (elapsed.TotalSeconds >= FactorREFData.Instance.data.ChatChannelChangeWaitingtime)
        {
            Popups.Confirm(chat_language_confirm, () => Chat.RequestChatConnect(language, OnConnected));
            return;
        }

        Close();
        Popups.Inform(chat_language_wait);
    }

    protected override List<ChoiceElement> DrawRows() =>
        [.. Lists.Bind(grid, Channels, (ChatLanguageElement row, ChannelList channel) => row.Set(channel))];

    void OnConnected(bool isConnected)
    {
        if (!isConnected)
        {
            Popups.Inform(chat_language_failed);
            return;
        }

        // The waiting time counts from a successful change only: a failed attempt returns above,
        // leaving the stored time as it was and the popup open.
        Options.CheckOutChattingLanguage = GameConfig.NowTime.ToStoredText();
        Close();
    }
}

/// <summary>One language of the chat, in its own name.</summary>
public sealed class ChatLanguageElement : LanguageElement
{
    public eChannelLanguageType ChannelLanguageType { get; private set; }

    public void Set(ChannelList row)
    {
        ChannelLanguageType = ChatLanguagePopup.LanguageOf(row);
        Set(ChannelLanguageType.Language, row.Name);
    }
}

using Brimzel.Design;
using static ChatLanguageElement;
using static GameTextTag;

/// <summary>Moves the player to the chat of another language, once in a while.</summary>
public sealed class ChatLanguagePopup : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public TwinButton applyButton = null!;

    List<ChatLanguageElement> _elements = [];
    eChannelLanguageType? _select;

    static Option Options => Option.Instance;

    static ChattingServerManager Chat => ChattingServerManager.Instance;

    public override void StartProcess()
    {
        _elements = Lists.Bind(grid, ChannelListData.Instance.GetValidData() ?? [],
            (ChatLanguageElement element, ChannelList row) => element.Set(row));
        SelectElement(Options.ChatLanguageType);
        scrollView.ResetPosition();
    }

    public void OnClickElement(ChatLanguageElement element) => SelectElement(element.ChannelLanguageType);

    public void OnClickApplyButton()
    {
        if (_select is not { } language || language == Chat.LanguageType)
            return;

        var elapsed = GameConfig.NowTime - Utils.DateTimeParse(Options.CheckOutChattingLanguage);
        if (elapsed.TotalSeconds >= FactorREFData.Instance.data.ChatChannelChangeWaitingtime)
        {
            Popups.Confirm(chat_language_confirm, () => Chat.RequestChatConnect(language, OnConnected));
            return;
        }

        Close();
        Popups.Inform(chat_language_wait);
    }

    void OnConnected(bool isConnected)
    {
        if (!isConnected)
        {
            Popups.Inform(chat_language_failed);
            return;
        }

        Options.CheckOutChattingLanguage = GameConfig.NowTime.ToStoredText();
        Close();
    }

    void SelectElement(eChannelLanguageType language)
    {
        _select = language;
        var current = Options.ChatLanguageType;
        foreach (var element in _elements)
        {
            var own = element.ChannelLanguageType;
            element.UpdateUI(own == current ? eUIState.Current : own == language ? eUIState.Select : eUIState.Unselect);
        }

        applyButton.Usable = language != current;
    }
}

/// <summary>One language of the chat, in its own name.</summary>
public sealed class ChatLanguageElement : Component
{
    public enum eUIState
    {
        Current = 0,
        Select = 1,
        Unselect = 2,
    }

    public eChannelLanguageType ChannelLanguageType { get; private set; }

    Button Button => Node.Get<Button>()!;

    public void Set(ChannelList row)
    {
        ChannelLanguageType = (eChannelLanguageType)row.LanguageType;
        Button.Text = row.Name;
        Button.Label!.Language = ChannelLanguageType.FontLanguage;
    }

    public void UpdateUI(eUIState state) => Button.SpriteName = state switch
    {
        eUIState.Current => "Btn_Enable_03",
        eUIState.Select => "Btn_Enable_02",
        _ => "Btn_Enable",
    };
}

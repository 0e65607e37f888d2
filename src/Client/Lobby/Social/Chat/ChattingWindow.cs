/*
 * Shows one chat category at a time in a single scroll view and sends what is written by one of
 * two server calls. Redraw binds the list of the current _category; after that OnReceiveLog hands
 * new lines straight to the scroll view, without a redraw. A tab changes _category and updates the
 * window. Category and megaphone together decide whether the input is visible, while the megaphone
 * alone decides where Send goes.
 */
using static ChattingServerManager;
using static GameTextTag;

/// <summary>The lobby's chat: everybody's lines, those of the player's language, and what the player writes.</summary>
public sealed class ChattingWindow : LobbyPopup
{
    const int AllTab = 0;

    public ChattingScrollView chattingScrollView = null!;
    public UITabController sideTabContoller = null!;
    public ChatInput writing = null!;
    public Button megaphoneButton = null!;
    public Sprite megaphobeButtonSprite = null!;
    public Label megaphoneCountLabel = null!;
    public Node connectErrorGroup = null!;
    public Label channelLabel = null!;
    public Label allChatInfoLabel = null!;
    public ChatLanguagePopup chatLanguagePopup = null!;

    ushort _category = CHANNEL_TYPE;

    public TextBox input => writing.input;

    /// <summary>The next line goes to the players of all languages, and costs a megaphone.</summary>
    public bool IsUseMegaphone
    {
        get;
        // Updates the input at once, because on the tab for all languages it is visible only while
        // this is true.
        set
        {
            field = value;
            UpdateSubmitUI();
        }
    }

    protected override ISignal[] Signals =>
        [Chat.OnChattingServerConnect, Chat.OnChattingServerDisconnect, Chat.OnChangeChatLanguage];

    static ChattingServerManager Chat => ChattingServerManager.Instance;

    public override void StartProcess()
    {
        Listen(Chat.OnReceiveLog, chattingScrollView.OnReceiveLog);
        Listen(ModelCenter.Player.ChangeChatAll, OnChangeMegaphone);
        OnChangeMegaphone();
        input.Focus();
    }

    /// <summary>Closes the picker first, when that is open.</summary>
    public override void Close()
    {
        if (writing.emojiPopup.Node.Shown)
            writing.emojiPopup.Close();
        else
            base.Close();
    }

    /// <summary>
    /// With the picker already shut, Close takes its other branch, so one call closes the window as
    /// well.
    /// </summary>
    public void RealClose()
    {
        writing.emojiPopup.Close();
        Close();
    }

    public void OnClickMegaphoneButton()
    {
        if (ModelCenter.Player.ChatAll > 0)
        {
            IsUseMegaphone = !IsUseMegaphone;
            input.Focus();
            return;
        }

        // With no megaphone left the mode is switched off instead of toggled, and the shop is
        // offered.
        IsUseMegaphone = false;
        Popups.Confirm(chat_megaphone_lack, () => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods));
    }

    public void OnClickChatLanguagePopupButton() => chatLanguagePopup.Open(null, this);

    public void OnClickReconnectButton()
    {
        var hold = DialogManager.ShowIndicator(this);
        // The indicator stays until the answer comes, and goes whatever the result was.
        Chat.Reconnect(_ => hold.Dispose());
    }

    protected override void OnCreate()
    {
        writing.Send = Send;
        // Null stands for having no connection, as distinct from a delay that is still running.
        writing.RemainingDelay = () => Chat.IsConnected ? Chat.CurrentRemainDelay : null;
        sideTabContoller.OnChange += OnChangeTab;
    }

    protected override void Redraw()
    {
        connectErrorGroup.Active = !Chat.IsConnected;
        channelLabel.Text = ChannelListData.Instance.GetDataFromLanguageType(Option.Instance.ChatLanguageType)?.Name ?? "";
        channelLabel.Language = input.Language = chattingScrollView.Language = Chat.LanguageType.FontLanguage;

        // A change of language begins new lists.
        chattingScrollView.SetLogs(Chat.GetLogs(_category));
        // An inactive view only stores the list in SetLogs; becoming active here makes it build
        // its lines in OnShow.
        chattingScrollView.Node.Active = Chat.IsConnected;
        UpdateSubmitUI();
    }

    void OnChangeMegaphone() => megaphoneCountLabel.Text = ModelCenter.Player.ChatAll.ToString();

    void OnChangeTab(int tabIndex, bool notify)
    {
        _category = tabIndex == AllTab ? ALL_TYPE : CHANNEL_TYPE;
        UpdateUI();
    }

    void UpdateSubmitUI()
    {
        // On the channel tab this is true with or without a megaphone; on the other it is true
        // only with one, and otherwise the info label takes the input's place.
        var maySay = _category != ALL_TYPE || IsUseMegaphone;
        writing.Node.Active = maySay;
        allChatInfoLabel.Node.Active = !maySay;
        megaphobeButtonSprite.SpriteName = IsUseMegaphone ? "Chatting_Btn_LoudSpeaker_Icon_02" : "Chatting_Btn_LoudSpeaker_Icon";
    }

    void Send(string text, bool isEmoticon)
    {
        if (IsUseMegaphone)
        {
            Chat.SendChatToAll(text, isLink: false, isEmoticon, _ => { });
            // One megaphone covers one line: the mode ends right after the call, without waiting
            // for the answer, and on the tab for all languages this hides the input again.
            IsUseMegaphone = false;
        }
        else
        {
            Chat.SendChatToChannel(text, isEmoticon);
        }
    }
}

using G.Util;
using static ChattingServerManager;
using static GameTextTag;

/// <summary>The lobby's chat: everybody's lines, those of the player's language, and what the player writes.</summary>
public sealed class ChattingWindow : LobbyPopup
{
    const int AllTab = 0;

    public ChattingScrollView chattingScrollView = null!;
    public UITabController sideTabContoller = null!;
    public TextBox input = null!;
    public Button submitButton = null!;
    public Label submitButtonLabel = null!;
    public Tween inputButtonLabelColorTween = null!;
    public Button megaphoneButton = null!;
    public Sprite megaphobeButtonSprite = null!;
    public Label megaphoneCountLabel = null!;
    public Node connectErrorGroup = null!;
    public Label channelLabel = null!;
    public Label allChatInfoLabel = null!;
    public Button emojiButton = null!;
    public EmojiPopup emojiPopup = null!;
    public ChatLanguagePopup chatLanguagePopup = null!;

    ushort _category = CHANNEL_TYPE;
    string _cashingText = "";
    int shownDelay = -1;

    /// <summary>The next line goes to the players of all languages, and costs a megaphone.</summary>
    public bool IsUseMegaphone
    {
        get;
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
        if (emojiPopup.Node.Active)
            emojiPopup.Close();
        else
            base.Close();
    }

    public void RealClose()
    {
        emojiPopup.Close();
        Close();
    }

    public void OnClickSubmitButton()
    {
        _cashingText = input.Text;
        SubmitChat(isEmoticon: false);
        input.Focus();
    }

    public void OnChangedInput() => input.TypingColor = IsWithinLimit(input.Text) ? Color.White : Color.Red;

    public void OnClickMegaphoneButton()
    {
        if (ModelCenter.Player.ChatAll > 0)
        {
            IsUseMegaphone = !IsUseMegaphone;
            input.Focus();
            return;
        }

        IsUseMegaphone = false;
        Popups.Confirm(chat_megaphone_lack, () => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods));
    }

    public void OnClickChatLanguagePopupButton() => chatLanguagePopup.Open(null, this);

    public void OnClickEmojiPopupButton()
    {
        if (emojiPopup.Node.Active)
            emojiPopup.Close();
        else
            emojiPopup.Open();
    }

    public void OnClickReconnectButton()
    {
        var hold = BusyHold.Take();
        Chat.Reconnect(_ => hold.Dispose());
    }

    /// <summary>Sends what was picked; an unfinished line stays in the box beside an emoticon.</summary>
    public void SubmitMacro(string text, bool isEmoticon)
    {
        if (_category == ALL_TYPE && !IsUseMegaphone)
            return;

        _cashingText = input.Text;
        input.SetText(text);
        SubmitChat(isEmoticon);
        input.Focus();
    }

    protected override void OnCreate()
    {
        emojiPopup.onSubmit = SubmitMacro;
        sideTabContoller.OnChange += OnChangeTab;
    }

    protected override void Redraw()
    {
        connectErrorGroup.Active = !Chat.IsConnected;
        channelLabel.Text = ChannelListData.Instance.GetDataFromLanguageType(Option.Instance.ChatLanguageType)?.Name ?? "";
        channelLabel.Language = chattingScrollView.Language = Chat.LanguageType.FontLanguage;

        // A change of language begins new lists.
        chattingScrollView.SetLogs(Chat.GetLogs(_category));
        chattingScrollView.Node.Active = Chat.IsConnected;
        UpdateSubmitUI();
    }

    /// <summary>Counts down how long the player must keep quiet.</summary>
    protected override void Frame()
    {
        if (!Chat.IsConnected)
            return;

        var delay = Chat.CurrentRemainDelay is > 0 and var seconds ? (int)MathF.Round(seconds) : -1;
        if (delay == shownDelay)
            return;

        shownDelay = delay;
        submitButtonLabel.Text = delay >= 0 ? $"({delay:n0}s)" : GameTextManager.GetText(sending);
        if (delay < 0)
            inputButtonLabelColorTween.ToStart();
    }

    protected override void OnHide()
    {
        emojiPopup.Close();
        base.OnHide();
    }

    static bool IsWithinLimit(string text) =>
        System.Text.Encoding.UTF8.GetByteCount(text) <= FactorREFData.Instance.data.ChatByteLimit;

    void OnChangeMegaphone() => megaphoneCountLabel.Text = ModelCenter.Player.ChatAll.ToString();

    void OnChangeTab(int tabIndex, bool notify)
    {
        _category = tabIndex == AllTab ? ALL_TYPE : CHANNEL_TYPE;
        UpdateUI();
    }

    void UpdateSubmitUI()
    {
        var maySay = _category != ALL_TYPE || IsUseMegaphone;
        input.Node.Active = submitButton.Node.Active = emojiButton.Node.Active = maySay;
        allChatInfoLabel.Node.Active = !maySay;
        megaphobeButtonSprite.SpriteName = IsUseMegaphone ? "Chatting_Btn_LoudSpeaker_Icon_02" : "Chatting_Btn_LoudSpeaker_Icon";
    }

    void SubmitChat(bool isEmoticon)
    {
        var text = input.Text;
        if (Utils.ContainsEmoji(text))
        {
            Popups.Toast(chat_word_ban);
            _cashingText = "";
            input.SetText("");
        }
        else if (Chat.CurrentRemainDelay > 0)
        {
            input.SetText(_cashingText);
            inputButtonLabelColorTween.Play();
        }
        else if (CurseManager.IsCurse(eFilterType.Chatting, text))
        {
            Popups.Toast(chat_word_ban);
        }
        else if (text.Length > 0 && !IsWithinLimit(text))
        {
            Popups.Toast(chat_limit_1);
        }
        else if (text.Length > 0)
        {
            Send(text, isEmoticon);
            input.SetText(isEmoticon ? _cashingText : "");
            _cashingText = "";
        }
    }

    void Send(string text, bool isEmoticon)
    {
        if (IsUseMegaphone)
        {
            Chat.SendChatToAll(text, isLink: false, isEmoticon, _ => { });
            IsUseMegaphone = false;
        }
        else
        {
            Chat.SendChatToChannel(text, isEmoticon);
        }
    }
}

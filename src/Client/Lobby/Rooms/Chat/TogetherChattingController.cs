/*
 * Drives the sliding chat panel of a friend room. Each line received goes to the scroll view and,
 * while the panel is folded away, also to the handle's glow and speech bubble. The button, the
 * touch blocker and Close all end in Slide, which starts Sliding; IsShow changes at the start of
 * the move, so a line that comes in halfway is judged by where the panel is heading.
 */
using cChatMessageType = BattleMatchManager.cChatMessageType;

/// <summary>The chat of a friend room. It slides out over the seats, and calls when it is folded away.</summary>
public sealed class TogetherChattingController : Component
{
    public ChattingScrollView scrollView = null!;
    public ChatInput writing = null!;
    public Node connectErrorGroup = null!;
    public Node blockTouch = null!;
    public ChatHandle handle = null!;
    public Node fx_ChattingNotice_IconGlow = null!;
    public Tween enableTween = null!;

    public bool IsShow { get; private set; }

    static BattleMatchManager Match => BattleMatchManager.Instance;

    /// <summary>Closes the picker first, when that is open.</summary>
    public void Close()
    {
        if (writing.emojiPopup.Node.Active)
            writing.emojiPopup.Close();
        else
            Slide(isOut: false);
    }

    public void SetActiveEffect_IconGlow(bool isOn) => fx_ChattingNotice_IconGlow.Active = isOn;

    public void OnClickMinimizeButton()
    {
        Slide(!IsShow);
        if (IsShow)
            DialogManager.Instance.HideMenuBox();
    }

    public void OnClickBlockTouch() => Slide(isOut: false);

    protected override void OnCreate()
    {
        writing.Send = (text, isEmoticon) => Match.SendFriendRoomChat(text, isEmoticon);
        // Null tells the input that there is no connection, as distinct from a delay of zero.
        writing.RemainingDelay = () => Match.IsConnected ? Match.CurrentRemainDelay : null;
    }

    protected override void OnShow()
    {
        Listen(Match.OnReceiveLog, scrollView.OnReceiveLog);
        // The signal carries a list node, which the scroll view takes whole; the bubble needs just
        // the line in it.
        Listen(Match.OnReceiveLog, line => OnSpeechBubble(line.Value));
        (scrollView.Node.Active, connectErrorGroup.Active) = (Match.IsConnected, !Match.IsConnected);
        scrollView.SetLogs(Match.GetLogs(cChatMessageType.TOGETHER_COMMON));
        (IsShow, blockTouch.Active) = (false, false);
        // The panel is put back in its folded place without a slide, to match the IsShow reset
        // above.
        enableTween.ToStart();
    }

    void OnSpeechBubble(ChattingLog line)
    {
        // An open panel already shows the line, so neither the glow nor the bubble is set off.
        if (IsShow)
            return;

        handle.HasNews = true;
        handle.speechBubble.Speak(line.nickname, line.text);
    }

    void Slide(bool isOut) => Run(Sliding(isOut), nameof(Sliding));

    /// <summary>No touch lands while the panel moves, however the move ends.</summary>
    IEnumerator<Wait> Sliding(bool isOut)
    {
        IsShow = isOut;
        // Opening clears the news, which also hushes the bubble, and raises the blocker before the
        // panel moves.
        if (isOut)
            (handle.HasNews, blockTouch.Active) = (false, true);
        else
            writing.emojiPopup.Close();

        using (DialogManager.BlockTouches(isSeen: false))
        {
            enableTween.PlayTowards(isOut);
            yield return enableTween.Done;
        }

        // Matters for folding: the blocker stays up until the panel is home, and is lowered only
        // here.
        blockTouch.Active = isOut;
        // The input takes the focus only after the slide has ended.
        if (isOut)
            writing.input.Focus();
    }
}

/*
 * Shows one mail and hands its claim or deletion up to the MailWindow. It has to be opened through
 * Open(MailInfo), which stores the mail before the base opens, since Redraw and both buttons read
 * that field. IsReceivable decides which of the two buttons is shown. A mail with an expiry also
 * shows the time left, and loses both buttons when it runs out.
 */
using Tolvan;
using static GameTextTag;

/// <summary>One mail in full: its text, all its goods, and how long it is kept.</summary>
public sealed class MailViewPopup : LobbyPopup
{
    public Node letterGroup = null!;
    public Node goodsGroup = null!;
    public Scroll scrollView = null!;
    public Label title = null!;
    public Label text = null!;
    public Node timeGroup = null!;
    public RemainingTime remainTime = null!;
    public Grid goodsGrid = null!;
    public Label mailDescLabel = null!;
    public Node receiveButton = null!;
    public Node deleteButton = null!;

    MailInfo mail = null!;

    MailWindow Mailbox => Node.Up<MailWindow>()!;

    public void Open(MailInfo mailInfo)
    {
        mail = mailInfo;
        Open(null, Mailbox);
    }

    public override void StartProcess() => scrollView.ResetPosition();

    /// <summary>The popup does not wait for the answer: the goods are shown over the list.</summary>
    public void OnClickReceive()
    {
        Close();
        Mailbox.RequestTake([mail.Idx]);
    }

    public void OnClickDelete()
    {
        Close();
        Mailbox.RequestMailDelete([mail.Idx]);
    }

    protected override void Redraw()
    {
        (title.Text, text.Text) = (mail.Title ?? "", mail.Contents ?? "");
        (goodsGroup.Active, letterGroup.Active) = (mail.GoodsTypes > 0, mail.GoodsTypes == 0);
        Lists.BindFixed(goodsGrid, mail.Goods, (GoodsInfoCard card, GoodsInfo goods) => card.SetData(goods, MailElement.StateOf(mail)));
        // The cases are tried in order: a claimed mail that had goods gets the receipt notice, one
        // still to be claimed that holds a box gets the box notice, and the rest an empty text.
        mailDescLabel.Text = mail switch
        {
            { Status: eMailState.Received, GoodsTypes: > 0 } => GameTextManager.GetText(mail_notice_receive_text),
            { IsReceivable: true, HoldsBox: true } => GameTextManager.GetText(mail_rirer_alarm_text),
            _ => "",
        };

        (receiveButton.Active, deleteButton.Active) = (mail.IsReceivable, !mail.IsReceivable);
        timeGroup.Active = mail.Expiry != null;
        if (mail.Expiry is { } end)
            remainTime.Show(() => end, whenEnded: OnExpired, Utils.ToStringBrimzel);
    }

    /// <summary>
    /// The popup stays open and the mail can still be read. Asking for its deletion is left to the
    /// loop in MailWindow.CheckRemainTime.
    /// </summary>
    void OnExpired() => timeGroup.Active = receiveButton.Active = deleteButton.Active = false;
}

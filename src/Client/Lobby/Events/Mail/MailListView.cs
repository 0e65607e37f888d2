using Tolvan;

/// <summary>The mailbox's list, the newest mail first, and the one that the player has opened.</summary>
public sealed class MailListView : View
{
    public Scroll scrollView = null!;
    public Wrap mails = null!;
    public MailViewPopup mailViewPopup = null!;

    protected override ISignal[] Signals => [ModelCenter.Guide.OnGuideMail];

    MailWindow Mailbox => Node.Up<MailWindow>()!;

    /// <summary>A mail opens only when the server has marked it as read.</summary>
    public void OnClickDetail(MailElement row)
    {
        var mail = row.MailInfo;
        if (mail.Status == eMailState.Unread)
            Mailbox.RequstMailRead(mail.Idx, () => mailViewPopup.Open(mail));
        else
            mailViewPopup.Open(mail);
    }

    public void OnClickReceive(MailElement row) => Mailbox.RequestTake([row.MailInfo.Idx]);

    public void OnClickDelete(MailElement row) => Mailbox.RequestMailDelete([row.MailInfo.Idx]);

    protected override void Redraw()
    {
        mails.Bind(ModelCenter.Player.MailInfos, (MailElement row, MailInfo mail) => row.SetData(mail));
        scrollView.Refresh();
    }
}

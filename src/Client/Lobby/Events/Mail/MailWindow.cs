/*
 * Runs the mailbox and sends the requests for its mails, including those that the list and the
 * mail view pass up. The mails are read from the player's model on each access, so no second list
 * has to be kept in step. Opening starts a loop that watches for expired mail, and asks for the
 * list at once if there is none. Claimed mails are deleted afterwards by the same indexes. A
 * refresh locks its button for a short while, and a redraw stops that lock.
 */
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>The mailbox, to which most rewards come: its mails are read, claimed and deleted, singly or all at once.</summary>
public sealed class MailWindow : LobbyPopup
{
    const int Capacity = 100;
    /// <summary>
    /// The count turns red from this number on: 89/100 is white and 90/100 is red.
    /// </summary>
    const int AlmostFull = 90;
    const float CHECK_DELAY = 1;
    const float RefreshLockSeconds = 2;

    public MailListView listView = null!;
    public Node infoLabel = null!;
    public Node haveMailCountInfo = null!;
    public Node footer = null!;
    public Label countLabel = null!;
    public TwinButton receiveAllButton = null!;
    public TwinButton deleteAllButton = null!;
    public Button refreshButton = null!;
    public Tween refreshButtonTween = null!;

    protected override ISignal[] Signals => [ModelCenter.Guide.OnGuideMail];

    static List<MailInfo> Mails => ModelCenter.Player.MailInfos;

    public override void StartProcess()
    {
        listView.scrollView.ResetPosition();
        Run(CheckRemainTime(), nameof(CheckRemainTime));
        if (Mails.Count == 0)
            OnClickRefreshButton();
    }

    public void OnClickRefreshButton() => this.Send(new MailListReq(), _ =>
    {
        Run(CheckRemainTime(), nameof(CheckRemainTime));
        // The lock begins with the answer and not with the click, so a failed request does not
        // start it.
        Run(LockRefresh(), nameof(LockRefresh));
    });

    /// <summary>
    /// If nothing can be claimed the list is empty, and RequestTake then sends no request.
    /// </summary>
    public void OnClickReceiveAllButton() => RequestTake(IndexsOf(mail => mail.IsReceivable));

    /// <summary>
    /// The indexes are gathered after the player confirms, so they match the mailbox at that moment
    /// and not at the click.
    /// </summary>
    public void OnClickDeleteAllButton() => Popups.Confirm(mail_notice_deleteAll_1, () =>
        RequestMailDelete(IndexsOf(mail => mail.IsDeletable), isDeleted =>
        {
            // False means a failed request as well as an empty selection. After a deletion that
            // leaves some mails behind, neither toast appears.
            if (!isDeleted)
                Popups.Toast(mail_notice_delete_nothing);
            else if (Mails.Count == 0)
                Popups.Toast(mail_notice_deleteAll_2);
        }));

    public void OnHelpButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    public void RequstMailRead(long index, Action onRead) =>
        this.Send(new MailReadReq { MailIdxs = [index] }, _ => onRead(), waiting: Waiting.Unseen);

    /// <summary>Claims what is in these mails, and deletes them once the player has seen it.</summary>
    public void RequestTake(List<long> indexs)
    {
        if (indexs.Count > 0)
        {
            this.Claim(new MailTakeReq { MailIdxs = indexs }, answer => answer.Takes, answer => answer.RirerTakes,
                then: () => RequestMailDelete(indexs));
        }
    }

    /// <summary>
    /// An empty list sends nothing and reports false at once, as a failed request does later. True
    /// is reported only with the server's answer.
    /// </summary>
    public void RequestMailDelete(List<long> indexs, Action<bool>? onFinished = null)
    {
        if (indexs.Count > 0)
            this.Send(new MailDeleteReq { MailIdxs = indexs }, _ => onFinished?.Invoke(true), () => onFinished?.Invoke(false));
        else
            onFinished?.Invoke(false);
    }

    protected override void Redraw()
    {
        var hasMail = Mails.Count > 0;
        (haveMailCountInfo.Active, infoLabel.Active) = (hasMail, !hasMail);
        (countLabel.Text, countLabel.Color) = ($"{Mails.Count}/{Capacity}", Mails.Count < AlmostFull ? Color.White : Color.Red);

        footer.Active = receiveAllButton.Node.Active = deleteAllButton.Node.Active = hasMail;
        receiveAllButton.Usable = Mails.Exists(mail => mail.IsReceivable);
        deleteAllButton.Usable = Mails.Exists(mail => mail.IsDeletable);
        Stop(nameof(LockRefresh));
    }

    static List<long> IndexsOf(Predicate<MailInfo> which) => Mails.FindAll(which).ConvertAll(mail => mail.Idx);

    /// <summary>Has expired mail deleted while the player looks on. A refusal ends it until the next refresh.</summary>
    IEnumerator<Wait> CheckRemainTime()
    {
        // Looks once a second and leaves the loop at the first expired mail; the request below
        // then takes along whatever else has expired by then.
        while (!Mails.Exists(mail => mail.HasExpired))
            yield return Wait.Seconds(CHECK_DELAY);

        RequestMailDelete(IndexsOf(mail => mail.HasExpired), isDeleted =>
        {
            // Starting again after a refusal would find the same expired mail at once and repeat
            // the request without a pause.
            if (isDeleted)
                Run(CheckRemainTime(), nameof(CheckRemainTime));
        });
    }

    IEnumerator<Wait> LockRefresh()
    {
        // The finally block also runs if the iterator is disposed during the wait, so the button
        // does not depend on the two seconds running out.
        try
        {
            refreshButton.Usable = false;
            refreshButtonTween.Play();
            yield return Wait.Seconds(RefreshLockSeconds);
        }
        finally
        {
            refreshButton.Usable = true;
        }
    }
}

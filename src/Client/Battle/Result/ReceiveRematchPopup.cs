/*
 * Shows who wants a rematch, counts down on the decline button and reports one answer. Both
 * buttons and the end of the count go through Answer, while any other way of hiding the popup
 * reaches ExecuteOnResult through OnHide and counts as a no. StartProcess clears both flags, so
 * the popup can be opened again.
 */
using Tolvan;

/// <summary>Asks whether the player accepts a rematch, and declines by itself when nobody answers.</summary>
public sealed class ReceiveRematchPopup : PopupWindow
{
    const int REMAINTIME = 30;

    public Label message = null!;
    public Button noButton = null!;

    PlayerIconInfo? _senderIconInfo;
    bool _isYes;
    bool _isExecuteOnResultCallback;

    /// <summary>Hears the answer exactly once for each opening, however the popup goes.</summary>
    public Action<bool>? onResult { get; set; }

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _senderIconInfo = args.FirstOrDefault() as PlayerIconInfo;
        onFinished?.Invoke(args.Length > 0);
    }

    public override void StartProcess()
    {
        _isYes = _isExecuteOnResultCallback = false;
        message.Text = GameTextManager.GetText(GameTextTag.arena_rematch_content, _senderIconInfo?.Nickname ?? "");
        Run(CountingDown());
    }

    public void OnClickYesButton() => Answer(true);

    public void OnClickNoButton() => Answer(false);

    protected override void OnHide()
    {
        ExecuteOnResult();
        base.OnHide();
    }

    void Answer(bool isYes)
    {
        _isYes = isYes;
        ExecuteOnResult();
        Close();
    }

    void ExecuteOnResult()
    {
        if (_isExecuteOnResultCallback)
            return;

        // Set before the call, because Answer goes on to Close, and the OnHide that follows must
        // find the answer already given.
        _isExecuteOnResultCallback = true;
        onResult?.Invoke(_isYes);
    }

    IEnumerator<Wait> CountingDown()
    {
        // Zero is shown too, so the count takes 31 steps of a second before it declines.
        for (var left = REMAINTIME; left >= 0; left--)
        {
            noButton.Label!.Text = $"{GameTextManager.GetText(GameTextTag.rejection_text)}({left})";
            yield return Wait.Seconds(1);
        }

        Answer(false);
    }
}

namespace Client;

/// <summary>A popup with a title and a text that gives one answer, when it has finished closing.</summary>
public abstract class QuestionPopup : PopupWindow
{
    public Label _title = null!;
    public Label _desc = null!;
    public Button _noButton = null!;
    public Button? _closeButton;

    CommonPopup.PopupEvent? _event;

    /// <summary>Null when it may be closed without an answer, and no button has given one.</summary>
    ePopupEventType? _result;

    public void YesButtonClick() => Answer(ePopupEventType.Yes);

    public void NoButtonClick() => Answer(ePopupEventType.No);

    /// <summary>What the back key and a tap beside it answer this time.</summary>
    public void DismissWith(ePopupEventType answer) => _result = answer;

    protected static string CaptionOr(string? caption, GameTextTag standard) =>
        string.IsNullOrEmpty(caption) ? GameTextManager.GetText(standard) : caption;

    /// <param name="whenDismissed">The answer of the back key and of a tap beside it; null shows the close button.</param>
    protected void Ask(string title, string desc, CommonPopup.PopupEvent? popupEvent, string? no, ePopupEventType? whenDismissed)
    {
        (_title.Text, _desc.Text, _event, _result) = (title, desc, popupEvent, whenDismissed);
        _title.Node.Parent!.Active = title.Length > 0;
        _noButton.Text = CaptionOr(no, GameTextTag.no);
        _closeButton?.Node.Active = whenDismissed == null;
    }

    protected override void CloseProcess()
    {
        var asker = _event;
        _event = null;
        if (_result is { } answer)
            asker?.Invoke(answer);
        base.CloseProcess();
    }

    void Answer(ePopupEventType answer)
    {
        _result = answer;
        Close();
    }
}

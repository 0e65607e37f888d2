/// <summary>The message box of the whole game: a text with OK, with Yes and No, or with no button at all.</summary>
public sealed class CommonPopup : QuestionPopup
{
    /// <summary>Answers by which the player leaves something, and which the kit shows in red.</summary>
    static readonly GameTextTag[] Partings =
        [GameTextTag.exit, GameTextTag.option_btn_exit, GameTextTag.opening_mission_exit_btn, GameTextTag.delete_account_title];

    // Of the box: what it takes around its text, and the text's room.
    const float FrameHeight = 172;
    const float LeastText = 64;
    const float MostText = 168;

    public Widget _mainGroup = null!;
    public Scroll _scrollView = null!;
    public Button _okButton = null!;
    public Button _yesButton = null!;
    public Node footer = null!;

    /// <summary>Takes the player's answer.</summary>
    public delegate void PopupEvent(ePopupEventType t);

    public void SetData(
        ePopupBtnType type, string title, string desc, PopupEvent? popupEvent, string? yes, string? no, bool isEnableClose)
    {
        var dismissal = type == ePopupBtnType.Ok ? ePopupEventType.Yes : ePopupEventType.No;
        Ask(title, desc, popupEvent, no, isEnableClose ? null : dismissal);

        footer.Active = type != ePopupBtnType.None;
        _okButton.Node.Active = type == ePopupBtnType.Ok;
        _yesButton.Node.Active = _noButton.Node.Active = type == ePopupBtnType.YesNo;
        _okButton.Text = CaptionOr(yes, GameTextTag.Okay);
        _yesButton.Text = CaptionOr(yes, GameTextTag.yes);
        _yesButton.SpriteName = Partings.Any(tag => yes == GameTextManager.GetText(tag)) ? "Btn_Cancel" : "Btn_Enable_02";
    }

    /// <summary>A long text starts at its top; a short one stands in the middle.</summary>
    public override void StartProcess()
    {
        _mainGroup.Height = FrameHeight + Math.Clamp(_desc.Height + 2 * _scrollView.Padding, LeastText, MostText);
        if (_scrollView.MustScroll)
            _scrollView.ResetPosition();
        else
            _scrollView.MoveTo(_scrollView.Node.Position.XY() + _scrollView.ClipOffset);
    }

    public void OKButtonClick() => YesButtonClick();
}

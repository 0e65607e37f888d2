/*
 * Shows a received invitation and sends the player's answer, or a refusal when the time is up.
 * Open stores the invitation and activates the node; OnShow then resets the state and starts the
 * opening animation and the countdown side by side. Buttons and countdown share isAnswered, so
 * whichever comes first wins. Close ends the routines, plays the animation backwards and
 * deactivates the node.
 */
using static FriendsModel;
using static GameTextTag;

/// <summary>A friend's invitation to a room. It slides in over any page, can be folded away, and runs out.</summary>
public sealed class ReceiveInvitePopup : Component
{
    /// <summary>What the icon takes to slide out.</summary>
    const float IconSeconds = 0.3f;

    public UserIconInfo senderIcon = null!;
    public Tween iconTween = null!;
    public Tween messageTween = null!;
    public Label message = null!;
    public Button noButton = null!;

    InviteInfo _inviteInfo = null!;
    int _countDown;
    bool _isOpen;

    /// <summary>Buttons, back key and countdown all answer, but a sender gets one answer only.</summary>
    bool isAnswered;

    static FriendsModel Friends => ModelCenter.Friends;

    long SenderId => _inviteInfo.friendGameInfo!.FriendPlayerId;

    public void Open(InviteInfo inviteInfo)
    {
        // Must precede the activation, because OnShow reads the invitation.
        _inviteInfo = inviteInfo;
        Node.Active = true;
    }

    public void Close()
    {
        if (!Node.Active)
            return;

        // Closing sends nothing by itself, but it shuts out taps made while the popup slides away.
        isAnswered = true;
        // Ends the countdown, which would go on otherwise. It has to come before Run, or it would
        // stop the closing animation too.
        StopRoutines();
        Run(CloseMainPopupAnim());
    }

    public void ForceRejectInvite() => Reject(eResInviteResult.Busy);

    public void OnClickNoButton() => Reject(eResInviteResult.No);

    public void OnClickYesButton()
    {
        if (isAnswered)
            return;

        isAnswered = true;
        LobbySceneUIController.Instance.AcceptRoomInvite(_inviteInfo);
    }

    public void OnClickMinimizeButton()
    {
        // The name is shared with OpenAnim, so a tap replaces a fold still under way and does not
        // leave two routines waiting on messageTween.
        Stop(nameof(Fold));
        _isOpen = !_isOpen;
        Run(Fold(_isOpen), nameof(Fold));
    }

    protected override void OnShow()
    {
        (isAnswered, _isOpen, _countDown) = (false, false, (int)FactorREFData.Instance.data.GameinviteWaittime);
        senderIcon.Set(_inviteInfo.friendGameInfo!.PlayerIconInfo ?? new());
        message.Text = GameTextManager.GetText(
            friend_invite_message,
            Markup.Escape(_inviteInfo.friendGameInfo.PlayerIconInfo?.Nickname ?? ""),
            GameTextManager.GetText(_inviteInfo.inviteType == eInviteType.TeamPlay ? gamemode_teamMode : gamemode_together));
        iconTween.ToStart();
        messageTween.ToStart();
        Run(OpenAnim());
        Run(AutoReject());
    }

    void Reject(eResInviteResult result)
    {
        if (isAnswered)
            return;

        isAnswered = true;
        Friends.RejectionInvite(SenderId, result);
    }

    IEnumerator<Wait> AutoReject()
    {
        // Zero is shown for a second as well: a wait time of 10 counts from 10 to 0, and the
        // refusal follows after about 11 seconds.
        for (; _countDown >= 0; _countDown--)
        {
            noButton.Text = $"{GameTextManager.GetText(rejection_text)}({_countDown})";
            yield return Wait.Seconds(1);
        }

        ForceRejectInvite();
    }

    IEnumerator<Wait> OpenAnim()
    {
        iconTween.PlayForward();
        yield return iconTween.Done;

        // Set along with the unfolding, so that the next tap on the minimize button folds the
        // message away.
        _isOpen = true;
        Run(Fold(isOpen: true), nameof(Fold));
    }

    IEnumerator<Wait> Fold(bool isOpen)
    {
        if (isOpen)
            messageTween.PlayForward();
        else
            messageTween.PlayBackward();

        yield return messageTween.Done;
    }

    IEnumerator<Wait> CloseMainPopupAnim()
    {
        yield return Wait.For(Fold(isOpen: false));

        iconTween.PlayBackward();
        yield return Wait.Seconds(IconSeconds);

        // Comes last, since hiding the node sooner would cut off the icon's slide.
        Node.Active = false;
    }
}

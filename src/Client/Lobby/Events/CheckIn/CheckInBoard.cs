using Brimzel.Design;
using static GameTextTag;

namespace Client;

/// <summary>A board that rewards coming back, one card a day.</summary>
/// <remarks>
/// The day's reward is taken by its card, by the button, and also by closing the board. Only after a refusal does closing
/// simply close.
/// </remarks>
public abstract class CheckInBoard : LobbyPopup
{
    const float QuickFade = 0.25f;
    const float SlowFade = 1;

    public DayCard[] elements = [];
    public Button closeButton = null!;
    public Button checkButton = null!;
    public Node fx_check = null!;

    DayCard? _todayActiveElement;
    bool wasRefused;

    protected static CheckInModel CheckIn => ModelCenter.CheckIn;

    protected abstract CheckInModel.eType Type { get; }

    /// <summary>Whether the player is told at the end that the reward lies in the mailbox; else the layout says so.</summary>
    protected virtual bool TellsOfMail => true;

    /// <summary>Whether closing the board takes the reward that it offers.</summary>
    protected virtual bool TakesOnClosing => true;

    public override void Close()
    {
        if (_todayActiveElement == null || wasRefused || !TakesOnClosing)
            CloseBoard();
        else
            OnClickCheckButton();
    }

    public void OnClickCheckButton()
    {
        if (_todayActiveElement is { } card && !IsRunning(nameof(TodayCheckProcess)))
            Run(TodayCheckProcess(card), nameof(TodayCheckProcess));
    }

    protected sealed override void Redraw()
    {
        _todayActiveElement = null;
        fx_check.Active = false;
        Array.ForEach(elements, card => card.Node.Active = false);
        DrawBoard();
        ShowButtons(mayTake: _todayActiveElement != null && !wasRefused, QuickFade);
    }

    protected override void OnHide() => wasRefused = false;

    /// <summary>Cards that it does not draw are not shown.</summary>
    protected abstract void DrawBoard();

    protected abstract void Request(Action<bool> onFinished);

    /// <param name="isNext">Whether it is the card whose turn comes next.</param>
    protected void DrawCard(DayCard card, Reward reward, int day, string desc, eCheckInRewardState state, bool isNext)
    {
        card.Node.Active = true;
        card.SetData(reward, day, desc, state);
        var isDue = isNext && CheckIn.IsReadyForCheck(Type);
        card.SetActiveClickTrigger(isDue);
        if (!isDue)
            return;

        card.onClick = OnClickCheckButton;
        checkButton.Usable = true;
        _todayActiveElement = card;
    }

    /// <summary>What is shown when the server has booked the reward.</summary>
    protected virtual IEnumerator<Wait> Celebrate(DayCard card) => card.PlayCheckAnimation();

    protected virtual void OnRefused() => CloseBoard();

    protected void CloseBoard() => base.Close();

    private protected override void Enter()
    {
        base.Enter();
        if (Type is CheckInModel.eType.MonthlyCheckEvent or CheckInModel.eType.PersonalCheck && Lobby.passTheDayTimer is { } day)
            Listen(day.OnTimeEnd, GiveWayToNewMonth);
    }

    /// <summary>Its rewards are no longer to be had when the month has turned.</summary>
    void GiveWayToNewMonth()
    {
        if (!CheckIn.HasNewMonth)
            return;

        CloseBoard();
        Lobby.OpenMonthlyCheckEventWindow();
    }

    IEnumerator<Wait> TodayCheckProcess(DayCard card)
    {
        bool? isTaken = null;
        using (DialogManager.BlockTouches(this, isSeen: false))
        {
            Tween.Fade(checkButton.Node.Get<Widget>()!, 0, QuickFade);
            checkButton.Usable = false;
            fx_check.Restart();
            card.SetActiveClickTrigger(false);
            if (CheckIn.IsReadyForCheck(Type))
                Request(answer => isTaken = answer);
            else
                isTaken = false;

            yield return Wait.Until(() => isTaken != null);
            if (isTaken == true)
                yield return Wait.For(Celebrate(card));
        }

        wasRefused = isTaken == false;
        _todayActiveElement = null;
        ShowButtons(mayTake: false, SlowFade);
        if (wasRefused)
        {
            Popups.Inform(monthlyCheck_error_reward);
            OnRefused();
            yield break;
        }

        if (TellsOfMail)
            Popups.Toast(common_mail_alarm);
        CloseBoard();
    }

    void ShowButtons(bool mayTake, float seconds)
    {
        (checkButton.Node.Active, closeButton.Node.Active) = (mayTake, !mayTake);
        foreach (var button in (ReadOnlySpan<Button>)[checkButton, closeButton])
        {
            var face = button.Node.Get<Widget>()!;
            face.Alpha = 0;
            Tween.Fade(face, 1, seconds);
        }
    }
}

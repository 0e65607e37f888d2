/*
 * Plays one or more tries at awakening the same item. Each try runs Play, which shows the card at
 * its old grade and charges, then Reveal, which shows the outcome, then ShowResult, which brings
 * in titles, gains and the cost of another try. A touch goes straight to Reveal. The outcome and
 * the former grade are fields that a further try overwrites before Play starts again, while the
 * item itself already has its new grade when the charge begins.
 */
using Brimzel.Character;
using static GameTextTag;

namespace Brimzel.UI.AwakeningUI;

/// <summary>Plays out a try at awakening: the item gathers light, which bursts or dies, and then shows what it has become.</summary>
public sealed class AwakeningResultPopup : LobbyPopup
{
    /// <summary>
    /// Seconds of charging: the first try after opening takes the long one, later tries mostly the
    /// short one.
    /// </summary>
    const float LongCharge = 5;
    const float ShortCharge = 1;
    const float SuccessSeconds = 2.5f;
    const float FailSeconds = 0.25f;

    public Label resultTitle = null!;

    /// <summary>Stands over the card, which stays in the middle when there is nothing to show beside it.</summary>
    public Label failTitle = null!;
    public EquipmentCard equipmentCard = null!;

    /// <summary>Takes the card from the middle, where all happens, to its place beside the figures.</summary>
    public Tween stageTween = null!;
    public Table abilityGrid = null!;
    public Node abilityProgressBarGroup1 = null!;
    public Node abilityProgressBarGroup2 = null!;
    public AbilityProgressBar abilityProgressBar1 = null!;
    public AbilityProgressBar abilityProgressBar2 = null!;
    public AwakeningStats statusGroup = null!;
    public AwakeningCost cost = null!;
    public Node cancelButton = null!;
    public Node touchEventTriger = null!;
    public Node fx_Awakening_Start_Long = null!;
    public Node fx_Awakening_Start_Short = null!;

    /// <summary>One lies behind the card, the other before it.</summary>
    public Fx[] fx_Awakening_Success = null!;
    public Node fx_Awakening_Fail = null!;
    public Node fx_Ability1_Change = null!;
    public Node fx_Ability2_Change = null!;

    EquipmentModel _equipmentModel = null!;
    eAwakeningResult _awakeningResult;
    eEquipmentAwakening _prevAwakening;
    /// <summary>
    /// Called at the end of each ShowResult, so the popup below is up to date before this one
    /// closes.
    /// </summary>
    Action _onUpdateUI = null!;
    /// <summary>
    /// The charge or outcome sound that was started last, kept so that HideResultEffect can cut it
    /// off; null when an outcome has no sound.
    /// </summary>
    Playing? playing;

    /// <summary>After a great success the next try takes its time again.</summary>
    bool _isSuccessedResult;

    /// <summary>Opens silently: its own sounds begin at once.</summary>
    public AwakeningResultPopup() => isPlayOpenSound = false;

    /// <param name="args">The item, the outcome, the grade before it, and what redraws the popup below.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Exactly these four arguments in this order are accepted; otherwise the opening is
        // refused and the fields stay untouched.
        if (args is not [EquipmentModel item, eAwakeningResult result, eEquipmentAwakening before, Action onUpdateUI])
        {
            onFinished?.Invoke(false);
            return;
        }

        (_equipmentModel, _awakeningResult, _prevAwakening, _onUpdateUI) = (item, result, before, onUpdateUI);
        onFinished?.Invoke(true);
    }

    public override void StartProcess()
    {
        // The page opens the same popup again and again, so the flag of an earlier visit must not
        // carry over.
        _isSuccessedResult = false;
        Run(Play(isShort: false), nameof(Play));
    }

    /// <summary>A touch ends the waiting.</summary>
    public void OnClickTouchEventTrigger() => Run(Reveal(), nameof(Play));

    public void OnClickAwakeningButton() => new AwakeningNeeds(_equipmentModel).RequestEquipAwakening(this, (result, before) =>
    {
        (_awakeningResult, _prevAwakening) = (result, before);
        // The flag still tells of earlier tries here, since Reveal has not yet run for this one.
        // After a fail the charge lasts 1 second, after a great success 5.
        Run(Play(isShort: !_isSuccessedResult), nameof(Play));
    });

    /// <summary>
    /// A purchase changes the means and not the item, so redrawing the cost is enough.
    /// </summary>
    public void OnClickAwakeningButton_Inactive() =>
        new AwakeningNeeds(_equipmentModel).Shop(() => cost.Show(_equipmentModel), equipmentCard);

    IEnumerator<Wait> Play(bool isShort)
    {
        InitUI();
        // Has to come before the trigger and the charge effect are switched on, because it
        // switches both off.
        HideResultEffect();
        // The item has its new grade by now, and drawing it directly would give the outcome away.
        ShowCard(Before());
        touchEventTriger.Active = true;
        (isShort ? fx_Awakening_Start_Short : fx_Awakening_Start_Long).Active = true;
        playing = UiSound.Play(isShort ? eSound.Awakening_Progress_Short : eSound.Awakening_Progress);
        yield return Wait.Seconds(isShort ? ShortCharge : LongCharge);
        yield return Wait.For(Reveal());
    }

    /// <summary>
    /// Reached when the charge has run out or by a touch. Its first step switches the touch trigger
    /// off, so a second touch cannot start the reveal over.
    /// </summary>
    IEnumerator<Wait> Reveal()
    {
        HideResultEffect();
        ShowCard(_equipmentModel);
        var isSuccess = _awakeningResult is eAwakeningResult.Success or eAwakeningResult.Success_Great;
        // The tint is 1 for a great success and 0 otherwise; both bursts stay off unless the try
        // succeeded.
        foreach (var burst in fx_Awakening_Success)
            (burst.Tint, burst.Node.Active) = (_awakeningResult == eAwakeningResult.Success_Great ? 1 : 0, isSuccess);

        fx_Awakening_Fail.Active = _awakeningResult == eAwakeningResult.Fail;
        eSound? sound = _awakeningResult switch
        {
            eAwakeningResult.Success_Great => eSound.Awakening_GreatSuccess,
            eAwakeningResult.Success => eSound.Awakening_Success,
            eAwakeningResult.Fail => eSound.Awakening_Fail,
            _ => null,
        };
        playing = sound is { } known ? UiSound.Play(known) : null;
        // A plain success leaves the flag alone: after a great success and then a plain one it is
        // still true, and the next charge is long.
        if (_awakeningResult is eAwakeningResult.Fail or eAwakeningResult.Success_Great)
            _isSuccessedResult = _awakeningResult == eAwakeningResult.Success_Great;

        // Lets the burst play out before the figures come in. Any outcome but the two successes
        // waits only 0.25 seconds.
        yield return Wait.Seconds(isSuccess ? SuccessSeconds : FailSeconds);
        ShowResult();
    }

    /// <summary>Leaves nothing but the card, in the middle.</summary>
    void InitUI()
    {
        // Undoes the move that a former successful try ended with.
        stageTween.ToStart();
        resultTitle.Text = failTitle.Text = "";
        abilityGrid.Node.Active = abilityProgressBarGroup1.Active = abilityProgressBarGroup2.Active = false;
        fx_Ability1_Change.Active = fx_Ability2_Change.Active = false;
        statusGroup.Node.Active = cost.Node.Active = cancelButton.Active = false;
    }

    /// <summary>
    /// Clears charge and outcome effects alike, so both Play and Reveal can begin with it whatever
    /// was showing.
    /// </summary>
    void HideResultEffect()
    {
        touchEventTriger.Active = fx_Awakening_Start_Long.Active = fx_Awakening_Start_Short.Active = false;
        fx_Awakening_Fail.Active = false;
        Array.ForEach(fx_Awakening_Success, burst => burst.Node.Active = false);
        playing?.Stop();
    }

    void ShowCard(EquipmentModel item)
    {
        equipmentCard.SetEquipmentModel(item);
        equipmentCard.SetActiveMaterialGroup(false);
    }

    /// <summary>The item as it was before the try.</summary>
    EquipmentModel Before()
    {
        // Works on a clone so that the real item keeps its new grade. The figures are reset after
        // the grade is put back, so that they fit the old one.
        var before = _equipmentModel.Clone();
        before.Awakening = _prevAwakening;
        before.ResetEquipmentStatusInfo();
        return before;
    }

    void ShowResult()
    {
        failTitle.Text = _awakeningResult == eAwakeningResult.Fail ? GameTextManager.GetText(conmmon_failed) : "";
        resultTitle.Text = _awakeningResult switch
        {
            eAwakeningResult.Success => GameTextManager.GetText(awakening_result_title_success),
            eAwakeningResult.Success_Great => GameTextManager.GetText(awakening_result_title_greatsuccess),
            _ => "",
        };
        // After a fail the grade is unchanged, so the card stays in the middle under its title.
        if (_equipmentModel.Awakening != _prevAwakening)
            stageTween.PlayForward();

        ShowGains();
        cost.Node.Active = cancelButton.Active = true;
        cost.Show(_equipmentModel);
        _onUpdateUI();
    }

    /// <summary>The slots that have opened flash, and the figures count up to what they have become.</summary>
    void ShowGains()
    {
        var grade = _equipmentModel.Awakening;
        // From None to Normal only the first slot is new, from None to Great both are, and from
        // Normal to Great only the second.
        var (isFirstNew, isSecondNew) = (_prevAwakening == eEquipmentAwakening.None && grade != _prevAwakening,
            _prevAwakening != eEquipmentAwakening.Great && grade == eEquipmentAwakening.Great);
        abilityProgressBarGroup1.Active = fx_Ability1_Change.Active = isFirstNew;
        abilityProgressBarGroup2.Active = fx_Ability2_Change.Active = isSecondNew;
        AbilityProgressBar.ShowBoth(_equipmentModel, abilityProgressBar1, abilityProgressBar2);
        // Without a new slot neither abilities nor figures show. The grid is laid out afterwards,
        // once it is settled which groups are visible.
        abilityGrid.Node.Active = statusGroup.Node.Active = isFirstNew || isSecondNew;
        abilityGrid.Reposition();
        if (statusGroup.Node.Active)
        {
            // Passes the full figures at the new grade as the second set, not the difference that
            // AwakeningPopup passes, so the rows count up to the new values.
            statusGroup.Show(
                _equipmentModel, grade,
                EquipmentStatusInfo.Of(_equipmentModel.Id, _equipmentModel.Level, _prevAwakening),
                EquipmentStatusInfo.Of(_equipmentModel.Id, _equipmentModel.Level, grade),
                isPlayAddAnimation: true);
        }
    }
}

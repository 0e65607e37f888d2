/*
 * Carries the part of a sign-in that does not depend on the scene: the terms, the parental
 * consent, the restoring of an account and the sorting of outcomes. A derived scene starts the
 * login and passes OnLoggedIn as its callback. Success leads to a second check of the terms and
 * then to OnSignedIn, a pending consent to the code dialog, and other codes to the notice that
 * NoticeOf supplies. Several outcomes end in Restart, which sends the player through the start-up
 * again.
 */
using static Tolvan.WebClient.AuthCode;
using AuthCode = Tolvan.WebClient.AuthCode;

namespace Tolvan;

/// <summary>A sample scene in which the player signs in: it shows the terms, and what stands in the way.</summary>
public abstract class SignInScene : SampleScene
{
    protected const string TransferAccountExists =
        "이미 계정이 있어 트랜스퍼에 실패했습니다.|트랜스퍼 전에 사용하던 TOLVAN.ID 계정으로 로그인되어 있습니다.|옵션 창에서 트랜스퍼를 다시 시도할 수 있습니다.";

    protected static readonly Color ReminderColor = Color.Parse("FF4444");

    public AccountDialogController accountDialog = null!;
    public Prefab eulaBg = null!;
    public Prefab eulaDetailL = null!;
    public Prefab eulaDetailP = null!;

    protected abstract string WrongConsentCode { get; }

    /// <summary>The code alone decides the outcome.</summary>
    public virtual void OnLoggedIn(bool result, AuthCode code, TimeSpan blockRemainTime, long blockSuid)
    {
        if (code == SUCCESS)
        {
            CheckTerms(isLoginFinished: true, OnSignedIn);
        }
        else if (code == FAILED_WaitParentalConsent)
        {
            AskForConsentCode();
        }
        else
        {
            // Success and a pending parental consent have been dealt with above, so NoticeOf does
            // not get them from here.
            var notice = NoticeOf(new SignInFailure(code, blockRemainTime, blockSuid));
            Tell(notice.Title, notice.Text, notice.Then, notice.Button, notice.OnBack);
        }
    }

    /// <summary>The reason of a block, as the sample scenes word it.</summary>
    protected static string ReasonOf(AuthCode code) => code switch
    {
        FAILED_Blocked => Text(StringTag.RESTRICT_GameAbuse) + "(*)",
        FAILED_Blocked_UnauthorizedPrograms => Text(StringTag.RESTRICT_IlligalProgramUsage),
        FAILED_Blocked_MisusingSystemErrorsAndBugs => Text(StringTag.RESTRICT_ExploitingGameBugsAndError),
        FAILED_Blocked_Abusing => Text(StringTag.RESTRICT_GameAbuse),
        FAILED_Blocked_InappropriateBehavior => Text(StringTag.RESTRICT_InappropriateBehavior),
        FAILED_Blocked_RefundAbusing => Text(StringTag.RESTRICT_RefundAbusing),
        _ => Text(StringTag.RESTRICT_InvalidPurchases),
    };

    /// <summary>
    /// Confirming restores the account; going back quits the application.
    /// </summary>
    protected SignInNotice OfferToRestore(SignInFailure failure) => new(
        Text(StringTag.LoginErrorTitle4),
        Text(StringTag.LoginErrorMessage4, failure.DaysLeft),
        RestoreAccount,
        Text(StringTag.RestoreAccount),
        ThreadSafeDispatcher.ApplicationQuit);

    /// <summary>The player is signed in and has agreed to all terms.</summary>
    protected abstract void OnSignedIn();

    /// <summary>
    /// Has to return a notice for any code it is given, including ones it does not know, because
    /// OnLoggedIn uses the result unchecked.
    /// </summary>
    protected abstract SignInNotice NoticeOf(SignInFailure failure);

    /// <summary>
    /// Runs before the login with isLoginFinished false and after it with true. The flag matters
    /// for ParentalConsent: after the login it restarts the scene at once, before it the result
    /// counts as a failure. A failure shows a message that restarts whether the player confirms or
    /// goes back.
    /// </summary>
    protected void CheckTerms(bool isLoginFinished, Action agreed) => EULA.CheckEULA(
        OpenEULADialog,
        result =>
        {
            if (!IsAlive)
                return;

            if (result == EULA.EULAResult.OK)
                agreed();
            else if (result == EULA.EULAResult.ParentalConsent && isLoginFinished)
                Restart();
            else
                Tell("시스템 에러", "동의 절차에 실패했습니다. 잠시 후 다시 시도해 주세요.", Restart, onBack: Restart);
        },
        isLoginFinished);

    void RestoreAccount() => Account.RestoreAccount(restored =>
    {
        if (!IsAlive)
            return;

        // A restored account still has to sign in, which the restart brings about; after a failure
        // the player only sees a toast.
        if (restored)
            Restart();
        else
            Toast.ShowToast(Text(StringTag.FailedToRestoreAccount));
    });

    void OpenEULADialog(
        string[] titles, string[] contents, bool[] isChecked, bool checkAge, int age, EULA.OnConfirmEULA onConfirm)
    {
        // Once the scene is gone no window opens and onConfirm is not called.
        if (IsAlive)
        {
            UICommon.OpenEULADialog(
                eulaBg, accountDialog.tolvanIdEmailDialog, canvas, titles, contents, isChecked, checkAge, age,
                OpenEULADetailDialog, onConfirm);
        }
    }

    void OpenEULADetailDialog(string title, string content)
    {
        // The content is either the address of a page, which opens in the browser, or the text
        // itself, which gets a window.
        if (Help.IsWebAddress(content))
            Help.OpenBrowserDirect(content);
        else
            UICommon.ShowEULADetailWindow(eulaDetailL, eulaDetailP, canvas, title, content);
    }

    /// <summary>
    /// Both outcomes lead to a restart: a correct code at once, a wrong one after the message,
    /// however that is closed.
    /// </summary>
    void AskForConsentCode() => UICommon.OpenParantalConsentVerifyDialog(
        accountDialog.tolvanIdEmailDialog, canvas, EULA.ageYears, code => EULA.VerifyParentalConsentCode(code, verified =>
        {
            if (!IsAlive)
                return;

            if (verified)
                Restart();
            else
                Tell(Text(StringTag.ParentalConsent), WrongConsentCode, Restart, onBack: Restart);
        }));
}

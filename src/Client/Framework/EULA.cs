/*
 * Fetches the terms from the server, lets a dialog ask the player, and keeps the answer in static
 * fields until it has been sent. Before an account exists, CheckBeforeSignIn only stores the
 * answer. Once signed in, CheckAfterSignIn sends that stored answer, or asks first and then sends.
 * The caller hears the outcome through OnFinishedEULADelegate. The dialog must call its onConfirm,
 * since nothing else continues the check from there.
 */
using TolvanGame;

namespace Tolvan;

/// <summary>Has the player agree to the terms that are new to them, and tells the server so once there is an account.</summary>
public static class EULA
{
    /// <summary>Terms of service, personal information, and the optional consent to advertising.</summary>
    const int MostTerms = 3;

    const float SecondsAfterConfirming = 2.2f;

    /// <summary>
    /// Null means that no answer waits to be sent. An empty list is an answer too, and stops
    /// CheckEULA from asking again before sign-in.
    /// </summary>
    static List<TermsKindVersion>? confirms;
    static bool confirmOverAge;
    /// <summary>
    /// Set when the dialog opens. If a stored answer is sent after sign-in, this value decides the
    /// result, not the checkAge of the newer list.
    /// </summary>
    static bool checkAgeRequired;
    static string? parentalConsentEmail;

    static EULA() => Game.OnReset(() =>
        (confirms, confirmOverAge, checkAgeRequired, parentalConsentEmail, ageYears) = (null, false, false, null, 0));

    public delegate void OnFinishedEULADelegate(EULAResult result);

    /// <summary>The arrays hold the term of kind k at k - 1.</summary>
    public delegate void OnOpenEULADialog(
        string[] titles, string[] contents, bool[] isChecked, bool checkAge, int ageYears, OnConfirmEULA onConfirm);

    public delegate void OnConfirmEULA(bool t1, bool t2, bool t3, bool overAge, string? parentalConsentEmail);

    public delegate void OnParentalConsentVerifyFinished(bool Verified);

    /// <summary>How the check of the terms has ended.</summary>
    public enum EULAResult
    {
        OK,
        ParentalConsent,
        Failed,
    }

    /// <summary>The age below which a parent must consent, as the server last said.</summary>
    public static int ageYears { get; private set; }

    static WebClient Web => WebClient.GetInstance(null, DontDestroy: true);

    public static void CheckEULA(OnOpenEULADialog onOpenDialog, OnFinishedEULADelegate onFinished, bool isLoginFinished)
    {
        if (isLoginFinished)
        {
            CheckAfterSignIn(onOpenDialog, onFinished);
        }
        else if (Account.IsAccountCreationRequired() && confirms == null)
        {
            CheckBeforeSignIn(onOpenDialog, onFinished);
        }
        else
        {
            // onFinished does not wait for this request, so ageYears may change only after the
            // caller has gone on. A failure leaves it as it was.
            Web.RequestPreTermsList((error, _, _, age) => ageYears = error == WebClient.ErrorCode.SUCCESS ? age : ageYears);
            onFinished(EULAResult.OK);
        }
    }

    public static void VerifyParentalConsentCode(string code, OnParentalConsentVerifyFinished onFinished) =>
        Web.RequestVerifyParentalConsent(code, verified => onFinished(verified));

    /// <summary>
    /// True for an empty list, and when only optional terms are unconfirmed, so those alone do not
    /// open the dialog.
    /// </summary>
    public static bool IsNotRequiredEULA(List<Terms> list) => !list.Exists(term => term.IsRequired && !term.IsConfirmed);

    static void CheckBeforeSignIn(OnOpenEULADialog onOpenDialog, OnFinishedEULADelegate onFinished) =>
        Web.RequestPreTermsList((error, list, checkAge, age) =>
        {
            if (error != WebClient.ErrorCode.SUCCESS)
            {
                onFinished(EULAResult.Failed);
            }
            else if (list == null || IsNotRequiredEULA(list))
            {
                onFinished(EULAResult.OK);
            }
            else
            {
                Ask(onOpenDialog, list, checkAge, age, () =>
                {
                    ShowConsentNotice(list);
                    onFinished(EULAResult.OK);
                });
            }
        });

    static void CheckAfterSignIn(OnOpenEULADialog onOpenDialog, OnFinishedEULADelegate onFinished) =>
        Web.RequestTermsList((error, list, checkAge, age) =>
        {
            if (error != WebClient.ErrorCode.SUCCESS)
            {
                onFinished(EULAResult.Failed);
            }
            else if (list == null || IsNotRequiredEULA(list))
            {
                // Nothing needs confirming, so a stored answer is dropped and not sent at a later
                // check.
                confirms = null;
                onFinished(EULAResult.OK);
            }
            else if (confirms != null)
            {
                // Sends the answer given before sign-in without a second dialog. CheckBeforeSignIn
                // has already run the notice, hence the null.
                SendConfirms(onFinished, whenAccepted: null);
            }
            else
            {
                Ask(onOpenDialog, list, checkAge, age, () => SendConfirms(onFinished, () => ShowConsentNotice(list)));
            }
        });

    /// <summary>
    /// Makes one slot per kind, from 1 to the smaller of the list's length and MostTerms, so two
    /// terms give arrays of two. The last of several terms of one kind wins. A missing kind leaves
    /// a slot with empty texts and no tick.
    /// </summary>
    static void Ask(OnOpenEULADialog openDialog, List<Terms> list, bool checkAge, int age, Action agreed)
    {
        (checkAgeRequired, ageYears) = (checkAge, age);

        // A term whose kind has no place in the dialog is left out.
        var terms = Enumerable.Range(1, Math.Min(list.Count, MostTerms))
            .Select(kind => list.FindLast(term => term.Kind == kind))
            .ToList();
        openDialog(
            [.. terms.Select(term => term?.Title ?? "")],
            [.. terms.Select(term => term?.Content ?? "")],
            [.. terms.Select(term => term?.IsConfirmed ?? false)],
            checkAge,
            age,
            (t1, t2, t3, overAge, email) =>
            {
                bool[] ticks = [t1, t2, t3];
                // OfType drops the empty slots, and kinds here run from 1 to 3, so Kind - 1 stays
                // within ticks. Ticks of true, true, false store kinds 1 and 2.
                confirms =
                [
                    .. terms.OfType<Terms>()
                        .Where(term => ticks[term.Kind - 1])
                        .Select(term => new TermsKindVersion { Kind = term.Kind, Version = term.Version }),
                ];
                (confirmOverAge, parentalConsentEmail) = (overAge, email);
                agreed();
            });
    }

    /// <summary>
    /// Needs confirms to be set. The list and the email are cleared whether or not the server
    /// accepts, while confirmOverAge stays because the result is worked out from it afterwards.
    /// </summary>
    static void SendConfirms(OnFinishedEULADelegate onFinished, Action? whenAccepted) =>
        Web.RequestTermsConfirm(confirms!, confirmOverAge, parentalConsentEmail, (_, accepted) =>
        {
            (confirms, parentalConsentEmail) = (null, null);
            if (accepted)
                whenAccepted?.Invoke();

            var result = checkAgeRequired && !confirmOverAge ? EULAResult.ParentalConsent : EULAResult.OK;
            ThreadSafeDispatcher.Instance.Invoke(() => onFinished(result), SecondsAfterConfirming);
        });

    static void ShowConsentNotice(List<Terms> list)
    {
        if (list.Count == MostTerms)
            Device.Current.Toast(FormattableString.Invariant($"[TOLVAN] {DateTime.Now:yyyy-MM-dd} 광고성 정보 수신 동의가 처리되었습니다."));
    }
}

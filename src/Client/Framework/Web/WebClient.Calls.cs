/*
 * Turns each of these calls into a protocol message and its outcome into plain values for the
 * caller's callback. Most go through Call with two handlers: one for a typed answer, whose Result
 * may still be a refusal, and one for a failure, which brings only a Result. How a refusal is
 * reported differs from call to call, and some give SUCCESS with a null list, so a caller must
 * look at the values beside the error. SuccessUnlessExpired and ReceiptErrorOf hold two of these
 * mappings. Report is for messages whose outcome is ignored.
 */
using TolvanGame;

namespace Tolvan;

// The framework's calls beside the session: gate, terms, events, coupons, withdrawal, reports and receipts.
public partial class WebClient
{
    /// <summary>How long a maintenance is said to last when the gate does not say.</summary>
    internal static readonly TimeSpan AssumedMaintenance = TimeSpan.FromHours(1);

    /// <summary>
    /// ServiceMaintenance passes over the error and goes by isMaintenance, so a refusal has to come
    /// with true there. It also takes both times as UTC and converts them to local time for
    /// display.
    /// </summary>
    public delegate void MaintenanceCheckResult(
        ErrorCode error, bool isMaintenance, string? contents, DateTime startTime, DateTime endTime,
        string? serverUrl, string? patchUrl);

    /// <summary>
    /// ServiceMaintenance goes on only if gameUrl is an absolute http or https address; commonUrl
    /// is handed on unchecked and may be null.
    /// </summary>
    public delegate void MaintenanceCheckV2Result(
        ErrorCode error, bool isMaintenance, string? contents, DateTime startTime, DateTime endTime,
        string? commonUrl, string? gameUrl, string? patchUrl);

    /// <param name="list">Null with success means that there is nothing to agree to.</param>
    public delegate void TermsListResult(ErrorCode error, List<Terms>? list, bool checkAgeRequired, int age);

    /// <summary>
    /// The terms count as confirmed only when result is true: SUCCESS with false is a refusal by
    /// the server.
    /// </summary>
    public delegate void TermsConfirmResult(ErrorCode error, bool result);

    /// <summary>
    /// False stands for a refusal and for a failure alike; the caller cannot tell them apart.
    /// </summary>
    public delegate void ResendParentalConsentEmailResult(bool result);

    public delegate void VerifyParentalConsentResult(bool result);

    public delegate void EventsListResult(ErrorCode error, List<EventItem>? list);

    public delegate void CouponResult(ErrorCode error, Result result, byte[]? data);

    /// <summary>
    /// State and time mean something only with SUCCESS; otherwise they are the fillers End and
    /// zero.
    /// </summary>
    public delegate void WithdrawResult(ErrorCode error, WithdrawState state, TimeSpan time);

    /// <summary>
    /// SUCCESS does not promise a list: receipts that were already used or failed validation give
    /// SUCCESS with null for both values.
    /// </summary>
    public delegate void ConsumeGoogleReceiptResult(ErrorCode error, List<GoogleConsumedProduct>? list, byte[]? purchasedData);

    public delegate void RefundedItemsForReactivateAccountResult(ErrorCode error, List<RefundAbusingProduct>? refundedItems);

    /// <summary>By name, since the device's languages are numbered otherwise.</summary>
    static Language TermsLanguage => Enum.TryParse(LanguageSetting, out Language language) ? language : Language.English;

    public void RequestMaintenanceCheck(string serverName, MaintenanceCheckResult callback)
    {
        Call(new MaintenanceCheckReq { ServerName = serverName, Language = LanguageSetting }, (MaintenanceCheckRes gate) =>
        {
            // An answer that is not OK is reported as a maintenance, which keeps the player in the
            // dialog instead of letting the game go on without an address.
            if (gate.Result == Result.OK)
            {
                callback(
                    ErrorCode.SUCCESS, gate.IsMaintenance, gate.Message, gate.StartTime, gate.EndTime,
                    gate.ServerUrl, gate.PatchUrl);
            }
            else
            {
                Refused(gate.Message);
            }
        }, _ => Refused("contents"));

        // Makes up a window that starts now: refused at 10:00 UTC, it runs from 10:00 to 11:00.
        // Both addresses are null, as there is nowhere to go.
        void Refused(string? contents) =>
            callback(ErrorCode.NETWORK_ERROR, true, contents, DateTime.UtcNow, DateTime.UtcNow + AssumedMaintenance, null, null);
    }

    public void RequestMaintenanceCheckV2(string serverName, MaintenanceCheckV2Result callback)
    {
        Call(new MaintenanceCheckV2Req { ServerName = serverName, Language = LanguageSetting }, (MaintenanceCheckV2Res gate) =>
        {
            if (gate.Result == Result.OK)
            {
                callback(
                    ErrorCode.SUCCESS, gate.IsMaintenance, gate.Message, gate.StartTime, gate.EndTime,
                    gate.CommonUrl, gate.GameUrl, gate.PatchUrl);
            }
            else
            {
                Refused(gate.Message);
            }
        }, _ => Refused("contents"));

        // The same made-up window as in RequestMaintenanceCheck, with one more address to leave
        // null.
        void Refused(string? contents) => callback(
            ErrorCode.NETWORK_ERROR, true, contents, DateTime.UtcNow, DateTime.UtcNow + AssumedMaintenance, null, null, null);
    }

    /// <summary>Asks for the terms that are shown before any sign-in.</summary>
    public void RequestPreTermsList(TermsListResult callback) => Call(
        new TermsListAllReq { Language = TermsLanguage, Publisher = PublisherType.Tolvan },
        (TermsListAllRes terms) =>
        {
            // Here the age alone decides on the check: 14 gives true and 14, while 0 gives false
            // and 0. A refusal counts as nothing to agree to, so it does not hold up the start.
            if (terms.Result == Result.OK)
                callback(ErrorCode.SUCCESS, terms.List, terms.AgeToCheck > 0, terms.AgeToCheck);
            else
                callback(ErrorCode.SUCCESS, null, false, 0);
        },
        _ => callback(ErrorCode.NETWORK_ERROR, null, false, 0));

    public void RequestTermsList(TermsListResult callback) => Call(
        new TermsListReq { Language = TermsLanguage, Publisher = PublisherType.Tolvan },
        (TermsListRes terms) =>
        {
            // Unlike the terms before sign-in, the server's AgeCheckState decides on the check, so
            // an age above zero may come with false. An expired sign-in is the one refusal that is
            // reported as an error.
            if (terms.Result == Result.OK)
                callback(ErrorCode.SUCCESS, terms.List, terms.AgeCheckState == AgeCheckState.Required, terms.AgeToCheck);
            else
                callback(SuccessUnlessExpired(terms.Result), null, false, 0);
        },
        failure => callback(ErrorOf(failure), null, false, 0));

    /// <summary>
    /// Three outcomes of an answer: OK gives SUCCESS and true, an expired sign-in gives
    /// OTHER_DEVICE_LOGIN_ERROR and false, and any other refusal gives SUCCESS and false.
    /// </summary>
    public void RequestTermsConfirm(
        List<TermsKindVersion> confirms, bool confirmOverAge, string? parentalConsentEmail, TermsConfirmResult callback) => Call(
        new TermsConfirmReq
        {
            Confirms = confirms,
            OverYearsOld = confirmOverAge,
            Email = parentalConsentEmail,
            Publisher = PublisherType.Tolvan,
        },
        (TermsConfirmRes answer) => callback(SuccessUnlessExpired(answer.Result), answer.Result == Result.OK),
        failure => callback(ErrorOf(failure), false));

    /// <summary>
    /// The account id goes along in the message, as it does in RequestVerifyParentalConsent, which
    /// sends the code for the same consent.
    /// </summary>
    public void RequestResendParentalConsentEmail(string email, ResendParentalConsentEmailResult callback) => Call(
        new AgeCheckConfirmMailReq { Email = email, AccountPass = Account.GetAccountId() },
        (AgeCheckConfirmMailRes answer) => callback(answer.Result == Result.OK),
        _ => callback(false));

    public void RequestVerifyParentalConsent(string verifyCode, VerifyParentalConsentResult callback) => Call(
        new AgeCheckCompleteReq { ConfirmCode = verifyCode, AccountPass = Account.GetAccountId() },
        (AgeCheckCompleteRes answer) => callback(answer.Result == Result.OK),
        _ => callback(false));

    public void RequestEventsList(EventsListResult callback) => Call(
        new EventListReq(),
        (EventListRes answer) =>
        {
            // A refusal is an error here, mapped by ErrorOf just like a failure, whereas the terms
            // calls report most refusals as SUCCESS.
            if (answer.Result == Result.OK)
                callback(ErrorCode.SUCCESS, answer.Events);
            else
                callback(ErrorOf(answer.Result), null);
        },
        failure => callback(ErrorOf(failure), null));

    /// <summary>The caller judges the coupon by the result; the error only says whether the server was understood.</summary>
    public void RequestCoupon(string couponId, CouponResult callback) => Call(
        new CouponReq { Coupon = couponId },
        (CouponRes answer) => callback(ErrorCode.SUCCESS, answer.Result, answer.Data),
        failure => callback(ErrorCode.NETWORK_ERROR, failure, null));

    public void RequestWithdraw(WithdrawAction action, WithdrawResult callback) => Call(
        new WithdrawReq { Action = action },
        (WithdrawRes answer) =>
        {
            // Any refusal becomes NETWORK_ERROR, even an expired sign-in; only a failure keeps its
            // own error through ErrorOf.
            if (answer.Result == Result.OK)
                callback(ErrorCode.SUCCESS, answer.State, answer.RemainTime);
            else
                callback(ErrorCode.NETWORK_ERROR, WithdrawState.End, TimeSpan.Zero);
        },
        failure => callback(ErrorOf(failure), WithdrawState.End, TimeSpan.Zero));

    /// <summary>
    /// Nothing is sent until the advertising id has been handed over, so the report may leave well
    /// after this method has returned.
    /// </summary>
    public void RequestUpdateAdId() => Account.GetAdvertisingId(id => Report<UpdateAdidRes>(new UpdateAdidReq { Adid = id }));

    public void RequestFcmRegister(string regId) => Report<FcmRegisterRes>(
        new FcmRegisterReq { RegistrationId = regId, Language = LanguageSetting, Publisher = PublisherType.Tolvan });

    /// <summary>
    /// Queued by Request and not by Call, so no handler for the answer is given here.
    /// </summary>
    public void RequestKeyCount(string key) => Request(new KeyCountReq { Key = key });

    /// <summary>Has the server check store purchases and grant them; a repurchase makes good what was refunded.</summary>
    public void RequestConsumeGoogleReceipt(
        List<GooglePurchasedProduct> purchases, IAP.IAPOperationMode mode, ConsumeGoogleReceiptResult callback)
    {
        // The two modes differ in message and answer type but share Answered and Failed, so the
        // caller sees the same outcomes from both.
        if (mode == IAP.IAPOperationMode.Repurchase)
        {
            Call(
                new RefundAbusingGoogleConsumeReq { Products = purchases, Language = LanguageSetting },
                (RefundAbusingGoogleConsumeRes answer) =>
                {
                    // Handed to IAP before the callback runs, so that the callback already finds
                    // the new refunded items there. A refusal leaves the earlier ones in place.
                    if (answer.Result == Result.OK)
                        IAP.setRefundedItemsForReactivateAccount(answer.RefundAbusingProducts);

                    Answered(answer, answer.Products);
                },
                Failed);
        }
        else
        {
            Call(
                new ConsumeGoogleReceiptReq { Products = purchases, Language = LanguageSetting },
                (ConsumeGoogleReceiptRes answer) => Answered(answer, answer.Products),
                Failed);
        }

        void Answered(ReceiptRes answer, List<GoogleConsumedProduct>? products)
        {
            // The products and the purchased data are passed on only with OK. A refusal goes
            // through ReceiptErrorOf, not ErrorOf, because some refusals of a receipt count as
            // settled.
            if (answer.Result == Result.OK)
                callback(ErrorCode.SUCCESS, products, answer.PurchasedData);
            else
                callback(ReceiptErrorOf(answer.Result), null, null);
        }

        void Failed(Result failure) => callback(ErrorOf(failure), null, null);
    }

    public void RequestRefundedItemsForReactivateAccount(RefundedItemsForReactivateAccountResult callback) => Call(
        new RefundAbusingGetListReq(),
        (RefundAbusingGetListRes answer) => callback(ErrorCode.SUCCESS, answer.Products),
        _ => callback(ErrorCode.NETWORK_ERROR, null));

    /// <summary>
    /// For calls where a refusal is no error in itself: only an expired sign-in must reach the
    /// caller as one, and the rest shows in the null list or the false result.
    /// </summary>
    static ErrorCode SuccessUnlessExpired(Result result) =>
        result == Result.AuthenticationExpired ? ErrorCode.OTHER_DEVICE_LOGIN_ERROR : ErrorCode.SUCCESS;

    /// <summary>
    /// A receipt that was used or failed validation gives SUCCESS: the server has judged it, and
    /// the null list says that nothing was granted. Results not named here become UNKNOWN_ERROR, so
    /// a new kind of refusal needs its own case to be told apart.
    /// </summary>
    static ErrorCode ReceiptErrorOf(Result refusal) => refusal switch
    {
        Result.ConsumeReceiptProductIdNotExists => ErrorCode.RECEIPT_UNKNOWN_IN_APP_PRODUCT_ID,
        Result.ValidatingReceiptUsed or Result.ValidatingReceiptFailed => ErrorCode.SUCCESS,
        Result.AuthenticationExpired => ErrorCode.OTHER_DEVICE_LOGIN_ERROR,
        _ => ErrorCode.UNKNOWN_ERROR,
    };

    /// <summary>Sends something whose answer nobody waits for.</summary>
    void Report<TAnswer>(Protocol report) where TAnswer : ProtocolRes => Call<TAnswer>(report, _ => { }, _ => { });
}

/*
 * Names the outcomes that the client's callbacks hand to the game, as translated from the server's
 * results. A callback gets two of them: ErrorCode tells whether the call itself went through, and
 * VersionCheckCode or AuthCode tells what was decided. A refused sign-in can therefore come with
 * ErrorCode.SUCCESS. The sign-in code adds to AuthCode numbers and compares them by range, so
 * their order matters as much as their names.
 */
namespace Tolvan;

public partial class WebClient
{
    /// <summary>The result given to a request that failed without a code of the server's.</summary>
    public const Result Unanswered = Result.UnknownError;

    /// <summary>How one of the framework's calls went.</summary>
    public enum ErrorCode
    {
        SUCCESS = 0,
        OTHER_DEVICE_LOGIN_ERROR = 1,
        /// <summary>
        /// Also covers an answer of an unexpected class and a refusal that has no code of its own.
        /// </summary>
        NETWORK_ERROR = 2,
        RECEIPT_VERIFICATION_FAILED = 3,
        RECEIPT_NEED_TO_REFRESH = 4,
        RECEIPT_UNKNOWN_IN_APP_PRODUCT_ID = 5,
        NO_NEW_PROCESSED_TRANSACTIONS = 6,
        TRANSFER_CODE_EXPIRED = 7,
        TRANSFER_CODE_INVALID = 8,
        TRANSFER_CODE_UNKNOWN_ERROR = 9,
        TRANSFER_CODE_AUTH_FAILED = 10,
        TRANSFER_CODE_USER_NOT_EXIST = 11,
        TRANSFER_CODE_SUID_NOT_MATCHED = 12,
        TRANSFER_CODE_NOT_IN_SERVICE = 13,
        TRANSFER_CODE_CANCEL = 14,
        TRANSFER_CODE_ALREADY_TRANSFERED = 15,
        TRANSFER_CDDE_NOT_AVAILABLE_ACCOUNT_CREATED_AFTER_OPEN = 16,
        TRANSFER_CODE_NOT_AVAILABLE_WHEN_CREATE_ACCOUNT = 17,
        UNKNOWN_ERROR = 18,
    }

    /// <summary>What the server thinks of this client's version.</summary>
    public enum VersionCheckCode
    {
        /// <summary>
        /// Also fills the place of a verdict when the handshake failed, so it means something only
        /// beside ErrorCode.SUCCESS.
        /// </summary>
        LATEST = 0,
        UPDATE_IF_YOU_WANT = 1,
        UPDATE_REQUIRED = 2,
    }

    /// <summary>The outcome of a sign-in.</summary>
    public enum AuthCode
    {
        SUCCESS = 0,
        NEED_TO_LINK = 1,
        NEED_TO_SELECT = 2,
        NEED_TO_LOGOUT = 3,
        /// <summary>
        /// The last code whose answer still passes the account's id and name to the callback of a
        /// linked sign-in.
        /// </summary>
        NEED_TO_LOGOUT_CLEAR = 4,
        FAILED = 5,
        FAILED_AuthExpired = 6,
        FAILED_CreationFailed = 7,
        FAILED_NotExist = 8,
        FAILED_WaitParentalConsent = 9,
        /// <summary>
        /// The base to which the number of a block's reason is added, so the codes 11 to 17 must
        /// stay consecutive behind it.
        /// </summary>
        FAILED_Blocked = 10,
        FAILED_Blocked_UnauthorizedPrograms = 11,
        FAILED_Blocked_MisusingSystemErrorsAndBugs = 12,
        FAILED_Blocked_Abusing = 13,
        FAILED_Blocked_InvalidPurchase = 14,
        FAILED_Blocked_InappropriateBehavior = 15,
        FAILED_Blocked_InvalidPurchaseUnderMinor = 16,
        FAILED_Blocked_RefundAbusing = 17,
        FAILED_Withdrawing = 20,
        FAILED_NotExistWithdrawn = 21,
        Cancel = 22,
        /// <summary>
        /// From this number on, a refusal found in the tables also carries the number of the
        /// account concerned.
        /// </summary>
        FAILED_NewAccountProhibitedInEmulator = 23,
        FAILED_TooManyAccountCreated = 24,
        FAILED_TRANSFER_CODE_EXPIRED = 25,
        FAILED_TRANSFER_CODE_INVALID = 26,
        FAILED_TRANSFER_CODE_UNKNOWN_ERROR = 27,
        FAILED_TRANSFER_CODE_AUTH_FAILED = 28,
        FAILED_TRANSFER_CODE_NOT_EXIST = 29,
        FAILED_TRANSFER_CODE_SUID_NOT_MATCHED = 30,
        FAILED_TRANSFER_CODE_NOT_IN_SERVICE = 31,
        FAILED_TRANSFER_CODE_CANCEL = 32,
        FAILED_TRANSFER_CODE_ALREADY_TRANSFERED = 33,
        FAILED_TRANSFER_USER_NOT_EXIST = 34,
        FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST = 35,
        FAILED_UNKNOWN_LOGIN_METHOD = 36,
        FAILED_SocialClientLoginFailed = 37,
    }
}

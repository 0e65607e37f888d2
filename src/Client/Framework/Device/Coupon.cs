/*
 * Sends a coupon code through the shared web client and turns the reply into one verdict for the
 * caller. The transport error is looked at first, and only a request that got through has its
 * server result translated by VerdictOf.
 */
namespace Tolvan;

/// <summary>Redeems a coupon's code.</summary>
public static class Coupon
{
    /// <param name="data">What the server sent with its verdict; null when it gave none.</param>
    public delegate void OnRedeemResult(RedeemResultCode redeemResult, byte[]? data);

    /// <summary>What has become of a code.</summary>
    public enum RedeemResultCode
    {
        SuccessfullyRedeemed,
        CouponNotExist,
        CouponExpired,
        CouponNotAvailable,
        CouponMaxUsed,
        CouponUserUsed,
        NetworkErrorTryAgain,
    }

    public static void RedeemCoupon(string code, OnRedeemResult callback) =>
        WebClient.GetInstance(null, DontDestroy: true).RequestCoupon(code, (error, result, data) =>
        {
            var verdict = error == WebClient.ErrorCode.SUCCESS ? VerdictOf(result) : RedeemResultCode.NetworkErrorTryAgain;
            // Data is passed on with a definite verdict, refusals included, and dropped when the
            // verdict is to try again.
            callback(verdict, verdict == RedeemResultCode.NetworkErrorTryAgain ? null : data);
        });

    /// <summary>
    /// A server result without a case of its own also ends as NetworkErrorTryAgain, so a new
    /// refusal needs a line here to be told apart.
    /// </summary>
    static RedeemResultCode VerdictOf(Result result) => result switch
    {
        Result.OK => RedeemResultCode.SuccessfullyRedeemed,
        Result.CouponNotExisted => RedeemResultCode.CouponNotExist,
        Result.CouponExpired => RedeemResultCode.CouponExpired,
        Result.CouponNotAvailable => RedeemResultCode.CouponNotAvailable,
        Result.CouponMaxUsed => RedeemResultCode.CouponMaxUsed,
        Result.CouponUserUsed => RedeemResultCode.CouponUserUsed,
        _ => RedeemResultCode.NetworkErrorTryAgain,
    };
}

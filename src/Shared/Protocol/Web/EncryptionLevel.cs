/*
 * Sorts requests into three levels by protocol id alone, a pure lookup that holds no key and
 * enciphers nothing itself.
 */
using static TolvanGame.ProtocolId;

namespace TolvanGame;

/// <summary>Which key a web request is enciphered with.</summary>
public static class EncryptionLevel
{
    public const byte Plain = 0;
    public const byte HandshakeKey = 1;
    /// <summary>
    /// Derived from the Hash in a sign-in answer, so it cannot exist before one.
    /// </summary>
    public const byte SessionKey = 2;

    /// <summary>
    /// An unlisted id falls through to SessionKey, so a new request that must work before sign-in
    /// has to be named in an earlier arm.
    /// </summary>
    public static byte Of(ProtocolId request) => request switch
    {
        MaintenanceCheck or MaintenanceCheckV2 or Handshake2 or Handshake or AuthSuid or TermsListAll or KeyCount => Plain,

        Auth or AuthApple or AuthGoogle or AuthFacebook or AuthSteam or AuthAppleId or AuthTolvanId or AuthKelvo
            or AuthAndCreateTransferToken or TolvanIdEmail or AgeCheckConfirmMail or AgeCheckComplete
            or StoreProductList or StorePurchaseInit or StorePurchaseCancel or SteamProductList
            or RefundAbusingGetList or RefundAbusingAppleConsume or RefundAbusingAppleConsume2 or RefundAbusingGoogleConsume
            => HandshakeKey,

        _ => SessionKey,
    };
}

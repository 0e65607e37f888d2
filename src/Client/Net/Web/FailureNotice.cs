/*
 * Turns the result code of a refused request into a value describing what the player sees: a popup
 * text, a lack of goods, or null. WebManager.Refuse calls Of and hands the value to Show, which
 * picks the dialog by record type and by Quits, so nothing is opened here. A code without an arm
 * of its own gets the general connection message, so one that should pass in silence needs an
 * explicit null arm.
 */
using Tolvan;
using static GameTextTag;

namespace Client;

/// <summary>What the player is told when the web API refuses a request.</summary>
abstract record FailureNotice
{
    /// <summary>Null when the refusal passes in silence.</summary>
    public static FailureNotice? Of(Result result, bool inBattle) => result switch
    {
        Result.NicknameDuplicate or Result.NicknameDuplicateADB or Result.NicknameDuplicated => Inform(error_nickname_duplication),
        Result.NicknameCurse or Result.HeroCreateFailed => Inform(nickname_enter_2),
        Result.MatchStop => Inform(error_server_check),
        Result.FriendGameAskLimitCnt => Inform(friend_list_full, Text(your_text), Text(friendRequest)),
        Result.OtherFriendGameLimitCnt => Inform(friend_list_full, Text(your_text), Text(friendList)),
        Result.MyFriendGameLimitCnt => Inform(friend_list_full, Text(mine_text), Text(friendList)),
        Result.FriendGiftRecvLimitCnt or Result.TutorialStep => null,
        Result.CouponNotExisted => Inform(coupon_invalid_number),
        Result.CouponExpired => Inform(coupon_invalid_period),
        Result.CouponNotAvailable => Inform(coupon_invaild_period2),
        Result.CouponMaxUsed => Inform(coupon_invalid_use2),
        Result.CouponUserUsed => Inform(coupon_invalid_use1),
        Result.PlayerGold => new Shortage(eGoodsType.Gold),
        Result.PlayerCash => new Shortage(eGoodsType.Cash),
        Result.OtherPlayerInfoNull => Inform(friend_searchFail),
        Result.UserBlocked => new Message(Text(error_restriction_text), Text(error_connect_message_1), Quits: true),
        Result.AuthenticationExpired => inBattle ? null : Inform(double_connect_text_1) with { Quits = true },
        _ => Inform(error_connect_message_1),
    };

    static string Text(GameTextTag tag) => GameTextManager.GetText(tag);

    /// <summary>
    /// Quits stays false unless the caller changes the copy, as the AuthenticationExpired arm does
    /// using "with". UserBlocked builds its Message directly because this method fixes the title to
    /// popup_title_inform.
    /// </summary>
    static Message Inform(GameTextTag text, params object[] arguments) =>
        new(Text(popup_title_inform), GameTextManager.GetText(text, arguments));

    /// <summary>A popup with a single button, which may end the application.</summary>
    public sealed record Message(string Title, string Body, bool Quits = false) : FailureNotice;

    /// <summary>The notice that the player lacks these goods.</summary>
    public sealed record Shortage(eGoodsType Goods) : FailureNotice;
}

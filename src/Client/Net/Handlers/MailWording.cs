/*
 * Replaces the title and contents of received mail with texts in the player's language. Localize
 * asks WordingOf for a pair chosen by mail type; some types carry their values as JSON in the
 * contents, which ValuesOf reads before the contents are overwritten. A mail must therefore be
 * worded only once, as a second pass would find finished text where the values were.
 */
using System.Text.Json;
using Tolvan;
using static GameTextManager;
using static GameTextTag;

namespace Client;

/// <summary>Words the mail that the server sends as a type and a few values, in the player's language.</summary>
static class MailWording
{
    /// <summary>Mail of an unknown type, or whose values cannot be read, stays as it was sent.</summary>
    public static void Localize(MailInfo mail)
    {
        // The pattern matches only when there is a pair, so a null from WordingOf leaves both
        // fields alone.
        if (WordingOf(mail) is var (title, contents))
            (mail.Title, mail.Contents) = (title, contents);

        // The hint is added after the wording, which would otherwise overwrite it. It also goes
        // onto contents left as sent, and only once however many of the four slots hold a
        // selectable reward.
        sbyte[] attached = [mail.Goodstype1, mail.Goodstype2, mail.Goodstype3, mail.Goodstype4];
        if (attached.Contains((sbyte)eGoodsType.SelectableReward))
            mail.Contents += $" {GetText(goods_TPSelectCoupon_desc)}";
    }

    /// <summary>
    /// An arm with a guard applies only if the values could be read; otherwise the type falls
    /// through to the last arm and gives null. ProductBuy has no guard, because PurchaseTitle
    /// accepts null and falls back to the general title. As an example, a MonthlyCheckEventReward
    /// with DayCnt 3 gets the fixed title and contents filled in with 3.
    /// </summary>
    static (string Title, string Contents)? WordingOf(MailInfo mail) => (eMailType)mail.MailType switch
    {
        eMailType.EventRankReward or eMailType.LeagueReward => Texts(mail_ranking_reward_title, mail_ranking_reward_content),
        eMailType.SeasonLvUpRewardNormal or eMailType.SeasonLvUpRewardPG =>
            Texts(mail_seasonTier_reward_title, mail_seasonTier_reward_content),
        eMailType.BattleStarEventStepUpFree or eMailType.BattleStarEventStepUpPass =>
            Texts(mail_battleStar_reward_title, mail_battleStar_reward_content),
        eMailType.PushReward => Texts(mail_pushReward_title, mail_pushReward_content),
        eMailType.CouponReward => Texts(mail_coupon_title, mail_coupon_content),
        eMailType.LvUpRewardChange => Texts(mail_userlevel_change_loss_title, mail_userlevel_change_loss_content),
        eMailType.RemoveGenderChangeReward => Texts(mail_sexChagne_refund_title, mail_sexChagne_refund_content),
        eMailType.GMChallengeReward => Texts(mail_challengereward_title, mail_challengereward_content),
        eMailType.RouletteDayGet or eMailType.RouletteSpecialGet => Texts(mail_event_title, mail_event_content),
        eMailType.RankingTwoReward => Texts(mail_battleClash_title, mail_battleClash_content),
        eMailType.ProductBuy => (PurchaseTitle(ValuesOf<MailType_ProductBuy>(mail)), GetText(mail_purchase_content)),
        eMailType.MonthlyCheckEventReward when ValuesOf<MailType_MonthlyCheckEventReward>(mail) is { } day =>
            Texts(mail_montlyCheck_title, mail_montlyCheck_content, day.DayCnt),
        eMailType.CommonStringKey when ValuesOf<MailType_CommonStringKey>(mail) is { } keys =>
            (GetText(keys.TitleKey), GetText(keys.ContentsKey)),
        eMailType.FriendGift when ValuesOf<MailType_FriendGift>(mail) is { } friend =>
            Texts(mail_friend_title, mail_friend_content, Markup.Escape(friend.Nickname ?? "")),
        eMailType.CheckInReward when ValuesOf<MailType_CheckInReward>(mail) is { } day => Texts(
            day.CheckInRewardId == CheckInModel.NEW_USER_DATA_ID ? mail_checkInNew : mail_checkInReturn,
            mail_montlyCheck_content,
            day.CheckInRewardDay),
        _ => null,
    };

    /// <summary>
    /// The values fill in the contents only; the title is looked up without them.
    /// </summary>
    static (string, string) Texts(GameTextTag title, GameTextTag contents, params object[] values) =>
        (GetText(title), GetText(contents, values));

    /// <summary>Only a package that is delivered by mail is called by its name.</summary>
    static string PurchaseTitle(MailType_ProductBuy? purchase)
    {
        var products = ProductListData.Instance;
        // The name is used only if the purchase was read, its product row is marked for mail
        // delivery and the row yields more than one kind of goods. A delivered product with two
        // goods is named, one with a single goods gets the general title.
        return purchase is not null && products.GetData(purchase.ProductId) is { IsMailDeliver: 1 } row
            && products.GetGoodsInfos(row).Count > 1
            ? GetText(mail_purchase_title2, GetText(row.NameKey2))
            : GetText(mail_purchase_title);
    }

    /// <summary>
    /// Null means that there are no values to use, either because the contents are not JSON that
    /// fits the type or because they are the JSON literal null, which is not logged.
    /// </summary>
    static T? ValuesOf<T>(MailInfo mail) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(mail.Contents ?? "");
        }
        catch (JsonException)
        {
            // The failure ends here, so one unreadable mail does not keep the rest of the list
            // from being worded and merged.
            Log.Info($"Mail {mail.Idx} does not hold the values of its type, {(eMailType)mail.MailType}.");
            return null;
        }
    }
}

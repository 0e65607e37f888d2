using static GameTextManager;
using static GameTextTag;

/// <summary>One thing that waits for the player in the lobby.</summary>
public sealed class GuideHelperElement : Component
{
    /// <summary>Until then the free rewards are told of as something special.</summary>
    static readonly DateTime LaunchOfFreeRewards = new(2021, 9, 26);

    public Sprite icon = null!;
    public Label text = null!;
    public Node remainTimerGroup = null!;
    public RemainingTime remainTimeLabel = null!;

    public eGuideHelperType Type { get; private set; }

    public void SetData(GuideHelperInfo info)
    {
        Type = info.type;
        (icon.SpriteName, text.Text) = Describe(info.type);
        remainTimeLabel.Clear();
        remainTimerGroup.Active = info.type == eGuideHelperType.ShopDaily_Refresh;
        if (remainTimerGroup.Active && ModelCenter.Product.productListRes is not null)
            remainTimeLabel.Show(() => ModelCenter.Product.productListRes!.DailyLimitDate, () => Renew(info), Utils.ToStringBrimzel);
    }

    static (string Icon, string Text) Describe(eGuideHelperType type) => type switch
    {
        eGuideHelperType.Mail => ("Home_Icon_Mail", GetText(guideAlarm_mail)),
        eGuideHelperType.Friends => ("Home_Icon_Friend", GetText(guideAlarm_friend)),
        eGuideHelperType.Quest => ("Button_Quest", GetText(guideAlarm_quest)),
        eGuideHelperType.Challenge => ("Home_Icon_Mission", GetText(guideAlarm_challenge)),
        eGuideHelperType.SeasonQuest_Reward => ("Home_Icon_HeroChallenge", GetText(guideAlarm_seasonquest_reward)),
        eGuideHelperType.SeasonQuest_Refresh => ("Home_Icon_HeroChallenge", GetText(guideAlarm_seasonquest_refresh)),
        eGuideHelperType.UserLevel => ("Home_Icon_UserLevel", GetText(guideAlarm_userlevel)),
        eGuideHelperType.UserBuff => ("Home_Icon_UserBuff_02", GetText(guideAlarm_buff)),
        eGuideHelperType.ShopDaily_Refresh => ("Home_Icon_Shop_02", GetText(guideAlarm_dailyshop_refresh)),
        eGuideHelperType.ShopDaily_Ad => ("Home_Icon_Shop_02", GetText(guideAlarm_dailyshop_ad)),
        eGuideHelperType.ShopTP_Refresh => ("Home_Icon_XCoinShop", GetText(guideAlarm_xcoinshop)),
        eGuideHelperType.ShopFree1Ticket => ("Home_Icon_Shop_02", $"{GetText(rirer_opne_10times)} ({GetText(purchase_info_free)})"),
        eGuideHelperType.ShopDailyDroneBattery =>
            ("Home_Icon_Shop_02", $"{GetText(goods_battery)} ({GetText(product_shop_condition_01)})"),
        eGuideHelperType.LobbyAD => ("Home_Icon_Ad", GetText(
            GameConfig.NowTime <= LaunchOfFreeRewards ? guideAlarm_temporary_ad : guideAlarm_mainlobby_ad)),
        _ => ("Home_Icon_Friend", ""),
    };

    /// <summary>The day has changed, and with it what the shop offers.</summary>
    void Renew(GuideHelperInfo info) => WebManager.Instance.RequestProductList(isRenewed =>
    {
        if (isRenewed && IsShown)
            SetData(info);
    });
}

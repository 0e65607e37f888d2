using static GameTextTag;

namespace Client;

/// <summary>What a reminder of the guide's list says, and where it leads.</summary>
/// <param name="Says">Null says nothing.</param>
/// <param name="Note">Stands in brackets behind the text.</param>
/// <param name="Pays">Whether there is something to collect, rather than to see.</param>
sealed record Reminder(string Icon, GameTextTag? Says, Action Follow, GameTextTag? Note = null, bool Pays = false)
{
    /// <summary>Until then the free rewards are told of as something special.</summary>
    static readonly DateTime LaunchOfFreeRewards = new(2021, 9, 26);

    static readonly Dictionary<eGuideHelperType, Reminder> All = new()
    {
        [eGuideHelperType.Mail] = new("Home_Icon_Mail", guideAlarm_mail, () => Lobby.Open(LobbyTarget.Mail)),
        [eGuideHelperType.Friends] = new("Home_Icon_Friend", guideAlarm_friend, () => Lobby.Open(LobbyTarget.Friends)),
        [eGuideHelperType.Quest] = new("Button_Quest", guideAlarm_quest, () => Lobby.Open(LobbyTarget.Quest), Pays: true),
        [eGuideHelperType.Challenge] = new("Home_Icon_Mission", guideAlarm_challenge, () => Lobby.OpenChallengeWindow(), Pays: true),
        [eGuideHelperType.SeasonQuest_Reward] =
            new("Home_Icon_HeroChallenge", guideAlarm_seasonquest_reward, () => Lobby.GoSeasonQuestWindow(), Pays: true),
        [eGuideHelperType.SeasonQuest_Refresh] =
            new("Home_Icon_HeroChallenge", guideAlarm_seasonquest_refresh, () => Lobby.GoSeasonQuestWindow()),
        [eGuideHelperType.UserLevel] = new("Home_Icon_UserLevel", guideAlarm_userlevel, () => Lobby.GoProfileWindow(), Pays: true),
        [eGuideHelperType.UserBuff] = new("Home_Icon_UserBuff_02", guideAlarm_buff, () => Lobby.OpenUserBuffPopup()),
        [eGuideHelperType.ShopDaily_Refresh] = OfShop(guideAlarm_dailyshop_refresh, eShopCategory.Daily),
        [eGuideHelperType.ShopDaily_Ad] = OfShop(guideAlarm_dailyshop_ad, eShopCategory.Daily) with { Follow = OpenVideoOffers, Pays = true },
        [eGuideHelperType.ShopTP_Refresh] =
            new("Home_Icon_XCoinShop", guideAlarm_xcoinshop, () => Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.XCoin_TP)),
        [eGuideHelperType.ShopFree1Ticket] = OfShop(rirer_opne_10times, eShopCategory.Gacha) with { Note = purchase_info_free, Pays = true },
        [eGuideHelperType.ShopDailyDroneBattery] =
            OfShop(goods_battery, eShopCategory.Goods) with { Note = product_shop_condition_01, Pays = true },
        [eGuideHelperType.LobbyAD] = new("Home_Icon_Ad", guideAlarm_mainlobby_ad, () => Lobby.Open(LobbyTarget.FreeReward), Pays: true),
    };

    /// <summary>A newer version may have stored a kind that this one does not know.</summary>
    static readonly Reminder Unknown = new("Home_Icon_Friend", null, () => { });

    public string Text => (Says, Note) switch
    {
        ({ } text, { } note) => $"{GameTextManager.GetText(text)} ({GameTextManager.GetText(note)})",
        ({ } text, null) => GameTextManager.GetText(text),
        _ => "",
    };

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public static Reminder Of(eGuideHelperType type)
    {
        var reminder = All.GetValueOrDefault(type, Unknown);
        return type == eGuideHelperType.LobbyAD && GameConfig.NowTime <= LaunchOfFreeRewards
            ? reminder with { Says = guideAlarm_temporary_ad }
            : reminder;
    }

    static Reminder OfShop(GameTextTag text, eShopCategory tab) =>
        new("Home_Icon_Shop_02", text, () => Lobby.OpenShopPopup(eShopType.Common, tab));

    /// <summary>Nothing opens when the last of them has been taken meanwhile.</summary>
    static void OpenVideoOffers()
    {
        if (ModelCenter.Product.CheckRemainADProductCount(eShopCategory.Daily))
            Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily);
    }
}

using static Client.HandlerSteps;
using static Client.ModelRequest;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Takes the snapshot of the account with which a run begins, and sets the server clock.</summary>
public sealed class HandlerPlayerInfo : ProtocolHandler<PlayerInfoRes>
{
    protected override void Apply(PlayerInfoRes answer, Protocol? request)
    {
        // The addresses of photos need the token, and the heroes need their equipment.
        GameConfig.facebookToken = answer.FacebookToken ?? "";
        if (answer.PlayerInfo is { } record)
        {
            GameConfig.ServerTime = answer.ServerUTCNow;
            Player.SetPlayerModel(answer);
            League.SetLeague(record.League, record.HighLeague, record.SumWinPoint);
            Product.SetVIPInfo(answer.IapInfo);
            record.PhotoUrl = Utils.ConvertPhotoUrl(record.PhotoUrl);
        }

        Inventory.SetEquipmentList(answer.Gears, answer.Armors);
        if (answer.SkinInfos is not null)
            Inventory.SetSkinList(answer.SkinInfos);

        ModelCenter.Hero.SetHeroes(answer.Heroes, Player.SelDroneId);
        OfferReconnect(answer.ReconnectBattleServerInfo);
        Battle.reconnectMatchServerInfo = answer.ReconnectMatchServerInfo ?? Battle.reconnectMatchServerInfo;
        Etc.ContentsOpenInfos = answer.ContentsOpenInfos ?? Etc.ContentsOpenInfos;
    }
}

/// <summary>Hands each answer that travels inside the start-up set to its own handler, without calling anybody back.</summary>
public sealed class HandlerStartInfoSet : ProtocolHandler<StartInfoSetRes>
{
    protected override void Apply(StartInfoSetRes answer, Protocol? request)
    {
        // Not the order of the fields: the wheel, for one, depends on the league.
        ProtocolRes?[] parts =
        [
            answer.ProductListRes, answer.PIconListRes, answer.RirerListRes, answer.DroneListRes, answer.ChallengeListRes,
            answer.QuestListRes, answer.BattleStarEventInfoRes, answer.BoostListRes, answer.MonthlyCheckEventInfoRes,
            answer.ServerLocationRes, answer.PeriodPackageListRes, answer.FriendGameListRes, answer.FriendGameAskListRes,
            answer.PeriodBoostListRes, answer.SeasonQuestInfoRes, answer.ArmorSoulListRes, answer.LeagueTwoInfoRes,
            answer.RouletteInfoRes, answer.InvenItemListRes, answer.GachaBoardInfoRes, answer.EventMarbleInfoRes,
        ];
        var web = WebManager.Instance;
        foreach (var part in parts.OfType<ProtocolRes>())
            Guarded.Call(() => web.GetHandler(part.ProtocolId)?.Process(web.webClient, null, part),
                $"Writing the start-up's {part.ProtocolId}");
    }
}

/// <summary>Keeps the places where battles are hosted, and the one chosen.</summary>
public sealed class HandlerServerLocation : ProtocolHandler<ServerLocationRes>
{
    protected override void Apply(ServerLocationRes answer, Protocol? request)
    {
        Option.Instance.ServerZone = answer.ServerZone;
        Option.Instance.ServerLocations = answer.ServerLocations ?? [];
    }
}

/// <summary>Fetches the mail that holds a coupon's goods.</summary>
public sealed class HandlerCoupon : ProtocolHandler<CouponRes>
{
    protected override void Apply(CouponRes answer, Protocol? request) => RefreshMail();
}

/// <summary>Notes a tutorial's progress and grants its gift.</summary>
public sealed class HandlerTutorialDo : ProtocolHandler<TutorialDoRes>
{
    protected override void Apply(TutorialDoRes answer, Protocol? request)
    {
        if (answer.TutorialStep != 0)
            Player.PlayerInfo.TutorialStep = answer.TutorialStep;

        Player.PlayerInfo.TutorialDone |= answer.TutorialDoneBit;
        Inventory.AddGoods(answer.RewardGoodsInfo);
    }
}

/// <summary>Notes that the player was asked for a review, and what they chose.</summary>
public sealed class HandlerReviewPopup : ProtocolHandler<ReviewPopupRes>
{
    protected override void Apply(ReviewPopupRes answer, Protocol? request)
    {
        Player.PlayerInfo.ReviewPopupTime = GameConfig.NowTime;
        if (request is ReviewPopupReq asked)
            Player.PlayerInfo.ReviewDone = asked.ReviewDone;
    }
}

/// <summary>A sign-in by player id, which only its caller reads.</summary>
public sealed class HandlerAuthSuid : ProtocolHandler<AuthSuidRes>;

/// <summary>The quality that the server suggests for this device.</summary>
public sealed class HandlerGraphicsOptionGet : ProtocolHandler<GraphicsOptionGetRes>;

/// <summary>The server has noted the quality chosen.</summary>
public sealed class HandlerGraphicsSetting : ProtocolHandler<GraphicsSettingRes>;

/// <summary>The address and date of the notice page.</summary>
public sealed class HandlerNotice : ProtocolHandler<NoticeRes>;

/// <summary>The server has counted a step.</summary>
public sealed class HandlerKeyCount : ProtocolHandler<KeyCountRes>;

/// <summary>The balances alone, which only their caller reads.</summary>
public sealed class HandlerPlayerInfoSimple : ProtocolHandler<PlayerInfoSimpleRes>;
